#pragma once

#include <string>

#include "engine/scene/ComponentClass.h"

class AudioSource;
class FishItem;
class TeamChar;
class UiImage;
class UiRect;
enum class eAnimClipType;
struct FishInfo;
struct FishingPointInfo;

// Fishing takes the place of the controls of a fight. The leader casts and waits; when a fish bites, the player has to
// tap the key often enough before it gets away.
class UIItemControlFishing : public Component {
 public:
  Ref<UiRect> BtnFishing, BtnClick;  // The first shows until the bite, and the second during it.
  Ref<UiRect> RectGage_Timer, RectGage_Click;
  Ref<UiImage> GageTimer, GageClick;
  FIELDS(BtnFishing, BtnClick, RectGage_Timer, RectGage_Click, GageTimer, GageClick)
  OPERATIONS(OnClick, OnExit)

  const FishingPointInfo* FPData = nullptr;
  const FishInfo* Data = nullptr;
  LifeRef<FishItem> Item;  // This is the catch on the line.
  float WaitingTime = 0, BiteTime = 0;
  float EndTime = 0;  // The bite ends at this time of the game clock. It is 0 while nothing bites.
  int ClickCount = 0;

  bool Play(std::string_view fishingPointID);  // The answer is false if there is nothing to catch.
  bool IsLineOut() const;                      // The leader casts, waits or has a bite, and can still be disturbed.
  float RemainTime() const;
  void OnClick();
  void OnExit();
  void Stop();  // This ends all that runs, and leaves the rest to the caller.

 private:
  void OnFrame() override;
  void ResetUI();
  void OnResult(bool success);
  Routine Play_();
  Routine Result_(bool success);
  Routine Land_();
  Routine PlayOnce_Wait(eAnimClipType clip);
  void PlayLoop(eAnimClipType clip);
  void PlayLoopSound(std::string_view clip, float duration, float volume);
  Routine PlaySound(std::string clip, Vec3 position, float delay);
  void PlaySound(std::string_view clip, float delay = 0);

  LifeRef<TeamChar> angler_;
  RoutineHandle routine_;
  LifeRef<AudioSource> loopSound_;
};

#pragma once

#include <string_view>
#include <vector>

#include "hud/status/MissionBlink.h"
#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

class Label;
class RawImage;
class ScrollView;
class TeamChar;
class TweenAnimation;
class UIChar;
class UIFillButton;
class UIItemCurrentMission;
class UIItemGameTime;
class UIItemMinimap;
class UIItemPinArrow;
class UIItemRadio;
class UiImage;
struct ActiveSkillInfo;
struct UserMission;

// This window tells where the squad is and what it has to do: minimap, clock, radar, weather and missions. It also
// announces the skills of the squad.
class UIWindowWorldMain : public UIWindow {
 public:
  static constexpr float RadarCoolTime = 180;

  Ref<UIItemGameTime> GameTime;
  Ref<UIItemMinimap> Minimap;
  Ref<ScrollView> MissionScroll;
  Ref<UiRect> MissionRect;
  Ref<UIItemRadio> Radio;
  Ref<UIFillButton> BtnRadar;
  Ref<TweenAnimation> TweenRader;
  Ref<UiRect> BtnMap;
  Ref<UiImage> WorldMapIcon;
  Ref<UIChar> Char;
  Ref<TweenAnimation> SkillEff_01;  // This is the band of the cut-in, with all that lies on it.
  Ref<UiImage> ActiveSkillBack, ActiveSkillNameBack;
  Ref<Label> ActiveSkillName;
  Ref<UiRect> BtnWorldMap, WorldMissionProgress;
  Ref<UiImage> WorldMissionBar;
  Ref<Label> WorldMissionBarText;
  Ref<UiRect> ChallengeCount;
  Ref<Label> ChallengeCountText;
  Ref<UiRect> PinRect, WeatherBtn;
  Ref<UiImage> WeatherIcon;
  FIELDS_AFTER(UIWindow, GameTime, Minimap, MissionScroll, MissionRect, Radio, BtnRadar, TweenRader, BtnMap,
               WorldMapIcon, Char, SkillEff_01, ActiveSkillBack, ActiveSkillNameBack, ActiveSkillName, BtnWorldMap,
               WorldMissionProgress, WorldMissionBar, WorldMissionBarText, ChallengeCount, ChallengeCountText, PinRect,
               WeatherBtn, WeatherIcon)
  OPERATIONS_AFTER(UIWindow, OnRadar, OnMap, OnWorldMap, OnWeatherInfo)

  std::vector<LifeRef<UIItemCurrentMission>> MissionList;
  std::vector<LifeRef<UIItemPinArrow>> PinArrowList;
  bool IsRadar = false;  // A scan is running.

  static UIWindowWorldMain* Inst() { return inst_; }  // It is null while there is no such window.
  static void SetEnable(bool enabled);

  using UIWindow::Show;
  void Init() override;
  void Show() override;
  void OnEnabled() override;
  void Refresh();   // Call it when a map has been entered.
  void UpdateUI();  // Call it when a drone has learned something.

  void UpdateMap();
  void OnMap();
  void OnWorldMap();
  void OnWorldMapIconBlink();
  void UpdatePin();

  void UpdateWeatherInfo();
  void OnWeatherInfo() { ShowWeatherMsg(); }
  void ShowWeatherMsg(float delay = 0);

  // UIWindowWorldMainRadar.cpp
  void UpdateRadar();
  void OnRadar();
  void PlayRadar(float playTime, float cur, float max);
  void SetRadar(bool on);

  // UIWindowWorldMainMissions.cpp
  void InitMission();
  void AddMission(const Saved<UserMission>& mission);
  void AddMissionItem(const Saved<UserMission>& mission, bool blink = false);
  void CompleteMission(std::string_view missionID);
  void UpdateMissionList();
  void SortMissionList(bool refresh = false);
  void UpdateWorldMode();

  // UIWindowWorldMainCutIn.cpp
  void PlayActiveSkill(TeamChar& member, const ActiveSkillInfo& skill);

 protected:
  void OnDestroy() override;

 private:
  void OnFrame() override;
  void EndRadar();
  Routine PlayCutIn(float duration);
  void SlideSkillName();
  void ShowCutIn(bool show);

  inline static Ref<UIWindowWorldMain> inst_;
  bool isEnabled_ = true;
  MissionBlink worldMapBlink_;
  RoutineHandle cutIn_;
};

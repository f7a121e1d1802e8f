#pragma once

#include <functional>
#include <vector>

#include "flow/story/scenes/UIWindowScene.h"

class Button;
class UiGroup;

// The end of the story has four panels: the crew come back for Voss, both keys turn, the Lantern falls, and the post
// office opens. The window plays them by itself and then closes.
class UIWindowEndingOlympus : public UIWindowScene {
 public:
  static constexpr const char* DialogueID = "SP3031-01";

  Ref<UiImage> WhiteFade;
  Ref<Button> TouchBtn;
  Ref<UiRect> Next;
  Ref<UiGroup> Step_1, Step_2, Step_3, Step_4, Step_4_Desc, Step_4_Credits, Step_4_Harrowmere;
  Ref<UiImage> Step_1_BG, Step_1_Pan, Step_1_Beo, Step_1_Cong, Step_1_Dail, Step_1_Rico;
  Ref<UiImage> Step_2_Pan, Step_2_Click, Step_2_Destroy1, Step_2_Destroy2, Step_2_Destroy3, Step_2_Destroy4;
  Ref<UiImage> Step_3_BG, Step_3_Front, Step_4_BG;
  std::vector<Ref<UiImage>> Step_1_Effects, Step_3_Effects;  // Tracers and debris use their images in turn.
  FIELDS_AFTER(UIWindow, WhiteFade, TouchBtn, Next, Step_1, Step_1_BG, Step_1_Pan, Step_1_Beo, Step_1_Cong, Step_1_Dail,
               Step_1_Rico, Step_1_Effects, Step_2, Step_2_Pan, Step_2_Click, Step_2_Destroy1, Step_2_Destroy2,
               Step_2_Destroy3, Step_2_Destroy4, Step_3, Step_3_BG, Step_3_Front, Step_3_Effects, Step_4, Step_4_Desc,
               Step_4_Credits, Step_4_Harrowmere, Step_4_BG)
  OPERATIONS_AFTER(UIWindow, OnTouch)

  bool IsTouch = false;
  bool IsSinglePlay = false;  // The window plays as a replay.
  size_t CurTracerIndex = 0, CurDebrisIndex = 0;

  void OnShow() override;
  void ShowSinglePlay(std::function<void()> endCallback);
  void OnTouch() { IsTouch = true; }

 private:
  // UIWindowEndingOlympus.cpp has the course of the scene.
  void ResetUI();
  Routine Play_();
  Routine PlaySingle_(std::function<void()> callback);
  Routine PlaySteps_();
  Routine PlayStep1_();
  Routine PlayStep2_();
  Routine PlayStep3_();
  Routine PlayStep4_();
  Routine PlayWhiteFade_(float waitTime);
  Routine WaitTouch_();

  // UIWindowEndingOlympusEffects.cpp has what flies through the pictures.
  void OnStep1_SpawnChar(UiImage* picture, float startX, float fadeTime, float moveTime);
  static Routine OnStep1_SpawnCharFootSound_(float duration);
  Routine OnStep1_Tracer_();
  void OnStep1_SpawnTracer();
  Routine OnStep3_Debris_();
  Routine OnStep3_Debris_Mini_();
  void OnStep1_SpawnDebris(bool small);
};

#pragma once

#include "flow/story/scenes/UIWindowScene.h"

class Button;

// In a vista the crew talk below a small picture. Then a flash opens the view that they were talking about, which stays
// until the player touches it. An `Event_Vista` drives the window.
class UIWindowVista : public UIWindowScene {
 public:
  Ref<UiImage> MyBG, WhiteFade;
  Ref<Button> TouchBtn;
  Ref<UiRect> Next;
  FIELDS_AFTER(UIWindow, MyBG, WhiteFade, TouchBtn, Next)
  OPERATIONS_AFTER(UIWindow, OnTouch)

  void OnShow() override;
  void UpdateBg();
  void PlayBG();
  Routine WaitTouch_();
  void OnTouch() { IsTouch = true; }

 private:
  bool IsTouch = false;
};

class UIWindowJoinCitadel final : public UIWindowVista {};
class UIWindowReadyOlympus final : public UIWindowVista {};

/*
 * Declares the credits window, in which a touch closes the window through the same `Close` that
 * removes the title's picture.
 */
#pragma once

#include <vector>

#include "engine/ui/Button.h"
#include "flow/info/UIItemAbout.h"
#include "flow/start/TitleBG.h"
#include "presentation/windows/UIWindow.h"

// This window shows the credits in front of the title's picture.
class UIWindowAbout : public UIWindow {
 public:
  Ref<UiGroup> Group;
  Ref<Button> TouchBtn;
  FIELDS_AFTER(UIWindow, Group, TouchBtn)
  OPERATIONS_AFTER(UIWindow, OnTouch)

  Ref<TitleBG> MyTitle;
  // An entry's place here decides its icon, its text number and its delay.
  std::vector<Ref<UIItemAbout>> Items;

  void OnShow() override;
  void Close() override;
  void OnTouch() { Close(); }

  Routine EnableTouch_();
  Routine PlayClose_();

 private:
  void FindItems();
};

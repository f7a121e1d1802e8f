#pragma once

#include "hud/missions/LayoutItemGoal.h"
#include "presentation/windows/UIWindowScrollView.h"

// The goals of the whole game that the player knows of. He claims their levels here, and sees what all of them add up
// to. Rows keep their order while the window is open, so that none moves away under his finger.
class UIWindowGoal : public UIWindowScrollView<Saved<UserGoalData>, LayoutItemGoal> {
  using Base = UIWindowScrollView<Saved<UserGoalData>, LayoutItemGoal>;

 public:
  Ref<Label> EffectText;
  Ref<Object> NoEffect;  // It is shown until the first level has been claimed.
  FIELDS_AFTER(Base, EffectText, NoEffect)

  using Base::Show;
  void Show() override;
  void Sort();
  void UpdateEffect();
  void UpdateWin() override { UpdateEffect(); }
};

#pragma once

#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

// A `TargetGraphic` is an image that shows whether the fill button above it can be used.
class TargetGraphic : public Component {
 public:
  Color NormalColor, DisableColor{200 / 255.f, 200 / 255.f, 200 / 255.f, 128 / 255.f};
  FIELDS(NormalColor, DisableColor)

  void SetInteractable(bool interactable);
};

// A `UIFillButton` is a button that shows how far something has come: a cool-down or a charge, on game time.
class UIFillButton : public Component {
 public:
  Ref<UiImage> ImgIcon, ImgFill;
  bool ActiveFill = true;  // With `ActiveFill`, the fill is visible at rest too.
  bool ActiveTimer = false;
  FIELDS(ImgIcon, ImgFill, ActiveFill, ActiveTimer)

  float Duration = 0;  // The duration is 0 at rest.
  float UpdateTime = 0;
  float ActionTime = 0;
  std::function<void()> ActionCallback;  // This runs once, when the fill reaches `ActionTime`.
  std::function<void()> Callback;        // This runs each time that a fill ends.

  bool IsFilling() const { return Duration > 0; }
  float RemainTime() const { return Duration - UpdateTime; }

  void StartFill(float duration, std::function<void()> callback);
  void StartFill(float cur, float max);  // This overload resumes a fill that is already under way.
  void SetFill(float value);
  void SetAction(float duration, std::function<void()> callback);
  void EnableBtn(bool enabled);
  void SetAlpha(float alpha);

  virtual void ResetFill();
  virtual void UpdateTimer() {}

 protected:
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Button* Btn();
  void SetInteractable(bool interactable);
  void ShowFill(bool show);

  Ref<Button> btn_;
};

// This fill button also shows a count or the seconds left.
class UIControlFillButton : public UIFillButton {
 public:
  Ref<::Label> Label, TM_Label;
  FIELDS_AFTER(UIFillButton, Label, TM_Label)

  void SetLabel(const std::string& text);
  void SetCount(int cur, int max);
  void SetFillCount(int cur, int max);
  void UpdateTimer() override;
};

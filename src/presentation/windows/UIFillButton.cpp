/*
 * Runs a timed fill over a button's image. `StartFill` sets `Duration`, which marks the fill as
 * running, and `OnFrame` moves `UpdateTime` towards it, redraws the image, and at the end calls
 * `ResetFill` and then `Callback`. An action from `SetAction` may run on the way. The subclass
 * adds labels, and shows the seconds left through the virtual `UpdateTimer` if `ActiveTimer` is
 * set.
 */
#include "presentation/windows/UIFillButton.h"

#include <algorithm>
#include <cmath>

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/view/Colours.h"
#include "engine/scene/Time.h"

COMPONENT(TargetGraphic);
COMPONENT(UIFillButton);
COMPONENT(UIControlFillButton);

void TargetGraphic::SetInteractable(bool interactable) {
  if (UiImage* const target = Get<UiImage>()) target->Tint = interactable ? NormalColor : DisableColor;
}

void UIFillButton::OnFirstFrame() {
  Btn();
  ShowFill(IsFilling() || ActiveFill);
}

Button* UIFillButton::Btn() { return Util::FindComponent(this, btn_); }

void UIFillButton::SetInteractable(bool interactable) {
  for (TargetGraphic* target : Host().GetAllBelow<TargetGraphic>()) target->SetInteractable(interactable);
}

void UIFillButton::ShowFill(bool show) { Util::SetActive(ImgFill, show); }

void UIFillButton::StartFill(float duration, std::function<void()> callback) {
  SetInteractable(false);
  ShowFill(true);
  SetFill(0);
  Callback = std::move(callback);
  UpdateTime = 0;
  Duration = duration;
  // `OnFrame` skips a duration of 0, so such a fill ends here, within the call.
  if (duration > 0) return;
  ResetFill();
  // The copy keeps the function alive if it starts a new fill, which replaces `Callback`.
  if (const auto ended = Callback) ended();
}

void UIFillButton::StartFill(float cur, float max) {
  ShowFill(true);
  SetFill(max > 0 ? cur / max : 0);
  Duration = max;
  UpdateTime = cur;
}

void UIFillButton::OnFrame() {
  if (!IsFilling()) return;
  // The cap makes the last step land exactly on `Duration`, which the comparison for the end
  // needs.
  UpdateTime = std::min(UpdateTime + Time::Delta(), Duration);
  SetFill(UpdateTime / Duration);
  if (ActiveTimer) UpdateTimer();
  const bool acts = ActionCallback && UpdateTime >= ActionTime;
  // Taking the action out first makes it run once, and leaves alone a new action that `Callback`
  // may set.
  const auto action = acts ? std::exchange(ActionCallback, nullptr) : nullptr;
  if (UpdateTime == Duration) {
    // The reset must come first, or it would wipe out a fill that the callback starts.
    ResetFill();
    if (const auto ended = Callback) ended();
  }
  if (action) action();
}

void UIFillButton::SetFill(float value) {
  // The image shows what is left: a value of 0.25 leaves 0.75 of it, and 1 leaves none.
  if (ImgFill) ImgFill->FillAmount = 1 - value;
}

void UIFillButton::SetAction(float duration, std::function<void()> callback) {
  ActionTime = duration;
  ActionCallback = std::move(callback);
}

void UIFillButton::EnableBtn(bool enabled) {
  Util::SetEnable(Btn(), enabled);
  ShowFill(enabled && ActiveFill);
  SetInteractable(enabled);
}

void UIFillButton::SetAlpha(float alpha) {
  Util::SetAlpha(ImgIcon, alpha);
  Util::SetAlpha(ImgFill, alpha);
}

void UIFillButton::ResetFill() {
  Duration = 0;
  SetInteractable(true);
  ShowFill(ActiveFill);
  SetFill(1);
}

void UIControlFillButton::SetLabel(const std::string& text) {
  if (Label) Label->Text = text;
  if (TM_Label) TM_Label->Text = text;
}

void UIControlFillButton::SetCount(int cur, int max) { SetLabel(Format("{0}/{1}", cur, max)); }

void UIControlFillButton::SetFillCount(int cur, int max) {
  SetFill(max > 0 ? static_cast<float>(cur) / static_cast<float>(max) : 0);
  SetCount(cur, max);
}

void UIControlFillButton::UpdateTimer() {
  // Rounding up shows 2.1 seconds as 3, and the end gives an empty text instead of 0.
  const int left = static_cast<int>(std::ceil(RemainTime()));
  SetLabel(left > 0 ? std::to_string(left) : "");
}

/*
 * Shows a waiting popup with an optional text and an optional time limit. `SHOW` finds the window,
 * opens it and then sets the limit, in that order, because opening stops the routines that run on
 * the window, the close timer among them.
 */
#include "flow/UIWindowWaiting.h"

#include "core/object/SceneObjects.h"
#include "presentation/windows/UITimers.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIWindowWaiting);

UIWindowWaiting* UIWindowWaiting::SHOW(std::string_view description, float closeTime) {
  UIWindowWaiting* const window = UIWindowManager::Find<UIWindowWaiting>();
  if (!window) return nullptr;
  window->Show(description);
  window->SetCloseTime(closeTime);
  return window;
}

bool UIWindowWaiting::IsWaiting() { return UIWindowManager::IsShow<UIWindowWaiting>(); }

void UIWindowWaiting::Show() {
  SetDesc({});
  UIWindow::Show();
  // A close timer left from an earlier show ends here, so it can't close the window early this
  // time.
  StopRoutines();
  StartRoutine(UIItemWait::Loop(Fill));
}

void UIWindowWaiting::Show(std::string_view description) {
  Show();
  SetDesc(description);
}

void UIWindowWaiting::Show(float closeTime) {
  Show();
  SetCloseTime(closeTime);
}

void UIWindowWaiting::SetDesc(std::string_view text) {
  Desc->Text = text;
  Util::SetActive(Desc, !text.empty());
}

void UIWindowWaiting::SetCloseTime(float seconds) {
  // Zero or less sets no limit and leaves a running timer alone.
  if (seconds <= 0) return;
  closeRoutine_.Stop();
  closeRoutine_ = StartRoutine(CloseAfter(seconds));
}

Routine UIWindowWaiting::CloseAfter(float seconds) {
  co_await RealSeconds(seconds);
  Close();
}

/*
 * Shows the waiting popup and counts its time by frames. `Show` notes the moment of opening and
 * removes any limit, and `OnFrame` then moves the fill and closes the window when the limit is
 * reached. A limit must therefore be set after `Show`, as `SHOW` does.
 */
#include "flow/messages/UIWindowWaiting.h"

#include "core/object/SceneObjects.h"
#include "engine/scene/Time.h"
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
  begin_ = Time::RealNow();
  // Without this, a limit from an earlier show would close the window too soon.
  end_ = Infinity;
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
  // The limit counts from this call: 5 seconds set at 100 end at 105. Zero or less changes
  // nothing.
  if (seconds > 0) end_ = Time::RealNow() + seconds;
}

void UIWindowWaiting::OnFrame() {
  Fill->FillAmount = UIItemWait::FillAfter(Time::RealNow() - begin_);
  if (Time::RealNow() >= end_) Close();
}

/*
 * Runs timed bars on game time and stacks them upwards from a fixed height. Starting a bar sets
 * its time and callback and adds it to the shared list; each frame moves it on until its time is
 * over. It then leaves the list, the others close the gap, and its callback runs.
 */
#include "hud/popups/UIPopupProgress.h"

#include "core/object/ObjectPool.h"
#include "engine/scene/Time.h"
#include "presentation/windows/UIGauges.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIPopupProgress);

namespace {

constexpr float LowestBar = 192, BarPitch = 32;

}  // namespace

UIPopupProgress* UIPopupProgress::Play(std::string_view title, Color color, bool reverse, float duration,
                                       std::function<void()> callback) {
  UIPopupProgress* const popup = ObjectPool::Spawn<UIPopupProgress>(UIWindowManager::Inst().UIDialog.Get());
  if (!popup) return nullptr;
  popup->Init();
  popup->SetTitle(title);
  popup->Bar->Color(color);
  // The direction must be set before Play, which already draws the first value.
  popup->Reverse = reverse;
  popup->Play(duration, std::move(callback));
  Add(*popup);
  return popup;
}

void UIPopupProgress::Play(float duration, std::function<void()> callback) {
  Duration = duration;
  StartTime = Time::Now();
  Callback = std::move(callback);
  IsUpdate = true;
  SetValue(0, duration);
}

bool UIPopupProgress::IsProgress() const { return Time::Now() - StartTime <= Duration; }

void UIPopupProgress::SetTitle(std::string_view text) { Title->Text = text; }

void UIPopupProgress::SetValue(float cur, float max) {
  // After 0.75 of 3 seconds the bar stands at 0.25, or at 0.75 when reversed. A duration of 0
  // counts as done and avoids a division by zero.
  const float done = max > 0 ? std::min(1.f, cur / max) : 1;
  if (Bar) Bar->Value(Reverse ? 1 - done : done);
}

void UIPopupProgress::OnFrame() {
  if (!IsUpdate) return;
  if (IsProgress()) return SetValue(static_cast<float>(Time::Now() - StartTime), Duration);
  // The callback is taken out before the bar goes back to the pool and is run after that, so it
  // may start a new bar.
  const auto callback = std::exchange(Callback, nullptr);
  Stop();
  if (callback) callback();
}

void UIPopupProgress::Stop() {
  // A bar that has already been removed is left alone, so a second call does nothing.
  if (Removed()) return;
  IsUpdate = false;
  Del(*this);
}

void UIPopupProgress::Add(UIPopupProgress& bar) {
  Popups.emplace_back(&bar);
  UpdatePos();
}

void UIPopupProgress::Del(UIPopupProgress& bar) {
  bar.RemovePooly();
  std::erase(Popups, &bar);
  UpdatePos();
}

void UIPopupProgress::UpdatePos() {
  // References whose bar is gone have become null and must go before the loop uses them. The rest
  // stand at 192, 224, 256 and so on.
  std::erase(Popups, nullptr);
  float y = LowestBar;
  for (const auto& bar : Popups) {
    bar->MyRect()->AnchoredPosition({0, y});
    y += BarPitch;
  }
}

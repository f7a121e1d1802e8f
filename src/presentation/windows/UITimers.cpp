/*
 * Shows waiting time in three ways, each redrawn from `OnFrame`. The ad button and the countdown
 * compare an end time with `Hooks::UtcNow` instead of adding up frame times, so uneven frames
 * can't make them drift. The ring works out its fill from the real time since `Set`.
 */
#include "presentation/windows/UITimers.h"

#include <algorithm>
#include <cmath>

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/text/Times.h"
#include "engine/scene/Time.h"
#include "engine/ui/Button.h"
#include "save/Hooks.h"

COMPONENT(UIAdsButton);
COMPONENT(UIItemTimer);
COMPONENT(UIItemWait);

// What a click is for is up to the window; here it only brings the display up to date.
void UIAdsButton::OnWake() {
  if (Button* const button = Btn ? Btn->Get<Button>() : nullptr) button->Click.Add(this, &UIAdsButton::OnAds);
}

double UIAdsButton::Remain() { return Util::MsToDateTime(Hooks::AdsEndTime()) - Hooks::UtcNow(); }

void UIAdsButton::Play() {
  // A running cool-down is left to `OnFrame`, which ends it.
  if (!IsCooltime) Show(Remain() > 0);
}

void UIAdsButton::OnEndCooltime() { Show(false); }

void UIAdsButton::Show(bool cools) {
  IsCooltime = cools;
  Util::SetActive(Btn, !cools);
  Util::SetActive(Cooltime, cools);
}

void UIAdsButton::OnFrame() {
  if (!IsCooltime) return;
  const double left = Remain();
  if (left <= 0) return OnEndCooltime();
  // Rounding up shows 0.2 seconds as 1, so 0 never appears during the cool-down.
  if (CooltimeText) CooltimeText->Text = STRING::GetFormat("TXT_COOLTIME_ADS", static_cast<int>(std::ceil(left)));
}

void UIItemTimer::Set(const DateTime& endTime, std::function<void()> endCallback) {
  EndTime = endTime;
  EndCallback = std::move(endCallback);
  Update();
  Util::SetActive(this, true);
}

void UIItemTimer::Clear() {
  Util::SetActive(this, false);
  EndCallback = nullptr;
  EndTime = {};
  RemainTime = 0;
}

void UIItemTimer::Update() {
  RemainTime = static_cast<float>(std::max(EndTime - Hooks::UtcNow(), 0.));
  if (Timer) Timer->Text = Util::GetTimeText_HMS(RemainTime, true);
}

void UIItemTimer::OnFrame() {
  // A remaining time of 0 means finished or cleared, which keeps the callback from running again.
  if (RemainTime <= 0) return;
  Update();
  // The callback is copied because it may call `Set` or `Clear`, and both replace `EndCallback`.
  if (const auto ended = RemainTime <= 0 ? EndCallback : nullptr) ended();
}

void UIItemWait::Set(bool value) {
  value_ = value;
  begin_ = Time::RealNow();
  OnFrame();
}

void UIItemWait::OnFrame() {
  if (value_ && Fill) Fill->FillAmount = FillAfter(Time::RealNow() - begin_);
}

float UIItemWait::FillAfter(double seconds) {
  constexpr double fills = 2, stays = 0.5;
  // One round takes 2.5 seconds: at 1 second the ring is half full, at 2.2 it stays at 1, and at 3
  // it has begun again and stands at 0.25.
  return static_cast<float>(std::min(std::fmod(seconds, fills + stays) / fills, 1.));
}

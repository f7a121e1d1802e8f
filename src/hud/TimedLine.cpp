/*
 * Runs the shared life of a timed text. Begin hides it and sets a deadline, the late frame starts
 * the closing fade once real time has reached it, and the end of that fade calls Remove.
 */
#include "hud/TimedLine.h"

#include "core/view/Tweens.h"
#include "engine/scene/Time.h"

void TimedLine::OnPlace() {
  if (!MyRect) MyRect = &Host().GetOrAdd<UiRect>();
  if (!Group) Group = &Host().GetOrAdd<UiGroup>();
}

void TimedLine::Begin(const std::string& text, float duration) {
  ResetNotice();
  Note->Text = text;
  EndTime = static_cast<float>(Time::RealNow()) + duration;
}

void TimedLine::ResetNotice() {
  tweenerAlpha_.Stop();
  tweenerMove_.Stop();
  Group->Alpha = 0;
}

void TimedLine::PlayAlpha(float to, float duration, std::function<void()> callback) {
  tweenerAlpha_.Stop();
  tweenerAlpha_ = Extension::DOFade(Group, Group->Alpha, to, duration, true, std::move(callback));
}

void TimedLine::Move(Vec2 from, Vec2 to) {
  tweenerMove_.Stop();
  // Distance over speed gives the time: 120 units at a speed of 60 take 2 seconds.
  tweenerMove_ = Util::PlayUITweenPosition(MyRect, from, to, (to - from).Length() / speed_, true, eEase::Linear);
}

void TimedLine::OnLateFrame() {
  if (IsUpdate() && Time::RealNow() >= EndTime) PlayClose(0.3f);
}

void TimedLine::PlayClose(float duration) {
  // With the deadline cleared, OnLateFrame can't start the fade again on the next frame.
  EndTime = 0;
  if (duration <= 0) return Remove();
  PlayAlpha(0, duration, [this] { Remove(); });
}

/*
 * Resolves a name from a template to a few floats and lets a tween move them. On waking, `Find`
 * settles the type and the count, and `Read` keeps the numbers of that moment as the rest state.
 * `Restart` parses both ends against that state, then runs a share from 0 to 1 whose blend goes
 * through `Write`. Until waking has found a count, a restart does nothing.
 */
#include "engine/motion/TweenAnimation.h"

#include <algorithm>

#include "engine/base/Log.h"

COMPONENT(TweenAnimation);

void TweenAnimation::OnWake() {
  if (!Find()) return Log::Error("TweenAnimation: " + Host().Name() + " has no numbers called " + What);
  rest_ = Read();
}

void TweenAnimation::OnEnable() {
  if (AutoPlay) Restart();
}

bool TweenAnimation::Find() {
  if (What == "angle")
    type_ = &TypeOf<float>();
  else if (What == "position" || What == "scale")
    type_ = &TypeOf<Vec2>();
  else {
    // "UiGroup.Alpha" is split at index 7 into the component "UiGroup" and its field "Alpha". The
    // loop runs on after a match, so the last component of that name counts.
    const size_t dot = What.find('.');
    for (Component* const c : Host().Components()) {
      const ComponentClass* const known = ComponentClass::Of(*c);
      if (dot == What.npos || !known || known->Name != std::string_view(What).substr(0, dot)) continue;
      const Field* const field = known->Fields().Find(std::string_view(What).substr(dot + 1));
      if (!field) return false;
      type_ = &field->Type();
      field_ = static_cast<float*>(field->In(dynamic_cast<void*>(c)));
    }
  }
  if (!type_) return false;
  const auto isNumber = [](const Field& f) { return f.Type().Kind == ValueKind::Float; };
  count_ = type_->Kind == ValueKind::Float                ? 1
           : std::ranges::all_of(type_->Fields, isNumber) ? type_->Fields.size()
                                                          : 0;
  return count_ > 0 && count_ <= rest_.size();
}

TweenAnimation::Numbers TweenAnimation::Read() const {
  // A position is tweened as an offset, so its rest state is zero.
  if (What == "position") return {};
  if (What == "angle") return {Host().LocalAngle()};
  if (What == "scale") return {Host().LocalScale().x, Host().LocalScale().y};
  Numbers value{};
  std::copy_n(field_, count_, value.begin());
  return value;
}

void TweenAnimation::Write(const Numbers& value) {
  const Vec2 pair{value[0], value[1]};
  if (What == "position") {
    // Adding just the difference from the last step keeps what others did to the position: offsets
    // of 3 and then 5 add 3 and then 2.
    Host().LocalPosition(Host().LocalPosition() + (pair - std::exchange(moved_, pair)));
  } else if (What == "angle") {
    Host().LocalAngle(value[0]);
  } else if (What == "scale") {
    Host().LocalScale({pair.x, pair.y, Host().LocalScale().z});
  } else {
    std::copy_n(value.begin(), count_, field_);
  }
}

TweenAnimation::Numbers TweenAnimation::End(const std::string& text) const {
  Numbers value = rest_;
  // The text is parsed over a copy, so a failed parse can't leave half-read numbers in the result.
  if (text.empty() || ValueFromText(*type_, text, value.data())) return value;
  Log::Error("TweenAnimation: " + Host().Name() + " can't go to " + text);
  return rest_;
}

void TweenAnimation::Restart() {
  tween_.Stop();
  if (!count_) return;
  from_ = End(From);
  to_ = End(To);
  const auto show = [](TweenAnimation& a, float share) {
    Numbers value;
    for (size_t i = 0; i < value.size(); ++i) value[i] = a.from_[i] + (a.to_[i] - a.from_[i]) * share;
    a.Write(value);
  };
  tween_ = Tween::Play(this, 0.f, 1.f, Duration, show).Delay(Delay).Ease(Ease).Ease(Path).RealTime(RealTime);
  tween_.Loops(Loops, Loop);
}

void TweenAnimation::Show() {
  Host().Active(true);
  Restart();
}

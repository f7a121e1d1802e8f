/*
 * Runs values over time by calling a setter with an eased share. A `Tween` is a mere handle with
 * an id, and `Find` looks up its `State` in a list sorted by id, so calls on an ended tween do
 * nothing. `AdvanceAll` moves each living state on, and `Advance` turns to `Finish` when the
 * passes are used up. Setters and callbacks may start, stop or complete tweens at any point, so
 * the code asks `Alive` again after them, and ended states are freed at the end of `AdvanceAll`.
 */
#include "engine/motion/Tween.h"

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/scene/Phases.h"
#include "engine/scene/Time.h"

struct Tween::State {
  uint64_t Id;
  LifeRef<Tracked> Target;
  std::function<void(float)> Set;
  float Duration, Delay = 0;
  eEase Ease = eEase::OutQuad;
  Curve Path;  // in place of the easing
  bool Real = false;
  int Loops = 1;
  eTweenLoop Loop = eTweenLoop::Restart;
  std::function<void()> Step, End;
  double Time = 0;
  // `Finishing` is set while the last value is shown and the tween still counts as alive. `Over`
  // ends it.
  bool Finishing = false, Over = false;

  bool Alive() const { return !Over && Target; }
  // A curve is read over its own length: share 0.5 of a curve of 2 seconds is read at 1.
  void Show(float share) { Set(Path.Keys.empty() ? Eased(Ease, share) : Path.At(share * Path.Duration())); }
  void Advance(double seconds);
  void Finish();
};

// `Time` includes the delay. With delay 1, duration 2 and 3 loops, time 4.5 is 1.75 passes: pass 1
// at share 0.75, which back and forth shows as 0.25, since odd passes run backwards.
void Tween::State::Advance(double seconds) {
  Time += seconds;
  const double played = Time - Delay;
  if (played < 0) return;
  const double passes = Duration > 0 ? played / Duration : Infinity;
  // An endless tween without duration has no share to show, so it finishes as well.
  if (Loops > 0 ? passes >= Loops : Duration <= 0) return Finish();
  const double pass = std::floor(passes);
  const auto share = static_cast<float>(passes - pass);
  Show(Loop == eTweenLoop::BackAndForth && std::fmod(pass, 2) == 1 ? 1 - share : share);
  if (Step && Alive()) Step();
}

void Tween::State::Finish() {
  // The calls below may call `Complete`, which would otherwise come back in here without end.
  if (std::exchange(Finishing, true)) return;
  // An even number of passes back and forth ends where it began.
  Show(Loop == eTweenLoop::BackAndForth && Loops % 2 == 0 ? 0 : 1);
  if (Step && Alive()) Step();
  if (!Alive()) return;
  // Set before `End` runs, so the callback already sees the tween as ended.
  Over = true;
  if (End) End();
}

Tween Tween::Start(Tracked* target, float duration, std::function<void(float)> set) {
  static uint64_t lastId = 0;
  Tween tween;
  if (!target || target->Gone()) return tween;
  set(0);  // before the id is taken, since it may start another
  // The first `set` may have done away with the target.
  if (target->Gone()) return tween;
  tween.id_ = ++lastId;
  All().push_back(std::make_unique<State>(State{tween.id_, target, std::move(set), duration}));
  return tween;
}

Tween Tween::Position(Object* target, Vec3 from, Vec3 to, float duration) {
  return Play(target, from, to, duration, [](Object& o, Vec3 at) { o.LocalPosition(at); });
}

Tween Tween::Scale(Object* target, Vec3 from, Vec3 to, float duration) {
  return Play(target, from, to, duration, [](Object& o, Vec3 scale) { o.LocalScale(scale); });
}

Tween Tween::Angle(Object* target, float from, float to, float duration) {
  return Play(target, from, to, duration, [](Object& o, float degrees) { o.LocalAngle(degrees); });
}

Tween Tween::Shake(Object* target, float degrees, int vibrations, float duration, bool fadeOut) {
  const float rest = target ? target->LocalAngle() : 0;
  const auto swing = [=](Object& o, float time) {
    const float reach = fadeOut ? degrees * (1 - time) : degrees;
    // At the end the exact resting angle is set, as the sine of a rounded multiple of pi is not
    // quite zero. With 2 vibrations, time 0.125 is the first peak.
    o.LocalAngle(time < 1 ? rest + reach * std::sin(2 * Pi * static_cast<float>(vibrations) * time) : rest);
  };
  // The default easing would slow the swings down towards the end.
  return Play(target, 0.f, 1.f, duration, swing).Ease(eEase::Linear);
}

// --- a running one ---

std::vector<std::unique_ptr<Tween::State>>& Tween::All() {
  // Held by pointer, so a state stays in place when a callback starts a tween and the list grows
  // while that state is running.
  static std::vector<std::unique_ptr<State>> all;  // by id, since new ones come last
  return all;
}

Tween::State* Tween::Find() const {
  const auto found = std::ranges::lower_bound(All(), id_, {}, [](const auto& state) { return state->Id; });
  return found != All().end() && (*found)->Id == id_ && (*found)->Alive() ? found->get() : nullptr;
}

Tween& Tween::Delay(float seconds) {
  if (State* const s = Find()) s->Delay = seconds;
  return *this;
}

Tween& Tween::Ease(eEase ease) {
  if (State* const s = Find()) s->Ease = ease;
  return *this;
}

Tween& Tween::Ease(const Curve& curve) {
  // A curve that has keys wins over any easing, even one set later.
  if (State* const s = Find()) s->Path = curve;
  return *this;
}

Tween& Tween::RealTime(bool real) {
  if (State* const s = Find()) s->Real = real;
  return *this;
}

Tween& Tween::Loops(int count, eTweenLoop kind) {
  if (State* const s = Find()) s->Loops = count, s->Loop = kind;
  return *this;
}

Tween& Tween::OnStep(std::function<void()> call) {
  if (State* const s = Find()) s->Step = std::move(call);
  return *this;
}

Tween& Tween::OnEnd(std::function<void()> call) {
  if (State* const s = Find()) s->End = std::move(call);
  return *this;
}

bool Tween::Running() const { return Find(); }

void Tween::Stop() {
  if (State* const s = Find()) s->Over = true;
}

void Tween::Complete() {
  // Endless tweens have no last value to jump to, so they are left running. The others run their
  // callbacks right here, even during the delay.
  if (State* const s = Find(); s && s->Loops > 0) s->Finish();
}

void Tween::StopAll(const Tracked* target) {
  for (const auto& state : All())
    if (state->Target == target) state->Over = true;
}

void Tween::AdvanceAll() {
  // Those that start meanwhile wait for the next frame.
  for (size_t i = 0, count = All().size(); i < count; ++i) {
    State& state = *All()[i];
    if (!state.Alive()) continue;
    try {
      state.Advance(state.Real ? Time::RealDelta() : Time::Delta());
    } catch (...) {
      // A throwing callback ends its own tween, and the rest still advance.
      state.Over = true;
      Phases::Report("Tween", "step", std::current_exception());
    }
  }
  // Erasing waits until the loop is done, since it would shift the indices and free a state still
  // in use.
  std::erase_if(All(), [](const auto& state) { return !state->Alive(); });
}

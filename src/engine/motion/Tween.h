#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/motion/Ease.h"
#include "engine/scene/Object.h"

ENUMERATION(eTweenLoop, Restart, BackAndForth)

// A tween moves a value from one state to another:
//
//   Tween::Play(image, 0.f, 1.f, 0.3f, [](UiImage& i, float alpha) { i.Tint.a = alpha; }).Delay(1).OnEnd(...);
//
// The first value counts at once, before any delay. A tween ends silently with its target or its target's life in the
// pool; one that is given none never starts. Several may run on one target. Kept as a value, it can be stopped later.
class Tween {
 public:
  template <class Target, class Value, class Set>
  static Tween Play(Target* target, Value from, Value to, float duration, Set set) {
    return Start(target, duration, [=](float share) { set(*target, Between(from, to, share)); });
  }
  // Position, scale and angle are all relative to the target's parent.
  static Tween Position(Object* target, Vec3 from, Vec3 to, float duration);
  static Tween Scale(Object* target, Vec3 from, Vec3 to, float duration);
  static Tween Angle(Object* target, float from, float to, float duration);
  // `Shake` swings around the present angle and comes back to it.
  static Tween Shake(Object* target, float degrees, int vibrations, float duration, bool fadeOut = true);

  Tween& Delay(float seconds);
  Tween& Ease(eEase ease);
  Tween& Ease(const Curve& curve);  // The whole curve is stretched over the tween's duration.
  Tween& RealTime(bool real = true);
  Tween& Loops(int count, eTweenLoop kind = eTweenLoop::Restart);  // A count of 0 loops for ever.
  Tween& OnStep(std::function<void()> call);
  Tween& OnEnd(std::function<void()> call);

  bool Running() const;
  void Stop();      // The value stays where it is, and no callback is called.
  void Complete();  // `Complete` jumps to the end of the last loop, and does nothing to an endless tween.
  static void StopAll(const Tracked* target);

  static void AdvanceAll();  // Only the frame loop calls this.

 private:
  struct State;
  static Tween Start(Tracked* target, float duration, std::function<void(float)> set);
  static std::vector<std::unique_ptr<State>>& All();
  State* Find() const;  // The state is null once the tween is over.

  static float Between(float a, float b, float share) { return a + (b - a) * share; }
  static Vec2 Between(Vec2 a, Vec2 b, float share) { return a + (b - a) * share; }
  static Vec3 Between(Vec3 a, Vec3 b, float share) { return a + (b - a) * share; }
  static Color Between(Color a, Color b, float share) {
    return {Between(a.r, b.r, share), Between(a.g, b.g, share), Between(a.b, b.b, share), Between(a.a, b.a, share)};
  }

  uint64_t id_ = 0;
};

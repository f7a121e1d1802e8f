#pragma once

#include <array>

#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"

// A `TweenAnimation` is a tween written in a template, so that art can move without code:
//
//   <UiImage TweenAnimation.what="angle" TweenAnimation.to="-360" TweenAnimation.loops="0"
//   TweenAnimation.ease="Linear"/>
//
// It moves "position" (counted from where the object stands), "angle", "scale", or any field of numbers of a component
// beside it, such as "UiGroup.Alpha". An end that isn't given is the value in the template.
class TweenAnimation : public Component {
 public:
  std::string What = "scale", From, To;
  float Duration = 1, Delay = 0;
  eEase Ease = eEase::OutQuad;
  Curve Path;  // If `Path` has keys, it replaces the easing.
  int Loops = 1;
  eTweenLoop Loop = eTweenLoop::Restart;
  bool RealTime = false;
  bool AutoPlay = true;  // With `AutoPlay`, the tween starts each time the component is switched on.
  FIELDS(What, From, To, Duration, Delay, Ease, Path, Loops, Loop, RealTime, AutoPlay)

  void Restart();
  void Complete() { tween_.Complete(); }
  void Show();  // `Show` activates the object and restarts the tween.
  void Hide() { Host().Active(false); }
  OPERATIONS(Restart, Complete, Show, Hide)

 protected:
  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override { tween_.Stop(); }

 private:
  using Numbers = std::array<float, 4>;
  bool Find();
  Numbers Read() const;
  void Write(const Numbers& value);
  Numbers End(const std::string& text) const;

  float* field_ = nullptr;  // The field belongs to a component of the same object, so the pointer stays valid.
  const ValueType* type_ = nullptr;
  size_t count_ = 0;
  Numbers rest_{}, from_{}, to_{};
  Vec2 moved_;  // The tween has taken the object this far from its place.
  Tween tween_;
};

/*
 * Runs an effect from its start to its removal. `Play` starts the routine `PlayOut`, which waits
 * for `UpdateEffect_` and then calls `Remove`; derived effects change the course by overriding
 * `UpdateEffect_`, or a single frame by overriding `UpdateEffect`.
 */
#include "presentation/effects/BaseEffect.h"

#include <algorithm>

#include "core/view/Tweens.h"
#include "engine/scene/Time.h"

void BaseEffect::Init() {
  BaseObject::Init();
  Stop();
}

void BaseEffect::Stop() {
  playTime_ = UpdateTime = 0;
  loop_ = false;
}

void BaseEffect::Play(float playTime) {
  // `Init` sets the play time to zero, so the new one must be stored after it.
  Init();
  playTime_ = playTime;
  Play();
}

void BaseEffect::Play() { StartRoutine(PlayOut()); }

Routine BaseEffect::PlayOut() {
  co_await UpdateEffect_();
  Remove();
}

Routine BaseEffect::UpdateEffect_() {
  while (Playing()) {
    UpdateEffect();
    co_await NextFrame();
  }
}

void BaseEffect::UpdateEffect() {
  // The cap keeps `ElapsedRate` from passing 1. A looping effect's time stands still, so it
  // doesn't run out.
  if (!loop_) UpdateTime = std::min(playTime_, UpdateTime + DeltaTime());
}

float BaseEffect::DeltaTime() const { return Time::Delta(); }

Routine BaseEffect::PopIn(float scaleFrom, float scaleTo, float seconds) {
  Util::PlayTweenScale(&Trans(), Vec3(1, 1, 1) * scaleFrom, Vec3(1, 1, 1) * scaleTo, seconds);
  co_await Seconds(seconds);
}

Routine BaseEffect::Over(float seconds, Step step) {
  // With 1 second and frames of 0.25 the steps are 0, 0.25, 0.5 and 0.75. If `seconds` is zero the
  // loop doesn't run, so nothing is divided by it.
  for (float passed = 0; passed < seconds;) {
    step(passed / seconds);
    passed += DeltaTime();
    co_await NextFrame();
  }
}

Routine BaseEffect::FadeOut(float seconds, Step alpha) {
  co_await Over(seconds, [=](float passed) { alpha(1 - passed); });
  // `Over` stops short of 1, so the last trace has to be cleared here.
  alpha(0);
}

#pragma once

#include <functional>

#include "core/object/BaseObject.h"

// An effect is something short-lived that plays once and goes back to the pool by itself.
class BaseEffect : public BaseObject {
 public:
  float UpdateTime = 0;  // This many seconds of the play time have passed.

  bool Loop() const { return loop_; }
  void Loop(bool loop) { loop_ = loop; }
  float PlayTime() const { return playTime_; }
  void PlayTime(float seconds) { playTime_ = seconds; }

  bool Playing() const { return !Removed && (loop_ || playTime_ > UpdateTime); }
  float ElapsedRate() const { return UpdateTime / playTime_; }

  void Init() override;
  void Play(float playTime);
  virtual void Play();
  void Stop();

  // `UpdateEffect_` is the whole course of the effect, and `UpdateEffect` what it does in each frame.
  virtual Routine UpdateEffect_();
  virtual void UpdateEffect();

 protected:
  virtual float DeltaTime() const;

  Routine PopIn(float scaleFrom, float scaleTo, float seconds);
  using Step = std::function<void(float)>;
  // `Over` calls `step` each frame with the share of `seconds` that has passed, which stays below 1.
  Routine Over(float seconds, Step step);
  // `FadeOut` calls `alpha` each frame with a value that falls from 1 to 0.
  Routine FadeOut(float seconds, Step alpha);

 private:
  Routine PlayOut();

  bool loop_ = false;
  float playTime_ = 0;
};

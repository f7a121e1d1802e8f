#pragma once

#include <functional>

#include "core/object/BaseObject.h"

// Something short-lived that plays once and goes back to the pool by itself.
class BaseEffect : public BaseObject {
 public:
  float UpdateTime = 0;  // seconds of its play time that have passed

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

  // The whole course of the effect, and what it does each frame of it.
  virtual Routine UpdateEffect_();
  virtual void UpdateEffect();

 protected:
  virtual float DeltaTime() const;

  Routine PopIn(float scaleFrom, float scaleTo, float seconds);
  using Step = std::function<void(float)>;
  // Each frame, how much of that time has passed; never quite all of it.
  Routine Over(float seconds, Step step);
  // Each frame, what is left of 1, until it is 0.
  Routine FadeOut(float seconds, Step alpha);

 private:
  Routine PlayOut();

  bool loop_ = false;
  float playTime_ = 0;
};

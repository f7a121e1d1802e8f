/*
 * Counts a number in a label towards a target. Begin supplies the format and the first value at
 * once. Set then stores the target in next_ and starts Count, which moves cur_ and writes it
 * through Show, while Pulse may scale the object alongside. Derived classes decide on the pulse,
 * the clock and the written form by overriding virtual methods.
 */
#pragma once

#include "core/text/Format.h"
#include "engine/base/Curve.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"

// A `CountingText` is a number that counts up or down to a new value in whole steps, with a pulse if wanted.
template <class Number>
class CountingText : public Component {
 public:
  // Without a label the number still counts, but nothing is written.
  Ref<Label> Value;
  Curve ScaleCurve;  // The curve gives the pulse's scale over its whole time.
  std::string Format;
  FIELDS(Value, ScaleCurve, Format)

  Number Cur() const { return cur_; }
  Number Next() const { return next_; }

  virtual void Set(Number count, float playTime) {
    next_ = count;
    if (cur_ == next_) return;
    // An earlier count would otherwise go on writing to the same label beside the new one.
    StopRoutines();
    // A pulse that was stopped halfway leaves the object scaled.
    Host().LocalScale(1);
    if (!Running()) return Show(next_);
    // The pulse takes 30 percent of the time: 0.6 seconds of a count of 2 seconds.
    if (Pulses()) StartRoutine(Pulse(playTime * 0.3f));
    StartRoutine(Count(playTime));
  }

  // The leading colons are needed because the member Format hides the function of that name.
  virtual std::string GetCurValue() const { return ::Format(Format, cur_); }

 protected:
  void Begin(Number count, std::string_view format) {
    Format = format;
    next_ = count;
    Show(count);
  }
  void Show(Number count) {
    // The value must be stored first, since GetCurValue reads it from cur_.
    cur_ = count;
    if (Value) Value->Text = GetCurValue();
  }

  virtual bool Pulses() const = 0;
  virtual bool RealTime() const = 0;

 private:
  Routine Count(float playTime) {
    const Number start = cur_, gap = next_ - start;
    // Time is added before the test, so the first step already shows progress, and a playTime of 0
    // goes straight to the target.
    for (float elapsed = 0; (elapsed += Delta()) < playTime;) {
      // The cast to an integer cuts the step towards zero. From 10 to 20, a quarter of the time
      // gives 2.5, cut to 2, and shows 12; from 10 to 0 it shows 8.
      Show(start + static_cast<Number>(static_cast<int64_t>(elapsed / playTime * static_cast<double>(gap))));
      co_await NextFrame();
    }
    // The loop ends before the full time is reached, so the exact target, with any fraction, is
    // set here.
    Show(next_);
  }
  Routine Pulse(float playTime) {
    for (float elapsed = 0; (elapsed += Delta()) < playTime;) {
      Host().LocalScale(ScaleCurve.At(elapsed / playTime));
      co_await NextFrame();
    }
    // The curve need not end at 1, so the normal scale is restored.
    Host().LocalScale(1);
  }
  float Delta() const { return RealTime() ? Time::RealDelta() : Time::Delta(); }

  Number cur_ = 0, next_ = 0;
};

namespace GameUtil {
std::string ConvertSymbolNumber(int64_t number);  // 1234 becomes "1.2K".
}

// `eCountType` says how a number is written: by the format, as minutes and seconds, or in short.
ENUMERATION(eCountType, Normal, Timer, Symbol)

class UICountText : public CountingText<float> {
 public:
  using Type = eCountType;

  bool IgnoreTimeScale = false;
  bool IsScaleEffect = false;
  Type MyType = Type::Normal;
  FIELDS_AFTER(CountingText, IgnoreTimeScale, IsScaleEffect, MyType)

  UICountText& Init(float count, std::string_view format);
  UICountText& SetType(Type type);
  UICountText& SetScaleEffect(bool effect);
  std::string GetCurValue() const override;

 private:
  bool Pulses() const override { return IsScaleEffect; }
  bool RealTime() const override { return IgnoreTimeScale; }
};

// Whole numbers of 64 bits stay exact where a float would lose units above 16777216.
class UICountLabel : public CountingText<int64_t> {
 public:
  void Init(int64_t count, std::string_view format) { Begin(count, format); }

 private:
  bool Pulses() const override { return true; }
  // Real time lets the label go on counting while the game's clock is stopped.
  bool RealTime() const override { return true; }
};

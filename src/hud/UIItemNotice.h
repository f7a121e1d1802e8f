#pragma once

#include "engine/motion/TweenAnimation.h"
#include "engine/ui/UiImage.h"
#include "hud/TimedLine.h"

// A short text that comes, stays for a while and goes, on real time.
class UIItemNotice : public TimedLine {
 public:
  Ref<UiImage> EffectBG;
  Ref<UiRect> EffectParicle;
  Ref<TweenAnimation> EffectFade;
  Curve EffectScaleCurve;
  FIELDS_AFTER(TimedLine, EffectBG, EffectParicle, EffectFade, EffectScaleCurve)
  std::function<void(UIItemNotice&)> Callback;  // told when it has gone

  UIItemNotice() : TimedLine(60) {}

  void Set(const std::string& text, float duration, std::function<void(UIItemNotice&)> callback);
  void SetEffectBG(Color color, float toScale);  // for something special
  void SetEffectParticle();
  void Remove() override;

 private:
  Tween pulse_;
};

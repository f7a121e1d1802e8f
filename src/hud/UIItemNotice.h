#pragma once

#include <functional>

#include "engine/motion/TweenAnimation.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"

// A short text that comes, stays for a while and goes, on real time.
class UIItemNotice : public Component {
 public:
  Ref<UiRect> MyRect;
  Ref<UiGroup> Group;
  Ref<Label> Note;
  Ref<UiImage> EffectBG;
  Ref<UiRect> EffectParicle;
  Ref<TweenAnimation> EffectFade;
  Curve EffectScaleCurve;
  FIELDS(MyRect, Group, Note, EffectBG, EffectParicle, EffectFade, EffectScaleCurve)

  float EndTime = 0;                            // when it goes by itself; 0 if it doesn't
  std::function<void(UIItemNotice&)> Callback;  // told when it has gone

  bool IsUpdate() const { return EndTime > 0; }
  void Set(const std::string& text, float duration, std::function<void(UIItemNotice&)> callback);
  void ResetNotice();
  void SetEffectBG(Color color, float toScale);  // for something special
  void SetEffectParticle();
  void PlayAlpha(float to, float duration, std::function<void()> callback = {});
  void Move(Vec2 to) { Move(MyRect->AnchoredPosition(), to); }
  void Move(Vec2 from, Vec2 to);
  void PlayClose(float duration);
  void Remove();

 protected:
  void OnPlace() override;
  void OnLateFrame() override;

 private:
  Tween tweenerAlpha_, tweenerMove_, pulse_;
};

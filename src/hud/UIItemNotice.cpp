/*
 * Fits a pooled notice to its text, adds a pulsing background or particles on request, and hands
 * the object back when its time is up. Set has to come first, because it switches off the effects
 * that the other setters switch on.
 */
#include "hud/UIItemNotice.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/view/Layout.h"

COMPONENT(UIItemNotice);

void UIItemNotice::Set(const std::string& text, float duration, std::function<void(UIItemNotice&)> callback) {
  Begin(text, duration);
  Callback = std::move(callback);
  Extension::SetSize(*MyRect, {Note->PreferredWidth() + 100, Note->PreferredHeight() + 12});
  Note->Host().LocalPosition({});
  Note->Area().Parent()->DrawnOff = {};  // In its last life, it may have made room for a remark.
  Util::SetActive(EffectBG, false);
  Util::SetActive(EffectParicle, false);
}

void UIItemNotice::SetEffectBG(Color color, float toScale) {
  if (!EffectBG) return;
  EffectBG->Tint = color;
  Util::SetActive(EffectBG, true);
  if (EffectFade) EffectFade->Restart();
  pulse_.Stop();
  // The scale goes from `toScale` to nine tenths of it, such as from 2 to 1.8.
  pulse_ = Tween::Scale(&EffectBG->Host(), Vec3{1, 1, 1} * toScale, Vec3{1, 1, 1} * toScale * 0.9f, 1)
               .Ease(EffectScaleCurve)
               .RealTime()
               .Loops(0);
}

void UIItemNotice::SetEffectParticle() { Util::SetActive(EffectParicle, true); }

void UIItemNotice::Remove() {
  // The callback is taken out before it runs, so a second Remove can't report the same notice
  // twice.
  if (const auto callback = std::exchange(Callback, nullptr)) callback(*this);
  ResetNotice();
  if (EffectFade) EffectFade->Complete();
  pulse_.Loops(1).Complete();
  ObjectPool::Despawn(&Host());
  if (Host().Active()) Host().Destroy();  // it was made before there was a pool
}

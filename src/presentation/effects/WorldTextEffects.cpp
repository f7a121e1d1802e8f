/*
 * Shows short texts in the world that end in a shared fade. `Write` prepares the label and its
 * colour, and the routines then move or scale the object before they await `Fade`.
 * `TextDelayEffect` plays itself from `SetInfo`, so everything it needs must be in place by then.
 */
#include "presentation/effects/WorldTextEffects.h"

#include "core/math/Geometry.h"
#include "core/view/Colours.h"
#include "data/SortingLayerUtil.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(TextDelayEffect);
COMPONENT(TextStampEffect);

void WorldTextEffect::Write(std::string_view text, int fontSize, Color color) {
  Init();
  Label().Text = text;
  Label().Style.Size = static_cast<float>(fontSize);
  SetPropertyColor(color);
}

void WorldTextEffect::SetPropertyColor(Color c) {
  // `Block` holds the colour last applied, and the label's property is set from it.
  Block = c;
  Util::SetProperty(&Label(), &Block);
}

Routine WorldTextEffect::Fade() {
  // The colour is copied when the fade begins, because each step overwrites `Block`. Every step
  // thus starts from the same colour.
  return FadeOut(0.5f, [this, color = Block](float alpha) { SetPropertyColor(color.Alpha(alpha)); });
}

TextDelayEffect* TextDelayEffect::Create(Object* parent, Vec3 pos, std::string_view text, int fontSize, Color color,
                                         int sortingOrder) {
  TextDelayEffect* const effect = ObjectPool::Spawn<TextDelayEffect>(pos, parent, true);
  if (!effect) return nullptr;
  effect->SetInfo(text, fontSize, color);
  effect->SetSorting(SortingLayerUtil::OBJECT_ID(), sortingOrder);
  return effect;
}

void TextDelayEffect::OnAwake() {
  WorldTextEffect::OnAwake();
  SG = Get<SortingGroup>();
}

void TextDelayEffect::SetInfo(std::string_view text, int fontSize, Color color) {
  Write(text, fontSize, color);
  Play();
}

Routine TextDelayEffect::UpdateEffect_() {
  constexpr float time = 0.5f;
  // The start is read when the routine begins, so the object has to be at its place before `Play`.
  const Vec3 from = Trans().Position(), to = from + Vec3(0, 0.2f);
  const Step rise = [=, this](float passed) { SetPos(from + (to - from) * Util::Curve.At(passed)); };
  co_await Over(time, rise);
  // This ends the rise exactly 0.2 up, whatever the last step of the curve gave.
  SetPos(to);
  co_await Fade();
}

void TextDelayEffect::SetSortingLayer(int layer) {
  if (SG) SG->SortingLayer = layer;
}

void TextDelayEffect::SetSortingOrder(int order) {
  if (SG) SG->SortingOrder = order;
}

void TextStampEffect::SetInfo(std::string_view text, int fontSize, Color color, float scaleFrom, float scaleTo) {
  Write(text, fontSize, color);
  ScaleFrom = scaleFrom;
  ScaleTo = scaleTo;
}

Routine TextStampEffect::UpdateEffect_() {
  co_await PopIn(ScaleFrom, ScaleTo, 0.1f);
  co_await Seconds(0.5);
  co_await Fade();
}

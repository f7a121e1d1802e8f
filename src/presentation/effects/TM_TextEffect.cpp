/*
 * Takes a floating text from the pool, fills it and sorts it by its owner. The movement and timing
 * come from `FloatingText`, which `Set` starts. Sorting goes to the `SortingGroup` found in
 * `OnAwake`, and is skipped if there is none.
 */
#include "presentation/effects/TM_TextEffect.h"

#include "core/Hooks.h"
#include "data/SortingLayerUtil.h"
#include "engine/base/Random.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/Hooks.h"

COMPONENT(TM_TextEffect);

TM_TextEffect* TM_TextEffect::Create(Vec3 pos, Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize,
                                     Color textColor, eStyle style) {
  TM_TextEffect* const effect = ObjectPool::Spawn<TM_TextEffect>(pos, Hooks::WorldNode(), true);
  if (!effect) return nullptr;
  // `TextRatio` is applied here and not in `Set`, so a direct caller of `Set` passes the final
  // size.
  effect->Set(ownerPos, dir, text, effect->TextRatio * textSize, textColor, style);
  // The order comes from the owner's position, not the text's own.
  effect->SetSorting(SortingLayerUtil::ObjectOver_ID(), Hooks::SortingOrder(ownerPos) + 1);
  return effect;
}

void TM_TextEffect::Set(Vec3 ownerPos, Vec3 dir, std::string_view text, float textSize, Color textColor, eStyle style) {
  Start(ownerPos, dir, text, textSize, textColor, style);
}

void TM_TextEffect::OnAwake() {
  FloatingText::OnAwake();
  SG = Get<SortingGroup>();
}

float TM_TextEffect::RandTime() const { return Random::Range(0.4f, 0.6f); }

void TM_TextEffect::SetSortingLayer(int layer) {
  if (SG) SG->SortingLayer = layer;
}

void TM_TextEffect::SetSortingOrder(int order) {
  if (SG) SG->SortingOrder = order;
}

/*
 * Spawns the effects of a figure: `Play` looks up the template for an effect type, places, turns
 * and scales the new object, and destroys it once the play time in its `EffectUtil` is over.
 */
#include "combat/character/CharEffect.h"

#include "core/object/LoadResource.h"
#include "core/text/Format.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/SortingGroup.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/EffectUtil.h"

COMPONENT(CharEffect);

namespace {

Routine DestroyAfter(Ref<Object> effect, float seconds) {
  co_await Seconds(seconds);
  effect->Destroy();
}

}  // namespace

CharEffect* CharEffect::Create(std::string_view name, Object* parent) {
  return Util::LoadResource<CharEffect>(Format("AnimEffects/{0}", name), parent);
}

void CharEffect::Play(eCharEffectType type, Vec3 pos, Vec3 dir, float scale) const {
  const auto entry = std::ranges::find(Datas, type, &Data::Type);
  Object* const effect = entry == Datas.end() ? nullptr : Util::LoadResource(entry->Prefab);
  if (!effect) return;
  const float rise = Degrees(std::atan2(dir.y, std::abs(dir.x)));
  effect->Position(pos);
  // `rise` lies between -90 and 90 because it ignores the sign of `dir.x`, and the left side is
  // mirrored here: (1, 1) gives 45 and (-1, 1) gives 180 - 45 = 135.
  effect->LocalAngle(dir.x > 0 ? rise : 180 - rise);
  effect->LocalScale(scale);
  effect->GetOrAdd<SortingGroup>().SortingLayer = SortingLayerUtil::ObjectOver_ID();
  if (auto* const settings = effect->Get<EffectUtil>())
    settings->StartRoutine(DestroyAfter(effect, settings->PlayTime));
}

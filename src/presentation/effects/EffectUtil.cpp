/*
 * Gives `Hooks` a way to ask whether an effect is thinned out on weak devices; one without an
 * `EffectUtil` is.
 */
#include "presentation/effects/EffectUtil.h"

#include "core/Hooks.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(EffectUtil);

static const auto useLowSpec = Hooks::UseLowSpec = [](const Object& effect) {
  const EffectUtil* const util = effect.Get<EffectUtil>();
  return !util || util->UseLowSpec;
};

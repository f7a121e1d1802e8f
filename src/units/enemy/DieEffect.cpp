/*
 * Shows a character's death effect where it fell and plays the death sound there.
 */
#include "units/enemy/DieEffect.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "data/monsters/MonsterInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"

void PlayDieEffect(const BaseChar& dead, const MonsterInfo& data) {
  const Vec3 pos = dead.Trans().Position();
  // The sound plays even if no effect could be created. One sorting order above the body draws the
  // effect in front of it.
  if (PlayEffect* const effect = PlayEffect::Create(data.DieEffect(), ObjectManager::Node(), false))
    effect->SetPos(pos)->SetScale(dead.Scale() * data.DieEffectScale)->SetSortingOrder(dead.SortingOrder() + 1);
  if (!data.DieSound.Empty()) SoundManager::Inst().PlaySound(data.DieSound(), pos);
}

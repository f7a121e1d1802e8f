/*
 * Turns a monster's row into gear for a character and, at its death, into an effect and a sound at
 * its position.
 */
#include "units/MonsterBody.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "data/monsters/MonsterInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"

void AddMonsterGear(BaseChar& wearer, const MonsterInfo& data) {
  for (const SharedItem& item : MONSTER_INFO::GetRandEquipItems(data)) {
    if (item->Type() == eItemType::TuningParts) {
      // The owner is written before the item is handed over: a part names an item, anything else
      // names the character.
      item->OwnerItem(0);
      wearer.AddPart(item, 0);
    } else {
      item->OwnerChar(wearer.CharID());
      wearer.AddItem(item);
    }
  }
}

void PlayMonsterDeath(const BaseChar& dead, const MonsterInfo& data) {
  const Vec3 pos = dead.Trans().Position();
  // The sound doesn't depend on the effect having been created. A body scaled 1.5 with a row scale
  // of 2 gives an effect scaled 3, drawn one step above the body.
  if (PlayEffect* const effect = PlayEffect::Create(data.DieEffect(), ObjectManager::Node(), false))
    effect->SetPos(pos)->SetScale(dead.Scale() * data.DieEffectScale)->SetSortingOrder(dead.SortingOrder() + 1);
  if (!data.DieSound.Empty()) SoundManager::Inst().PlaySound(data.DieSound(), pos);
}

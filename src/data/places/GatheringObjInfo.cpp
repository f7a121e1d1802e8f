/*
 * Rolls what a searched object gives, then applies the squad's gathering bonuses. An unknown id
 * gives an empty list.
 */
#include "data/places/GatheringObjInfo.h"

#include "core/math/Chance.h"
#include "data/Drops.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"

TABLE(GatheringObjInfo);

RewardList GATHERING_OBJ_INFO::GetItems(std::string_view gatheringObjID) {
  const GatheringObjInfo* const data = Get(gatheringObjID);
  if (!data) return {};
  RewardList items = DropsOf(data->Reward, nullptr, data->RandItemID, 0);
  const Hooks::GatheringBonus bonus = Hooks::Gathering();
  // Each bonus is a separate roll that doubles the count, so they multiply: an item of 3 that won
  // two rolls would end up as 12.
  for (RewardItemData& item : items) {
    const eItemSubType subType = ITEM_INFO::GetItemSubType(item.ID);
    if (ITEM_INFO::GetItemType(item.ID) == eItemType::Material && Util::Rand(bonus.MaterialDrop, 1.f)) item.Count *= 2;
    if (subType == eItemSubType::Bullet && Util::Rand(bonus.BulletDrop, 1.f)) item.Count *= 2;
    if (GameUtil::IsFood(subType) && Util::Rand(bonus.FoodDrop, 1.f)) item.Count *= 2;
  }
  return items;
}

/*
 * Works out what a monster's row leaves open until it is used: its level, what it wears, what it
 * drops and how its subtype is called. Level depends on the running challenge, while equipment and
 * drops are drawn at random.
 */
#include "data/monsters/MonsterInfo.h"

#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "data/Drops.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"
#include "data/missions/ChallengeInfo.h"
#include "engine/base/Text.h"

TABLE(MonsterInfo);

int MONSTER_INFO::GetLv(const MonsterInfo* data) {
  if (!data) return 1;
  // `UseChallengeData` also checks that a challenge is running, so the pointer can be followed
  // here.
  return data->Lv() + (UseChallengeData(*data) ? Hooks::ActiveChallenge()->LvBonus() : 0);
}

bool MONSTER_INFO::UseChallengeData(const MonsterInfo& data) {
  return Hooks::ActiveChallenge() && GameUtil::IsEnemy(data.MonsterCamp);
}

ItemDataList MONSTER_INFO::GetRandEquipItems(const MonsterInfo& data) {
  ItemDataList items;
  for (const auto* list :
       {&data.WeaponIDList, &data.HelmetIDList, &data.GearIDList, &data.VestIDList, &data.GlovesIDList,
        &data.ShoesIDList, &data.BackpackIDList, &data.ShieldIDList, &data.SkinIDList})
    AddRandEquipItem(items, (*list)());
  // Keys are given after all the draws, because a list may add nothing. This way they run from 0
  // without gaps.
  for (size_t i = 0; i < items.size(); ++i) items[i]->Key(static_cast<int64_t>(i));
  return items;
}

void MONSTER_INFO::AddRandEquipItem(ItemDataList& items, std::string_view idList) {
  // One part of the list is drawn, and a part that is no valid item adds nothing.
  const std::string_view id = Util::Rand(Split(idList, '&'));
  if (ITEM_INFO::Valid(id)) items.push_back(std::make_shared<ItemData>(id));
}

RewardList MONSTER_INFO::GetDropItems(const MonsterInfo* data, bool isNight) {
  if (!data) return {};
  return DropsOf(data->Reward, QUALITY_RAND_INFO::GetDropQuality, data->RandItemID,
                 isNight ? data->NightItemBonus : data->RandItemBonus);
}

std::string MONSTER_INFO::ToStringData(eMonsterSubType subType) {
  std::string name = ToUpper(NameOf(subType));
  // A subtype without a name is looked up by its number, so 7 would give TXT_MONSTERTYPE_7.
  if (name.empty()) name = std::to_string(static_cast<int>(subType));
  return STRING::Get("TXT_MONSTERTYPE_" + name);
}

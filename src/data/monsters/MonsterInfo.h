#pragma once

#include "data/Accessor.h"
#include "data/ItemData.h"
#include "data/RewardItemData.h"
#include "data/enums/Animation.h"
#include "data/enums/Monsters.h"
#include "data/items/ItemCounts.h"
#include "engine/scene/Ref.h"

class BaseDropItem;

// This table lists everybody on a map who isn't in the squad: monsters, survivors, drones, aircraft and walkers.
struct MonsterInfo : Row {
  KEY(Text, MonsterID);
  COLUMNS(Int, Lv);
  COLUMNS(eMonsterType, MonsterType);
  COLUMNS(eMonsterSubType, MonsterSubType);
  COLUMNS(eMonsterCamp, MonsterCamp);
  COLUMNS(Text, MissionCheckID);  // Missions count the monster's death under this id.
  COLUMNS(To<"text">, Name);
  COLUMNS(To<"SkeletonInfo">, SkeletonID);
  COLUMNS(Text, Skin);
  COLUMNS(std::vector<eAnimCategory>, AnimCategories);
  COLUMNS(Text, MonterAI);  // The behaviour's template is named "Monster_" followed by this.
  COLUMNS(To<"FireTypeInfo">, FireTypeID);
  COLUMNS(bool, UseIdleMove, UseHelpCall);
  COLUMNS(Int, HelpCallRange);  // in hundredths of a map unit
  COLUMNS(bool, UseAttackStart, IsReverse);
  // The monster wears one item of each list; an empty part is the chance of none.
  COLUMNS(EachTo<"ItemInfo">, WeaponIDList, HelmetIDList, GearIDList, VestIDList, GlovesIDList, ShoesIDList,
          BackpackIDList, ShieldIDList, SkinIDList);
  COLUMNS(float, MonsterScale, MoveRadius, MoveCenter, MoveAniSpeed);
  COLUMNS(To<"BuffInfo">, BuffID);
  COLUMNS(To<"sound">, MoveSound);
  COLUMNS(To<"template">, SummonFX);
  COLUMNS(To<"sound">, DieSound);
  COLUMNS(To<"template">, DieEffect);
  COLUMNS(float, DieEffectScale, CombatPoint);
  COLUMNS(Int, Exp, MasteryExp, Damage);
  COLUMNS(float, Defense, DamageReduction, ShieldBlockRate);
  COLUMNS(Int, BlockPointMax);
  COLUMNS(float, BlockPointDP, BlockPointRecovery);
  COLUMNS(Int, Health);
  COLUMNS(float, Control, HeadShotDamage, HeadShotDefense, FireRate, ReloadSpeed, Mobility, Tough);
  COLUMNS(bool, IsFixedFrame);
  COLUMNS(float, ResistKnockBack, ResistStrongHit);
  NUMBERED(1, 5, To<"RandItemInfo.RandItemID">, RandItem, ID);
  COLUMNS(float, RandItemBonus, NightItemBonus);
  NUMBERED(1, 3, ItemColumns, Reward);
  COLUMNS(Int, MapIconPrecondition);  // A scouting drone of this level shows the monster on the map, by `MapIcon`.
  COLUMNS(To<"sprite">, MapIcon);
  COLUMNS(bool, IsSpwanElite);
  COLUMNS(float, EliteBonusScale, EliteBonusDamage, EliteBonusHealth, EliteBonusBPMax, EliteBonusCombatPoint,
          EliteBonusExpReward);
  COLUMNS(Int, EliteBonusItemReward);
};

class MonsterInfoTable final : public DataParser<MonsterInfo> {};

class MONSTER_INFO : public Accessor<MonsterInfoTable> {
 public:
  // The level includes what a running challenge adds, and is 1 without a row.
  static int GetLv(std::string_view id) { return GetLv(Get(id)); }
  static int GetLv(const MonsterInfo* data);
  static bool UseChallengeData(const MonsterInfo& data);

  static ItemDataList GetRandEquipItems(const MonsterInfo& data);
  static void AddRandEquipItem(ItemDataList& items, std::string_view idList);

  static RewardList GetDropItems(const MonsterInfo* data, bool isNight);
  static std::vector<Ref<BaseDropItem>> MakeGoldDrop(const MonsterInfo*, int /*gold*/) { return {}; }
  static bool CheckGradeChance(const MonsterInfo*, int /*grade*/) { return false; }

  static std::string ToStringData(eMonsterSubType subType);
};

namespace GameUtil {
constexpr bool IsEnemy(eMonsterCamp camp) { return camp >= eMonsterCamp::Wilder && camp <= eMonsterCamp::TL; }
}  // namespace GameUtil

/*
 * Copies a character's base stats out of the tables, for squad members and monsters alike. Both
 * constructors begin with `SetStats` for the columns that the two tables share, and add the body
 * and their own columns after it. A challenge or the change to an elite then replaces some of
 * these values.
 */
#include "save/combat/CharCommonData.h"

#include <algorithm>

#include "core/text/STRING.h"
#include "data/Hooks.h"
#include "data/missions/ChallengeInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/CharSubInfo.h"

CharCommonData::CharCommonData(const CharInfo& data) : ID(data.CharID()) {
  SetStats(data);
  Gender = data.Gender;
  DamageBonus = data.DamageBonus;
  Range = static_cast<float>(data.Range());
  StatusEffectResist = data.StatusEffectResist;
  // Without a sub row, the character keeps an empty skeleton id, no skins and a size of 0.
  if (const CharSubInfo* const sub = CHAR_INFO::GetSub(data)) {
    SetBody(sub->SkeletonID());
    Skin = sub->Skin();
    SkinHead = sub->SkinHead();
    Gloves = sub->Gloves();
    Shoes = sub->Shoes();
    AnimCategories = {sub->AnimCategory};
  }
}

CharCommonData::CharCommonData(const MonsterInfo& data) : ID(data.MonsterID()) {
  SetStats(data);
  SetBody(data.SkeletonID());
  Skin = data.Skin();
  MonsterType = data.MonsterType;
  AnimCategories = data.AnimCategories;
  IsMob = true;
  MoveAniSpeed = data.MoveAniSpeed;
  ShieldBlockRate = data.ShieldBlockRate;
  ResistStrongHit = data.ResistStrongHit;
  // This has to come after `SetStats`, which would overwrite the scaled health and block points. A
  // `DamageRate` of 1.5 becomes a bonus of 0.5, and a rate below 1 gives 0, so it doesn't weaken
  // the monster.
  if (MONSTER_INFO::UseChallengeData(data)) {
    const ChallengeInfo& challenge = *Hooks::ActiveChallenge();
    DamageBonus = std::max(challenge.DamageRate - 1, 0.f);
    Health = RoundToInt(challenge.HealthRate * static_cast<float>(data.Health()));
    BlockPointMax = RoundToInt(challenge.BPMaxRate * static_cast<float>(data.BlockPointMax()));
  }
}

void CharCommonData::SetStats(const auto& data) {
  Name = STRING::ToStringData(data.Name());
  MonsterSubType = data.MonsterSubType;
  Damage = data.Damage();
  Health = data.Health();
  Control = data.Control;
  Mobility = data.Mobility;
  Defense = data.Defense;
  DamageReduction = data.DamageReduction;
  HeadShotDamage = data.HeadShotDamage;
  BlockPointMax = data.BlockPointMax();
  BlockPointDP = data.BlockPointDP;
  BlockPointRecovery = data.BlockPointRecovery;
  FireRate = data.FireRate;
  ReloadSpeed = data.ReloadSpeed;
  ResistKnockBack = data.ResistKnockBack;
}

void CharCommonData::SetBody(std::string_view skeletonID) {
  SkeletonID = skeletonID;
  const SkeletonInfo* const data = SKELETON_INFO::Get(skeletonID);
  // An unknown skeleton keeps its id, but the slots, size and offset stay at their defaults.
  if (!data) return;
  SlotIDList = data->SlotIDArray;
  std::erase(SlotIDList, "");
  Radius = data->Radius;
  Height = data->Height;
  Offset = data->Offset;
}

// The new values are worked out from the row and not from the current ones, so a second call
// doesn't raise them again. With 200 health in the row and an `EliteBonusHealth` of 0.5, the
// result is 300. A null row changes nothing.
bool CharCommonData::ChangeElite(const MonsterInfo* data) {
  if (!data) return false;
  MonsterType = eMonsterType::RealElite;
  BonusScale = data->EliteBonusScale;
  DamageBonus = data->EliteBonusDamage;
  Health = RoundToInt((1 + data->EliteBonusHealth) * static_cast<float>(data->Health()));
  BlockPointMax = RoundToInt((1 + data->EliteBonusBPMax) * static_cast<float>(data->BlockPointMax()));
  return true;
}

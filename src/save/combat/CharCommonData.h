#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/enums/Animation.h"
#include "data/enums/Monsters.h"
#include "data/enums/Squad.h"
#include "engine/base/Math.h"

struct CharInfo;
struct MonsterInfo;

// `CharCommonData` holds a character's own stats, before equipment, skills and buffs count.
struct CharCommonData {
  explicit CharCommonData(const CharInfo& data);
  explicit CharCommonData(const MonsterInfo& data);

  bool ChangeElite(const MonsterInfo* data);

  std::string ID, Name;
  std::vector<std::string> SlotIDList;
  std::string SkeletonID, Skin, SkinHead, Gloves, Shoes;
  eMonsterType MonsterType = eMonsterType::Normal;
  eMonsterSubType MonsterSubType = eMonsterSubType::None;
  eGenderType Gender = eGenderType::Male;
  std::vector<eAnimCategory> AnimCategories;
  bool IsMob = false;
  float Radius = 0, Height = 0;
  Vec3 Offset;
  float MoveAniSpeed = 1;
  float BonusScale = 0;
  int Damage = 0;
  float DamageBonus = 0;
  int Health = 0;
  float Control = 0, Mobility = 0, Defense = 0, DamageReduction = 0, HeadShotDamage = 0, HeadShotDefense = 0;
  float ShieldBlockRate = 0;
  int BlockPointMax = 0;
  float BlockPointDP = 0;        // This many block points are lost with each point of damage.
  float BlockPointRecovery = 0;  // This many block points come back in a second.
  float FireRate = 0, ReloadSpeed = 0;
  float Range = 0;  // in hundredths of a map unit
  float ProjectileSpeed = 0, ResistKnockBack = 0, ResistStrongHit = 0, StatusEffectResist = 0;

 private:
  void SetBody(std::string_view skeletonID);
  void SetStats(const auto& data);
};

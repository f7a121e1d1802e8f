/*
 * Declares the table of squad characters, keyed by ID, and the accessor that reads it. A row holds
 * a character's stats and refers to texts, skills and items by their keys. The looks without
 * equipment are kept in a table of their own, which `GetSub` reaches with the same ID.
 */
#pragma once

#include "data/Accessor.h"
#include "data/enums/Monsters.h"
#include "data/enums/Squad.h"

// `GetSub` only returns a pointer, so this header doesn't need the full type.
struct CharSubInfo;

// This table lists the people who can join the squad.
struct CharInfo : Row {
  KEY(Text, CharID);
  COLUMNS(To<"text">, Name, FullName);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, Description);
  COLUMNS(Int, Class);
  COLUMNS(eGenderType, Gender);
  COLUMNS(eMonsterSubType, MonsterSubType);
  COLUMNS(float, Scale, MoveRadius, MoveCenter);
  COLUMNS(To<"text">, JobName);
  COLUMNS(To<"ActiveSkillInfo">, ActiveSkillID);
  COLUMNS(To<"SkillTreeInfo.SkillTreeID">, SkillID);
  COLUMNS(Int, Damage);
  COLUMNS(float, DamageBonus);
  COLUMNS(Int, Health);
  COLUMNS(float, Control, Mobility, Defense, DamageReduction, HeadShotDamage, HeadShotDefense);
  COLUMNS(Int, BlockPointMax);
  COLUMNS(float, BlockPointDP, BlockPointRecovery, FireRate, ReloadSpeed);
  COLUMNS(Int, Range);
  COLUMNS(float, ProjectileSpeed, Tough, ResistKnockBack, StatusEffectResist, EXP, RecuperativePower);
  COLUMNS(ListTo<"ItemInfo">, ItemSet);
  // The type decides how `UnlockValue` is read: `GetLocked` looks up purchases for `ShopItem` and
  // story steps for `StoryStepEnd`.
  COLUMNS(eUnlockType, UnlockType);
  COLUMNS(Text, UnlockValue);  // The value names a story step or goods of the shop.
};

class CharInfoTable final : public DataParser<CharInfo> {};

class CHAR_INFO : public Accessor<CharInfoTable> {
 public:
  static const CharSubInfo* GetSub(const CharInfo& data);
  static int GetHP(std::string_view id);
  static std::string GetName(std::string_view id);
  static std::vector<std::string> GetAllCharIDs();
  static std::vector<const CharInfo*> GetLocked();
};

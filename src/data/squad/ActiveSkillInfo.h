#pragma once

#include "data/Accessor.h"
#include "data/enums/Items.h"
#include "data/enums/Squad.h"

// An active skill is the one skill of a character that the player sets off: a weapon, a buff, a debuff, first aid or
// several of these.
struct ActiveSkillInfo : Row {
  KEY(Text, ActiveSkillID);
  COLUMNS(To<"text">, ActiveSkillName, ActiveSkillDECS);
  COLUMNS(To<"sprite">, ActiveSkillIcon);
  COLUMNS(Text, ActiveAni);  // The text names an `eAnimClipType`.
  COLUMNS(To<"template">, ActiveFx);
  COLUMNS(To<"sound">, ActiveSound);
  COLUMNS(Color, ActiveColor);
  COLUMNS(bool, IsExtraWeapon);
  COLUMNS(eASFireType, FireType);
  COLUMNS(To<"WeaponInfo">, SkillWeaponID);
  COLUMNS(float, FireTime);
  COLUMNS(Int, FireCount);
  COLUMNS(float, FireDuration);
  COLUMNS(Int, CoolTime);
  COLUMNS(bool, IsBuff, IsSquadBuff);
  COLUMNS(To<"BuffInfo">, BuffID);
  NUMBERED(1, 3, float, BuffValue);
  COLUMNS(float, BuffDuration);
  COLUMNS(bool, IsChangeTracer);
  COLUMNS(eTracerType, TracerType);
  COLUMNS(bool, IsDeBuff);
  COLUMNS(float, DeBuffRange);  // hundredths of a map unit
  COLUMNS(To<"BuffInfo">, DebuffID);
  NUMBERED(1, 3, float, DeBuffValue);
  COLUMNS(float, DeBuffDuration);
  COLUMNS(bool, IsRecovery);
  COLUMNS(Int, RecoveryHP, RecoveryTime);
  COLUMNS(To<"ItemInfo">, RecoveryItemID);
  COLUMNS(bool, RecoveryStatusEffect, IsRecoveryBP);
};

class ActiveSkillInfoTable final : public DataParser<ActiveSkillInfo> {};

class ACTIVE_SKILL_INFO : public Accessor<ActiveSkillInfoTable> {
 public:
  // A skill without rules of its own gives `None`.
  static eActiveSkillType GetActiveSkillType(const ActiveSkillInfo& data);
};

#pragma once

#include <functional>

#include "data/OptionData.h"
#include "data/enums/Items.h"
#include "data/enums/Squad.h"
#include "save/Records.h"
#include "save/combat/CharData.h"

struct ActiveSkillInfo;
struct CharLvInfo;
struct SkillInfo;

using LevelUpCallback = std::function<void(int gained)>;

// A mastery says how well a character handles one class of weapons.
struct UserWeaponMastery {
  std::string ID;
  int Level = 0, Exp = 0;
  FIELDS(ID, Level, Exp)

  void SetExp(int exp, const LevelUpCallback& callback);
};

struct UserSkill {
  std::string ID;
  int Level = 0;
  FIELDS(ID, Level)

  void Init();
  const SkillInfo* Data() const { return data_; }
  bool SetLevel(int lv);  // A skill that is already at its highest level returns false.
  float GetValue(eOptionType optionType, eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) const;
  OptionList GetOptions(eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) const;

 private:
  const SkillInfo* data_ = nullptr;
};

// `UserActiveSkill` tracks the skill that the player sets off, while it works and until it is ready again. Times are
// the game clock's total.
struct UserActiveSkill {
  std::string ID;
  float EndTime = 0, BuffTime = 0;
  eTracerType Tracer = eTracerType::None;  // This tracer replaces the weapon's.
  FIELDS(ID, EndTime, BuffTime, Tracer)

  void Init();
  const ActiveSkillInfo* Data() const { return data_; }
  // `skillCoolTime` is the share of the cool-down that is spared.
  void Set(const ActiveSkillInfo& data, float skillCoolTime);
  void Update();
  bool ConfirmBuff(eActiveSkillType type) const;

 private:
  const ActiveSkillInfo* data_ = nullptr;
};

// A `UserChar` is somebody who is in the squad or may join it. Those who haven't joined yet have level 0.
struct UserChar : CharData {
  int Level = 1, Exp = 0;
  int TeamSlot = 0;  // Slot 1 leads, 2 and up follow, and 0 stays in the basecamp.
  int WeaponSlot = 0, HP = 300;
  float BlockPoint = 0;
  Records<UserWeaponMastery> WMList;
  Records<UserSkill> SkillList;
  UserActiveSkill ActiveSkill;
  FIELDS_AFTER(CharData, Level, Exp, TeamSlot, WeaponSlot, HP, BlockPoint, WMList, SkillList, ActiveSkill)

  static UserChar Create(std::string_view charID, int teamSlot);
  void Init();

  bool IsUnlock() const { return Level > 0; }
  const CharLvInfo* LvData() const { return lvData_; }
  void UpdateLevel();
  void SetLevel(int lv);
  void SetExp(int exp, const LevelUpCallback& callback = {});
  int GetGrenadeDmg() const;
  int GetBombingDmg() const;

  Saved<UserWeaponMastery> GetWM(std::string_view id, bool create);
  void SetWMExp(std::string_view id, int exp, const LevelUpCallback& callback = {});
  int GetWMLevel(std::string_view id) const;
  float GetWMBonusRatio() const;

  int UsedSkillPoint() const { return usedSkillPoint_; }
  int TotalSkillPoint() const { return Level - 1; }
  int RemainSkillPoint() const { return TotalSkillPoint() - UsedSkillPoint(); }
  void UpdateSkillPoint();
  Saved<UserSkill> GetSkill(std::string_view id, bool create);
  int GetSkillLevel(std::string_view id) const;
  bool ConfirmSkill(std::string_view id, int level) const { return GetSkillLevel(id) >= level; }
  bool SetSkillLevel(std::string_view id, int lv);
  bool UpSkillLevel(std::string_view id);  // The caller has to make sure that a skill point is left.
  void ResetSkill();
  float GetSkillValue(eOptionType optionType, eActiveCondition activeCondition, bool conditionOnly,
                      bool useGoliath) const;
  OptionList GetSkillOptions(eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) const;

 private:
  const CharLvInfo* lvData_ = nullptr;
  int usedSkillPoint_ = 0;
};

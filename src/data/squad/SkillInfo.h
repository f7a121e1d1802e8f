#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/enums/Squad.h"

// Skills are what characters learn: options that grow with the level of the skill.
struct SkillInfo : Row {
  struct OptionColumns : Row {
    COLUMNS(eOptionType, Type);
    COLUMNS(std::vector<float>, Value);  // There is a value for each level, starting with level 1.
  };

  KEY(Text, SkillID);
  COLUMNS(To<"text">, SkillName);
  COLUMNS(To<"sprite">, SkillIcon);
  COLUMNS(Int, SkillMaxLv);
  COLUMNS(bool, IsGoliathActive);
  COLUMNS(eActiveCondition, ActiveCondition);
  NUMBERED(1, 4, OptionColumns, Option);
};

class SkillInfoTable final : public DataParser<SkillInfo> {};

class SKILL_INFO : public Accessor<SkillInfoTable> {
 public:
  static std::string GetName(std::string_view id);
  static int GetMaxLevel(std::string_view id);
  static float GetValue(const SkillInfo& data, int index, int level);

  // Under a condition, the skills with that condition count, and also those without any unless `conditionOnly` is set.
  // With `useGoliath`, only what also works in a Goliath counts.
  static float GetValue(const SkillInfo* data, eOptionType optionType, int level, eActiveCondition activeCondition,
                        bool conditionOnly, bool useGoliath);
  static OptionList GetOptions(const SkillInfo* data, int level, eActiveCondition activeCondition, bool conditionOnly,
                               bool useGoliath);

  // What the skill asks for, such as a kind of gun. Most ask for nothing.
  static std::string GetCondition(const SkillInfo& data);
  static std::string GetDesc(const SkillInfo& data, int level);
};

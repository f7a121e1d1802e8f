#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/enums/Squad.h"

// What characters learn: options that grow with the level of the skill.
struct SkillInfo : Row {
  struct OptionColumns : Row {
    COLUMNS(eOptionType, Type);
    COLUMNS(std::vector<float>, Value);  // of each level, from 1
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

  // What counts under a condition: its own skills, and those without a condition unless `conditionOnly` is set. With
  // `useGoliath` only what also works in a Goliath.
  static float GetValue(const SkillInfo* data, eOptionType optionType, int level, eActiveCondition activeCondition,
                        bool conditionOnly, bool useGoliath);
  static OptionList GetOptions(const SkillInfo* data, int level, eActiveCondition activeCondition, bool conditionOnly,
                               bool useGoliath);

  static std::string GetDesc(const SkillInfo& data, int level);
};

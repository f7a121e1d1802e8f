#pragma once

#include "data/Accessor.h"

// This table lists the places in a character's skill tree, what they teach and what has to be learnt before.
struct SkillTreeInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, SkillTreeID);
  COLUMNS(Int, TreeNum, StepNum);  // These are the column and the row, counted from 1.
  COLUMNS(bool, IsConnect);
  COLUMNS(Int, RequireLv);
  COLUMNS(To<"SkillInfo">, RequireSkillID);
  COLUMNS(Int, RequireSkillLv);
  COLUMNS(To<"SkillInfo">, SkillID);
};

class SkillTreeInfoTable final : public DataParser<SkillTreeInfo> {};

class SKILL_TREE_INFO : public Accessor<SkillTreeInfoTable> {
 public:
  static const std::vector<const SkillTreeInfo*>& Get(std::string_view treeID);
  static const SkillTreeInfo* Get(std::string_view treeID, int treeNum, int stepNum);
};

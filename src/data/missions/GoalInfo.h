#pragma once

#include "data/Accessor.h"
#include "data/enums/Options.h"
#include "data/enums/Story.h"

// This table lists the goals of the whole game. Each level asks for a higher count and adds to a stat of the squad.
struct GoalInfo : Row {
  struct LevelColumns : Row {
    COLUMNS(Int, GoalCount);
    COLUMNS(float, RewardValue);
  };

  KEY(Text, GoalID);
  COLUMNS(To<"text">, GoalName);
  COLUMNS(eGoalType, GoalType);
  COLUMNS(Int, GoalMaxLv);
  COLUMNS(Text, LinkRankID);  // This is the leaderboard; the other Link columns are achievements and their levels.
  COLUMNS(Int, LinkLv);
  COLUMNS(Text, LinkID);
  COLUMNS(Int, LinkLv2);
  COLUMNS(Text, LinkID2);
  COLUMNS(eOptionType, RewardOptionType);
  NUMBERED(1, 20, LevelColumns, Lv);
};

class GoalInfoTable final : public DataParser<GoalInfo> {};

class GOAL_INFO : public Accessor<GoalInfoTable> {
 public:
  static int GetGoalCount(const GoalInfo& data, int level) { return data.Lv[level].GoalCount(); }
  static float GetRewardValue(const GoalInfo& data, int level) { return data.Lv[level].RewardValue; }
  static bool IsRewardCount(const GoalInfo& data, int count);
  static float GetTotalRewardValue(const GoalInfo& data, int level);  // The total covers this level and those below.
};

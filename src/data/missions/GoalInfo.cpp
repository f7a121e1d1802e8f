/*
 * Answers questions about a goal's levels by going through its numbered level columns.
 */
#include "data/missions/GoalInfo.h"

#include <algorithm>

TABLE(GoalInfo);

bool GOAL_INFO::IsRewardCount(const GoalInfo& data, int count) {
  return std::ranges::any_of(data.Lv, [&](const auto& level) { return level.GoalCount() == count; });
}

float GOAL_INFO::GetTotalRewardValue(const GoalInfo& data, int level) {
  float sum = 0;
  // A level above the goal's maximum gives 0, not the capped total.
  if (level <= data.GoalMaxLv())
    for (int i = 1; i <= level; ++i) sum += GetRewardValue(data, i);
  return sum;
}

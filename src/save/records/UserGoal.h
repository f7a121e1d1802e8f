#pragma once

#include "data/OptionData.h"
#include "data/enums/Story.h"
#include "engine/scene/Event.h"
#include "save/Records.h"

struct GoalInfo;

struct UserGoalData {
  std::string ID;
  int Level = -1;  // The level becomes 0 once the player knows of the goal.
  FIELDS(ID, Level)

  void Init();
  const GoalInfo* Data() const { return data_; }
  bool Valid() const { return Level >= 0; }
  bool IsMax() const;

 private:
  const GoalInfo* data_ = nullptr;
};

struct UserGoalCount {
  eGoalType Type{-1};  // The default stands for an unknown kind, which counts for nothing.
  double Count = 0;
  FIELDS(Type, Count)
};

// `UserGoal` tracks the goals of the whole game. Progress is counted by kind, for all goals of that kind at once.
struct UserGoal {
  Records<UserGoalData> DataList;
  Records<UserGoalCount> CountList;
  FIELDS(DataList, CountList)

  Event<> Event_LevelUpCount;
  // Listeners get the monologue's id and the values for its text.
  Event<std::string_view, const std::vector<std::string>&> Event_Monologue;

  void Init();
  int LevelUpCount() const { return levelUpCount_; }  // This many goals have a next level waiting to be claimed.
  void UpdateLevelUpCount();
  void AddCount(eGoalType type, double count);
  void LevelUp(std::string_view id);

  Saved<UserGoalData> GetData(std::string_view id) const { return DataList.Find(&UserGoalData::ID, id); }
  Saved<UserGoalCount> GetCount(eGoalType type) const { return CountList.Find(&UserGoalCount::Type, type); }
  bool IsReward(std::string_view id) const;
  float GetOptionValue(eOptionType optionType) const;
  OptionList GetOptions() const;

 private:
  bool IsReached(const UserGoalData& goal) const;
  void Reveal(eGoalType type, bool tell);
  void CheckReward(eGoalType type, int cur);
  void Say(std::string_view monologue, const UserGoalData& goal) const;

  int levelUpCount_ = 0;
};

#pragma once

#include "data/enums/Story.h"
#include "save/Records.h"

struct UserMissionCount {
  eMissionType Type{-1};  // a kind that the game doesn't know counts for nothing
  std::string Value;      // what is counted, "a&b" for either
  double Count = 0;
  std::string WorldMissionID;
  FIELDS(Type, Value, Count, WorldMissionID)
};

struct UserMissionCounter {
  Records<UserMissionCount> DataList;
  FIELDS(DataList)

  void SetCount(eMissionType type, std::string_view value, std::string_view worldMissionID, double count);
  // `value` is a single target, or with `isDataValue` all that a mission counts, as it names them.
  double GetCount(eMissionType type, std::string_view value, std::string_view worldMissionID, bool isDataValue) const;
};

// Rewards by index, lowest first, each of which can be claimed once.
struct UserWorldMission {
  std::string ID;
  std::vector<int> CompleteRewards;
  FIELDS(ID, CompleteRewards)

  bool Reward(int index);
  bool IsCompleteReward(int index) const;
};

struct UserChallenge {
  std::string ID;
  bool IsDone = false;
  std::vector<int> CompleteRewards;
  FIELDS(ID, IsDone, CompleteRewards)

  void Clear() { IsDone = true; }
  bool Reward(int index);
  bool IsCompleteReward(int index) const;
};

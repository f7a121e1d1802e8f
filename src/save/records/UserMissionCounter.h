#pragma once

#include "data/enums/Story.h"
#include "save/Records.h"

struct UserMissionCount {
  eMissionType Type{-1};  // The default stands for an unknown kind, which counts for nothing.
  std::string Value;      // This names what is counted; "a&b" counts either.
  double Count = 0;
  std::string WorldMissionID;
  FIELDS(Type, Value, Count, WorldMissionID)
};

struct UserMissionCounter {
  Records<UserMissionCount> DataList;
  FIELDS(DataList)

  void Init();
  void SetCount(eMissionType type, std::string_view value, std::string_view worldMissionID, double count);
  // `value` is a single target or, with `isDataValue`, a mission's whole list of targets as its row writes it.
  double GetCount(eMissionType type, std::string_view value, std::string_view worldMissionID, bool isDataValue) const;
};

// These records list the claimed rewards by index, lowest first. Each reward can be claimed once.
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

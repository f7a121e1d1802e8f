/*
 * Keeps mission counts by type, target and world mission, and claimed rewards as sorted lists of
 * indices. SetCount replaces a count instead of adding to it.
 */
#include "save/records/UserMissionCounter.h"

#include "engine/base/Text.h"

namespace {

bool Claim(std::vector<int>& rewards, int index) {
  // The binary search needs the ascending order that the insertion keeps. Claiming 1 in {0, 2}
  // finds the place before 2 and gives {0, 1, 2}; claiming 1 again returns false.
  const auto place = std::ranges::lower_bound(rewards, index);
  if (place != rewards.end() && *place == index) return false;
  rewards.insert(place, index);
  return true;
}

bool IsClaimed(const std::vector<int>& rewards, int index) { return std::ranges::count(rewards, index) > 0; }

}  // namespace

void UserMissionCounter::Init() {
  for (UserMissionCount& counted : DataList) counted.Count = std::max(counted.Count, 0.);
}

void UserMissionCounter::SetCount(eMissionType type, std::string_view value, std::string_view worldMissionID,
                                  double count) {
  const auto counted = DataList.Find([&](const UserMissionCount& data) {
    return data.Type == type && data.Value == value && data.WorldMissionID == worldMissionID;
  });
  if (counted)
    counted->Count = count;
  else
    DataList.Add({type, std::string(value), count, std::string(worldMissionID)});
}

double UserMissionCounter::GetCount(eMissionType type, std::string_view value, std::string_view worldMissionID,
                                    bool isDataValue) const {
  // With isDataValue the whole text has to match, so "a&b" finds only "a&b". Otherwise "b" alone
  // finds that record too. The result is one record's count, not a sum, and 0 if none matches.
  const auto counted = DataList.Find([&](const UserMissionCount& data) {
    return data.Type == type && data.WorldMissionID == worldMissionID &&
           (isDataValue ? data.Value == value : std::ranges::count(Split(data.Value, '&'), value) > 0);
  });
  return counted ? counted->Count : 0;
}

bool UserWorldMission::Reward(int index) { return Claim(CompleteRewards, index); }
bool UserWorldMission::IsCompleteReward(int index) const { return IsClaimed(CompleteRewards, index); }
bool UserChallenge::Reward(int index) { return Claim(CompleteRewards, index); }
bool UserChallenge::IsCompleteReward(int index) const { return IsClaimed(CompleteRewards, index); }

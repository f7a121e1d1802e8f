/*
 * Looks up the stages of a world mission and unpacks their numbered columns into missions, rewards
 * and progress. Stages are found through an index by mission number, since several rows can share
 * one. Progress isn't stored here: it is worked out from the ratios that the hooks report for each
 * mission.
 */
#include "data/missions/WorldMissionAInfo.h"

#include "core/math/Geometry.h"
#include "data/Hooks.h"

TABLE(WorldMissionAInfo);

static const RowIndex byNumber(&WorldMissionAInfo::WMissionNum);

const std::vector<const WorldMissionAInfo*>& WORLD_MISSION_A_INFO::GetList(int wMissionNum) {
  return byNumber[wMissionNum];
}

std::vector<std::string> WORLD_MISSION_A_INFO::GetMissionIDs(const WorldMissionAInfo& data) {
  std::vector<std::string> ids;
  for (const auto& mission : data.Mission)
    if (!mission.ID.Empty()) ids.push_back(mission.ID());
  return ids;
}

RewardList WORLD_MISSION_A_INFO::GetRewards(const WorldMissionAInfo& data) {
  RewardList rewards;
  // Columns from which `Create` makes no reward are skipped, so positions in the result may differ
  // from column numbers.
  for (const auto& item : data.Reward)
    if (const auto reward = RewardItemData::Create(item.ItemID(), item.ItemCount(), item.ItemQuailty(), 0))
      rewards.push_back(*reward);
  return rewards;
}

bool WORLD_MISSION_A_INFO::TryGetMissionID(const WorldMissionAInfo& data, int index, std::string& missionID) {
  // Callers count from 0, but the columns are numbered from 1.
  missionID = data.Mission[index + 1].ID();
  return Util::Compare(index, 0, 3);
}

bool WORLD_MISSION_A_INFO::TryGetReward(const WorldMissionAInfo& data, int index, RewardItemData& reward,
                                        double& rate) {
  const auto& item = data.Reward[index + 1];
  reward = {item.ItemID(), item.ItemCount(), item.ItemQuailty()};
  rate = item.Rate;
  return Util::Compare(index, 0, 5);
}

double WORLD_MISSION_A_INFO::CaluateCurRatio(const WorldMissionAInfo& data) {
  double done = 0, all = 0;
  // Weights needn't add up to 1. With weights 1 and 3 and ratios 1 and 0.5, the result is 2.5 / 4
  // = 0.625.
  for (const auto& mission : data.Mission) {
    done += Hooks::MissionRatio(mission.ID()) * mission.Rate;
    all += mission.Rate;
  }
  return done / all;
}

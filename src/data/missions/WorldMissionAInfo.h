#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"

// This table lists the stages of world missions: up to three missions, weighted, and rewards at shares of their
// progress.
struct WorldMissionAInfo : Row {
  struct MissionColumns : Row {
    COLUMNS(To<"MissionInfo">, ID);
    COLUMNS(double, Rate);
  };
  struct RewardColumns : Row {
    COLUMNS(double, Rate);
    COLUMNS(To<"ItemInfo">, ItemID);
    COLUMNS(Int, ItemQuailty, ItemCount);
  };

  KEY(Text, WMissionAID);
  COLUMNS(Int, WMissionNum);
  COLUMNS(To<"text">, Name);
  COLUMNS(Int, Lv);
  COLUMNS(To<"text">, DECS);
  COLUMNS(float, WorldUIX, WorldUIY);
  COLUMNS(To<"ZoneInfo">, ZoneID);
  COLUMNS(Int, Unlock);  // This many other stages have to be complete.
  NUMBERED(1, 3, MissionColumns, Mission);
  NUMBERED(1, 5, RewardColumns, Reward);
};

class WorldMissionAInfoTable final : public DataParser<WorldMissionAInfo> {};

class WORLD_MISSION_A_INFO : public Accessor<WorldMissionAInfoTable> {
 public:
  static const std::vector<const WorldMissionAInfo*>& GetList(int wMissionNum);
  static std::vector<std::string> GetMissionIDs(const WorldMissionAInfo& data);
  static RewardList GetRewards(const WorldMissionAInfo& data);
  // For an unknown index, these return false and give nothing.
  static bool TryGetMissionID(const WorldMissionAInfo& data, int index, std::string& missionID);
  static bool TryGetReward(const WorldMissionAInfo& data, int index, RewardItemData& reward, double& rate);

  static double CaluateCurRatio(const WorldMissionAInfo& data);  // The ratio is NaN if no mission has any weight.
  static bool IsProgress(std::string_view id) { return IsProgress(Get(id)); }
  static bool IsProgress(const WorldMissionAInfo* data) { return data && CaluateCurRatio(*data) < 1; }
  static bool IsDone(const WorldMissionAInfo* data) { return !IsProgress(data); }
};

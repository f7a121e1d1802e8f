#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"

// Fights against strengthened monsters, each in a zone of its own.
struct ChallengeInfo : Row {
  struct MobColumns : Row {
    COLUMNS(Vec2, Pos);
    COLUMNS(float, Scale);
    COLUMNS(bool, Reverse);
  };
  struct RewardColumns : Row {
    COLUMNS(To<"ItemInfo">, ItemID);
    COLUMNS(Int, ItemQuailty, ItemCount);
  };

  KEY(Text, ChallengeID);
  COLUMNS(Int, DisplayPriority, ChallengeLv);
  NUMBERED(1, 3, To<"MonsterInfo">, ChallengeMob, ID);
  NUMBERED(1, 3, MobColumns, Mob);  // how their portraits stand
  COLUMNS(Int, MinLv);              // from here to `ClearChallenge`: what unlocks it
  COLUMNS(To<"MonsterInfo">, KillID);
  COLUMNS(To<"WorldMissionAInfo">, ClearWMID);
  COLUMNS(Int, ClearChallenge, MaxMember);
  COLUMNS(bool, CanGoliath);
  COLUMNS(To<"ZoneInfo">, ZoneID);
  COLUMNS(Int, LvBonus);
  COLUMNS(float, DamageRate, HealthRate, BPMaxRate);
  NUMBERED(1, 5, RewardColumns, Reward);
};

class ChallengeInfoTable final : public DataParser<ChallengeInfo> {};

class CHALLENGE_INFO : public Accessor<ChallengeInfoTable> {
 public:
  struct MobData {
    std::string ID;
    Vec2 Pos;
    float Scale = 0;
    bool Reverse = false;
    int Count = 1;
  };

  static std::vector<const ChallengeInfo*> GetList();  // as they are shown
  static const ChallengeInfo* GetByZoneID(std::string_view zoneID);

  // With `duplication` a monster that comes twice is listed twice, else it is counted.
  static std::vector<MobData> GetMobDatas(std::string_view id) { return GetMobDatas(Get(id), false); }
  static std::vector<MobData> GetMobDatas(const ChallengeInfo* data, bool duplication);
  static std::vector<std::string> GetMonsterIDs(std::string_view id) { return GetMonsterIDs(Get(id), false); }
  static std::vector<std::string> GetMonsterIDs(const ChallengeInfo* data, bool duplication);

  static std::string GetName(std::string_view id) { return GetName(Get(id)); }
  static std::string GetName(const ChallengeInfo* data);
  static std::string GetMonsterTypeStr(std::string_view id) { return GetMonsterTypeStr(Get(id)); }
  static std::string GetMonsterTypeStr(const ChallengeInfo* data);
  static std::string GetUnlockStr(std::string_view id) { return GetUnlockStr(Get(id)); }
  static std::string GetUnlockStr(const ChallengeInfo* data);

  static bool IsLock(const ChallengeInfo& data);
  // False, and nothing given, for an index that there isn't.
  static bool TryGetReward(const ChallengeInfo& data, int index, RewardItemData& reward);
};

#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"

// Challenges are fights against strengthened monsters, each in a zone of its own.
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
  NUMBERED(1, 3, MobColumns, Mob);  // These columns place the monsters' portraits.
  COLUMNS(Int, MinLv);              // The columns from here to `ClearChallenge` say what unlocks the challenge.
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

  static std::vector<const ChallengeInfo*> GetList();  // The list is in the order of display.
  static const ChallengeInfo* GetByZoneID(std::string_view zoneID);

  // With `duplication`, a monster that comes twice is listed twice; otherwise it is listed once, with its count.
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
  // An unknown index returns false and gives no reward.
  static bool TryGetReward(const ChallengeInfo& data, int index, RewardItemData& reward);
};

#pragma once

#include "save/items/UserInventory.h"
#include "save/items/UserShop.h"
#include "save/records/UserBuff.h"
#include "save/records/UserChar.h"
#include "save/records/UserCombat.h"
#include "save/records/UserEvent.h"
#include "save/records/UserGameTime.h"
#include "save/records/UserGoal.h"
#include "save/records/UserGoliathNPC.h"
#include "save/records/UserMissionCounter.h"
#include "save/records/UserNPC.h"
#include "save/records/UserOption.h"
#include "save/records/UserStory.h"
#include "save/records/UserWorld.h"

struct FireTypeInfo;
struct FormationInfo;

ENUMERATION(ECombatAI, Attack, Defense, Defense2)
ENUMERATION(eProtectionAI, Leader, Survivor)

// `UserData` is all that the player has achieved. Its fields are the save document, on the device and in the cloud: a
// name or a default that changes here changes what old documents mean.
struct UserData {
  static constexpr int Version = 5;
  static constexpr int64_t AdsCoolTime = 5 * 60 * 1000;  // ms

  int DataVersion = Version;
  bool Initialized = false;
  float TotalPlayTime = 0;  // real seconds
  int TotalPlayCount = 0;
  int64_t ServerSavedTime = 0, ServerLoadedTime = 0;  // These times of the cloud's copy are in ms since 1970.
  int AdviceReviewCount = 0;
  bool IsRevive = true;  // The squad may stand up again once.
  UserOption Option;
  std::string LastLoginDayTime;
  int TotalLoginDayCount = 0;
  std::string FireTypeID = "FT1003", FormationID;
  Records<UserChar> CharList;
  Records<UserBuff> BuffList;
  Records<UserNPC> NPCList;
  Records<UserDroneNPC> DroneNPCList;
  Records<UserGoliathNPC> GoliathNPCList;
  Records<UserTacticalNPC> TacticalNPCList;
  UserTutorial Tutorial;
  UserEvent Event;
  UserWorld World;
  UserCombat Combat;
  UserShop Shop;
  Records<UserStage> StageList;
  Records<UserTraining> TrainingList;
  UserInventory Inventory;
  UserStory Story;
  UserGoal Goal;
  UserMissionCounter MissionCounter;
  Records<UserWorldMission> WorldMissionList;
  Records<UserChallenge> ChallengeList;
  std::vector<std::string> MonologueList;
  UserScoreRecoder ScoreRecoder;
  Records<UserFog> Fogs;
  int64_t AdsEndTime = 0;
  double RadarRemainTime = 0;
  ECombatAI CombatAI = ECombatAI::Attack;
  eProtectionAI ProtectionAI = eProtectionAI::Leader;
  UserGameTime GameTime;
  std::vector<std::string> HelpCheckList;
  UserREvent REvent;
  FIELDS(DataVersion, Initialized, TotalPlayTime, TotalPlayCount, ServerSavedTime, ServerLoadedTime, AdviceReviewCount,
         IsRevive, Option, LastLoginDayTime, TotalLoginDayCount, FireTypeID, FormationID, CharList, BuffList, NPCList,
         DroneNPCList, GoliathNPCList, TacticalNPCList, Tutorial, Event, World, Combat, Shop, StageList, TrainingList,
         Inventory, Story, Goal, MissionCounter, WorldMissionList, ChallengeList, MonologueList, ScoreRecoder, Fogs,
         AdsEndTime, RadarRemainTime, CombatAI, ProtectionAI, GameTime, HelpCheckList, REvent)

  void Init();  // `Init` makes a loaded or new game ready to play.

  // `UnlockChar` gives null for an unknown id. A character who is already unlocked stays as he is.
  Saved<UserChar> UnlockChar(std::string_view charID, int teamSlot);
  int GetCharMinLevel() const;  // Newcomers join at this level.
  Saved<UserNPC> OnCreateNPC(UserNPC npc);

  const FireTypeInfo* FireTypeData() const { return fireTypeData_; }
  const FormationInfo* FormationData() const { return formationData_; }
  void UpdateFireType();
  void UpdateFormation();

  std::vector<Saved<UserNPC>> GetDrones() const;  // Only working drones are listed.
  void UpdateDroneSkills();
  bool HasDroneSkill(eDroneSkill skill) const { return droneSkillValues_.contains(skill); }
  template <class T>
  T GetDroneSkillValue(eDroneSkill skill) const {
    const auto value = droneSkillValues_.find(skill);
    return value == droneSkillValues_.end() ? T() : Rounded<T>(value->second);
  }

 private:
  void InitFirstRun();
  void InitCharacters();
  void InitRecords();
  void Subscribe();
  void CatchUpTutorials();
  void DropShields();

  const FireTypeInfo* fireTypeData_ = nullptr;
  const FormationInfo* formationData_ = nullptr;
  std::unordered_map<eDroneSkill, float> droneSkillValues_;
};

// Describing every record of the save takes the compiler seconds, so only UserData.cpp does it.
extern template const ValueType& TypeOf<UserData>();

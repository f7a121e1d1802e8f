#pragma once

#include <string>
#include <vector>

#include "save/Records.h"

ENUMERATION(eTutorialType, Found_Basecamp, Show_Shop, Show_Production, Interaction_EmergencyKit, Interaction_Map,
            Open_FireType, Throw_Grenade)
ENUMERATION(eEventType, Opening_1, Opening_2, All_Member, Meet_Boss_SC, Meet_Boss_AP, Kill_Boss_AP, Kill_WD_Queen,
            Kill_WD_King, Kill_Boss_SC, Repair_O_22, First_WorldMission, Citadel_Join, Meet_Marcus, Kill_Marcus,
            Meet_Alex, Kill_Alex, Meet_Duroc, Kill_Duroc, Olympus_Ready, Olympus_join, Meet_MrX, Kill_MrX)

// `UserTutorial` remembers which lessons the player has been shown.
struct UserTutorial {
  bool Opening = false;
  std::vector<eTutorialType> CheckList;
  FIELDS(Opening, CheckList)

  bool Check(eTutorialType type);  // `Check` marks a lesson as shown, and is true the first time.
  bool IsDone(eTutorialType type) const;
  bool IsAfterFall() const { return !IsDone(eTutorialType::Found_Basecamp); }
  bool IsWeakness() const { return !IsDone(eTutorialType::Interaction_EmergencyKit); }
  bool IsLostMap() const { return !IsDone(eTutorialType::Interaction_Map); }
};

struct UserEventData {
  eEventType Type{-1};  // The default stands for an unknown type, which matches no scene.
  std::string DialogueID;
  FIELDS(Type, DialogueID)
};

// `UserEventRestoreData` keeps the squad as it was before a fight that the story decides, to be put back after it.
struct UserEventRestoreData {
  bool Valid = false;
  std::vector<std::string> ResetChars, Teams;
  bool IsDmgDisplay = false;
  std::string ClearZoneDataID, MoveZoneDataID, MoveZonePos;
  FIELDS(Valid, ResetChars, Teams, IsDmgDisplay, ClearZoneDataID, MoveZoneDataID, MoveZonePos)
};

// `UserEvent` remembers the scenes of the story that play once.
struct UserEvent {
  Records<UserEventData> Datas;
  UserEventRestoreData RestoreData;
  FIELDS(Datas, RestoreData)

  // `Check` marks a scene as played, and is true the first time.
  bool Check(eEventType type, std::string_view dialogueID);
  bool IsDone(eEventType type) const { return Datas.Find(&UserEventData::Type, type) != nullptr; }
  bool TryGetData(eEventType type, Saved<UserEventData>& data) const;
};

// `UserREvent` counts down to the next random event in the world.
struct UserREvent {
  float RemainTime = 0;
  bool Wait = false;  // The event came due at a time when it couldn't happen.
  FIELDS(RemainTime, Wait)
};

// Old documents have the following records. Nothing reads or changes them any more.

struct UserScoreRecoder {
  int Viewer = 0, Like = 0, Mission = 0;
  float LiveTime = 0, ClearTime = 0;
  int ClearStage = 0, Level = 0, Kill = 0, Gold = 0;
  FIELDS(Viewer, Like, Mission, LiveTime, ClearTime, ClearStage, Level, Kill, Gold)
};

struct UserStage {
  std::string DifficultyID;
  int64_t PlayCount = 0;
  FIELDS(DifficultyID, PlayCount)
};

struct UserTraining {
  std::string TrainingID;
  int Lv = 0;
  FIELDS(TrainingID, Lv)
};

#pragma once

#include "data/items/ItemCounts.h"
#include "save/UserData.h"

// The way to the player's progress for everybody else. The records that it hands out belong to the running game: the
// next start of "Load" replaces them all.
namespace USER {

UserData& Data();
UserOption& Option();
UserInventory& Inventory();
UserShop& Shop();
UserTutorial& Tutorial();
UserEvent& Event();
UserStory& Story();
UserREvent& REvent();

bool SAVE(bool force);  // if that fails, the player is told
std::string ToJson();   // the document for the cloud

// Items.cpp
Saved<UserItemData> AddItem(std::string_view itemID, int quality, int upgrade);
std::vector<Saved<UserItemData>> AddItem(std::string_view itemID, int num, int quality, int upgrade);
bool UseStack(std::string_view itemID, int num, int quality, eStorageType storageType);
// This takes all of them or nothing, and of each item the lowest quality first.
bool UseStack(const ItemCounts& datas, eStorageType storageType);
bool UseBullet(std::string_view itemID, int num);
void OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key);
void PlayAdsCooltime();

// Squad.cpp
Saved<UserChar> GetChar(std::string_view id);
Saved<UserChar> GetTeam(int teamSlot);
std::vector<Saved<UserChar>> GetTeams();    // the leader first
std::vector<Saved<UserChar>> GetMembers();  // those who follow
void SortMembers();
int GetTeamSlot(std::string_view id);
bool IsTeam(std::string_view id);
int GetMaxCharLv();
Saved<UserChar> UnlockChar(std::string_view id, int teamSlot);
std::vector<Saved<UserBuff>> GetBuffs(std::string_view charID);
Saved<UserBuff> GetBuff(std::string_view charID, std::string_view buffID, std::string_view buffTypeID);
void RefreshBuff();
bool IsFormationHotKey(std::string_view formationID);
bool AddFormationHotKey(std::string_view formationID);
void DelFormationHotKey(std::string_view formationID);
void RestoreEventData();

// Basecamp.cpp
Saved<UserNPC> GetNPC(std::string_view npcID, bool create);
int GetNPCGrade(std::string_view npcID);
float GetNPCStatValue(eOptionType optionType);
OptionList GetNPCStatOptions();
Saved<UserDroneNPC> GetDroneNPC(std::string_view npcID, bool create);
Saved<UserGoliathNPC> GetGoliathNPC(std::string_view npcID, bool create);  // made from the one that stands on the map
Saved<UserTacticalNPC> GetTacticalNPC(std::string_view tacticalID);
Saved<UserFog> GetFogData(std::string_view mapID);

// Story.cpp
eStoryStepState GetStoryStepState(std::string_view stepID);
bool ConfirmStoryStep(std::string_view stepID, eStoryStepState state);
void SaveStoryStep(std::string_view stepID, eStoryStepState state);
void SaveConfirmStoryStep(std::string_view stepID, eStoryStepState state);  // only if it isn't in that state
bool StartMission(std::string_view missionID, Saved<UserMission>& mission);
Saved<UserMission> GetMission(std::string_view missionID);
bool IsCompleteMission(const std::vector<std::string>& ids);
std::vector<std::string> GetMissionNPCList();
std::vector<Vec3> GetMissionPosList(std::string_view curZoneID);
bool GetMissionCountMax(std::string_view missionID, int& cur, int& max);
double GetMissionRatio(std::string_view missionID);
void RecordGoalCount(eGoalType type, double count, bool checkMode);
Saved<UserWorldMission> GetWorldMission(std::string_view id, bool create);
Saved<UserChallenge> GetChallenge(std::string_view id, bool create);

}  // namespace USER

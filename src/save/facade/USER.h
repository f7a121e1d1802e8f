#pragma once

#include "data/items/ItemCounts.h"
#include "save/UserData.h"

// `USER` is how the rest of the game reaches the player's progress. The records that it hands out belong to the running
// game: the next start of "Load" replaces them all.
namespace USER {

UserData& Data();
UserOption& Option();
UserInventory& Inventory();
UserShop& Shop();
UserTutorial& Tutorial();
UserEvent& Event();
UserStory& Story();
UserREvent& REvent();

// The game saves when the squad leaves a map and when it has arrived on the next, and after each thing that must not be
// lost or taken back: a step of the story, something made, built, bought or taken apart. The program also saves when it
// goes into the background or ends. What happens in between (steps, shots, finds, a change of gear) waits for the next
// of these moments; so a crash sets the player back to the last one, but never undoes half of what belongs together.
bool SAVE(bool force);  // If saving fails, the player is told.
std::string ToJson();   // The result is the document for the cloud.

// Items.cpp implements this section.
Saved<UserItemData> AddItem(std::string_view itemID, int quality, int upgrade);
std::vector<Saved<UserItemData>> AddItem(std::string_view itemID, int num, int quality, int upgrade);
bool UseStack(std::string_view itemID, int num, int quality, eStorageType storageType);
// This takes all of them or nothing, and of each item the lowest quality first.
bool UseStack(const ItemCounts& datas, eStorageType storageType);
bool UseBullet(std::string_view itemID, int num);
void OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key);
void PlayAdsCooltime();

// Squad.cpp implements this section.
Saved<UserChar> GetChar(std::string_view id);
Saved<UserChar> GetTeam(int teamSlot);
std::vector<Saved<UserChar>> GetTeams();    // The leader comes first.
std::vector<Saved<UserChar>> GetMembers();  // The members are those who follow the leader.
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

// Basecamp.cpp implements this section.
Saved<UserNPC> GetNPC(std::string_view npcID, bool create);
int GetNPCGrade(std::string_view npcID);
float GetNPCStatValue(eOptionType optionType);
OptionList GetNPCStatOptions();
Saved<UserDroneNPC> GetDroneNPC(std::string_view npcID, bool create);
// A new record is made from the walker that stands on the map.
Saved<UserGoliathNPC> GetGoliathNPC(std::string_view npcID, bool create);
Saved<UserTacticalNPC> GetTacticalNPC(std::string_view tacticalID);
Saved<UserFog> GetFogData(std::string_view mapID);

// Story.cpp implements this section.
eStoryStepState GetStoryStepState(std::string_view stepID);
bool ConfirmStoryStep(std::string_view stepID, eStoryStepState state);
void SaveStoryStep(std::string_view stepID, eStoryStepState state);
// The step is saved only if it isn't in that state yet.
void SaveConfirmStoryStep(std::string_view stepID, eStoryStepState state);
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

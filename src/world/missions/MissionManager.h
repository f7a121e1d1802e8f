#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/object/PersistentSingleton.h"
#include "data/enums/Story.h"
#include "save/Records.h"

class BaseChar;
class IChar;
struct DialogueInfo;
struct MissionInfo;
struct UserMission;

// Starts, counts and completes the missions of the story, and brings monologues, radio calls and dialogues to the
// screen. It has no state of its own: everything is in the save.
class MissionManager : public PersistentSingleton<MissionManager> {
 public:
  using Args = std::vector<std::string>;  // what is put into a text at {0}, {1} and so on
  using DialogueCallback = std::function<void(bool heardToEnd)>;
  static constexpr float MonologueDuration = 4.5f;

  // MissionManager.cpp: missions.
  bool AcceptMission(std::string_view missionID);  // false if it is unknown or was ever started before
  void RecordMissionCount(eMissionType type, std::string_view value = {}, double count = 1);
  void CompleteMission(const Saved<UserMission>& mission);  // does nothing the second time
  void StartNotice(const MissionInfo* data, float addDelay, bool playSound);
  void OnException(const UserMission& mission);
  // Completes, each after its notice, the running missions whose deed was done before the game was last left.
  void ResumeMissions();

  // MissionManagerSpeech.cpp: what is said. Those without a character are said by the leader.
  bool ShowMonologue(BaseChar* character, std::string_view monologueID, float duration, bool isWarning,
                     const Args& args = {});
  bool ShowMonologue(std::string_view monologueID, float duration, bool isWarning, const Args& args = {});
  bool ShowMonologue(std::string_view monologueID, const Args& args = {});
  void ShowRadio(std::string_view radioID);
  void ShowDialogue(IChar* character, std::string_view npcID, std::string_view dialogueID, bool bottom,
                    DialogueCallback endCallback = {}, std::string_view sound = {});
  void ShowDialogue(std::string_view dialogueID, float delay, DialogueCallback endCallback = {});

 private:
  void CompleteIfDone(const MissionInfo& data);
  Routine DelayCompleteMission_(std::string missionID, float delay);
  Routine ShowDialogue_(std::string dialogueID, float delay, DialogueCallback endCallback);
};

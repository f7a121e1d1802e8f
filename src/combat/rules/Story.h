#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "save/records/UserEvent.h"
#include "save/records/UserStory.h"

// What is shown to the player only once, and which missions are under way.
namespace GameUtil {

// The callback gets true when the event's dialogue has ended, and false at once if it doesn't play.
void PlayEvent(eEventType type, std::function<void(bool played)> callback = {});
void CheckTutorial(eTutorialType type);
void CheckHelp(std::string_view helpID);

// The id is empty outside of a world mission.
std::string GetWorldMissionID();
// These mean the missions of the running world mission, or else those of the story.
std::vector<Saved<UserMission>> GetProgressMissions();
std::vector<Saved<UserMission>> GetProgressMissions(eMissionType type, std::string_view value);
bool HasProgressMission(eMissionType type);

}  // namespace GameUtil

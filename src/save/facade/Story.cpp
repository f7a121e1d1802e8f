/*
 * Reads and advances the story, its missions and the goals in the saved data. A saved step and a
 * mission that has really started are written out at once, while goal counts wait for a later
 * save. GetMissionNPCList and GetMissionPosList both start from Progressing, and GetMissionRatio
 * builds on GetMissionCountMax. World missions and challenges share Get, which keeps their lists
 * sorted.
 */
#include "core/util/Collections.h"
#include "data/missions/MissionInfo.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"

namespace {

std::vector<const MissionInfo*> Progressing() {
  std::vector<const MissionInfo*> rows;
  for (const auto& mission : USER::Story().GetProgressList(Hooks::WorldMissionID()))
    if (mission->Data()) rows.push_back(mission->Data());
  return rows;
}

// Lists of these are in the order of their ids.
template <class T>
Saved<T> Get(Records<T>& list, std::string_view id, bool create) {
  const auto known = list.Find(&T::ID, id);
  if (known || !create) return known;
  const Saved<T> made = list.Add();
  // The id has to be set before the sort, which goes by it. The handle is returned after the sort
  // and must still lead to the new record.
  made->ID = id;
  list.Sort(&T::ID);
  return made;
}

}  // namespace

eStoryStepState USER::GetStoryStepState(std::string_view stepID) { return Story().GetState(stepID); }

bool USER::ConfirmStoryStep(std::string_view stepID, eStoryStepState state) {
  // The id "All" passes whatever the state is, and no step is looked up for it.
  return stepID == "All" || GetStoryStepState(stepID) == state;
}

void USER::SaveStoryStep(std::string_view stepID, eStoryStepState state) {
  Story().SaveStoryStep(stepID, state);
  SAVE(true);
}

void USER::SaveConfirmStoryStep(std::string_view stepID, eStoryStepState state) {
  if (GetStoryStepState(stepID) != state) SaveStoryStep(stepID, state);
}

bool USER::StartMission(std::string_view missionID, Saved<UserMission>& mission) {
  if (!Story().StartMission(missionID, mission)) return false;
  SAVE(true);
  return true;
}

Saved<UserMission> USER::GetMission(std::string_view missionID) { return Story().GetMission(missionID); }

bool USER::IsCompleteMission(const std::vector<std::string>& ids) {
  // An empty list counts as not complete; `all_of` alone would give true for it.
  return !ids.empty() && std::ranges::all_of(ids, [](const std::string& id) {
    const auto mission = GetMission(id);
    return mission && mission->IsComplete();
  });
}

std::vector<std::string> USER::GetMissionNPCList() {
  std::vector<std::string> npcs;
  for (const MissionInfo* const data : Progressing())
    for (const std::string& npc : MISSION_INFO::GetFocusNPCIDs(*data)) Extension::AddConfirm(npcs, npc);
  return npcs;
}

std::vector<Vec3> USER::GetMissionPosList(std::string_view curZoneID) {
  std::vector<Vec3> places;
  // A mission with focus NPCs gives no place here, because GetMissionNPCList already reports it
  // through them.
  for (const MissionInfo* const data : Progressing())
    if (data->IsActiveLocation && data->MissionZoneID == curZoneID && MISSION_INFO::GetFocusNPCIDs(*data).empty())
      places.emplace_back(data->LocationX, data->LocationY);
  return places;
}

bool USER::GetMissionCountMax(std::string_view missionID, int& cur, int& max) {
  // Both are cleared first, so a caller has zeros to work with even if the mission is unknown.
  cur = max = 0;
  const MissionInfo* const data = MISSION_INFO::Get(missionID);
  if (!data) return false;
  const double count =
      Data().MissionCounter.GetCount(data->MissionType, data->MissionValue(), data->WMissionAID(), true);
  // The count is limited before the cast, because a double beyond the range of int can't be
  // converted: 3e9 becomes 1,000,000,000.
  cur = static_cast<int>(std::clamp(count, 0., 1e9));
  max = data->MIssionCount();
  return true;
}

double USER::GetMissionRatio(std::string_view missionID) {
  int cur, max;
  if (!GetMissionCountMax(missionID, cur, max)) return 0;
  // 3 of 4 gives 0.75, and 6 of 4 gives 1. Without a maximum a count above 0 is enough for 1.
  return max > 0 ? std::min(static_cast<double>(cur) / max, 1.) : cur > 0;
}

void USER::RecordGoalCount(eGoalType type, double count, bool checkMode) {
  // Nothing counts outside a running world. Challenge mode shuts out only the counts that ask for
  // the check.
  if (!Hooks::IsWorldRunning() || (checkMode && Hooks::IsChallengeMode())) return;
  Data().Goal.AddCount(type, count);
}

Saved<UserWorldMission> USER::GetWorldMission(std::string_view id, bool create) {
  return Get(Data().WorldMissionList, id, create);
}

Saved<UserChallenge> USER::GetChallenge(std::string_view id, bool create) {
  return Get(Data().ChallengeList, id, create);
}

#include "save/records/UserStory.h"

#include "data/missions/MissionInfo.h"
#include "save/Hooks.h"

UserMission UserMission::Create(std::string_view id, eStoryStepState state) {
  UserMission made;
  made.ID = id;
  made.Date = Hooks::ServerMs();
  made.State = state;
  made.Init();
  return made;
}

void UserMission::Init() { data_ = MISSION_INFO::Get(ID); }
bool UserMission::IsWMission() const { return data_ && data_->IsWMissionA; }

void UserStory::Init() {
  missionMap_.clear();
  for (const auto& mission : Missions.All()) {
    mission->Init();
    missionMap_.insert_or_assign(mission->ID, mission);
  }
}

Saved<UserMission> UserStory::GetMission(std::string_view id) const {
  const auto found = missionMap_.find(id);
  return id.empty() || found == missionMap_.end() ? nullptr : found->second;
}

Saved<UserMission> UserStory::AddMission(std::string_view id, eStoryStepState state) {
  return missionMap_[std::string(id)] = Missions.Add(UserMission::Create(id, state));
}

bool UserStory::StartMission(std::string_view id, Saved<UserMission>& mission) {
  mission = GetMission(id);
  if (mission) return false;
  mission = AddMission(id, eStoryStepState::Start);
  return true;
}

void UserStory::SaveStoryStep(std::string_view id, eStoryStepState state) {
  if (id.empty()) return;
  if (const auto mission = GetMission(id))
    mission->State = state;
  else
    AddMission(id, state);
}

eStoryStepState UserStory::GetState(std::string_view id) const {
  const auto mission = GetMission(id);
  return mission ? mission->State : eStoryStepState::None;
}

std::vector<Saved<UserMission>> UserStory::GetProgressList(std::string_view worldMissionID) const {
  return Missions.FindAll([&](const UserMission& mission) {
    if (!mission.IsProgress()) return false;
    if (worldMissionID.empty()) return !mission.IsWMission();
    return mission.IsWMission() && mission.Data()->WMissionAID == worldMissionID;
  });
}

bool UserStory::HasProgress(eMissionType missionType, std::string_view worldMissionID) const {
  return std::ranges::any_of(GetProgressList(worldMissionID), [&](const auto& mission) {
    return mission->Data() && mission->Data()->MissionType == missionType;
  });
}

void UserStory::StartRadio(std::string_view id) {
  if (!HasRadio(id)) Radios.Add({std::string(id)});
}

std::vector<Saved<UserRadio>> UserStory::WaitRadios() const {
  return Radios.FindAll([](const UserRadio& radio) { return radio.State == eRadioState::Wait; });
}

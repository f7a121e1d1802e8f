#pragma once

#include <map>

#include "data/enums/Story.h"
#include "data/enums/Trade.h"
#include "save/Records.h"

struct MissionInfo;

ENUMERATION(eRadioState, Wait, End)

// A `UserMission` is a story step or a mission. The only difference is that a mission has a row in `MissionInfo`.
struct UserMission {
  std::string ID;
  int64_t Date = 0;  // The step was first recorded at this time, in ms since 1970.
  eStoryStepState State = eStoryStepState::None;
  FIELDS(ID, Date, State)

  static UserMission Create(std::string_view id, eStoryStepState state);
  void Init();
  const MissionInfo* Data() const { return data_; }
  bool IsProgress() const { return State == eStoryStepState::Start; }
  bool IsComplete() const { return State == eStoryStepState::End; }
  bool IsWMission() const;
  void Complete() { State = eStoryStepState::End; }

 private:
  const MissionInfo* data_ = nullptr;
};

struct UserRadio {
  std::string ID;
  eRadioState State = eRadioState::Wait;
  FIELDS(ID, State)

  void Complete() { State = eRadioState::End; }
};

struct UserStory {
  Records<UserMission> Missions;
  Records<UserRadio> Radios;
  eProductCondition ProductCondition = eProductCondition::None;
  FIELDS(Missions, Radios, ProductCondition)

  void Init();

  Saved<UserMission> GetMission(std::string_view id) const;
  Saved<UserMission> AddMission(std::string_view id, eStoryStepState state);
  // `StartMission` is false if the mission has been recorded before, in whatever state.
  bool StartMission(std::string_view id, Saved<UserMission>& mission);
  void SaveStoryStep(std::string_view id, eStoryStepState state);
  eStoryStepState GetState(std::string_view id) const;
  // `GetProgressList` gives the running missions of a world mission or, with an empty id, those of the story.
  std::vector<Saved<UserMission>> GetProgressList(std::string_view worldMissionID) const;
  bool HasProgress(eMissionType missionType, std::string_view worldMissionID) const;

  Saved<UserRadio> GetRadio(std::string_view id) const { return Radios.Find(&UserRadio::ID, id); }
  bool HasRadio(std::string_view id) const { return GetRadio(id) != nullptr; }
  void StartRadio(std::string_view id);
  std::vector<Saved<UserRadio>> WaitRadios() const;

 private:
  std::map<std::string, Saved<UserMission>, std::less<>> missionMap_;
};

/*
 * Carries a mission from its start to its reward. AcceptMission enters it in the save and
 * announces it. From there it ends by a count, which RecordMissionCount adds up, or by a story
 * step, which CompleteIfDone finds already taken. Both ways lead to CompleteMission, which pays
 * out, lets the characters speak and accepts the next mission, so a chain of missions runs through
 * these methods in a circle. The screen and the map are told of the changes where they exist.
 */
#include "world/missions/MissionManager.h"

#include "combat/rules/Progress.h"
#include "combat/rules/Story.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/missions/MissionInfo.h"
#include "engine/base/Text.h"
#include "flow/story/events/Event_M1004.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

COMPONENT(MissionManager);

namespace {

// Whole entries are compared, not parts of them: the targets "12&34" count "34" but not "3".
bool Counts(const MissionInfo& data, eMissionType type, std::string_view value) {
  if (data.MissionType != type) return false;
  const std::string targets = data.MissionValue();
  return std::ranges::count(Split(targets, '&'), value) > 0;
}

void UpdateMissionNPC() {
  if (BgManager::IsValid()) BgManager::Inst().UpdateMissionNPC();
}

// Without a world nothing is shown, but RecordMissionCount has entered the count by then.
void ShowProgress() {
  if (!WorldMain::IsValid()) return;
  WorldMain::Inst().UpdateWorldMissionRatio();
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->UpdateMissionList();
  if (WorldMain::Inst().IsWorldMissinoMode() && UIWindowControl::This()) UIWindowControl::This()->UpdateTacticalDesc();
}

}  // namespace

bool MissionManager::AcceptMission(std::string_view missionID) {
  const MissionInfo* const data = MISSION_INFO::Get(missionID);
  Saved<UserMission> mission;
  if (!data || !USER::StartMission(missionID, mission)) return false;

  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->AddMission(mission);
  UpdateMissionNPC();
  StartNotice(data, 0, true);
  OnException(*mission);
  // With a MsgDelay of 2 the notice comes after 2 seconds and the completion, if the step is
  // already taken, after 3.
  CompleteIfDone(*data);
  if (data->MissionType == eMissionType::WorldMission && WorldMain::IsValid())
    WorldMain::Inst().UpdateWorldMissionCount();
  return true;
}

void MissionManager::StartNotice(const MissionInfo* data, float addDelay, bool playSound) {
  if (!data) return;
  const std::string text = STRING::GetFormat("TXT_ACCEPT_MISSION", STRING::Get(data->MissionName()));
  NOTICE::Show(Extension::GetColorText(text, GameColor::Mission), data->MsgDelay + addDelay);
  if (playSound) SoundManager::Inst().PlayDelaySound("S_UI_MISSION_START", data->MsgDelay, true);
}

void MissionManager::ResumeMissions() {
  // This walks the save's own list. That holds because CompleteIfDone starts a wait and completes
  // nothing at once, so the list doesn't change under the loop.
  for (const UserMission& mission : USER::Story().Missions)
    if (mission.IsProgress() && mission.Data()) CompleteIfDone(*mission.Data());
}

// The player may have done the deed before he was asked to. He still gets to read the notice first.
void MissionManager::CompleteIfDone(const MissionInfo& data) {
  if (!data.EndStoryStepID.Empty() && USER::ConfirmStoryStep(data.EndStoryStepID(), data.StoryStepState))
    StartRoutine(DelayCompleteMission_(data.MissionID(), data.MsgDelay + 1));
}

// The world may have been left meanwhile, and another save loaded. Its next start takes up what is still due.
Routine MissionManager::DelayCompleteMission_(std::string missionID, float delay) {
  // Without a world at the start the reference is null, so the routine ends after its wait and
  // completes nothing.
  const Ref<WorldMain> world = WorldMain::IsValid() ? &WorldMain::Inst() : nullptr;
  co_await Seconds(delay);
  if (!world) co_return;
  // The mission is looked up again by its ID, as the save may have changed during the wait.
  if (const auto mission = USER::GetMission(missionID)) CompleteMission(mission);
}

void MissionManager::RecordMissionCount(eMissionType type, std::string_view value, double count) {
  const std::string worldMissionID = GameUtil::GetWorldMissionID();
  auto missions = USER::Story().GetProgressList(worldMissionID);
  // The list is a copy, so striking missions from it leaves the save as it is. What stays are
  // those that ask for this very deed.
  std::erase_if(missions, [&](const auto& mission) {
    // At its end the Goose takes the squad along, so what dies while that is being carried home doesn't count.
    const bool isAway = mission->ID == "M1004" && Journey::KeepsSquad();
    return isAway || !mission->Data() || !Counts(*mission->Data(), type, value);
  });
  // A deed that no running mission asks for isn't recorded, so it can't count towards a later one.
  if (missions.empty()) return;

  UserMissionCounter& counter = USER::Data().MissionCounter;
  const double cur = counter.GetCount(type, value, worldMissionID, false) + count;
  // Upgrades of several NPCs add up under their whole list. Every other kind counts each target for itself.
  if (std::string targets; MISSION_INFO::Valid(type, value, worldMissionID, targets))
    counter.SetCount(type, type == eMissionType::NPCUpgradeMulti ? targets : value, worldMissionID, cur);

  // With 4 on record and a count of 1, `cur` is 5 and completes a mission that needs 5 or fewer. A
  // follower accepted during this loop isn't in the list, so this count isn't held against it.
  for (const auto& mission : missions)
    if (mission->Data()->MIssionCount() <= cur) CompleteMission(mission);
  ShowProgress();
}

void MissionManager::CompleteMission(const Saved<UserMission>& mission) {
  if (mission->IsComplete()) return;  // a count or a wait came first
  // This is set before the rewards, so that a call that leads back here finds the mission complete
  // and doesn't pay twice.
  mission->Complete();
  const MissionInfo& data = *mission->Data();
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->CompleteMission(mission->ID);
  GameUtil::AddExp(data.RewardEXP());

  const std::string text = STRING::GetFormat("TXT_COMPLETE_MISSION", data.RewardEXP());
  NOTICE::Show(Extension::GetColorText(text, GameColor::Mission), 0.5f);
  SoundManager::Inst().PlaySound("S_UI_MISSION_COMPLETE");
  if (!data.CompleteMonologueID.Empty()) ShowMonologue(data.CompleteMonologueID());
  if (!data.CompleteRadioID.Empty()) ShowRadio(data.CompleteRadioID());
  if (!data.CompleteDialogueID.Empty()) ShowDialogue(data.CompleteDialogueID(), 0);

  // AcceptMission refreshes the NPCs itself when it succeeds. If there is no next mission, or it
  // was started before, that is left to do here.
  if (!AcceptMission(data.NextMissionID())) UpdateMissionNPC();
  OnException(*mission);
}

// Runs at the start and at the end of a mission, which must have its data. An ActiveSkill mission
// thus turns the highlight on while it is in progress and off afterwards.
void MissionManager::OnException(const UserMission& mission) {
  if (mission.Data()->MissionType == eMissionType::ActiveSkill && UIWindowControl::This())
    UIWindowControl::This()->SetTeamHighlight(mission.IsProgress());
  if (mission.ID == "M1004" && mission.IsComplete()) Event_M1004::Create();
}

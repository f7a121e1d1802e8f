/*
 * Plays story dialogues, tutorial steps and help pages, and answers which missions are in
 * progress. PlayEvent looks the event up in a table, tests its condition and asks the save before
 * MissionManager speaks, while CheckTutorial and CheckHelp ask the save before they act. The
 * mission queries all go through GetWorldMissionID, so that one place decides between a world
 * mission and the story.
 */
#include "combat/rules/Story.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Basecamp.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "engine/base/Text.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

bool HasEnded(std::string_view step) { return USER::ConfirmStoryStep(step, eStoryStepState::End); }

// Entries that leave out the condition are due at any time. Conditions are plain function
// pointers, so their lambdas can't capture and must read the state of the game when they are
// called.
struct StoryEvent {
  eEventType Type;
  std::string_view DialogueID;
  float Delay = 0;
  bool (*IsDue)() = [] { return true; };
};

constexpr float AfterKill = 3;  // The boss has this long to fall before anybody speaks.

// PlayEvent takes the first entry with a matching type, so each type may stand here just once. A
// second entry would never be reached.
const StoryEvent StoryEvents[] = {
    {eEventType::All_Member, "SP1003-01", 0, [] { return GameUtil::IsBaseCamp() && HasEnded("M0004"); }},
    {eEventType::Meet_Boss_SC, "SP1004-01"},
    {eEventType::Meet_Boss_AP, "SP1005-01"},
    {eEventType::Kill_Boss_AP, "SP1006-01"},
    {eEventType::Kill_WD_Queen, "SP1007-01", AfterKill},
    {eEventType::Kill_WD_King, "SP1008-01", AfterKill},
    {eEventType::Kill_Boss_SC, "SP1009-01", AfterKill},
    {eEventType::Repair_O_22, "4001-21-01", 0, [] { return HasEnded("M0019-1") && HasEnded("Join_4001"); }},
    {eEventType::First_WorldMission, "4001-22-01", 0, [] { return USER::GetNPCGrade(GameType::NPCID_Osprey) >= 1; }},
    {eEventType::Meet_Marcus, "SP2021-01"},
    {eEventType::Kill_Marcus, "SP2031-01", AfterKill},
    {eEventType::Meet_Alex, "SP2041-01"},
    {eEventType::Kill_Alex, "SP2051-01", AfterKill},
    {eEventType::Meet_Duroc, "SP2061-01"},
    {eEventType::Kill_Duroc, "SP2071-01", AfterKill},
    {eEventType::Olympus_join, "SP3001-01"},
    {eEventType::Meet_MrX, "SP3011-01"},
    {eEventType::Kill_MrX, "SP3021-01", AfterKill},
};

// The leader and both windows may be missing, and each is skipped on its own. The kit is removed
// from the map in any case.
void UseEmergencyKit() {
  TeamChar* const leader = CharManager::LeaderInst();
  if (leader) leader->UpdateAnimClip();
  if (auto* const hud = UIWindowWorldHud::Inst()) hud->UpdateTutorial();
  if (auto* const control = UIWindowControl::This()) control->UpdateTutorial();
  if (leader) {
    leader->PlayOnce(eAnimClipType::UseItem_03, leader->AnimTrackPlay2(), 0.1f);
    SoundManager::Inst().PlaySound("S_UseItem_Medicine_1", leader->Trans().Position());
  }
  BgManager::Inst().RemoveNPC(GameType::NPC_MEDICALKIT);
}

void TakeMap() {
  if (auto* const window = UIWindowWorldMain::Inst()) window->Refresh();
  BgManager::Inst().RemoveNPC(GameType::NPC_MAP);
}

}  // namespace

void GameUtil::PlayEvent(eEventType type, std::function<void(bool)> callback) {
  if (!callback) callback = [](bool) {};
  // The order of the tests matters: an event that isn't due returns before Check is asked, so it
  // leaves no trace there and can be raised again. All_Member outside of the base camp, for
  // example, ends at IsDue.
  const auto event = std::ranges::find(StoryEvents, type, &StoryEvent::Type);
  if (event == std::end(StoryEvents) || !event->IsDue() || !USER::Event().Check(type, event->DialogueID))
    return callback(false);
  // The dialogue's own result is ignored, so the caller hears true however it ended. The callback
  // is copied into the lambda because it runs after this function has returned.
  MissionManager::Inst().ShowDialogue(event->DialogueID, event->Delay, [callback](bool) { callback(true); });
}

void GameUtil::CheckTutorial(eTutorialType type) {
  if (!USER::Tutorial().Check(type)) return;
  // Saving comes before the switch, so a step that passed the check is stored even if it has
  // nothing to show, as with Found_Basecamp.
  USER::SAVE(true);
  UIWindowWorldHud* const hud = UIWindowWorldHud::Inst();
  switch (type) {
    case eTutorialType::Found_Basecamp:
      break;
    case eTutorialType::Show_Shop:
      // The HUD may not exist yet or any more, so it is tested where it is used.
      if (hud) hud->UpdateShop();
      break;
    case eTutorialType::Show_Production:
      if (hud) hud->UpdateProduct();
      break;
    case eTutorialType::Interaction_EmergencyKit:
      UseEmergencyKit();
      break;
    case eTutorialType::Interaction_Map:
      TakeMap();
      break;
    case eTutorialType::Open_FireType:
      MissionManager::Inst().ShowMonologue("SP0010");
      break;
    case eTutorialType::Throw_Grenade:
      MissionManager::Inst().ShowMonologue("SP0011");
      break;
  }
}

void GameUtil::CheckHelp(std::string_view helpID) {
  std::vector<std::string>& seen = USER::Data().HelpCheckList;
  if (helpID.empty() || std::ranges::count(seen, helpID) > 0) return;
  // The id is listed before the page opens, so another call with the same id stops at the test
  // above. The string is a copy, since the view belongs to the caller.
  seen.emplace_back(helpID);
  if (auto* const window = UIWindowManager::Find<UIWindowHelp>()) window->Show(helpID);
}

std::string GameUtil::GetWorldMissionID() {
  // A missing WorldMain and one without a mission both come out as the empty id.
  const WorldMissionAInfo* const running = WorldMain::IsValid() ? WorldMain::Inst().WorldMissionData : nullptr;
  return running ? running->WMissionAID() : "";
}

std::vector<Saved<UserMission>> GameUtil::GetProgressMissions() {
  return USER::Story().GetProgressList(GetWorldMissionID());
}

std::vector<Saved<UserMission>> GameUtil::GetProgressMissions(eMissionType type, std::string_view value) {
  std::vector<Saved<UserMission>> missions = GetProgressMissions();
  std::erase_if(missions, [&](const Saved<UserMission>& mission) {
    const MissionInfo* const data = mission->Data();
    // One mission can name several values, parted by '&', and one whole value has to match:
    // "M1&M2" is kept for "M2" but not for "M". Missions without a data row are dropped, which
    // also protects the reads after it.
    return !data || data->MissionType != type || std::ranges::count(Split(data->MissionValue(), '&'), value) == 0;
  });
  return missions;
}

bool GameUtil::HasProgressMission(eMissionType type) { return USER::Story().HasProgress(type, GetWorldMissionID()); }

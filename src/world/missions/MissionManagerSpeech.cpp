/*
 * Brings speech to the screen and lets it move the story on. The short forms of ShowMonologue fill
 * in the leader and the usual duration and end in the full one, while a delayed dialogue waits in
 * a routine and then calls the immediate ShowDialogue. Monologues and dialogues can accept
 * missions, and a dialogue also counts towards running ones and gives rewards. CompleteMission
 * calls back into these methods, so speech and missions drive each other.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Progress.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/story/DialogueInfo.h"
#include "data/story/MonologueInfo.h"
#include "data/story/RadioInfo.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/world/Journey.h"
#include "hud/dialogs/ChatDialog.h"
#include "hud/popups/UIPopupMonologue.h"
#include "hud/status/UIItemRadio.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/missions/MissionManager.h"

namespace {

// The variable exists so that the assignment runs when the program starts. The manager is asked
// for at the call and not here, so it needn't exist yet.
[[maybe_unused]] const auto showMonologue =
    Hooks::ShowMonologue = [](std::string_view monologue, const MissionManager::Args& args) {
      MissionManager::Inst().ShowMonologue(monologue, args);
    };

// Gives what a row of a dialogue brings, and returns the lines that tell of it.
std::string GiveRewards(const DialogueInfo& data) {
  std::string told;
  // Without experience or items the text stays empty, which tells ShowDialogue that there is
  // nothing to announce or to save.
  if (const int exp = data.RewardExp(); exp > 0) {
    GameUtil::AddExp(exp);
    told = STRING::GetFormat("TXT_MISSION_REWARD_EXP", Extension::GetColorText(std::to_string(exp), GameColor::Orange));
  }
  for (const RewardItemData& item : DIALOGUE_INFO::GetRewardItems(&data)) {
    GameUtil::AddItem(item.ID, item.Count, item.Quality, item.Upgrade);
    // Three pieces of an item named Rope read "Ropex3".
    const std::string amount = Format("{0}x{1}", ITEM_INFO::GetName(item.ID, item.Quality, item.Upgrade), item.Count);
    const Color grade = GameColor::GetGrade(ITEM_INFO::GetItemGrade(item.ID), false);
    Extension::AppendBefore(told, "\n");
    told += STRING::GetFormat("TXT_MISSION_REWARD_ITEMS", Extension::GetColorText(amount, grade));
  }
  return told;
}

}  // namespace

bool MissionManager::ShowMonologue(BaseChar* character, std::string_view monologueID, float duration, bool isWarning,
                                   const Args& args) {
  const MonologueInfo* const data = MONOLOGUE_INFO::Get(monologueID);
  // These checks come before anything is changed, so a monologue that is refused for its story
  // step isn't used up and can still be said later.
  if (!character || !data || !USER::ConfirmStoryStep(data->StoryStepID(), data->StoryStepState)) return false;
  // A limited monologue is said once per save: its ID is noted there, and a second try returns
  // false.
  if (data->IsLimit) {
    std::vector<std::string>& said = USER::Data().MonologueList;
    if (std::ranges::count(said, monologueID) > 0) return false;
    said.emplace_back(monologueID);
  }
  if (data->IsAddMission) AcceptMission(data->MissionID());
  UIPopupMonologue::Show(character->CharID(), MONOLOGUE_INFO::GetStrings(*data), duration, isWarning, args);
  return true;
}

bool MissionManager::ShowMonologue(std::string_view monologueID, float duration, bool isWarning, const Args& args) {
  // If there is no leader, the full form gets null and returns false.
  return ShowMonologue(CharManager::LeaderInst(), monologueID, duration, isWarning, args);
}

bool MissionManager::ShowMonologue(std::string_view monologueID, const Args& args) {
  return ShowMonologue(monologueID, MonologueDuration, false, args);
}

void MissionManager::ShowRadio(std::string_view radioID) {
  // A radio call starts once. If it has been started before, or has no valid row, neither the icon
  // nor the alarm comes.
  if (USER::Story().HasRadio(radioID) || !RADIO_INFO::Valid(radioID)) return;
  USER::Story().StartRadio(radioID);
  if (TeamChar* const leader = CharManager::LeaderInst())
    ChatDialog::Play(*leader, ChatDialogData::CreateImage("UI_Icon_Radio", 0.55f));
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->Radio->UpdateRadio();
  SoundManager::Inst().PlaySound("S_UI_RADIO_ALARM");
}

void MissionManager::ShowDialogue(IChar* character, std::string_view npcID, std::string_view dialogueID, bool bottom,
                                  DialogueCallback endCallback, std::string_view sound) {
  // For an unknown dialogue nothing happens at all, and the callback isn't called.
  const DialogueInfo* const data = DIALOGUE_INFO::Get(dialogueID);
  if (!data) return;
  const std::string npc = npcID.empty() ? data->CharID() : std::string(npcID);

  // Counts and rewards are dealt with before the window is looked for, so they don't depend on its
  // being there.
  if (data->IsMissionUpdate) RecordMissionCount(data->MissionType);
  if (data->IsRescue) USER::RecordGoalCount(eGoalType::Survivor, 1, true);
  const std::string rewards = GiveRewards(*data);
  if (!rewards.empty()) NOTICE::Show(rewards);
  RecordMissionCount(eMissionType::Talking, npc);

  if (auto* const window = UIWindowManager::Find<UIWindowDialogue>())
    window->Show(character, npc, data, bottom, std::move(endCallback));
  // The new mission is accepted after the talk was counted above, so this talk doesn't count
  // towards the mission it brings.
  if (data->IsAddMission) AcceptMission(data->MissionID());
  // Saving comes after the mission is accepted, so the save holds both the rewards and the
  // mission.
  if (!rewards.empty()) USER::SAVE(true);
  if (!sound.empty()) SoundManager::Inst().PlaySound(sound);
}

void MissionManager::ShowDialogue(std::string_view dialogueID, float delay, DialogueCallback endCallback) {
  // The ID is copied into a string, because the routine may outlive the text that the caller's
  // view points to.
  StartRoutine(ShowDialogue_(std::string(dialogueID), delay, std::move(endCallback)));
}

Routine MissionManager::ShowDialogue_(std::string dialogueID, float delay, DialogueCallback endCallback) {
  const Ref<CharManager> squad = CharManager::IsValid() ? &CharManager::Inst() : nullptr;
  // A delay of 0, as CompleteMission passes, skips this wait but not the one for the journey
  // below.
  if (delay > 0) co_await Seconds(delay);
  while (Journey::KeepsSquad()) co_await NextFrame();
  if (squad.Lost()) co_return;  // the player has left the world meanwhile
  // The leader is asked for now and not before the wait, as another may lead by then.
  ShowDialogue(CharManager::LeaderInst(), GameType::StartCharID, dialogueID, false, std::move(endCallback));
}

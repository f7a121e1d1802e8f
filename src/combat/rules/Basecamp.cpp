/*
 * Tells whether the squad is in a basecamp, has facilities repaired and upgraded, and starts the
 * flight back. `UpgradeNPC` checks, takes payment and raises the grade, and then informs the
 * missions, the map and the save data. The two forms of `TakePlaneToBasecamp` form a chain: the
 * shorter one derives a function from the game mode, and the longer one answers it with a question
 * or a window to choose in.
 */
#include "combat/rules/Basecamp.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Landing.h"
#include "combat/rules/Notices.h"
#include "data/GameType.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/world/WorldMain.h"
#include "hud/status/UIWindowWorldMain.h"
#include "hud/travel/UIWindowBasecampSelect.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowRepair.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

constexpr std::string_view LampMast = "3008";

// Text compares like numbers here only because the lengths are equal. Without the size check
// "20010" would pass, as it sorts between "2001" and "2010".
bool IsFacility(std::string_view npcID) { return npcID.size() == 4 && npcID >= "2001" && npcID <= "2010"; }

// The story condition is tested first, so that no materials are spent when it fails. A missing row
// can't be paid for.
bool Pay(const NPCUpgradeInfo* data) {
  return data && NPC_UPGRADE_INFO::ConfirmStory(*data) &&
         USER::UseStack(NPC_UPGRADE_INFO::GetMaterials(*data), eStorageType::All);
}

// Does what only some upgrades bring with them.
void OnUpgraded(std::string_view npcID) {
  if (npcID == GameType::NPCID_WalkerDrone) {
    USER::Data().UpdateDroneSkills();
    CharManager::Inst().UpdateTeamOption();
  } else if (npcID == GameType::NPCID_ScoutDrone) {
    USER::Data().UpdateDroneSkills();
    MinimapCamera::UpdateMinMax();
    if (auto* const window = UIWindowWorldMain::Inst()) window->UpdateUI();
  } else if (npcID == LampMast) {
    BgManager::Inst().ReloadAllNPC();
  } else if (IsFacility(npcID)) {
    MissionManager::Inst().RecordMissionCount(eMissionType::BCUpgrade);
    USER::RecordGoalCount(eGoalType::Upgrade_BC, 1, true);
  }
}

}  // namespace

bool GameUtil::IsBaseCamp() {
  // Without a map manager or a zone the answer is false.
  const ZoneInfo* const zone = BgManager::IsValid() ? BgManager::Inst().ZoneData : nullptr;
  return zone && zone->IsBaseCamp;
}

bool GameUtil::ConfirmRepairNPC(std::string_view npcID, eFunction function) {
  const Saved<UserNPC> npc = USER::GetNPC(NPC_INFO::GetUpgradeTarget(npcID), true);
  if (!npc || !npc->IsBroken() || !NPC_UPGRADE_INFO::Get(npc->ID, npc->Grade)) return false;
  auto* const window = UIWindowManager::Find<UIWindowRepair>();
  if (window) window->Show(npc, function);
  return window;
}

bool GameUtil::UpgradeNPC(const Saved<UserNPC>& npc, const NPCUpgradeInfo* data, bool useUpgradeData) {
  // `Pay` spends materials, so the tests that cost nothing come before it, and the grade rises
  // only after it. Without `useUpgradeData` the row is never read and may be null.
  if (!npc || npc->IsUpgradeMax() || (useUpgradeData && !Pay(data)) || !npc->Upgrade()) return false;
  MissionManager::Inst().RecordMissionCount(eMissionType::NPCUpgrade, npc->ID);
  MissionManager::Inst().RecordMissionCount(eMissionType::NPCUpgradeMulti, npc->ID);
  if (useUpgradeData && !data->SaveStoryStepID.Empty())
    USER::SaveStoryStep(data->SaveStoryStepID(), data->SaveStoryStepState);
  BgManager::Inst().UpdateNPC(npc->ID, true);
  BgManager::Inst().UpdateInsideNPC();
  OnUpgraded(npc->ID);
  // The save comes after the grade, the mission counts and the story step, so that it takes them
  // all in.
  USER::SAVE(true);
  SoundManager::Inst().PlaySound("S_UI_BT_PRODECTION");
  return true;
}

void GameUtil::TakePlaneToBasecamp(eFunction function, eBasecampMoveType moveType) {
  if (function != eFunction::O22_Ride && function != eFunction::C17_Ride && function != eFunction::O22_Challenge)
    return;
  // There is no second basecamp to choose until the runway has been held.
  if (function == eFunction::O22_Ride && !USER::ConfirmStoryStep("M1004", eStoryStepState::End))
    return Ask({}, "TXT_UI_WM_06", [moveType] { FlyToBasecamp(FirstBasecamp, GameType::NPCID_Osprey, moveType); });
  if (auto* const window = UIWindowManager::Find<UIWindowBasecampSelect>()) window->Open(function, moveType);
}

// World mission 1 leads to the ride that still has a story condition, and the other world missions
// go straight to the choice of basecamp. Outside both modes nothing happens.
void GameUtil::TakePlaneToBasecamp(eBasecampMoveType moveType) {
  const WorldMain& world = WorldMain::Inst();
  if (world.IsChallengeMode())
    TakePlaneToBasecamp(eFunction::O22_Challenge, moveType);
  else if (world.IsWorldMissinoMode())
    TakePlaneToBasecamp(world.WorldMissionNum() == 1 ? eFunction::O22_Ride : eFunction::C17_Ride, moveType);
}

/*
 * Carries out the function that the player picked in a dialogue. The repair check comes first and
 * can end the call; after it one switch opens a window, starts a flight, or changes who is in the
 * squad or on the map. Windows are looked up by type and may be missing, in which case the choice
 * has no effect. The first launch is a chain instead of a single step: consent, a recorded story
 * step, the scene, the flight and then the event on arrival. ResumeFirstLaunch reads that recorded
 * step and the current map to take up the chain where it broke off.
 */
#include "combat/rules/Basecamp.h"
#include "combat/rules/Interaction.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Story.h"
#include "data/npcs/NPCInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/story/events/Event_ReadyOlympus.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/missions/UIWindowChallenge.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "hud/travel/UIWindowComingSoon.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "hud/travel/UIWindowWorldSelect.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowNPCBed.h"
#include "screens/facilities/UIWindowNPC_BALab.h"
#include "screens/facilities/UIWindowNPC_Cooking.h"
#include "screens/facilities/UIWindowNPC_Drone.h"
#include "screens/facilities/UIWindowNPC_Goliath.h"
#include "screens/facilities/UIWindowNPC_Spacecraft.h"
#include "screens/facilities/UIWindowNPC_StatObject.h"
#include "screens/facilities/UIWindowNPC_Storage.h"
#include "screens/facilities/UIWindowNPC_TW.h"
#include "screens/facilities/UIWindowProduction.h"
#include "screens/shop/UIWindowShop.h"
#include "world/map/BgManager.h"

namespace {

constexpr std::string_view LaunchZone = "CD_X03Y09", FirstLaunchStep = "Spacecraft_First";
constexpr Vec3 LaunchPad{-3.5f, -3.5f};

// Answers null if the manager finds no such window, so whoever goes on to use the result has to
// check it first.
template <class Window>
Window* Show(const auto&... with) {
  Window* const window = UIWindowManager::Find<Window>();
  if (window) window->Show(with...);
  return window;
}

// The window gets the NPC's saved record as its first argument. Without a record nothing opens,
// and the answer is null just as for a missing window.
template <class Window>
Window* ShowFacility(std::string_view npcID, const auto&... with) {
  const Saved<UserNPC> record = USER::GetNPC(npcID, true);
  return record ? Show<Window>(record, with...) : nullptr;
}

void Join(std::string_view charID) {
  const Saved<UserChar> known = USER::GetChar(charID);
  // A record alone isn't enough, since a character can be known and still be locked. He skips the
  // unlocking below only if both hold.
  if (known && known->IsUnlock()) return GameUtil::AddTeam(known);
  // Unlocking saves him before he has his place in the squad, and after a crash the player would look for him.
  GameUtil::AddTeam(GameUtil::UnlockChar(charID), [](bool joined) {
    if (joined) USER::SAVE(true);
  });
}

void Fish(std::string_view npcID) {
  if (GameUtil::IsRidingGoliath()) return GameUtil::Notice("TXT_GOLIATH_FAIL_MSG_02");
  if (auto* const control = UIWindowControl::This()) control->OnFishing(npcID);
}

// Both the fresh launch and the resumed one pass this on as their next step, so the two end in the
// same flight and the same event.
void FlyFirstTime() {
  UIWindowNPC_Spacecraft::GoOlympusDockingStation([] { GameUtil::PlayEvent(eEventType::Olympus_join); });
}

void LaunchFirstTime() {
  // The step is recorded before the scene starts. ResumeFirstLaunch does nothing without it, so in
  // the reverse order a game left during the scene would not go on with the launch.
  USER::SaveConfirmStoryStep(FirstLaunchStep, eStoryStepState::End);
  Event_ReadyOlympus::Create(false, FlyFirstTime);
}

void ReturnFromOrbit() {
  const ZoneInfo* const zone = ZONE_INFO::Get(LaunchZone);
  // Without the zone's entry or its map ID there is nowhere to go, and the squad stays in orbit.
  if (zone && !zone->ZoneDateID.Empty()) WorldMain::Inst().MoveMap(zone->ZoneDateID(), LaunchPad, true);
}

}  // namespace

void GameUtil::ResumeFirstLaunch() {
  if (!USER::ConfirmStoryStep(FirstLaunchStep, eStoryStepState::End)) return;
  const std::string station = UIWindowNPC_Spacecraft::StationMapID();
  // The station counts as reached once it is among the activated zones. From then on, starting the
  // game in the launch zone doesn't play the scene again.
  const bool hasArrived = std::ranges::count(USER::Data().World.ActivatedZone, station) > 0;
  if (!hasArrived && BgManager::Inst().ZoneID() == LaunchZone) Event_ReadyOlympus::Begin(false, FlyFirstTime);
  // On the station's own map the flight is over, so just the event remains. This doesn't depend on
  // `hasArrived`.
  if (BgManager::Inst().CurMapID == station) PlayEvent(eEventType::Olympus_join);
}

void GameUtil::OnFunction(eFunction function, std::string_view npcID) {
  using enum eFunction;
  // Goliath_Repair opens the repair menu itself further down, so the check must not take its
  // place. Disappear and Fail go ahead whatever state the NPC is in.
  const bool mustBeWhole = function != Goliath_Repair && function != Disappear && function != Fail;
  if (mustBeWhole && ConfirmRepairNPC(npcID, function)) return;

  const std::string& lastMap = USER::Data().World.LastMapID;
  switch (function) {
    // Nothing is left to do for these here. Apart from Fail they have been through the repair
    // check above, which may already have opened the repair window.
    case None:
    case Heli_Repair:
    case Event_1:
    case O22_Repair:
    case Heli_CD_Repair:
    case Spacecraft_Repair:
    case Fail:
      break;

    case ChangeMember:
      Join(npcID);
      break;
    case BC_EmergencyKit:
      CheckTutorial(eTutorialType::Interaction_EmergencyKit);
      break;
    case BC_Map:
      CheckTutorial(eTutorialType::Interaction_Map);
      break;
    case Disappear:
      BgManager::Inst().RemoveNPC(npcID);
      break;
    case Fishing:
      Fish(npcID);
      break;
    case Free_Upgrade:
      UpgradeNPC(USER::GetNPC(npcID, false), nullptr, false);
      break;
    case Update:
      Show<UIWindowComingSoon>();
      break;

    case BC_Bed:
      ShowFacility<UIWindowNPCBed>(npcID);
      break;
    case BC_Campfire:
      ShowFacility<UIWindowNPC_Cooking>(npcID);
      break;
    case BC_Storage:
    case BC_FoodStorage:
      ShowFacility<UIWindowNPC_Storage>(npcID);
      break;
    case BC_Work:
      ShowFacility<UIWindowProduction>(npcID, std::string_view());
      break;
    case BC_Training:
    case BC_Shooting:
      ShowFacility<UIWindowNPC_StatObject>(npcID);
      break;
    case BC_Shop:
      if (auto* const shop = UIWindowManager::Find<UIWindowShop>()) shop->ShowShop(false);
      break;
    case BC_BALab:
      Show<UIWindowNPC_BALab>();
      break;
    case Drone_EB:
    case Drone_BigFoot:
      ShowFacility<UIWindowNPC_Drone>(npcID);
      break;
    case TW_Artillery:
    case TW_AttackHeli:
      // The record belongs to the upgrade target of this NPC, not to the ID that was passed in.
      ShowFacility<UIWindowNPC_TW>(NPC_INFO::GetUpgradeTarget(npcID));
      break;
    case Goliath_Repair:
    case Goliath_Ride: {
      // Riding and repairing share one window. For a repair it goes straight on to its repair
      // menu, provided that the window and the record were found.
      auto* const window = ShowFacility<UIWindowNPC_Goliath>(NPC_INFO::GetUpgradeTarget(npcID));
      if (window && function == Goliath_Repair) window->OnMenuRepair();
      break;
    }

    case Heli_Ride:
    case Heli_CD_Ride:
      Show<UIWindowWorldMap>(lastMap, true, false, nullptr);
      break;
    case WorldMission:
      Show<UIWindowWorldSelect>(lastMap);
      break;
    case WorldMissionA:
      Show<UIWindowWorldMissionA>(1);
      break;
    case ChallengeMode:
      Show<UIWindowChallenge>();
      break;
    case O22_Ride:
    case O22_Challenge:
      // The function is passed along as well, because both cases travel in the same way and could
      // not be told apart by the move type.
      TakePlaneToBasecamp(function, eBasecampMoveType::CallOsprey);
      break;
    case C17_Ride:
      TakePlaneToBasecamp(function, eBasecampMoveType::MoveMap);
      break;
    case Spacecraft_First:
      // LaunchFirstTime runs on OK alone. After Cancel the step stays unrecorded, so there is
      // nothing to resume.
      Ask("TXT_SPACECRAFT_LAUNCH", "TXT_SPACECRAFT_LAUNCH_MSG_1", LaunchFirstTime);
      break;
    case Spacecraft_Launch:
      ShowFacility<UIWindowNPC_Spacecraft>(npcID);
      break;
    case Spacecraft_Olympus:
      Ask("TXT_SPACECRAFT_CITADEL", "TXT_SPACECRAFT_LAUNCH_MSG_2", ReturnFromOrbit);
      break;
  }
}

/*
 * Keeps the mode of the world in step with the current zone. UpdateWorldMode reads the zone, picks
 * the mission data of its area, starts those missions and then refreshes the figures and windows
 * that depend on them. WorldMissionData is what the others share: while it is null, the number and
 * the ratio are both 0.
 */
#include "combat/rules/Story.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"
#include "world/missions/ChallengeManager.h"
#include "world/missions/MissionManager.h"

namespace {

// Set during static initialisation, before a WorldMain need exist, hence the check of IsValid at
// each call.
[[maybe_unused]] const auto isChallengeMode =
    Hooks::IsChallengeMode = [] { return WorldMain::IsValid() && WorldMain::Inst().IsChallengeMode(); };
[[maybe_unused]] const auto worldMissionID = Hooks::WorldMissionID = GameUtil::GetWorldMissionID;

// They begin without a notice, and those that have begun before stay as they are.
void StartMissions(const WorldMissionAInfo& area) {
  Saved<UserMission> mission;
  for (const std::string& id : WORLD_MISSION_A_INFO::GetMissionIDs(area)) USER::StartMission(id, mission);
}

}  // namespace

int WorldMain::WorldMissionNum() const { return WorldMissionData ? WorldMissionData->WMissionNum() : 0; }

void WorldMain::UpdateWorldMode() {
  const eWorldMode before = CurWorldMode;
  // Without a zone, the mode and the mission data stay as they were.
  if (const ZoneInfo* const zone = BgManager::Inst().ZoneData) {
    CurWorldMode = zone->WorldMode;
    WorldMissionData = IsWorldMissinoMode() ? WORLD_MISSION_A_INFO::Get(zone->WMissionAID()) : nullptr;
    if (WorldMissionData) StartMissions(*WorldMissionData);
    if (IsChallengeMode()) ChallengeManager::Inst().UpdateMobCount();
    if (CurWorldMode == eWorldMode::World) UpdateWorldMissionCount();
  }
  UpdateWorldMissionRatio();

  // The windows are set up again on a change of mode, not on each call, and either may be absent.
  if (CurWorldMode != before) {
    if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->InitMission();
    if (UIWindowControl* const control = UIWindowControl::This()) control->UpdateTacticalDesc();
  }
  BgManager::Inst().UpdateMissionNPC();
}

void WorldMain::UpdateWorldMissionRatio() {
  WorldMissionRatio = WorldMissionData ? WORLD_MISSION_A_INFO::CaluateCurRatio(*WorldMissionData) : 0;
}

void WorldMain::UpdateWorldMissionCount() {
  // Stopping the count under way keeps two calls within its two seconds from both recording.
  WorldMissionCountCoroutine.Stop();
  WorldMissionCountCoroutine = StartRoutine(UpdateWorldMissionCount_());
}

// The story counts finished world missions. A count of nothing then completes a mission that has enough of them.
Routine WorldMain::UpdateWorldMissionCount_() {
  if (!GameUtil::HasProgressMission(eMissionType::WorldMission)) co_return;
  const auto done = std::ranges::count_if(WORLD_MISSION_A_INFO::Rows(), [](const WorldMissionAInfo& area) {
    return WORLD_MISSION_A_INFO::CaluateCurRatio(area) >= 1;
  });
  // This sets the total instead of adding to it, so a repeated run doesn't inflate it. Ratios of
  // 1, 0.5 and 1 give 2.
  USER::Data().MissionCounter.SetCount(eMissionType::WorldMission, {}, {}, static_cast<double>(done));
  co_await Seconds(2);
  MissionManager::Inst().RecordMissionCount(eMissionType::WorldMission, {}, 0);
}

void WorldMain::InitChallenge(std::string_view zoneDataID) {
  // Clearing comes before the check, so the last challenge is also dropped on the way to an
  // ordinary or unknown zone.
  ChallengeManager::PerfactClear();
  const ZoneInfo* const zone = ZONE_INFO::GetByDataID(zoneDataID);
  if (zone && zone->WorldMode == eWorldMode::Challenge) ChallengeManager::Inst().Init(zone->ZoneID());
}

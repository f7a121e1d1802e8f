/*
 * Keeps the mission rows, the panel of the world mode and the minimap in step with the missions in
 * progress. InitMission removes all rows and builds them anew, AddMission and CompleteMission
 * change single ones, and SortMissionList puts them in order and tells each the current zone. Rows
 * are borrowed from the object pool, so whoever takes one out of MissionList must also call its
 * Remove.
 */
#include "combat/rules/Story.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Layout.h"
#include "data/GameColor.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "flow/world/WorldMain.h"
#include "hud/minimap/UIItemMinimap.h"
#include "hud/status/UIItemCurrentMission.h"
#include "hud/status/UIItemRadio.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/records/UserStory.h"
#include "world/map/BgManager.h"
#include "world/missions/ChallengeManager.h"

namespace {

constexpr float ProgressBarRoom = 37;
constexpr size_t RowsWithoutScrolling = 4;

}  // namespace

void UIWindowWorldMain::InitMission() {
  Radio->UpdateRadio();
  for (UIItemCurrentMission* const row : std::exchange(MissionList, {}))
    if (row) row->Remove();

  const eWorldMode mode = WorldMain::Inst().CurWorldMode;
  Util::SetActive(BtnWorldMap, mode == eWorldMode::World);
  Util::SetActive(WorldMissionProgress, mode == eWorldMode::WorldMission);
  Util::SetActive(ChallengeCount, mode == eWorldMode::Challenge);
  // A negative offset pulls the upper edge of the list down by 37 units to make room for the
  // progress bar, and 0 gives the room back.
  MissionRect->OffsetMax({MissionRect->OffsetMax().x, mode == eWorldMode::WorldMission ? -ProgressBarRoom : 0});

  // A challenge gets no rows here; the count of what remains is shown instead.
  if (mode != eWorldMode::Challenge)
    for (const Saved<UserMission>& mission : GameUtil::GetProgressMissions()) AddMissionItem(mission);
  SortMissionList();
  Minimap->UpdateMissions();
  UpdateWorldMode();
}

void UIWindowWorldMain::AddMissionItem(const Saved<UserMission>& mission, bool blink) {
  // A mission without data gets no row, which is why sorting and updating can read the data of
  // each row unchecked.
  if (!mission->Data()) return;
  UIItemCurrentMission* const row = ObjectPool::Spawn<UIItemCurrentMission>(&MissionScroll->Content->Host());
  if (!row) return;
  row->Set(mission, blink);
  MissionList.emplace_back(row);
}

void UIWindowWorldMain::AddMission(const Saved<UserMission>& mission) {
  // A mission that is already listed keeps its one row and doesn't blink again, but the list is
  // still sorted.
  if (std::ranges::none_of(MissionList, [&](const auto& row) { return row->UserData() == mission; }))
    AddMissionItem(mission, true);
  // A new row knows no zone yet. Sorting gives it both its place and the zone it needs to show an
  // arrow.
  SortMissionList();
  Minimap->UpdateMissions();
  // A row can't point into another zone, so the world map icon blinks for such a mission. One
  // without data or zone is left out.
  const std::string zoneID = mission->Data() ? mission->Data()->MissionZoneID() : "";
  if (!zoneID.empty() && zoneID != BgManager::Inst().ZoneID()) OnWorldMapIconBlink();
}

void UIWindowWorldMain::CompleteMission(std::string_view missionID) {
  const auto done =
      std::ranges::find_if(MissionList, [&](const auto& row) { return row->UserData()->ID == missionID; });
  if (done == MissionList.end()) return;
  (*done)->Remove();
  // The row had to be removed first, because erasing makes the iterator invalid.
  MissionList.erase(done);
  Minimap->UpdateMissions();
}

void UIWindowWorldMain::UpdateMissionList() {
  for (const auto& row : MissionList) row->UpdateInfo();
  UpdateWorldMode();
}

void UIWindowWorldMain::SortMissionList(bool refresh) {
  const std::string zoneID = BgManager::Inst().ZoneID();
  // False sorts before true, so a mission of this zone with priority 5 stands above one of another
  // zone with priority 1. Equal zones go by the lower priority, then by the earlier date, and full
  // ties keep their order.
  std::ranges::stable_sort(MissionList, {}, [&](const auto& row) {
    return std::tuple(row->Data->MissionZoneID() != zoneID, row->Data->DisplayPriority(), row->UserData()->Date);
  });
  // Sorting moved only the references, so the objects in the scene have to be put in the same
  // order.
  for (int i = 0; i < std::ssize(MissionList); ++i) {
    MissionList[i]->UpdateZone(zoneID);
    MissionList[i]->Host().Index(i);
  }
  // Four rows still lie fixed, and the fifth makes the list scroll.
  const bool scrolls = MissionList.size() > RowsWithoutScrolling;
  // A list that stops scrolling must not stay where it was last dragged.
  if (refresh || !scrolls) MissionScroll->Content->AnchoredPosition({0, 0});
  MissionScroll->Vertical = scrolls;
}

void UIWindowWorldMain::UpdateWorldMode() {
  const WorldMain& world = WorldMain::Inst();
  if (world.IsChallengeMode() && ChallengeManager::IsValid()) {
    const ChallengeManager& challenge = ChallengeManager::Inst();
    const bool isWon = challenge.MobCount <= 0 || challenge.IsDone();
    ChallengeCountText->Text =
        isWon ? STRING::Get("TXT_COMPLETE") : STRING::GetFormat("TXT_CHALLENGE_REMAIN_NUM", challenge.MobCount);
    ChallengeCountText->Tint = isWon ? GameColor::Orange2 : Color();
  } else if (world.IsWorldMissinoMode() && world.WorldMissionData) {
    WorldMissionBar->FillAmount = static_cast<float>(world.WorldMissionRatio);
    // The share is rounded down, so 99.6 reads as 99% and the full number doesn't show too early.
    WorldMissionBarText->Text = Format("{0} {1}%", STRING::Get(world.WorldMissionData->Name()),
                                       static_cast<int>(std::floor(world.WorldMissionRatio * 100)));
  }
}

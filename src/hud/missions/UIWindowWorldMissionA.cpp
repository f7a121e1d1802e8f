/*
 * Shows one group of world missions with the place, progress, missions and rewards of the chosen
 * one, and starts the flight there. Opening picks the group and fills the list, which in turn
 * chooses a row and so calls SetInfo. That sets the record, the save data and the zone which the
 * other methods and the start then read.
 */
#include "hud/missions/UIWindowWorldMissionA.h"

#include "combat/rules/Landing.h"
#include "combat/rules/Story.h"
#include "core/text/STRING.h"
#include "data/missions/WorldMissionAInfo.h"
#include "engine/ui/Label.h"
#include "flow/world/WorldMain.h"
#include "hud/missions/UIItemReward.h"
#include "hud/missions/UIItemWorldMissionA_Mission.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowWorldMissionA);

namespace {

constexpr float HopHeight = 6, HopTime = 0.4f;
constexpr int HopSwings = 6;  // An even number ends on the ground.

bool IsComplete(const WorldMissionAInfo* mission) {
  return USER::IsCompleteMission(WORLD_MISSION_A_INFO::GetMissionIDs(*mission));
}

}  // namespace

void UIWindowWorldMissionA::Show(int num) {
  // Only a change of group drops the choice, and with -1 the list falls back to its first row.
  // Opening the same group again keeps the row chosen before.
  if (std::exchange(Num, num) != num) {
    SelectedIndex = -1;
    if (num == ByPlane) SPRITE_INFO::SetSprite(StartIcon, "UI_Icon_W_Plane");
    if (num == ByTiltRotor) SPRITE_INFO::SetSprite(StartIcon, "UI_Icon_W_Osprey");
  }
  Show();
}

void UIWindowWorldMissionA::Show() {
  Base::Show();
  const auto& group = WORLD_MISSION_A_INFO::GetList(Num);
  UnlockCount = static_cast<int>(std::ranges::count_if(group, IsComplete));
  ZoneData = nullptr;  // An empty group must not start what the other one had chosen.
  ShowList(group);
}

void UIWindowWorldMissionA::SetInfo(const LayoutItemWorldMissionA& row) {
  Data = row.Data;
  UserData = USER::GetWorldMission(Data->WMissionAID(), true);
  // The zone must be set before ShowWeather, which reads it, and it is also what the start button
  // flies to.
  ZoneData = ZONE_INFO::Get(Data->ZoneID());
  Title->Text = STRING::Get(Data->Name());
  Level->Text = STRING::GetFormat("TXT_UI_WM_01", Data->Lv());
  Desc->Text = STRING::Get(Data->DECS());
  Bar->FillAmount = row.Bar->FillAmount;
  BarText->Text = row.BarText->Text;
  ShowPlace();
  ShowWeather();
  ShowEntries(row.CurRatio);
  StartBtn->Interactable(!row.IsLock);
  RebuildLayoutGroups();
  Extension::SetAmount(*DescRect, 0);
}

void UIWindowWorldMissionA::ShowPlace() {
  MapRect->AnchoredPosition({Data->WorldUIX, Data->WorldUIY});
  // The hop of the mission chosen before is finished first, so that two tweens never move the pin
  // at once.
  PinTweener.Complete();
  PinTweener = Tween::Position(&Pin->Host(), {}, {0, HopHeight}, HopTime)
                   .Ease(eEase::OutSine)
                   .Loops(HopSwings, eTweenLoop::BackAndForth)
                   .RealTime();
}

void UIWindowWorldMissionA::ShowEntries(double curRatio) {
  std::string missionID;
  for (int index = 0; UIItemWorldMissionA_Mission* const entry : Missions)
    if (WORLD_MISSION_A_INFO::TryGetMissionID(*Data, index++, missionID)) entry->Set(missionID);

  RewardItemData reward;
  double ratio = 0;
  for (int index = 0; UIItemWorldMissionA_Reward* const entry : Rewards) {
    if (WORLD_MISSION_A_INFO::TryGetReward(*Data, index, reward, ratio))
      entry->Set(UserData, index, reward, ratio, curRatio);
    ++index;
  }
}

void UIWindowWorldMissionA::OnStartWorldMission() {
  // Without a chosen zone or a landing pad in it nothing happens, and the window stays open.
  const std::optional<Vec3> pad = ZoneData ? GameUtil::FindLandingPad(*ZoneData) : std::nullopt;
  if (!pad) return;
  Close();
  // The zone's ID and the pad are copied into the callback, so it needs neither this window nor
  // its choice when it runs.
  const auto fly = [zone = ZoneData->ZoneDateID(), pad](WorldMain& world, bool) { world.CallOsprey(zone, *pad); };
  GameUtil::PlayEvent(eEventType::First_WorldMission, Bind(&WorldMain::Inst(), fly));
}

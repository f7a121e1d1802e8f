/*
 * Carries the squad between maps that no gate joins, and collects what the world missions and
 * challenges have earned. `Towards` compares where the squad is with where it wants to go and
 * picks one flight: a map to leave from and an action to run there. It plans a single leg, so a
 * long journey is made by asking again after each landing. The action visits somebody or uses the
 * hud, then answers the window that comes up. A flight that isn't offered or is refused ends in
 * `Stuck`.
 */
#include "tools/autoplay/field/Flights.h"

#include "combat/rules/Landing.h"
#include "data/GameType.h"
#include "data/missions/ChallengeInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/ui/Button.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/missions/UIItemReward.h"
#include "hud/missions/UIWindowChallenge.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "hud/travel/UIItemWorldSelect.h"
#include "hud/travel/UIWindowBasecampSelect.h"
#include "hud/travel/UIWindowEMPSelect.h"
#include "hud/travel/UIWindowWorldSelect.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "screens/facilities/UIWindowNPC_Spacecraft.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/facilities/parts/Offer.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Walker.h"

namespace Autoplay {

namespace {

const std::string FirstCamp(GameUtil::FirstBasecamp.ZoneDataID), SecondCamp(GameUtil::SecondBasecamp.ZoneDataID);
const std::string Footgate = "Zone_CD_X06Y03", Slip = "Zone_CD_X03Y09", Dock = "Zone_O_X06Y01";
constexpr std::string_view Orbit = "4", Spacecraft = "3009", DockedSpacecraft = "6399";

// `ClaimRewards` doesn't begin unless this many inventory slots are free.
constexpr int RoomForRewards = 8;

bool IsExpedition(const ZoneInfo& zone) {
  return zone.WorldMode == eWorldMode::WorldMission || zone.WorldMode == eWorldMode::Challenge;
}

// The list has to offer the zone, or this throws. A row is tapped only if it isn't selected
// already. If the same window is still on top after the start button, the flight hasn't begun.
template <class Window>
void Choose(Hands& hands, Window& list, const ZoneInfo& zone) {
  const auto row = std::ranges::find_if(list.DataList, [&](const auto* each) { return each->ZoneID == zone.ZoneID(); });
  if (row == list.DataList.end()) throw Stuck("no flight is offered to " + zone.ZoneID());
  const int index = static_cast<int>(row - list.DataList.begin());
  if (index != list.SelectedIndex) hands.Tap(*list.GetLayoutItem(index));
  hands.Tap(*list.StartBtn);
  if (See::OnTop<Window>()) throw Stuck("the flight to " + zone.ZoneID() + " is refused");
}

template <class Window>
void ChooseCamp(Hands& hands, const Window& choice, bool second) {
  hands.Tap(*(second ? choice.ItemBasecamp_2 : choice.ItemBasecamp_1)->Host().template GetBelow<Button>());
}

}  // namespace

// The first camp is the only map without a condition of its own. The dock counts only while its
// fare is nothing or can be paid, so it may drop out again when materials run short.
std::vector<std::string> Flights::Airfields() {
  std::vector<std::string> maps;
  if (See::HasEnded("M1004")) maps.push_back(SecondCamp);
  if (USER::GetStoryStepState("M2003") != eStoryStepState::None) maps.push_back(Footgate);
  maps.push_back(FirstCamp);
  if (See::HasEnded("M2005") && (FareTo(Dock).empty() || Offer::CanPay(FareTo(Dock)))) maps.push_back(Dock);
  // A map whose data can't be loaded is dropped, whatever the story allows.
  std::erase_if(maps, [](const std::string& id) { return !MapData::Load(id); });
  return maps;
}

// The fare is empty unless the first launch is over and the squad goes into the orbit from
// outside. Moving within the orbit or leaving it costs nothing.
ItemCounts Flights::FareTo(const std::string& mapID) {
  if (!See::HasEnded("Spacecraft_First") || Chart::WorldOf(mapID) != Orbit || Chart::WorldOf(See::MapID()) == Orbit)
    return {};
  return NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(Spacecraft, Facility::ServiceGrade));
}

// Once M1004 has ended, the second camp is home from everywhere except the first camp's own world.
// Until then the first camp is home wherever the squad is.
std::string Flights::Home() {
  return See::HasEnded("M1004") && Chart::WorldOf(See::MapID()) != GameUtil::FirstBasecamp.MapID ? SecondCamp
                                                                                                 : FirstCamp;
}

Flights::Flight Flights::Towards(const std::string& mapID) {
  const ZoneInfo *const here = Chart::ZoneOf(See::MapID()), *const there = Chart::ZoneOf(mapID);
  if (!here || !there) throw Stuck("there is no zone for " + mapID);
  const std::string from = Chart::WorldOf(See::MapID()), to = Chart::WorldOf(mapID);
  const bool toSecondCamp = to != GameUtil::FirstBasecamp.MapID;

  // This comes before all other cases, so even the way from one expedition to another begins with
  // a flight to a camp.
  if (IsExpedition(*here)) return Homewards(*here, toSecondCamp);
  if (from == to) throw Stuck("no open gate leads to " + mapID);
  if (from == Orbit) return BySpacecraft(Dock, DockedSpacecraft);
  if (from == GameUtil::CitadelMapID) return to == Orbit ? BySpacecraft(Slip, Spacecraft) : ByTransport(toSecondCamp);
  if (there->WorldMode == eWorldMode::WorldMission) return ToWorldMission(*there);
  if (there->WorldMode == eWorldMode::Challenge) return ToChallenge(*there);
  // The plane doesn't go to the orbit itself. From the first camp's world, a trip to the dock
  // starts with `ByPlane(true)`, and once the squad is in the citadel `Towards` answers with the
  // spacecraft from the slip.
  return ByPlane(to == GameUtil::CitadelMapID || to == Orbit);
}

void Flights::Visit(std::string_view npcID) {
  walker_.Visit(npcID);
  hands_.Until("a window has opened", [] { return UIWindow::TopWindow(); }, 3);
  hands_.Think(2);
}

// The choice of worlds may come up first and is then passed through. If the mission list isn't on
// top after that, this interrupts, because the reference it returns must have a window behind it.
UIWindowWorldMissionA& Flights::OpenWorldMissions(int group) {
  Visit(group == UIWindowWorldMissionA::ByPlane ? GameType::NPCID_C17 : GameType::NPCID_Osprey);
  if (const auto* const choice = See::OnTop<UIWindowWorldSelect>())
    hands_.Tap(*choice->ItemWorldMission->Host().GetBelow<Button>());
  if (!See::OnTop<UIWindowWorldMissionA>()) throw Interrupted();
  return *See::OnTop<UIWindowWorldMissionA>();
}

// A slot stops being a reward once it is claimed, so it is asked again after the tap. Without that
// check `ClaimRewards` would answer true although nothing was gained, and would find the same row
// at the next call.
template <class Window, class Row>
void Flights::Claim(Window& list, const Row* row) {
  if (list.Data != row) hands_.TapRow(list, row);
  for (const auto& reward : list.Rewards) {
    if (!reward->Host().Live() || !reward->IsReward()) continue;
    hands_.Tap(*reward);
    if (reward->IsReward()) throw Stuck("a reward can't be claimed");
  }
}

// One call settles one row at most, so the caller has to ask again until the answer is false.
bool Flights::ClaimRewards() {
  if (See::MapID() != Home() || PlayData::SquadInst().InvenSlotRemain() < RoomForRewards) return false;
  for (const WorldMissionAInfo& row : WORLD_MISSION_A_INFO::Rows()) {
    const auto record = USER::GetWorldMission(row.WMissionAID(), false);
    // A world mission can be done and have no record, and then it still counts as unclaimed. A
    // challenge is known to be done only from its record, so a missing one is skipped there.
    if (!WORLD_MISSION_A_INFO::IsDone(&row) || (record && !record->CompleteRewards.empty())) continue;
    Claim(OpenWorldMissions(row.WMissionNum()), &row);
    return true;
  }
  for (const ChallengeInfo* const row : CHALLENGE_INFO::GetList()) {
    const auto record = USER::GetChallenge(row->ChallengeID(), false);
    if (!record || !record->IsDone || !record->CompleteRewards.empty() || Home() != SecondCamp) continue;
    Visit(GameType::NPCID_Khalid);
    Claim(hands_.Await<UIWindowChallenge>(), row);
    return true;
  }
  return false;
}

Flights::Flight Flights::Homewards(const ZoneInfo& zone, bool toSecondCamp) {
  // The action keeps a reference to the zone, as those for world missions and challenges do, so
  // the zone must outlive the flight.
  return {zone.ZoneDateID(), [this, &zone, toSecondCamp] {
            Visit(zone.HeliPortNPCID());
            const auto* const choice = See::OnTop<UIWindowBasecampSelect>();
            choice ? ChooseCamp(hands_, *choice, toSecondCamp) : hands_.Press(Key::Confirm);
          }};
}

Flights::Flight Flights::ToWorldMission(const ZoneInfo& zone) {
  return {Home(), [this, &zone] {
            Choose(hands_, OpenWorldMissions(WORLD_MISSION_A_INFO::Get(zone.WMissionAID())->WMissionNum()), zone);
          }};
}

Flights::Flight Flights::ToChallenge(const ZoneInfo& zone) {
  // Challenges are taken at the second camp. While the first one is home, the plane goes first,
  // and `Towards` has to be asked again after the landing.
  if (Home() != SecondCamp) return ByPlane(false);
  return {SecondCamp, [this, &zone] {
            Visit(GameType::NPCID_Khalid);
            if (auto* const list = See::OnTop<UIWindowChallenge>()) Choose(hands_, *list, zone);
          }};
}

Flights::Flight Flights::ByPlane(bool toCitadel) {
  return {Home(), [this, toCitadel] {
            Visit(GameType::NPCID_C17);
            if (const auto* const choice = See::OnTop<UIWindowWorldSelect>())
              hands_.Tap(*(toCitadel ? choice->ItemCitadel : choice->ItemBasecamp)->Host().GetBelow<Button>());
          }};
}

// The action keeps `npcID` as a view, so the text behind it must outlive the flight. The constants
// that `Towards` passes do.
Flights::Flight Flights::BySpacecraft(std::string from, std::string_view npcID) {
  return {std::move(from), [this, npcID] {
            Visit(npcID);
            const auto* const launch = See::OnTop<UIWindowNPC_Spacecraft>();
            launch ? hands_.Tap(*launch->Info->Action) : hands_.Press(Key::Confirm);
          }};
}

Flights::Flight Flights::ByTransport(bool toSecondCamp) {
  // The transport is called from the hud, so it leaves from the zone where the squad already is.
  // `Towards` has made sure that there is one.
  return {Chart::ZoneOf(See::MapID())->ZoneDateID(), [this, toSecondCamp] {
            const UIControlFillButton& call = *UIWindowWorldHud::Inst()->EmpServiceBtn;
            // The button is tapped only when it has stopped filling. The wait can be interrupted,
            // and then no transport is called.
            walker_.WaitWhile([&] { return call.IsFilling(); });
            hands_.Tap(call);
            if (const auto* const choice = See::OnTop<UIWindowEMPSelect>()) ChooseCamp(hands_, *choice, toSecondCamp);
          }};
}

}  // namespace Autoplay

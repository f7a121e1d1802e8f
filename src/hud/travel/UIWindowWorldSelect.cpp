/*
 * Offers the flights from a basecamp and starts the one chosen. Show picks the other basecamp and
 * keeps it in offered_, which the card, OnBasecamp and AirstripZoneDataID share. Each handler
 * closes this window before it opens the next one or moves the squad.
 */
#include "hud/travel/UIWindowWorldSelect.h"

#include "core/object/SceneObjects.h"
#include "data/GameType.h"
#include "data/zones/ZoneInfo.h"
#include "flow/story/events/Event_JoinCitadel.h"
#include "flow/world/WorldMain.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "hud/travel/UIItemWorldSelect.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowWorldSelect);

namespace {

constexpr std::string_view CitadelStep = "M2003", CitadelGate = "CD_X06Y03";
constexpr Vec3 FootOfTheRamp{-11.87f, -75.17f};

}  // namespace

void UIWindowWorldSelect::Show(std::string_view curMapID) {
  // From the first basecamp the second is offered; from any other map it is the first.
  offered_ = curMapID == GameUtil::FirstBasecamp.MapID ? GameUtil::SecondBasecamp : GameUtil::FirstBasecamp;
  ItemWorldMission->Set(Bind(this, &UIWindowWorldSelect::OnWorldMission));
  ItemBasecamp->SetMap(offered_.MapID, Bind(this, &UIWindowWorldSelect::OnBasecamp));
  ItemCitadel->Set(Bind(this, &UIWindowWorldSelect::OnCitadel));
  // The citadel's card stays hidden as long as the story step is in the state None.
  Util::SetActive(ItemCitadel, !USER::ConfirmStoryStep(CitadelStep, eStoryStepState::None));
  Show();
}

void UIWindowWorldSelect::OnWorldMission() {
  Close();
  if (auto* const window = UIWindowManager::Find<UIWindowWorldMissionA>()) window->Show(UIWindowWorldMissionA::ByPlane);
}

void UIWindowWorldSelect::OnBasecamp() {
  Close();
  GameUtil::FlyToBasecamp(offered_, GameType::NPCID_C17, eBasecampMoveType::MoveMap);
}

void UIWindowWorldSelect::OnCitadel() {
  Close();
  const ZoneInfo* const zone = ZONE_INFO::Get(CitadelGate);
  // Without the zone or its data ID there is nowhere to move to, so no callback is left behind for
  // a later map.
  if (!zone || zone->ZoneDateID.Empty()) return;
  // The callback is set before the move begins, so that it is in place on arrival.
  WorldMain::Inst().SetEnterMapCallback([] { Event_JoinCitadel::Create(false); });
  WorldMain::Inst().MoveMap(zone->ZoneDateID(), FootOfTheRamp, false);
}

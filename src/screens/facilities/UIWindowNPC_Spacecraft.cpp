/*
 * Sells flights to the docking station. UpdateData fetches the price row, the tab and the panel
 * show it, and OnActionNPC pays, closes the window and moves the squad. StationMapID is asked both
 * before the payment and before the move.
 */
#include "screens/facilities/UIWindowNPC_Spacecraft.h"

#include "core/text/STRING.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/world/WorldMain.h"
#include "save/map/MapData.h"
#include "save/records/UserNPC.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIWindowNPC_Spacecraft);

std::string UIWindowNPC_Spacecraft::StationMapID() {
  const ZoneInfo* const zone = ZONE_INFO::Get("O_X06Y01");
  // The checks run from left to right, so the map is loaded only for a zone that exists and names
  // one.
  return zone && !zone->ZoneDateID.Empty() && MapData::Load(zone->ZoneDateID()) ? zone->ZoneDateID() : "";
}

void UIWindowNPC_Spacecraft::GoOlympusDockingStation(std::function<void()> callback) {
  const std::string mapID = StationMapID();
  if (mapID.empty()) return;
  // The callback is handed over before the move starts, so that it is in place when the map is
  // entered.
  WorldMain::Inst().SetEnterMapCallback(std::move(callback));
  WorldMain::Inst().MoveMap(mapID, Vec3(), true);
}

std::string UIWindowNPC_Spacecraft::ItemName() const { return STRING::Get("TXT_SPACECRAFT_LAUNCH"); }

void UIWindowNPC_Spacecraft::UpdateData() { Data = NPC_UPGRADE_INFO::Get(UserNPCData->ID, Facility::ServiceGrade); }

void UIWindowNPC_Spacecraft::UpdateMenuNPC() {
  ItemNPC->Set(UserNPCData->Data()->NPCIcon(), STRING::Get("TXT_LAUNCH"), true,
               Bind(this, &UIWindowNPC_Spacecraft::OnMenuNPC));
  ItemNPC->SetItemCount(Facility::CanPay(Data) ? 1 : 0).UpdateInfo();
}

void UIWindowNPC_Spacecraft::OnMenuNPC() {
  Info->Set(ItemName(), SubTitle(), UserNPCData->Data()->NPCIcon());
  // Without a price row no button is bound, and OnActionNPC relies on that when it reads Data.
  if (!Data) return;
  Info->SetMaterial(NPC_UPGRADE_INFO::GetMaterials(*Data));
  Info->SetPaidAction(Bind(this, &UIWindowNPC_Spacecraft::OnActionNPC), ActionIcon(), ActionNameKey());
}

// Nothing is paid for a flight that couldn't arrive.
void UIWindowNPC_Spacecraft::OnActionNPC() {
  if (StationMapID().empty() || !Offer::Pay(NPC_UPGRADE_INFO::GetMaterials(*Data))) return;
  Close();
  GoOlympusDockingStation({});
}

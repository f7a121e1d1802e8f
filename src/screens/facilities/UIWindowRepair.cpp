/*
 * Offers the repair of a facility and closes once it is done. Show stores the facility and the
 * function first, because the step and the texts are taken from them. UpdateMenuRepair must run
 * before OnMenuRepair, which reads UpgradeData without a check.
 */
#include "screens/facilities/UIWindowRepair.h"

#include "core/text/STRING.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "save/records/UserNPC.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIWindowRepair);

void UIWindowRepair::Show(const Saved<UserNPC>& npc, eFunction function) {
  UserNPCData = npc;
  Function = function;
  Show();
  Yard->Show(*npc);
  UpdateMenuRepair();
  OnMenuRepair();
}

void UIWindowRepair::UpdateMenuRepair() {
  UpgradeData = NPC_UPGRADE_INFO::Get(UserNPCData->ID, 0);
  Facility::SetStepTab(*ItemRepair, WorkKey(), Facility::CanPay(UpgradeData),
                       Bind(this, &UIWindowRepair::OnMenuRepair));
}

void UIWindowRepair::OnMenuRepair() {
  Facility::ShowStep(*Info, *UpgradeData, GetSubTitle());
  Info->SetPaidAction(Bind(this, &UIWindowRepair::OnRepair), Offer::WorkIcon, WorkKey());
}

void UIWindowRepair::OnRepair() {
  // If the repair fails, the window stays open for another try.
  if (Facility::Repair(UserNPCData, UpgradeData)) Close();
}

std::string UIWindowRepair::GetSubTitle() const { return IsHacking() ? "" : STRING::Get("TXT_NPC_BROKEN"); }

#include "screens/facilities/UIWindowRepair.h"

#include "core/text/STRING.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "save/records/UserNPC.h"
#include "screens/facilities/parts/Facility.h"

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
  Facility::SetStepTab(*ItemRepair, IsHacking() ? "TXT_HACKING" : "TXT_REPAIR", Facility::CanPay(UpgradeData),
                       Bind(this, &UIWindowRepair::OnMenuRepair));
}

void UIWindowRepair::OnMenuRepair() {
  Facility::ShowRepair(*Info, *UpgradeData, GetSubTitle(), Bind(this, &UIWindowRepair::OnRepair));
}

void UIWindowRepair::OnRepair() {
  if (Facility::Repair(UserNPCData, UpgradeData)) Close();
}

std::string UIWindowRepair::GetSubTitle() const { return IsHacking() ? "" : STRING::Get("TXT_NPC_BROKEN"); }

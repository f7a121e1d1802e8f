#include "screens/facilities/UIWindowBaseNPC.h"

#include "data/npcs/NPCInfo.h"
#include "save/records/UserNPC.h"
#include "screens/facilities/parts/Facility.h"

COMPONENT(UIWindowBaseNPC);

std::string UIWindowBaseNPC::NPCName() const { return Facility::Name(*UserNPCData); }

std::string UIWindowBaseNPC::SubTitle() const { return Facility::NameAtGrade(NPCName(), UserNPCData->Grade); }

void UIWindowBaseNPC::Show(const Saved<UserNPC>& npc) {
  UserNPCData = npc;
  Show();
  UpdateData();
  WindowTitle->Text = NPCName();
  Yard->Show(*npc);
  UpdateMenuNPC();
  const bool wasOnUpgrade = ItemUpgrade->IsOn();
  UpdateMenuUpgrade();
  if (wasOnUpgrade && !UpgradeData) return ItemNPC->Open();
  ShowMenu();
}

bool UIWindowBaseNPC::ShowMenu() {
  if (ItemNPC->IsOn())
    OnMenuNPC();
  else if (UseUpgrade() && ItemUpgrade->IsOn())
    OnMenuUpgrade();
  else
    return false;
  return true;
}

void UIWindowBaseNPC::UpdateMenuNPC() {
  ItemNPC->Set(UserNPCData->Data()->NPCIcon(), ItemName(), false, Bind(this, &UIWindowBaseNPC::OnMenuNPC));
}

void UIWindowBaseNPC::OnMenuNPC() {
  ResetInfo();
  Info->Set(ItemName(), SubTitle(), UserNPCData->Data()->NPCIcon());
  Info->SetContents(GetNPCContents());
  Info->SetAction(UseAction(), Bind(this, &UIWindowBaseNPC::OnActionNPC), ActionIcon(), ActionCondition(),
                  ActionNameKey());
}

void UIWindowBaseNPC::UpdateMenuUpgrade() {
  if (!UseUpgrade()) return ItemUpgrade->Withdraw();
  UpgradeData = Facility::NextStep(*UserNPCData);
  Facility::SetUpgradeTab(*ItemUpgrade, UpgradeData, Facility::CanPay(UpgradeData),
                          Bind(this, &UIWindowBaseNPC::OnMenuUpgrade));
}

void UIWindowBaseNPC::OnMenuUpgrade() {
  ResetInfo();
  Facility::ShowUpgrade(*Info, *UpgradeData, NPCName(), Bind(this, &UIWindowBaseNPC::OnUpgrade));
}

void UIWindowBaseNPC::OnUpgrade() {
  if (!Facility::Upgrade(UserNPCData, UpgradeData, NPCName())) return;
  UpdateData();
  Yard->Show(*UserNPCData);
  UpdateMenuUpgrade();
  UpgradeData ? OnMenuUpgrade() : ItemNPC->Open();
}

/*
 * Finds a facility's next step from its saved grade, shows it on a tab and in the panel, and
 * carries it out. `CanPay` and `SetUpgradeTab` accept a null step, but the functions that fill the
 * panel take a reference, so their callers must check first. `Upgrade` and `Repair` both go
 * through `GameUtil::UpgradeNPC` and differ in what they test before and announce after.
 */
#include "screens/facilities/parts/Facility.h"

#include "combat/rules/Basecamp.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "presentation/windows/NOTICE.h"
#include "save/records/UserNPC.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"

std::string Facility::Name(const UserNPC& npc) { return STRING::Get(npc.Data()->NPCName()); }

std::string Facility::NameAtGrade(std::string_view name, int grade) {
  return STRING::GetFormat("TXT_NPC_SUB_TITLE", name, grade);
}

const NPCUpgradeInfo* Facility::NextStep(const UserNPC& npc) {
  return npc.IsUpgradeMax() ? nullptr : NPC_UPGRADE_INFO::Get(npc.ID, npc.Grade);
}

bool Facility::CanPay(const NPCUpgradeInfo* step) {
  return step && Offer::CanPay(NPC_UPGRADE_INFO::GetMaterials(*step));
}

void Facility::SetStepTab(UIItemNpcMenu& tab, std::string_view nameKey, bool ready, std::function<void()> onOpen) {
  Util::SetActive(&tab, true);
  tab.Set(StepIcon, STRING::Get(nameKey), true, std::move(onOpen));
  // `Set` has written the bare name, and `SetItemCount` only stores the number. It takes
  // `UpdateInfo` to put the brackets on the tab.
  tab.SetItemCount(ready ? 1 : 0).UpdateInfo();
}

void Facility::SetUpgradeTab(UIItemNpcMenu& tab, const NPCUpgradeInfo* step, bool ready, std::function<void()> onOpen) {
  step ? SetStepTab(tab, "TXT_UPGRADE", ready, std::move(onOpen)) : tab.Withdraw();
}

void Facility::ShowStep(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view subTitle) {
  // `Set` must come first, since it clears the description and materials of the previous view and
  // turns the item info buttons on again.
  panel.Set(STRING::Get(step.Name()), subTitle, StepIcon);
  panel.SetDesc(STRING::Get(step.UpgradeDECS()));
  panel.SetMaterial(NPC_UPGRADE_INFO::GetMaterials(step));
  panel.EnableItemInfoBtn(false);
}

void Facility::ShowUpgrade(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view name,
                           std::function<void()> action) {
  // A step bears the grade it starts from, so a step of grade 2 is titled with grade 3, the one it
  // leads to.
  ShowStep(panel, step, NameAtGrade(name, step.Grade() + 1));
  // This must follow `ShowStep`: it checks at once whether the materials set there can be paid,
  // and `Set` would wipe an action given earlier.
  panel.SetPaidAction(std::move(action), Offer::WorkIcon, "TXT_UPGRADE");
}

void Facility::ShowRepair(UIItemNpcInfo& panel, const NPCUpgradeInfo& step, std::string_view subTitle,
                          std::function<void()> action) {
  ShowStep(panel, step, subTitle);
  panel.SetPaidAction(std::move(action), Offer::WorkIcon, "TXT_REPAIR");
}

bool Facility::Upgrade(const Saved<UserNPC>& npc, const NPCUpgradeInfo* step, std::string_view name) {
  if (!GameUtil::UpgradeNPC(npc, step, true)) return false;
  NOTICE::ShowFormat(STRING::Get("TXT_NPC_UPGRADE_SUCCESS"), name);
  return true;
}

bool Facility::Repair(const Saved<UserNPC>& npc, const NPCUpgradeInfo* step) {
  // The damage is tested first, so that nothing is paid for a facility that isn't broken.
  if (!npc->IsBroken() || !GameUtil::UpgradeNPC(npc, step, true)) return false;
  NOTICE::ShowFormat(STRING::Get("TXT_NPC_REPAIR_SUCCESS"), STRING::Get(step->Name()));
  return true;
}

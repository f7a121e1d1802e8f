/*
 * Shows the next upgrade step of one item and carries it out when the player pays. Show keeps the
 * item and UpdateInfo derives everything on the panel from it, so UpdateInfo has to run again
 * after each change of the item. OnAction takes the materials, upgrades, saves, and then has
 * ShowElsewhere renew the team and the inventory window.
 */
#include "screens/inventory/UIWindowUpgrade.h"

#include "combat/rules/Inventory.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/stats/AbilityInfo.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"

COMPONENT(UIWindowUpgrade);

void UIWindowUpgrade::Show(Saved<UserItemData> item) {
  UIWindow::Show();
  UserData = std::move(item);
  UpdateInfo();
}

void UIWindowUpgrade::Close() {
  // Without this test, closing a window that is already closed would bring up the item's card
  // again.
  if (!IsShow()) return;
  UIWindow::Close();
  GameUtil::ShowItemInfo(UserData);
}

bool UIWindowUpgrade::IsHighest() const {
  return UserData->Upgrade() >= ITEM_UPGRADE_INFO::GetMax(UserData->Data()->ItemUpgradeID());
}

void UIWindowUpgrade::UpdateInfo() {
  const ItemInfo& data = *UserData->Data();
  const std::string group = data.ItemUpgradeID();
  // The level is capped at the group's highest. With a highest level of 5, an item at 2 gets step
  // 3, and one at 5 gets step 5 again instead of a step 6.
  UpgradeData = ITEM_UPGRADE_INFO::Get(group, std::min(UserData->Upgrade() + 1, ITEM_UPGRADE_INFO::GetMax(group)));
  Info->Set(ITEM_INFO::GetName(&data, UserData->Quality(), UserData->Upgrade(), true), STRING::Get("TXT_ITEM_UPGRADE"),
            data.Icon());
  Info->EnableItemInfoBtn(false);
  // The name and picture need no step, but all that follows dereferences UpgradeData, also inside
  // Abilities.
  if (!UpgradeData) return;
  Info->SetMaterial(ITEM_UPGRADE_INFO::GetMaterials(*UpgradeData, false));
  Info->SetDesc(Abilities());
  if (IsHighest())
    Info->SetCondition(STRING::Get("TXT_SKILL_LV_MAX"));
  else
    Info->SetPaidAction(Bind(this, &UIWindowUpgrade::OnAction), Offer::WorkIcon, "TXT_UPGRADE");
}

// Gives one entry for each option of the step. Below the top it shows the present value and the
// next one, as in "name 10 -> 12". At the top UpgradeData is the step already taken, so its value
// stands alone.
std::string UIWindowUpgrade::Abilities() const {
  const int quality = UserData->Quality();
  const ItemUpgradeInfo* const current = ITEM_UPGRADE_INFO::Get(UpgradeData->ItemUpgradeID(), UserData->Upgrade());
  std::string lines;
  for (const OptionData& option : ITEM_UPGRADE_INFO::GetOptions(*UpgradeData, quality)) {
    const auto text = [&](float value) { return ABILITY_INFO::ToString(option.OptionType, value, false, false); };
    const std::string name = ABILITY_INFO::GetName(option.OptionType);
    const float now = ITEM_UPGRADE_INFO::GetValue(current, option.OptionType, quality);
    Extension::AppendBeforeLine(lines,
                                IsHighest() ? Format("{0} {1}", name, text(option.Value))
                                            : Format("{0} {1} -> {2}", name, text(now), text(option.Value)),
                                1);
  }
  return lines;
}

// Whether there is a step left is tested before anything is paid.
void UIWindowUpgrade::OnAction() {
  if (!UpgradeData || !UserData->Data()->CanItemUpgrade || IsHighest()) return;
  // Materials may come from the backpack and the storage alike. If they can't be paid, the item
  // stays as it is.
  if (!USER::UseStack(ITEM_UPGRADE_INFO::GetMaterials(*UpgradeData, false), eStorageType::All)) return;
  if (!USER::Inventory().OnUpgrade(UserData)) return;
  SoundManager::Inst().PlaySound("S_UI_BT_PRODECTION");
  // This moves UpgradeData on to the following step, so that another press pays for that one and
  // not for the one just taken.
  UpdateInfo();
  USER::SAVE(true);
  ShowElsewhere();
}

void UIWindowUpgrade::ShowElsewhere() const {
  // An item that nobody wears has an empty owner, and then no member needs renewing.
  if (const std::string owner = UserData->OwnerChar(); !owner.empty()) GameUtil::UpdateTeam(owner, true);
  auto* const inventory = UIWindowManager::Find<UIWindowInventory>();
  if (!inventory) return;
  inventory->UpdateCharSlot(UserData);
  inventory->Weapon->Refresh();
}

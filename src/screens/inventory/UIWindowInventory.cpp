/*
 * Keeps the cells, the chosen member's panels and the squad's repair count in step. Choosing a
 * member goes through a toggle to SetChar, which sets SelectedChar and fills the figure, buff and
 * weapon panels from it. After a change, the Update methods redraw as much as it touched, from
 * single cells up to the whole list. A squad repair starts in OnRepair, is paid for with tools or
 * an ad, and ends in RepairAll either way.
 */
#include "screens/inventory/UIWindowInventory.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Salvage.h"
#include "combat/rules/Shopping.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "presentation/windows/MESSAGE.h"
#include "save/facade/USER.h"
#include "screens/inventory/Repairs.h"
#include "screens/inventory/panels/UIItemInventoryBuff.h"
#include "screens/inventory/panels/UIItemInventoryChar.h"
#include "screens/inventory/panels/UIItemInventoryTeam.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIWindowInventory);

namespace {

// The tools that the squad has, against those that it takes to repair all that it wears.
struct RepairBill {
  // Both numbers are read when the bill is made and don't follow later changes, so a fresh bill is
  // made at each use.
  int Held = Repairs::ToolsHeld();
  int Needed = GameUtil::CalRepairTools(CharManager::Inst().GetTeamNeedRepairItems());

  std::string Text() const { return Format("{0}/{1}", Held, Needed); }
  // Having exactly enough counts as enough: 5/5 is white, 4/5 takes the warning colour.
  Color Tint() const { return Held < Needed ? GameColor::NotEnough : Color::Hex(0xFFFFFF); }
};

}  // namespace

void UIWindowInventory::Show() {
  UIWindow::Show();
  // The first showing picks the tab, which also builds the cells. Later ones keep the tab and
  // leave the cells to CatchUp.
  if (!std::exchange(IsInit, true)) OnTab(static_cast<int>(eInventoryTab::All));
  UpdateSorting();
  UpdateCount();
  UpdateBullets();
  UpdateRepair();
  OnTeam(UpdateTeams());
  RebuildLayoutGroups();
  CatchUp();
}

// Not all that happens to the backpack while the window is closed says so: a price is paid, a member leaves with his
// share of its room, or the order is changed beside a storage.
void UIWindowInventory::CatchUp() {
  // Sort replaces DataList, so the old records are copied first to compare with.
  const UserInventory::ItemList shown = DataList;
  Sort(false);
  // The flag is read first and so is cleared even when the records differ as well. If neither asks
  // for a new list, the cells stay and just refresh what they show.
  if (std::exchange(ForceUpdate, false) || DataList != shown) return UpdateItemList();
  for (LayoutItemInventory* const cell : LayoutItemList) cell->UpdateInfo();
}

void UIWindowInventory::Close() {
  UIWindow::Close();
  Char->Char->DisableRT();
}

// ---- The members

int UIWindowInventory::UpdateTeams() {
  const auto& members = CharManager::Inst().Teams;
  int chosen = 0;
  for (size_t i = 0; i < Teams.size(); ++i) {
    // Entries beyond the size of the team get null.
    TeamChar* const member = i < members.size() ? members[i].Get() : nullptr;
    Teams[i]->Set(member);
    // Without a chosen member the answer stays 0, the first entry.
    if (member && Teams[i]->Get<Toggle>()->On()) chosen = static_cast<int>(i);
  }
  return chosen;
}

void UIWindowInventory::UpdateTeam(std::string_view charID) {
  UpdateCount();  // His gear and his skills decide how much he carries.
  for (UIItemInventoryTeam* const entry : Teams)
    if (Util::IsActive(entry) && entry->IsEqual(charID)) entry->UpdateInfo();
  if (!SelectedChar || SelectedChar->CharID() != charID) return;
  Buff->Set(SelectedChar);
  if (IsShow()) UpdateCharAvatar();  // The small portrait has just stopped the large one, which is the same figure.
}

// Turning the toggle on comes back here through OnTeam(Toggle&), and then SetChar runs. A toggle
// that is already on would raise no change, so SetChar is called directly. Entries count from 0
// and team slots from 1: entry 0 is slot 1.
void UIWindowInventory::OnTeam(int index) {
  Toggle& toggle = *Teams[static_cast<size_t>(index)]->Get<Toggle>();
  if (toggle.On())
    SetChar(index + 1);
  else
    toggle.On(true);
}

void UIWindowInventory::OnTeam(Toggle& toggle) {
  const auto entry = std::ranges::find(Teams, toggle.Get<UIItemInventoryTeam>(), &Ref<UIItemInventoryTeam>::Get);
  // The toggle that goes off reports too, and is ignored.
  if (toggle.On() && entry != Teams.end()) OnTeam(static_cast<int>(entry - Teams.begin()));
}

void UIWindowInventory::SetChar(int teamSlot) {
  SelectedChar = CharManager::Inst().GetTeamChar(teamSlot);
  // With nobody in that slot the panels keep what they showed.
  if (!SelectedChar) return;
  Char->Set(*SelectedChar);
  Buff->Set(SelectedChar);
  SetWeapon();
}

void UIWindowInventory::SetWeapon() {
  if (!SelectedChar) return;
  UserInventory::ItemList weapons = USER::Inventory().GetItems(SelectedChar->CharID());
  // The member's items include what he wears, and the weapon panel takes weapons alone.
  std::erase_if(weapons, [](const auto& item) { return item->Type() != eItemType::Weapon; });
  Weapon->Set(*SelectedChar, weapons, Bind(this, &UIWindowInventory::UpdateCharAvatar));
}

void UIWindowInventory::UpdateAll() {
  UpdateItemList();
  Char->UpdateSlots();
  SetWeapon();
  UpdateRepair();
}

void UIWindowInventory::UpdateChar() {
  Char->UpdateSlots();
  Char->UpdateLevel();
  Buff->Set(SelectedChar);
}

void UIWindowInventory::UpdateCharAvatar() { Char->UpdateAvatar(); }

void UIWindowInventory::UpdateCharSlot(const Saved<UserItemData>& item) {
  UpdateItemList();
  Char->UpdateSlot(item);
}

void UIWindowInventory::UpdateWeapon() {
  UpdateItemList();
  SetWeapon();
}

// ---- The cells

void UIWindowInventory::OnItemAction(int index) { GameUtil::ShowItemInfo(GetData(index)); }

void UIWindowInventory::UpdateItemOnly(std::string_view itemID) {
  // The loop runs over a copy, because an emptied stack makes FreeCell erase from DataList on the
  // way.
  for (const Saved<UserItemData>& item : UserInventory::ItemList(DataList))
    if (item && item->ID == itemID) UpdateItemOnly(item->Key());
}

void UIWindowInventory::UpdateItemOnly(int64_t key) {
  const auto found = std::ranges::find_if(LayoutItemList, [key](const auto& cell) { return cell->IsEquals(key); });
  if (found == LayoutItemList.end()) return;
  LayoutItemInventory& cell = **found;
  const ItemInfo& data = *cell.Data->Data();
  // A stack that is used up gives its cell back. Other stacks and upgradable items are redrawn,
  // and the rest have nothing here to refresh.
  if (data.IsStack && cell.Data->Count() == 0)
    FreeCell(cell);
  else if (data.IsStack || data.CanItemUpgrade)
    cell.UpdateInfo();
}

// The cell goes to the end, and those after it move up.
void UIWindowInventory::FreeCell(LayoutItemInventory& cell) {
  // Both lists keep their length, as one entry leaves and one is added at the end. Of A, B, C with
  // B used up, A, C and an empty cell remain.
  std::erase(DataList, cell.Data);
  DataList.emplace_back();
  std::erase(LayoutItemList, &cell);
  LayoutItemList.emplace_back(&cell);
  // The object's place among its siblings has to follow the list, or the cell would still be drawn
  // where it was.
  cell.Host().Index(static_cast<int>(LayoutItemList.size()) - 1);
  UpdateAllItemIndex();
  // The cell's index is right only after UpdateAllItemIndex. It then points at the empty record
  // that was added above.
  cell.SetData(GetData(cell.Index));
  UpdateCount();
  UpdateNoList();
}

// ---- Repairing all that the squad wears

void UIWindowInventory::UpdateRepair() {
  const RepairBill bill;
  AllRepairValue->Text = bill.Text();
  AllRepairValue->Tint = bill.Tint();
}

void UIWindowInventory::OnRepair() {
  if (!CharManager::Inst().IsNeedRepairTeamItem()) return;
  const RepairBill bill;
  MESSAGE::Show(eMessageType::AdsRepair, STRING::Get("TXT_TITLE_REPAIR"), STRING::Get("TXT_MSG_REPAIR"),
                Extension::GetColorText(bill.Text(), bill.Tint()),
                Bind(this, [](UIWindowInventory& self, eMessageResultType answer) {
                  if (answer == eMessageResultType::OK) self.RepairWithTools();
                  if (answer == eMessageResultType::Ads) self.RepairForAd();
                }));
}

void UIWindowInventory::RepairWithTools() {
  // The bill is made anew, since the one in the question dates from when it was asked.
  const RepairBill bill;
  // Having no tools and failing to pay the full number give different notices. The squad's repair
  // is paid in full or not done, unlike that of a single item on its card.
  if (bill.Held <= 0) return GameUtil::Notice("TXT_E_REPAIR_02");
  if (!Repairs::Spend(bill.Needed)) return GameUtil::Notice("TXT_E_REPAIR_01");
  RepairAll();
}

void UIWindowInventory::RepairForAd() {
  GameUtil::ShowRewardAds(Bind(this, [](UIWindowInventory& self, bool watched) {
    // An ad that wasn't watched to its reward repairs nothing and starts no waiting time.
    if (!watched) return;
    self.RepairAll();
    USER::PlayAdsCooltime();
  }));
}

void UIWindowInventory::RepairAll() {
  // The items are mended first, so that the count, the cells and the panels below are drawn from
  // the new durability.
  for (const auto& item : CharManager::Inst().GetTeamNeedRepairItems()) Repairs::MakeWhole(*item);
  Repairs::Announce("TXT_REPAIR_SUCCESS");
  UpdateRepair();
  UpdateItemList();
  Char->UpdateSlots();
  Weapon->UpdateDurability();
}

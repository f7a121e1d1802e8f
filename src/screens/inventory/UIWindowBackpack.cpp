#include "screens/inventory/UIWindowBackpack.h"

#include "combat/rules/Inventory.h"
#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"

namespace {

int Carried(std::string_view bulletID) { return USER::Inventory().GetTotalBullet(bulletID, eStorageType::Inventory); }

}  // namespace

void UIWindowBackpack::Sort(bool reload) {
  const ItemGrid grid{.IsHere = &ItemData::IsShowInventory,
                      .Tab = CurTab,
                      .Sorting = USER::Option().InventorySorting,
                      .LowestFirst = Desending,
                      .FreeCells = PlayData::SquadInst().InvenSlotRemain()};
  DataList = grid.Cells();
  if (reload) InitList(0, true, false);
}

void UIWindowBackpack::RefillInPlace(bool reload) {
  const float scrolled = GetDragAmount();
  Sort(reload);
  SetDragAmount(scrolled);
  UpdateCount();
  UpdateBullets();
}

void UIWindowBackpack::UpdateSorting() {
  SortingText->Text = ItemGrid::NameOfSorting(USER::Option().InventorySorting);
  SortingIcon->Host().LocalScale({1, Desending ? 1.f : -1.f, 1});
}

void UIWindowBackpack::UpdateCount() {
  InventoryCount->Text = Format("{0}/{1}", USER::Inventory().ShowCount(), PlayData::SquadInst().InvenSlotMax);
}

void UIWindowBackpack::UpdateBullets() {
  const ITEM_INFO::List& bullets = ITEM_INFO::GetAllBullets();
  for (size_t i = 0; i < std::min(bullets.size(), BulletCounts.size()); ++i)
    BulletCounts[i]->Text = std::to_string(bullets[i] ? Carried(bullets[i]->ItemID()) : 0);
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  GrenadeCount->Text = Format("{0}/{1}", squad.GrenadeCur(), squad.GrenadeMax);
}

void UIWindowBackpack::UpdateNoList() {
  Util::SetActive(NoList, std::ranges::all_of(LayoutItemList, [](const auto& cell) { return cell->IsEmpty(); }));
}

void UIWindowBackpack::OnSorting() {
  eInventorySorting& sorting = USER::Option().InventorySorting;
  sorting = ItemGrid::Other(sorting);
  UpdateSorting();
  Sort();
}

void UIWindowBackpack::OnTab(int index) {
  CurTab = static_cast<eInventoryTab>(index);
  Sort();
}

void UIWindowBackpack::OnTab(Toggle& toggle) {
  if (toggle.On()) OnTab(Extension::SelectedIndex(Tabs));
}

void UIWindowBackpack::ShowBullets(const std::string& itemID, bool showBtn) {
  GameUtil::ShowItemInfo(itemID, Carried(itemID), 0, 0, showBtn);
}

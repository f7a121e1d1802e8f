/*
 * Turns the saved items into the records of a scrolling grid. Sort gathers them by place, tab and
 * order, as the derived window answers them, and rebuilds the cells on request. Changes of tab or
 * order go through it.
 */
#include "screens/inventory/UIWindowItemGrid.h"

#include "core/text/Format.h"
#include "save/facade/USER.h"

int UIWindowItemGrid::UsedCells() const {
  return static_cast<int>(std::ranges::count_if(USER::Inventory().Datas, Place()));
}

void UIWindowItemGrid::Sort(bool reload) {
  const ItemGrid grid{
      .IsHere = Place(), .Tab = CurTab, .Sorting = SortOption(), .LowestFirst = Desending, .FreeCells = FreeCells()};
  DataList = grid.Cells();
  if (reload) InitList(0, true, false);
}

void UIWindowItemGrid::SortInPlace(bool reload) {
  // The rebuild starts at the top, so the position is read before it and put back after.
  const float scrolled = GetDragAmount();
  Sort(reload);
  SetDragAmount(scrolled);
}

void UIWindowItemGrid::UpdateSorting() {
  SortingText->Text = ItemGrid::NameOfSorting(SortOption());
  SortingIcon->Host().LocalScale({1, Desending ? 1.f : -1.f, 1});
}

void UIWindowItemGrid::UpdateCount() { InventoryCount->Text = Format("{0}/{1}", UsedCells(), Capacity()); }

void UIWindowItemGrid::UpdateNoList() {
  // With no cells at all this holds too, and the note is shown.
  Util::SetActive(NoList, std::ranges::all_of(LayoutItemList, [](const auto& cell) { return cell->IsEmpty(); }));
}

void UIWindowItemGrid::OnSorting() {
  // This is a reference to the option itself, so assigning to it changes the setting.
  eInventorySorting& sorting = SortOption();
  sorting = ItemGrid::Other(sorting);
  UpdateSorting();
  Sort();
}

void UIWindowItemGrid::OnTab(int index) {
  CurTab = static_cast<eInventoryTab>(index);
  Sort();
}

void UIWindowItemGrid::OnTab(Toggle& toggle) {
  if (toggle.On()) OnTab(Extension::SelectedIndex(Tabs));
}

#pragma once

#include "engine/ui/Label.h"
#include "presentation/windows/UIWindowScrollView.h"
#include "screens/inventory/ItemGrid.h"
#include "screens/inventory/LayoutItemInventory.h"

// The base of the windows that show the backpack or a storage: its cells with their count, tabs and order.
class UIWindowItemGrid : public UIWindowScrollView<Saved<UserItemData>, LayoutItemInventory> {
 public:
  std::vector<Ref<Toggle>> Tabs;  // They stand in the order of `eInventoryTab`.
  Ref<Label> InventoryCount, SortingText;
  Ref<UiRect> SortingIcon;
  FIELDS_AFTER(UIWindowScrollView, Tabs, InventoryCount, SortingText, SortingIcon)

  eInventoryTab CurTab = eInventoryTab::All;
  bool Desending = true;  // The arrow points down, and the list runs from the lowest to the highest.

  void Sort(bool reload = true);  // Without `reload` only the records are gathered, and the cells stay.
  void UpdateSorting();
  void UpdateCount();
  void UpdateNoList() override;

  void OnSorting();
  void OnTab(int index);
  void OnTab(Toggle& toggle);
  OPERATIONS_AFTER(UIWindow, OnSorting, OnTab)

 protected:
  virtual ItemGrid::Place Place() const = 0;
  virtual int Capacity() const = 0;
  virtual eInventorySorting& SortOption() const = 0;

  int UsedCells() const;
  int FreeCells() const { return std::max(0, Capacity() - UsedCells()); }
  void SortInPlace(bool reload);  // The list stays scrolled as it was.
};

#pragma once

#include "engine/ui/Label.h"
#include "presentation/windows/UIWindowScrollView.h"
#include "screens/inventory/ItemGrid.h"
#include "screens/inventory/LayoutItemInventory.h"

// The base of both windows that show the backpack: its cells, their tabs and order, and the counts of what takes no
// cell, which is rounds and grenades.
class UIWindowBackpack : public UIWindowScrollView<Saved<UserItemData>, LayoutItemInventory> {
 public:
  std::vector<Ref<Toggle>> Tabs;  // They stand in the order of `eInventoryTab`.
  Ref<Label> InventoryCount, SortingText;
  Ref<UiRect> SortingIcon;
  std::vector<Ref<Label>> BulletCounts;
  Ref<Label> GrenadeCount;
  FIELDS_AFTER(UIWindowScrollView, Tabs, InventoryCount, SortingText, SortingIcon, BulletCounts, GrenadeCount)

  eInventoryTab CurTab = eInventoryTab::All;
  bool Desending = true;  // The arrow points down, and the list runs from the lowest to the highest.

  void Sort(bool reload = true);  // Without `reload` only the records are gathered, and the cells stay.
  void UpdateSorting();
  void UpdateCount();
  void UpdateBullets();
  void UpdateNoList() override;

  void OnSorting();
  void OnTab(int index);
  void OnTab(Toggle& toggle);
  virtual void OnBulletInfo(const std::string& itemID) = 0;
  OPERATIONS_AFTER(UIWindow, OnSorting, OnTab, OnBulletInfo)

 protected:
  void RefillInPlace(bool reload);  // The list stays scrolled as it was.
  static void ShowBullets(const std::string& itemID, bool showBtn);
};

#pragma once

#include "screens/inventory/UIWindowItemGrid.h"

// The base of both windows that show the backpack. Below the cells stand the counts of what takes none, which is rounds
// and grenades.
class UIWindowBackpack : public UIWindowItemGrid {
 public:
  std::vector<Ref<Label>> BulletCounts;
  Ref<Label> GrenadeCount;
  FIELDS_AFTER(UIWindowItemGrid, BulletCounts, GrenadeCount)

  void UpdateBullets();
  virtual void OnBulletInfo(const std::string& itemID) = 0;
  OPERATIONS_AFTER(UIWindowItemGrid, OnBulletInfo)

 protected:
  ItemGrid::Place Place() const override { return &ItemData::IsShowInventory; }
  int Capacity() const override;
  eInventorySorting& SortOption() const override;

  void RefillInPlace(bool reload);  // The list stays scrolled as it was.
  static void ShowBullets(const std::string& itemID, bool showBtn);
};

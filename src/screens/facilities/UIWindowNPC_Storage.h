#pragma once

#include "screens/facilities/parts/UIItemFacility.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"
#include "screens/inventory/UIWindowItemGrid.h"

class UIWindowInventory_Overlay;
struct NPCUpgradeInfo;
struct UserNPC;

// The three storages: one for anything, one for looks and one for food. The backpack stands beside them in a window of
// its own, and a tap on an item moves it across.
class UIWindowNPC_Storage : public UIWindowItemGrid {
 public:
  Ref<UiRect> Storage;
  Ref<UIItemNpcInfo> InfoNPC;
  Ref<UIItemNpcMenu> ItemNPC, ItemSkin, ItemFood, ItemUpgrade;
  Ref<Label> WindowTitle, Heading;
  Ref<UIItemFacility> Yard;  // It stands in the place of the cells during an upgrade.
  FIELDS_AFTER(UIWindowItemGrid, Storage, InfoNPC, ItemNPC, ItemSkin, ItemFood, ItemUpgrade, WindowTitle, Heading, Yard)

  Ref<UIWindowInventory_Overlay> InventoryWin;
  Saved<UserNPC> OpenNPC;  // This is the facility that the player has used, and the one that can be upgraded.
  Saved<UserNPC> UserNPCData, UserFoodNPCData, UserAddNPCData;  // These are the storage, the larder and the annex.
  const NPCUpgradeInfo* UpgradeData = nullptr;
  eStorageType CurStorageType = eStorageType::Storage;

  int StorageSlotMax() const;
  int StorageSlotRemain() const { return FreeCells(); }

  using UIWindow::Show;
  void Show(const Saved<UserNPC>& npc);
  void Close() override;

  void OnMenuNPC() { ShowStorage(eStorageType::Storage, *ItemNPC); }
  void OnMenuSkin() { ShowStorage(eStorageType::StorageSkin, *ItemSkin); }
  void OnMenuFood() { ShowStorage(eStorageType::StorageFood, *ItemFood); }
  void OnMenuUpgrade();
  void OnUpgrade();

  void OnItemAction(int index) override;
  void OnInventoryItemClick(const Saved<UserItemData>& item);

  void UpdateList();  // Both lists stay scrolled as they were.
  void UpdateItemList(bool reload = true);
  void UpdateItemOnly(int64_t key);

 private:
  ItemGrid::Place Place() const override;
  int Capacity() const override { return StorageSlotMax(); }
  eInventorySorting& SortOption() const override;

  void UpdateMenus();
  UIItemNpcMenu& HomeMenu() const;
  void ShowCells(bool show);
  void ShowStorage(eStorageType type, const UIItemNpcMenu& tab);
  void AfterMove(bool moved, std::string_view refusalKey);
};

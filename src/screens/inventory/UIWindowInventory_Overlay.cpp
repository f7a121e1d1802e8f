/*
 * Shows the backpack as a picker: a tapped cell or the grenades go to the callback, while other
 * rounds open their info without keys. Show fills the list before the window appears.
 */
#include "screens/inventory/UIWindowInventory_Overlay.h"

#include "data/GameType.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowInventory_Overlay);

void UIWindowInventory_Overlay::Show(Callback click) {
  CallbackItemClick = std::move(click);
  Show();
}

void UIWindowInventory_Overlay::Show() {
  UpdateItemList();
  UpdateSorting();
  UIWindow::Show();
  RebuildLayoutGroups();
}

void UIWindowInventory_Overlay::UpdateItemList(bool reload) {
  Sort(reload);
  UpdateCount();
  UpdateBullets();
}

void UIWindowInventory_Overlay::OnItemAction(int index) { HandOver(GetData(index)); }

void UIWindowInventory_Overlay::OnBulletInfo(const std::string& itemID) {
  if (itemID == GameType::GrenadeID)
    HandOver(USER::Inventory().GetBullet(itemID, eStorageType::Inventory));
  else
    ShowBullets(itemID, false);
}

void UIWindowInventory_Overlay::HandOver(const Saved<UserItemData>& item) const {
  // The callback is copied before the call, so it may replace CallbackItemClick while it runs.
  if (const Callback click = CallbackItemClick) click(item);
}

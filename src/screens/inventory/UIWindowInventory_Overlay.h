#pragma once

#include "screens/inventory/UIWindowBackpack.h"

// The backpack beside another window, which is handed whatever is tapped in it.
class UIWindowInventory_Overlay : public UIWindowBackpack {
 public:
  using Callback = std::function<void(const Saved<UserItemData>& item)>;  // The item may be null.
  Callback CallbackItemClick;

  using UIWindow::Show;
  void Show(Callback click);
  void Show() override;
  void UpdateItemList(bool reload = true);  // This scrolls to the top.
  void UpdateList() { RefillInPlace(true); }

  void OnItemAction(int index) override;
  void OnBulletInfo(const std::string& itemID) override;

 private:
  void HandOver(const Saved<UserItemData>& item) const;
};

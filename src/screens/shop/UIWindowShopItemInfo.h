#pragma once

#include "screens/shop/UIWindowShopGoods.h"

// Shows what a pack of the shop holds.
class UIWindowShopItemInfo : public UIWindowShopGoods {
 public:
  using UIWindow::Show;
  void Show(const ShopItemInfo& data);
};

#pragma once

#include <string_view>

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

class UserItemData;
struct ShopItemInfo;

// Not built yet: one item in detail, with all that can be done to it.
class UIWindowItemInfo : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserItemData>& /*item*/, bool /*checkPrev*/ = true) {}
  void Show(const ShopItemInfo& /*data*/) {}
  void Show(std::string_view /*itemID*/, int /*count*/, int /*quality*/, int /*upgrade*/, bool /*showBtn*/ = true,
            bool /*showCompare*/ = true, bool /*checkPrev*/ = true) {}
};

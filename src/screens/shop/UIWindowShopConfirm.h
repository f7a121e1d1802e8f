#pragma once

#include <functional>

#include "presentation/windows/UIWindow.h"

struct ShopItemInfo;

// Not built yet: the question before a purchase.
class UIWindowShopConfirm : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const ShopItemInfo& /*data*/, std::function<void(bool confirmed)> /*callback*/) {}
};

#pragma once

#include "data/items/ItemCounts.h"
#include "presentation/windows/UIWindow.h"

struct ItemInfo;

// Not built yet: what an item has yielded when it was taken apart.
class UIWindowDisassemble : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const ItemInfo& /*data*/, int /*quality*/, int /*upgrade*/, int /*count*/, const ItemCounts& /*results*/,
            bool /*isAds*/) {}
};

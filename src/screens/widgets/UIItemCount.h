#pragma once

#include <functional>
#include <string>

#include "screens/widgets/UIItemIcon.h"

struct RewardItemData;

// An item among rewards or in a pack, which tells its owner when it is tapped.
class UIItemCount : public UIItemIcon {
 public:
  using Callback = std::function<void(const std::string& itemID, int count, int quality, int upgrade)>;

  std::string ItemID;
  int ItemCount = 0, ItemQuality = 0, ItemUpgrade = 0;
  Callback CallbackClick;

  void Set(std::string_view itemID, int count, int quality, int upgrade, Callback click);
  void Set(const RewardItemData& reward, Callback click);
  void OnClick();
  OPERATIONS(OnClick)
};

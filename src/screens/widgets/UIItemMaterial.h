#pragma once

#include <string>

#include "screens/widgets/UIItemIcon.h"

// One material of a recipe, with how much is held against how much is needed.
class UIItemMaterial : public UIItemIcon {
 public:
  std::string ItemID;
  int Num = 0;  // This many are needed.

  bool Complete() const { return complete_; }
  void Set(std::string_view itemID, int have, int need);  // This also shows the entry.
  void OnItemInfo();
  OPERATIONS(OnItemInfo)

 private:
  bool complete_ = false;
};

#pragma once

#include "world/props/BgItem.h"

// An item that hangs above everybody's head.
class BgItemCeiling : public BgItem {
 public:
  void LoadData(const MapItemInfo* data) override;
};

#pragma once

#include "world/props/BgItem.h"

// An item that lies flat, below everything that stands.
class BgItemGround : public BgItem {
 public:
  void LoadData(const MapItemInfo* data) override;
};

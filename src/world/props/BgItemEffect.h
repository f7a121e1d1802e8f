#pragma once

#include "world/props/BgItem.h"

// An item that shows the pooled effect of its name, such as a fire.
class BgItemEffect : public BgItem {
 public:
  Ref<Object> Eff;

  using BgItem::Init;
  void Init(const MapItemInfo* data, Vec2 pos, float scale) override;
  void LoadData(const MapItemInfo* data) override;
  void ClearAttach() override;
};

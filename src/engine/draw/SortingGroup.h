#pragma once

#include "engine/draw/SortingLayer.h"
#include "engine/scene/Component.h"

// A `SortingGroup` draws everything on its object and below as one thing. While the group is disabled, what lies below
// sorts in the world again.
class SortingGroup : public Component {
 public:
  ::SortingLayer SortingLayer;
  int SortingOrder = 0;
  FIELDS(SortingLayer, SortingOrder)

  uint64_t Age() const { return uint64_t{Host().Age()} << 32; }

  void OnEnable() override;
  void OnDisable() override;
};

#pragma once

#include "engine/draw/Painter.h"
#include "engine/scene/Component.h"

// A component that shows something in the world. Drawn by sorting layer, then order, then age since it was made or
// spawned; hiding it doesn't change its age. Below an enabled `SortingGroup` these count within the group.
class Drawable : public Component {
 public:
  int SortingLayer = 0;
  int SortingOrder = 0;
  Color Tint;
  DrawEffect Effect;
  FIELDS(SortingLayer, SortingOrder, Tint, Effect)

  virtual void Draw(Painter& painter, const Affine& world) = 0;
  virtual Rect Bounds() const = 0;  // in the world

  void OnEnable() override;
  void OnDisable() override;
};

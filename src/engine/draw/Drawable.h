#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/SortingLayer.h"
#include "engine/scene/Component.h"

// A component that shows something in the world. Drawn by sorting layer, then order, then age since it was made or
// spawned; hiding it doesn't change its age. Below an enabled `SortingGroup` these count within the group.
class Drawable : public Component {
 public:
  ::SortingLayer SortingLayer;
  int SortingOrder = 0;
  Color Tint;
  DrawEffect Effect;
  FIELDS(SortingLayer, SortingOrder, Tint, Effect)

  virtual void Draw(Painter& painter, const Affine& world) = 0;
  virtual Rect Bounds() const = 0;  // in the world

  // Once a frame, after everything has found its place: the time for what follows its object to look where that is.
  virtual void BeforeDraw() {}

  // Grows with each drawable made or spawned.
  uint64_t Age() const;

  // A subclass with its own calls these too.
  void OnEnable() override;
  void OnDisable() override;

 protected:
  Drawable();

 private:
  friend class DrawList;

  uint32_t made_;
  size_t index_ = 0;  // in the list of all that run
};

#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/SortingLayer.h"
#include "engine/scene/Component.h"

// A `Drawable` shows something in the world. Drawables are drawn by sorting layer, then order, then age since they were
// made or spawned; hiding doesn't change the age. Below an enabled `SortingGroup`, they are sorted within the group.
class Drawable : public Component {
 public:
  ::SortingLayer SortingLayer;
  int SortingOrder = 0;
  Color Tint;
  DrawEffect Effect;
  FIELDS(SortingLayer, SortingOrder, Tint, Effect)

  virtual void Draw(Painter& painter, const Affine& world) = 0;
  virtual Rect Bounds() const = 0;  // in the world

  // `BeforeDraw` is called once a frame after everything has moved, so a drawable that follows its object can see where
  // that is.
  virtual void BeforeDraw() {}

  // The age grows with each drawable made or spawned.
  uint64_t Age() const;

  // A subclass that overrides these hooks has to call them too.
  void OnEnable() override;
  void OnDisable() override;

 protected:
  Drawable();

 private:
  friend class DrawList;

  uint32_t made_;
  size_t index_ = 0;  // This is the drawable's place in the list of all that are running.
};

#pragma once

#include "engine/ui/LayoutGroup.h"

// A `LinearLayout` puts its children in a row or column. They keep their size unless they are to fill the room. Across
// the line they then fill it wholly; along the line each takes what it needs and an equal share of the rest, or all
// give way alike. Without filling, the children whose rectangle `TakesRest` share what the others leave.
class LinearLayout : public LayoutGroup {
 public:
  float Spacing = 0;
  bool FillWidth = false, FillHeight = false;
  bool Backwards = false;  // With `Backwards`, the first child stands at the right or at the bottom.
  FIELDS_AFTER(LayoutGroup, Spacing, FillWidth, FillHeight, Backwards)

  float Needed(int axis) const override;
  void Place(int axis) override;

 protected:
  explicit LinearLayout(int along) : along_(along) {}

 private:
  bool Fills(int axis) const { return axis == 0 ? FillWidth : FillHeight; }
  float Wanted(const UiRect& child, int axis) const;
  void PlaceAlong(const std::vector<UiRect*>& children);

  const int along_;
};

class HorizontalLayout final : public LinearLayout {
 public:
  HorizontalLayout() : LinearLayout(0) {}
};

class VerticalLayout final : public LinearLayout {
 public:
  VerticalLayout() : LinearLayout(1) {}
};

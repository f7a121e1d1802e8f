#pragma once

#include "engine/ui/LayoutGroup.h"

// Children in a row or column. They keep their size, unless they fill the room: across it wholly; along it each takes
// what it needs and an equal share of what is to spare, or all give way alike.
class LinearLayout : public LayoutGroup {
 public:
  float Spacing = 0;
  bool FillWidth = false, FillHeight = false;
  FIELDS_AFTER(LayoutGroup, Spacing, FillWidth, FillHeight)

  float Needed(int axis) const override;
  void Place(int axis) override;

 protected:
  explicit LinearLayout(int along) : along_(along) {}

 private:
  bool Fills(int axis) const { return axis == 0 ? FillWidth : FillHeight; }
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

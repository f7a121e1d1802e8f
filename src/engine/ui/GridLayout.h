#pragma once

#include "engine/ui/LayoutGroup.h"

// A `GridLayout` puts its children in cells of one size, row by row from the top.
class GridLayout final : public LayoutGroup {
 public:
  Vec2 CellSize{100, 100}, Spacing;
  int Columns = 0;  // With 0, there are as many columns as fit.
  FIELDS_AFTER(LayoutGroup, CellSize, Spacing, Columns)

  float Needed(int axis) const override;
  void Place(int axis) override;

 private:
  int ColumnCount() const;
};

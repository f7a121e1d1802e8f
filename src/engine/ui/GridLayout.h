#pragma once

#include "engine/ui/LayoutGroup.h"

// A `GridLayout` puts its children in cells of one size, row by row from the top.
class GridLayout final : public LayoutGroup {
 public:
  Vec2 CellSize{100, 100}, Spacing;
  int Columns = 0;  // With 0, there are as many columns as fit.
  // So many columns or rows share the room of the parent, in cells that are at least as large as `CellSize`.
  Vec2 Sharing;
  FIELDS_AFTER(LayoutGroup, CellSize, Spacing, Columns, Sharing)

  float Needed(int axis) const override;
  void Place(int axis) override;

 private:
  int ColumnCount() const;
  float Cell(int axis) const;
};

/*
 * Derives one column count and one cell size from the settings. Measuring and placing both use
 * them, so the room asked for matches the cells laid out.
 */
#include "engine/ui/GridLayout.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(GridLayout);

int GridLayout::ColumnCount() const {
  if (Sharing.x > 0) return static_cast<int>(Sharing.x);
  if (Columns > 0) return Columns;
  const float step = CellSize.x + Spacing.x;
  // A row has one gap fewer than cells, hence the extra `Spacing.x`: room 320 with cells of 100
  // and gaps of 10 gives 330 / 110 = 3. The small addend keeps a quotient just below a whole
  // number from losing a column.
  return step > 0 ? std::max(1, static_cast<int>((Inner(0) + Spacing.x) / step + 0.001f)) : 1;
}

float GridLayout::Cell(int axis) const {
  const UiRect* const room = Sharing[axis] > 0 ? Area().Parent() : nullptr;
  if (!room) return CellSize[axis];
  const float gaps = Spacing[axis] * (Sharing[axis] - 1);
  return std::max(CellSize[axis], (room->Size()[axis] - Pads(axis) - gaps) / Sharing[axis]);
}

float GridLayout::Needed(int axis) const {
  const int columns = ColumnCount(), count = static_cast<int>(Children().size());
  // Rows round up: 7 children in 3 columns need (7 + 2) / 3 = 3 rows.
  const int cells = axis == 0 ? columns : (count + columns - 1) / columns;
  const float cell = Cell(axis), gap = Spacing[axis];
  return Pads(axis) + static_cast<float>(cells) * (cell + gap) - (cells > 0 ? gap : 0);
}

void GridLayout::Place(int axis) {
  const Vec2 share = ShareOf(Align);
  const float spare = Inner(axis) + Pads(axis) - Needed(axis);
  const int columns = ColumnCount();
  const float cell = Cell(axis), step = cell + Spacing[axis];
  int index = 0;
  for (UiRect* child : Children()) {
    const auto column = static_cast<float>(index % columns), row = static_cast<float>(index / columns);
    ++index;
    if (axis == 0)
      Put(*child, 0, Padding.Left + spare * share.x + column * step, cell);
    else
      Put(*child, 1, Padding.Bottom + Inner(1) - spare * (1 - share.y) - row * step - cell, cell);
  }
}

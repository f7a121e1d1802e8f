#include "engine/ui/GridLayout.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(GridLayout);

int GridLayout::ColumnCount() const {
  if (Columns > 0) return Columns;
  const float step = CellSize.x + Spacing.x;
  return step > 0 ? std::max(1, static_cast<int>((Inner(0) + Spacing.x) / step + 0.001f)) : 1;
}

float GridLayout::Needed(int axis) const {
  const int columns = ColumnCount(), count = static_cast<int>(Children().size());
  const int cells = axis == 0 ? columns : (count + columns - 1) / columns;
  const float cell = CellSize[axis], gap = Spacing[axis];
  return Pads(axis) + static_cast<float>(cells) * (cell + gap) - (cells > 0 ? gap : 0);
}

void GridLayout::Place(int axis) {
  const Vec2 share = ShareOf(Align);
  const float spare = Inner(axis) + Pads(axis) - Needed(axis);
  const int columns = ColumnCount();
  int index = 0;
  for (UiRect* child : Children()) {
    const auto column = static_cast<float>(index % columns), row = static_cast<float>(index / columns);
    ++index;
    if (axis == 0)
      Put(*child, 0, Padding.Left + spare * share.x + column * (CellSize.x + Spacing.x), CellSize.x);
    else
      Put(*child, 1, Padding.Bottom + Inner(1) - spare * (1 - share.y) - row * (CellSize.y + Spacing.y) - CellSize.y,
          CellSize.y);
  }
}

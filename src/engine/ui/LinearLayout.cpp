/*
 * Measures and places children in a line, with `along_` choosing the axis of the line. Along it
 * sizes add up and share the room; across it the largest child counts and each is aligned by
 * itself.
 */
#include "engine/ui/LinearLayout.h"

#include <algorithm>

#include "engine/scene/ComponentClass.h"

COMPONENT(HorizontalLayout);
COMPONENT(VerticalLayout);

// A child that fills the room, or takes the rest of it, has no size of its own there.
float LinearLayout::Wanted(const UiRect& child, int axis) const {
  // Such a child's present size came from an earlier layout, so counting it would keep the group
  // from shrinking again; its contents are asked instead.
  return Fills(axis) || (axis == along_ && child.TakesRest) ? NeededBy(child, axis) : SizeOf(child, axis);
}

float LinearLayout::Needed(int axis) const {
  float sum = 0, largest = 0;
  const auto children = Children();
  for (const UiRect* child : children) {
    const float size = Wanted(*child, axis);
    sum += size;
    largest = std::max(largest, size);
  }
  const float gaps = children.empty() ? 0 : Spacing * static_cast<float>(children.size() - 1);
  return Pads(axis) + (axis == along_ ? sum + gaps : largest);
}

void LinearLayout::Place(int axis) {
  auto children = Children();
  // Reversing the list is enough, since positions follow from its order.
  if (Backwards) std::ranges::reverse(children);
  if (axis == along_) return PlaceAlong(children);
  const float inner = Inner(axis), share = ShareOf(Align)[axis];
  for (UiRect* child : children) {
    const float size = Fills(axis) ? inner : SizeOf(*child, axis);
    Put(*child, axis, Before(axis) + (inner - size) * share, size);
  }
}

void LinearLayout::PlaceAlong(const std::vector<UiRect*>& children) {
  const int axis = along_;
  const auto count = static_cast<float>(children.size());
  const float gaps = Spacing * (count - 1);
  const float needed = Needed(axis) - Pads(axis) - gaps, room = Inner(axis) - gaps;
  const auto filling = [&](float size) {
    // With needs of 100 and 200, room 360 adds 30 to each, giving 130 and 230, while room 150
    // halves them to 50 and 100.
    return needed > room ? size * room / needed : size + (room - needed) / count;
  };

  float rest = room, takers = 0;
  // First the fixed sizes are taken off: in a room of 300, a child of 100 leaves 100 for each of
  // two takers.
  for (const UiRect* child : children) child->TakesRest ? ++takers : rest -= SizeOf(*child, axis);
  const auto sizeOf = [&](const UiRect& child) {
    if (Fills(axis)) return filling(NeededBy(child, axis));
    return child.TakesRest ? std::max(rest, 0.f) / takers : SizeOf(child, axis);
  };

  const Vec2 share = ShareOf(Align);
  // Once children fill the room or take its rest, nothing is left for the alignment to shift.
  const float spare = Fills(axis) || takers > 0 ? 0 : room - needed;
  // From the left, or from the top.
  float at = axis == 0 ? Padding.Left + spare * share.x : Padding.Bottom + Inner(axis) - spare * (1 - share.y);
  for (UiRect* child : children) {
    const float size = sizeOf(*child);
    // On the y axis `at` is the upper edge and moves down, but `Put` expects the lower edge.
    Put(*child, axis, axis == 0 ? at : at - size, size);
    at += (axis == 0 ? 1.f : -1.f) * (size + Spacing);
  }
}

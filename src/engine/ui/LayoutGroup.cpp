/*
 * Runs layout from the top down, one axis at a time: a fitter first sizes its rectangle, the group
 * on it then places the children, and the pass goes on into them. Measuring runs the other way, as
 * `NeededBy` asks the graphic and the group, which may ask their children in turn.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Graphic.h"

COMPONENT(ContentFitter);

namespace {

void Resize(UiRect& rect, int axis, float size) {
  Vec2 now = rect.Size();
  if (now[axis] == size) return;
  now[axis] = size;
  rect.Size(now);
}

bool LaysOut(const UiRect* rect) { return rect && (rect->Layout || rect->Fitter); }

void Lay(UiRect& rect, int axis, bool everything) {
  if (rect.Fitter && rect.Fitter->Fits(axis)) Resize(rect, axis, LayoutGroup::NeededBy(rect, axis));
  if (rect.Layout) rect.Layout->Place(axis);
  // Without `everything`, the walk stops at children that have neither layout nor fitter; groups
  // further down settle in their own late hook.
  for (const Object* child : rect.Host().Children())
    if (UiRect* const below = child->Active() ? UiRect::Of(*child) : nullptr; below && (everything || LaysOut(below)))
      Lay(*below, axis, everything);
}

}  // namespace

void LayoutGroup::Rebuild(UiRect& rect) {
  for (const int axis : {0, 1}) Lay(rect, axis, true);
}

void LayoutGroup::Settle(UiRect& rect) {
  if (LaysOut(rect.Parent())) return;
  for (const int axis : {0, 1}) Lay(rect, axis, false);
}

float LayoutGroup::NeededBy(const UiRect& rect, int axis) {
  const float shown = rect.Shown ? rect.Shown->Needed(axis) : 0;
  return rect.Layout ? std::max(shown, rect.Layout->Needed(axis)) : shown;
}

float LayoutGroup::Inner(int axis) const { return Area().Size()[axis] - Pads(axis); }

std::vector<UiRect*> LayoutGroup::Children() const {
  std::vector<UiRect*> children;
  for (const Object* child : Host().Children())
    if (UiRect* const rect = child->Active() ? UiRect::Of(*child) : nullptr) children.push_back(rect);
  return children;
}

float LayoutGroup::SizeOf(const UiRect& child, int axis) {
  // A fitted child is resized only after its parent's `Place`, so its present size may be out of
  // date here.
  return child.Fitter && child.Fitter->Fits(axis) ? NeededBy(child, axis) : child.Size()[axis];
}

void LayoutGroup::Put(UiRect& child, int axis, float from, float size) const {
  Resize(child, axis, size);
  Vec2 at = child.Host().LocalPosition();
  // A local position marks the pivot: a child 40 wide with pivot 0.5, put 10 from the left edge,
  // stands at 30 from it.
  const float place = Area().Area().Min()[axis] + from + child.Pivot()[axis] * size;
  if (at[axis] == place) return;
  at[axis] = place;
  child.Host().LocalPosition(at);
}

void ContentFitter::OnLateFrame() {
  // A group on the same rectangle settles it in its own late hook.
  if (UiRect& rect = *UiRect::Of(Host()); !rect.Layout) LayoutGroup::Settle(rect);
}

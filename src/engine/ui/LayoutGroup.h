#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Align.h"
#include "engine/ui/UiRect.h"

struct Padding {
  float Left = 0, Right = 0, Top = 0, Bottom = 0;
  FIELDS(Left, Right, Top, Bottom)
};

// A layout group arranges the rectangles directly below it. This happens each frame, after everything else has moved,
// or at once by `UiRect::RebuildLayout`. Widths come before heights, since a text's height depends on its width.
class LayoutGroup : public Component {
 public:
  ::Padding Padding;
  eAlign Align = eAlign::UpperLeft;  // `Align` places the children as a whole, if there is room to spare.
  FIELDS(Padding, Align)

  UiRect& Area() const { return *UiRect::Of(Host()); }

  static constexpr int Late = 1000;  // This order makes layout run after the other late hooks of a frame.

  // Axis 0 is x, 1 is y.
  virtual float Needed(int axis) const = 0;
  virtual void Place(int axis) = 0;

  static void Rebuild(UiRect& rect);
  // `NeededBy` tells how much room a rectangle takes on an axis to show all it holds.
  static float NeededBy(const UiRect& rect, int axis);
  // After the frame's changes, `Settle` lays out a rectangle, unless a layout above takes care of it.
  static void Settle(UiRect& rect);

 protected:
  LayoutGroup() { Order(Late); }
  void OnPlace() override { Host().GetOrAdd<UiRect>().Layout = this; }
  void OnLateFrame() override { Settle(Area()); }

  float Inner(int axis) const;  // `Inner` is the room within the padding.
  float Before(int axis) const { return axis == 0 ? Padding.Left : Padding.Bottom; }
  float Pads(int axis) const { return axis == 0 ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom; }
  std::vector<UiRect*> Children() const;  // Only children that take room are listed.

  // `SizeOf` gives the size that the child will have, after any fitting to its contents.
  static float SizeOf(const UiRect& child, int axis);
  // `from` counts from this rectangle's lower left corner.
  void Put(UiRect& child, int axis, float from, float size) const;
};

// A `ContentFitter` makes its rectangle as large as what it holds: a text, or a layout group with all its children.
class ContentFitter final : public Component {
 public:
  bool Width = false, Height = false;
  FIELDS(Width, Height)

  ContentFitter() { Order(LayoutGroup::Late); }
  bool Fits(int axis) const { return axis == 0 ? Width : Height; }

 protected:
  void OnPlace() override { Host().GetOrAdd<UiRect>().Fitter = this; }
  void OnLateFrame() override;
};

#pragma once

#include "engine/draw/Painter.h"
#include "engine/ui/UiRect.h"

// A graphic is what an object of the interface shows. Graphics are drawn in the order of the tree: later siblings on
// top, and children over their parent.
class Graphic : public Component {
 public:
  Color Tint;
  // `Filter` applies on top of the tint, so that widgets can show their state, and code can fade, without losing the
  // tint.
  Color Filter;
  DrawEffect Effect;
  bool Touchable = true;  // A touchable graphic stops fingers from reaching what lies behind it.
  FIELDS(Tint, Effect, Touchable)

  UiRect& Area() const { return *UiRect::Of(Host()); }

  // `world` is in window pixels, and `tint` includes the effect of all objects above.
  virtual void Draw(Painter& painter, const Affine& world, Color tint) = 0;
  virtual bool IsPlain() const { return false; }  // A plain graphic fills its rectangle with one opaque colour.
  virtual Vec2 NativeSize() const { return Area().Size(); }
  void TakeNativeSize() { Area().Size(NativeSize()); }

  // `Reach` is the area of the object that the graphic may draw on.
  virtual Rect Reach() const { return Area().Area(); }
  // `Needed` tells layout how much room the graphic takes on an axis.
  virtual float Needed(int /*axis*/) const { return 0; }
  // `Covers` tells whether a finger on this point of the rectangle meets the graphic.
  virtual bool Covers(Vec2 /*local*/) const { return true; }

 protected:
  void OnPlace() override;
};

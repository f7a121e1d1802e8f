#pragma once

#include "engine/draw/Painter.h"
#include "engine/ui/UiRect.h"

// What an object of the interface shows. Drawn in the order of the tree: later ones on top, children on their parent.
class Graphic : public Component {
 public:
  Color Tint;
  Color Filter;  // on top of the tint: widgets show their state with it, and its alpha fades without losing the tint's
  DrawEffect Effect;
  bool Touchable = true;  // a finger meets it, and nothing behind it
  FIELDS(Tint, Effect, Touchable)

  UiRect& Area() const { return *UiRect::Of(Host()); }

  // `world` is in window pixels, `tint` has everything in it that lies above.
  virtual void Draw(Painter& painter, const Affine& world, Color tint) = 0;
  virtual Vec2 NativeSize() const { return Area().Size(); }
  void TakeNativeSize() { Area().Size(NativeSize()); }

  // What of the object it may draw on.
  virtual Rect Reach() const { return Area().Area(); }
  // For layout: what it takes on an axis.
  virtual float Needed(int /*axis*/) const { return 0; }
  // Whether a finger on this point of the rectangle meets it.
  virtual bool Covers(Vec2 /*local*/) const { return true; }

 protected:
  void OnPlace() override;
};

#pragma once

#include <vector>

#include "engine/ui/UiRect.h"

class Painter;

// Where an interface begins: its rectangle is the window, 1280 x 720 units, one side longer where that isn't 16:9. It
// carries the scale, so the world position of what lies below is in window pixels from the lower left.
class UiRoot final : public Component {
 public:
  int DrawOrder = 0;  // higher ones lie on top
  FIELDS(DrawOrder)

  static constexpr Vec2 Reference{1280, 720};
  static float PixelsPerUnit();  // for the present window

  // For the frame loop.
  static void FitAll();  // to a window that may have changed
  static void DrawAll(Painter& painter);

  // Everything touchable under a point, in window pixels, the topmost first.
  static std::vector<Object*> Hits(Vec2 pixel);

 protected:
  void OnPlace() override { Fit(); }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Fit();
};

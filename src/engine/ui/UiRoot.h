#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/ui/UiRect.h"

class Graphic;
class Painter;

// An interface begins at a `UiRoot`. The root's rectangle is the window: 1280 x 720 units, with one side longer where
// the window isn't 16:9. The root carries the scale, so world positions below it are window pixels from the lower left.
//
// A root that shows one plain colour itself, as in `UiImage.tint="$well"`, hides whatever lies behind it, and nothing
// of that is drawn. Windows that fill the screen should have their background there.
class UiRoot final : public Component {
 public:
  int DrawOrder = 0;  // Roots of a higher order lie on top.
  FIELDS(DrawOrder)

  static constexpr Vec2 Reference{1280, 720};
  static float PixelsPerUnit();  // The scale is that of the present window.

  // The frame loop calls `FitAll` and `DrawAll`.
  static void FitAll();  // All roots are fitted to the window, which may have changed.
  static void DrawAll(Painter& painter);
  static std::optional<Color> Cover();

  // `Hits` lists everything touchable under a point, in window pixels, the topmost first.
  static std::vector<Object*> Hits(Vec2 pixel);

 protected:
  void OnPlace() override { Fit(); }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Fit();
  const Graphic* Background() const;
  static std::span<UiRoot*> Seen(const Graphic*& background);
};

#pragma once

#include <optional>

#include "engine/base/Math.h"

class Camera;
class Painter;

// `Renderer` draws a frame: the cameras in their order, those into textures first, then the interface over it all.
class Renderer {
 public:
  static void Draw();
  // This overload draws one camera's picture at once, whatever else the frame shows.
  static void Draw(const Camera& camera);

  // The function that is set here draws the interface, in window pixels from the lower left.
  static inline void (*Interface)(Painter&) = nullptr;
  // This one gives the colour with which the interface fills the window. The world behind it isn't drawn then.
  static inline std::optional<Color> (*Cover)() = nullptr;

  static int DrawCalls();  // The count is that of the last frame.

 private:
  friend class Camera;
  static void Join(Camera& camera);
  static void Leave(Camera& camera);
};

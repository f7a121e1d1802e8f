#pragma once

#include "engine/draw/Canvas.h"

// A camera applies these effects to its finished picture.
namespace CameraEffects {
// `Vignette` colours the edges of the view, most in its corners.
void Vignette(Painter& painter, Color color);

// To blur a pass, draw into the small pass that `Coarsely` gives instead; `Blur` then shows the result in the real
// pass.
Canvas::Pass Coarsely(Canvas::Pass pass);
void Blur(Canvas& canvas, const Canvas::Pass& pass);
}  // namespace CameraEffects

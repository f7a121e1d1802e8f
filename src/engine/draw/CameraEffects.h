#pragma once

#include "engine/draw/Canvas.h"

// What a camera does to its finished picture.
namespace CameraEffects {
// Colours the edges of the view, most in its corners.
void Vignette(Painter& painter, Color color);

// What is drawn with this in place of the pass, `Blur` then shows in the pass itself.
Canvas::Pass Coarsely(Canvas::Pass pass);
void Blur(Canvas& canvas, const Canvas::Pass& pass);
}  // namespace CameraEffects

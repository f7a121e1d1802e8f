#pragma once

#include <memory>

#include "engine/draw/Canvas.h"

// What a camera does to its finished picture.
namespace CameraEffects {
// Colours the edges of the view, most in its corners.
void Vignette(Painter& painter, Color color);

// Of the size of the pass: draw into it what `Blur` shall show.
std::shared_ptr<Texture> Sharp(const Canvas::Pass& pass);
void Blur(Canvas& canvas, const Canvas::Pass& pass);
}  // namespace CameraEffects

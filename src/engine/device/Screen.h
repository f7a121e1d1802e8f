#pragma once

#include "engine/base/Math.h"
#include "engine/scene/Event.h"

// The window's area in pixels. A minimised or missing window keeps its last size, so it is never 0.
namespace Screen {
Vec2 Size();
void Size(int width, int height);  // for whoever owns the window
Event<>& Resized();
}  // namespace Screen

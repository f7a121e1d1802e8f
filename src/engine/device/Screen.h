#pragma once

#include "engine/base/Math.h"
#include "engine/scene/Event.h"

// `Screen` knows the window's size in pixels. A minimised or missing window keeps its last size, so the size is never
// 0.
namespace Screen {
Vec2 Size();
void Size(int width, int height);  // Only the owner of the window sets the size.
Event<>& Resized();
}  // namespace Screen

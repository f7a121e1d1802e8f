/*
 * Keeps the last valid window size and raises `Resized` only after storing a new one, so listeners
 * already read the new size.
 */
#include "engine/device/Screen.h"

namespace Screen {
namespace {

Vec2 size{1280, 720};

}  // namespace

Vec2 Size() { return size; }

void Size(int width, int height) {
  const Vec2 now{static_cast<float>(width), static_cast<float>(height)};
  if (width <= 0 || height <= 0 || now == size) return;
  size = now;
  Resized()();
}

Event<>& Resized() {
  static Event<> resized;
  return resized;
}

}  // namespace Screen

#include "engine/device/Screen.h"

namespace Screen {
namespace {

Vec2 size{1280, 720};

}  // namespace

Vec2 Size() { return size; }

void Size(int width, int height) {
  if (width > 0 && height > 0) size = {static_cast<float>(width), static_cast<float>(height)};
}

}  // namespace Screen

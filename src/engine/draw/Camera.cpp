/*
 * Works out which pixels a camera covers and which part of the world it shows, and converts points
 * between the two. The target's size and the viewport give the pixels, whose proportions then give
 * the view its width. Nothing is stored, so a changed target or position counts from the next call
 * on.
 */
#include "engine/draw/Camera.h"

#include "engine/base/Text.h"
#include "engine/device/Screen.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Camera);

// One unknown name fails the whole text, and `to` then keeps its old value.
bool LayerMask::FromText(std::string_view text, LayerMask& to) {
  Layers::Mask mask = 0;
  for (const std::string_view name : Split(text, ',')) {
    const Layers::Mask layer = Layers::Only(Trim(name));
    if (!layer) return false;
    mask |= layer;
  }
  to = mask;
  return true;
}

std::string LayerMask::ToText() const {
  std::string text;
  for (int layer = 0; layer < Layers::Most; ++layer)
    if (Layers::Only(layer) & Layers::Mask(*this) && !Layers::Name(layer).empty())
      text.append(text.empty() ? "" : ", ").append(Layers::Name(layer));
  return text;
}

void Camera::OnEnable() { Renderer::Join(*this); }
void Camera::OnDisable() { Renderer::Leave(*this); }

Vec2 Camera::TargetSize() const {
  return Target ? Vec2{static_cast<float>(Target->Width()), static_cast<float>(Target->Height())} : Screen::Size();
}

Rect Camera::Pixels() const {
  const Vec2 size = TargetSize();
  return Rect::Between(Viewport.Min() * size, Viewport.Max() * size);
}

// With a `HalfHeight` of 4, 1600 x 800 pixels show 16 x 8 units.
Rect Camera::View() const {
  const Rect pixels = Pixels();
  const float height = 2 * HalfHeight, width = pixels.height > 0 ? height * pixels.width / pixels.height : 0;
  return Rect::Around(Host().Position(), {width, height});
}

// One scale serves both axes, because `View` has the proportions of `Pixels`.
Vec2 Camera::ToScreen(Vec2 world) const {
  const Rect view = View(), pixels = Pixels();
  return pixels.Min() + (world - view.Min()) * (pixels.height / view.height);
}

Vec2 Camera::ToWorld(Vec2 pixel) const {
  const Rect view = View(), pixels = Pixels();
  return view.Min() + (pixel - pixels.Min()) * (view.height / pixels.height);
}

#include "engine/ui/RawImage.h"

#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(RawImage);

void RawImage::Draw(Painter& painter, const Affine& world, Color tint) {
  if (!Picture) return;
  const Rect area = Area().Area();
  const Vec2 lower = area.Min(), upper = area.Max();
  const uint32_t packed = Pack(tint);
  const Vertex corners[] = {{world * lower, {0, 1}, packed},
                            {world * Vec2(upper.x, lower.y), {1, 1}, packed},
                            {world * upper, {1, 0}, packed},
                            {world * Vec2(lower.x, upper.y), {0, 0}, packed}};
  static constexpr uint16_t indices[] = {0, 1, 2, 0, 2, 3};
  painter.Triangles(Picture, corners, indices, Effect);
}

Vec2 RawImage::NativeSize() const {
  return Picture ? Vec2(static_cast<float>(Picture->Width()), static_cast<float>(Picture->Height())) : Area().Size();
}

#include "engine/draw/CameraEffects.h"

#include <array>

#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"

namespace CameraEffects {
namespace {

constexpr Rect Whole{0, 0, 1, 1};

// The picture, then its half and quarter. Each is drawn from its neighbour, down and back up again.
std::array<std::shared_ptr<Texture>, 3> sizes;

// The mean of four copies, each moved by a pixel towards a corner.
void Soften(Canvas& canvas, const std::shared_ptr<Texture>& from, const Canvas::Pass& to) {
  const Sprite sprite = Sprite::Of(from);
  const Vec2 pixel{1 / sprite.Size.x, 1 / sprite.Size.y};
  canvas.Begin(to);
  canvas.Stretched(sprite, {}, Whole, {});  // reaches the edges, which the copies leave open
  float share = 1;
  for (const Vec2 corner : {Vec2(-1, -1), Vec2(1, -1), Vec2(-1, 1), Vec2(1, 1)}) {
    const Vec2 by = corner * pixel;
    canvas.Stretched(sprite, {}, {by.x, by.y, 1, 1}, Color(1, 1, 1, 1 / share++));
  }
  canvas.End();
}

Canvas::Pass Into(const std::shared_ptr<Texture>& texture) {
  const Vec2 size{static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
  return {texture, Rect::Between({}, size), Whole, Color(0, 0, 0, 0)};
}

}  // namespace

void Vignette(Painter& painter, Color color) {
  constexpr int columns = 16, rows = 9;
  constexpr float begins = 0.5f, full = 1.1f;  // of the way from the middle to a corner
  const Rect& view = painter.View();
  std::array<Vertex, (columns + 1) * (rows + 1)> vertices;
  std::array<uint16_t, columns * rows * 6> indices;
  size_t vertex = 0, index = 0;
  for (int row = 0; row <= rows; ++row)
    for (int column = 0; column <= columns; ++column) {
      const Vec2 at{static_cast<float>(column) / columns, static_cast<float>(row) / rows};
      const float way = Clamp01(((at * 2 - Vec2(1, 1)).Length() / std::sqrt(2.f) - begins) / (full - begins));
      const Color here = color.Alpha(color.a * way * way * (3 - 2 * way));
      vertices[vertex++] = {view.Min() + view.Size() * at, {0.5f, 0.5f}, Pack(here)};
    }
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const int a = row * (columns + 1) + column, b = a + columns + 1;
      // Cut along the line that the shade follows.
      const bool rises = (row < rows / 2) == (column < columns / 2);
      const std::array<int, 6> corners =
          rises ? std::array{a, a + 1, b, a + 1, b + 1, b} : std::array{a, a + 1, b + 1, a, b + 1, b};
      for (const int corner : corners) indices[index++] = static_cast<uint16_t>(corner);
    }
  painter.Triangles(nullptr, vertices, indices);
}

std::shared_ptr<Texture> Sharp(const Canvas::Pass& pass) {
  int width = static_cast<int>(pass.Pixels.width), height = static_cast<int>(pass.Pixels.height);
  if (!sizes[0] || sizes[0]->Width() != width || sizes[0]->Height() != height)
    for (std::shared_ptr<Texture>& size : sizes) {
      size = Texture::Target("Blur", width, height);
      width = (width + 1) / 2;
      height = (height + 1) / 2;
    }
  return sizes[0];
}

void Blur(Canvas& canvas, const Canvas::Pass& pass) {
  for (size_t i = 1; i < sizes.size(); ++i) Soften(canvas, sizes[i - 1], Into(sizes[i]));
  for (size_t i = sizes.size() - 1; i > 1; --i) Soften(canvas, sizes[i], Into(sizes[i - 1]));
  canvas.Begin({pass.Target, pass.Pixels, Whole, pass.Clear});
  canvas.Stretched(Sprite::Of(sizes[1]), {}, Whole, {});
  canvas.End();
}

}  // namespace CameraEffects

#include "engine/draw/CameraEffects.h"

#include <array>

#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"

namespace CameraEffects {
namespace {

constexpr Rect Whole{0, 0, 1, 1};

// What is to be blurred is drawn this much smaller from the start, which is most of the blur and costs next to nothing.
constexpr int Coarse = 5;
std::shared_ptr<Texture> coarse, softened;

// The mean of four copies, each moved by so many pixels towards a corner.
void Soften(Canvas& canvas, const std::shared_ptr<Texture>& from, const Canvas::Pass& to, float pixels) {
  const Sprite sprite = Sprite::Of(from);
  const Vec2 pixel{pixels / sprite.Size.x, pixels / sprite.Size.y};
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

Canvas::Pass Coarsely(Canvas::Pass pass) {
  const int width = static_cast<int>(pass.Pixels.width) / Coarse + 1,
            height = static_cast<int>(pass.Pixels.height) / Coarse + 1;
  if (!coarse || coarse->Width() != width || coarse->Height() != height) {
    coarse = Texture::Target("Blur", width, height);
    softened = Texture::Target("Blur", width, height);
  }
  pass.Target = coarse;
  pass.Pixels = Into(coarse).Pixels;
  pass.IsBlurred = true;
  return pass;
}

void Blur(Canvas& canvas, const Canvas::Pass& pass) {
  Soften(canvas, coarse, Into(softened), 0.5f);
  Soften(canvas, softened, Into(coarse), 1);
  canvas.Begin({pass.Target, pass.Pixels, Whole, pass.Clear});
  canvas.Stretched(Sprite::Of(coarse), {}, Whole, {});
  canvas.End();
}

}  // namespace CameraEffects

/*
 * Breaks sprites down into triangles. `Picture` leads to `Stretched`, while `Sliced` and `Tiled`
 * cut the area into pieces for `Part`. Throughout, `Size` is the whole picture in points and
 * `Kept` is the rectangle of it that the texture covers: positions are scaled by `Size`, but
 * texture coordinates run from 0 to 1 across `Kept`.
 */
#include "engine/draw/Painter.h"

#include <array>

#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"

uint32_t Pack(Color color) {
  // Adding 0.5 rounds to the nearest step, so 0.5 becomes 128. Values outside 0 to 1 are clamped,
  // or they would spill into the next channel.
  const auto byte = [](float v) { return static_cast<uint32_t>(Clamp01(v) * 255 + 0.5f); };
  return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

void Painter::Picture(const Sprite& sprite, const Affine& pose, float unitsPerPoint, Color tint,
                      const DrawEffect& effect) {
  // A sprite of 90 by 180 points with its pivot at (0.5, 0) and 1 / 90 units per point fills x
  // from -0.5 to 0.5 and y from 0 to 2.
  const Vec2 size = sprite.Size * unitsPerPoint;
  Stretched(sprite, pose, Rect::Between(-size * sprite.Pivot, size - size * sprite.Pivot), tint, effect);
}

void Painter::Stretched(const Sprite& sprite, const Affine& pose, const Rect& area, Color tint,
                        const DrawEffect& effect) {
  const Vec2 scale{area.width / sprite.Size.x, area.height / sprite.Size.y};
  const Vec2 lower = area.Min() + sprite.Kept.Min() * scale;
  const Vec2 size = sprite.Kept.Size() * scale;
  if (sprite.Outline.empty()) return Part(sprite, sprite.Kept, pose, Rect::Between(lower, lower + size), tint, effect);

  // Clear pixels cost as much as others, so only the outline is filled, as a fan.
  static constexpr uint16_t fan[] = {0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6, 0, 6, 7};
  const uint32_t packed = Pack(tint);
  std::array<Vertex, Sprite::MostCorners> corners;
  size_t count = 0;
  // Outline corners are shares of `Kept` from its lower left, and v is flipped because texture
  // rows run from the top.
  for (const Vec2 share : sprite.Outline)
    corners[count++] = {pose * (lower + size * share), {share.x, 1 - share.y}, packed};
  // A fan of n corners has n - 2 triangles, so five corners use nine indices. The outline needs at
  // least three corners, at most eight, and must be convex for a fan to fill it.
  Triangles(sprite.Picture, std::span(corners).first(count), std::span(fan).first(3 * (count - 2)), effect);
}

void Painter::Part(const Sprite& sprite, const Rect& part, const Affine& pose, const Rect& area, Color tint,
                   const DrawEffect& effect) {
  const Rect& kept = sprite.Kept;
  // Outside `Kept` the texture has no pixels, so the part is trimmed, and the area below by the
  // same share. If a part 10 points wide fills 20 units and `Kept` starts at 2, drawing starts 4
  // units in.
  const Rect shown = part.Common(kept);
  const Vec2 from = shown.Min(), to = shown.Max();
  if (shown.width <= 0 || shown.height <= 0) return;

  const Vec2 scale{area.width / part.width, area.height / part.height};
  const Vec2 lower = area.Min() + (from - part.Min()) * scale, upper = area.Min() + (to - part.Min()) * scale;
  const float left = (from.x - kept.x) / kept.width, right = (to.x - kept.x) / kept.width;
  const float bottom = 1 - (from.y - kept.y) / kept.height, top = 1 - (to.y - kept.y) / kept.height;

  const uint32_t packed = Pack(tint);
  const Vertex corners[] = {{pose * lower, {left, bottom}, packed},
                            {pose * Vec2(upper.x, lower.y), {right, bottom}, packed},
                            {pose * upper, {right, top}, packed},
                            {pose * Vec2(lower.x, upper.y), {left, top}, packed}};
  static constexpr uint16_t indices[] = {0, 1, 2, 0, 2, 3};
  Triangles(sprite.Picture, corners, indices, effect);
}

namespace {

// Where a nine-slice is cut along one axis: `From` in the picture, `To` in the area. Borders shrink if both don't fit;
// what hangs over the picture's size, such as a shadow, hangs over the area too.
struct Cuts {
  std::array<float, 4> From, To;
  Cuts(float size, float keptFrom, float keptTo, float lower, float upper, float start, float length, float scale) {
    // With borders of 10 and 10 in a picture of 30 and a scale of 1, a length of 100 cuts the area
    // at 0, 10, 90 and 100. A length of 10 halves the borders, and the cuts 0, 5, 5 and 10 leave
    // no middle. The tiny lower limit avoids dividing by zero without borders.
    const float fit = std::min(scale, length / std::max(lower + upper, 1e-6f));
    From = {std::min(keptFrom, 0.f), lower, size - upper, std::max(keptTo, size)};
    To = {start + From[0] * fit, start + lower * fit, start + length - upper * fit,
          start + length + (From[3] - size) * fit};
  }
};

}  // namespace

void Painter::Sliced(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
                     const DrawEffect& effect) {
  const Vec2 from = sprite.Kept.Min(), to = sprite.Kept.Max();
  const Cuts x(sprite.Size.x, from.x, to.x, sprite.Left, sprite.Right, area.x, area.width, unitsPerPoint);
  const Cuts y(sprite.Size.y, from.y, to.y, sprite.Bottom, sprite.Top, area.y, area.height, unitsPerPoint);
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 3; ++column) {
      const Rect part = Rect::Between({x.From[column], y.From[row]}, {x.From[column + 1], y.From[row + 1]});
      const Rect place = Rect::Between({x.To[column], y.To[row]}, {x.To[column + 1], y.To[row + 1]});
      // A missing border or a middle squeezed to nothing gives an empty cell, which has nothing to
      // draw.
      if (part.width > 0 && part.height > 0 && place.width > 0 && place.height > 0)
        Part(sprite, part, pose, place, tint, effect);
    }
}

void Painter::Tiled(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
                    const DrawEffect& effect) {
  const Vec2 tile = sprite.Size * unitsPerPoint;
  // A tile without size would never move the loops forward.
  if (tile.x <= 0 || tile.y <= 0) return;
  for (float y = 0; y < area.height; y += tile.y)
    for (float x = 0; x < area.width; x += tile.x) {
      // The last tile in a row or column is cut, not squeezed: tiles 1 wide in an area of 2.5 end
      // with the left half of one.
      const Vec2 size{std::min(tile.x, area.width - x), std::min(tile.y, area.height - y)};
      Part(sprite, {0, 0, size.x / unitsPerPoint, size.y / unitsPerPoint}, pose,
           {area.x + x, area.y + y, size.x, size.y}, tint, effect);
    }
}

void Painter::Plain(const Affine& pose, const Rect& area, Color color) { Stretched(Blank(), pose, area, color); }

const Sprite& Painter::Blank() {
  // It is made on first use and then shared; `~0u` is opaque white.
  static const Sprite blank = Sprite::Of(Texture::From(Image(1, 1, ~0u)));
  return blank;
}

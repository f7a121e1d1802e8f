/*
 * Draws a tinted sheet that grows thinner around lights. `Draw` fills a grid of bytes with full
 * darkness, lets `Lighten` multiply each light in view into it, then writes the grid to a texture
 * and stretches that over the view, clipped to the sprite's own area.
 */
#include "engine/draw/Darkness.h"

#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Darkness);

namespace {

constexpr int Columns = 128, Rows = 72;
constexpr float Core = 0.25f;  // A light is at its full strength within this share of its reach.

// The grid lies still in the world while the view moves, or the rims of lights would crawl.
Rect GridOver(const Rect& view) {
  // The grid has two cells more than the view on each axis. Snapping puts its edge 0.5 to 1.5
  // cells before the view, so at least half a cell is left over on the far side too.
  const Vec2 cell{view.width / (Columns - 2), view.height / (Rows - 2)};
  return {(std::floor(view.x / cell.x) - 0.5f) * cell.x, (std::floor(view.y / cell.y) - 0.5f) * cell.y,
          cell.x * Columns, cell.y * Rows};
}

}  // namespace

void Darkness::Draw(Painter& painter, const Affine& world) {
  const Rect grid = GridOver(painter.View());
  const auto inView = [&](const Light& light) { return light.Area.Overlaps(grid); };
  if (Tint.a <= 0 || (std::ranges::none_of(Lights, inView) && std::ranges::none_of(Carried, inView)))
    return SpriteRenderer::Draw(painter, world);

  left_.assign(Columns * Rows, 255);
  for (const std::vector<Light>* const lights : {&Lights, &Carried})
    for (const Light& light : *lights)
      if (inView(light)) Lighten(light, grid);
  if (!texture_) texture_ = Texture::Coverage(Columns, Rows);
  texture_->Write(0, 0, Columns, Rows, left_.data());

  painter.Clip(world, Area());
  painter.Stretched(::Sprite::Of(texture_), {}, grid, Tint);
  painter.Unclip();
}

void Darkness::Lighten(const Light& light, const Rect& grid) {
  const Vec2 cell{grid.width / Columns, grid.height / Rows};
  // Grid rows run from the top while world y runs upwards, so y is measured down from the grid's
  // upper edge.
  const Vec2 middle{(light.Area.Center().x - grid.x) / cell.x, (grid.Max().y - light.Area.Center().y) / cell.y};
  const Vec2 reach{light.Area.width / 2 / cell.x, light.Area.height / 2 / cell.y};
  const auto within = [](float at, int count) { return std::clamp(RoundToInt(at), 0, count); };
  // Rounding picks the cells whose middles lie within reach: from 7.7 to 12.3 these are cells 8 to
  // 11.
  for (int y = within(middle.y - reach.y, Rows); y < within(middle.y + reach.y, Rows); ++y)
    for (int x = within(middle.x - reach.x, Columns); x < within(middle.x + reach.x, Columns); ++x) {
      const Vec2 from = Vec2(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f) - middle;
      // `near` is 1 within the core and 0 at the rim. At 0.625 of the reach it is 0.375 / 0.75 =
      // 0.5.
      const float near = Clamp01((1 - Vec2(from.x / reach.x, from.y / reach.y).Length()) / (1 - Core));
      uint8_t& left = left_[static_cast<size_t>(y * Columns + x)];
      // Multiplying lets lights overlap in any number: two that each take half leave 128, then 64.
      // `Strength` has to lie between 0 and 1 for the result to fit a byte.
      left = static_cast<uint8_t>(left * (1 - light.Strength * near * near * (3 - 2 * near)) + 0.5f);
    }
}

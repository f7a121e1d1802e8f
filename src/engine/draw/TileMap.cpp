/*
 * Stores tiles row by row in one dense rectangle, placed by `first_`, `columns_` and `rows_`.
 * `Set` lets `Reach` grow it first, so that `Place` finds an index for each cell, and only `Clear`
 * makes it smaller. `over_` remembers the largest sprite size, by which `Draw` and `Bounds` widen
 * their areas.
 */
#include "engine/draw/TileMap.h"

#include "engine/draw/Sprite.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(TileMap);

TileCell TileMap::CellAt(Vec2 world) const {
  const Vec2 at = Host().ToLocal(world);
  // Rounding down matters left of and below the object: -0.25 belongs to cell -1, while a plain
  // cast would give 0.
  return {static_cast<int>(std::floor(at.x / CellSize.x)), static_cast<int>(std::floor(at.y / CellSize.y))};
}

Vec2 TileMap::CenterOf(TileCell cell) const {
  return Host().ToWorld(CellSize * Vec2(static_cast<float>(cell.X) + 0.5f, static_cast<float>(cell.Y) + 0.5f));
}

// The reference points into `tiles_`, so it doesn't outlast a `Set` that grows the grid, or a
// `Clear`. Cells outside the grid share one null.
const std::shared_ptr<Tile>& TileMap::Get(TileCell cell) const {
  static const std::shared_ptr<Tile> none;
  const int x = cell.X - first_.X, y = cell.Y - first_.Y;
  return x >= 0 && y >= 0 && x < columns_ && y < rows_ ? tiles_[Place(cell)] : none;
}

std::vector<std::shared_ptr<Tile>> TileMap::GetBlock(TileCell first, int columns, int rows) const {
  std::vector<std::shared_ptr<Tile>> block;
  for (int y = 0; y < rows; ++y)
    for (int x = 0; x < columns; ++x) block.push_back(Get({first.X + x, first.Y + y}));
  return block;
}

void TileMap::Set(std::span<const TileCell> cells, std::span<const std::shared_ptr<Tile>> tiles) {
  Reach(cells);
  // Cells without a matching tile are left alone, and of duplicate cells the last one counts.
  for (size_t i = 0; i < std::min(cells.size(), tiles.size()); ++i) {
    tiles_[Place(cells[i])] = tiles[i];
    if (!tiles[i] || !tiles[i]->Sprite) continue;
    const Vec2 size = tiles[i]->Sprite->Size / PointsPerUnit;
    // This only grows until `Clear`. After a `Remove` it may be too large, which costs some extra
    // cells in `Draw` but hides nothing.
    over_ = {std::max(over_.x, size.x), std::max(over_.y, size.y)};
  }
}

// Grows the grid until it holds them all.
void TileMap::Reach(std::span<const TileCell> cells) {
  if (cells.empty()) return;
  // Without columns `first_` means nothing, so the box starts at the first cell given. `to` is
  // exclusive: a grid of columns 0 to 3 that must reach -2 goes from -2 to 4, six columns.
  TileCell from = columns_ ? first_ : cells[0];
  TileCell to = columns_ ? TileCell{first_.X + columns_, first_.Y + rows_} : cells[0];
  for (const TileCell cell : cells) {
    from = {std::min(from.X, cell.X), std::min(from.Y, cell.Y)};
    to = {std::max(to.X, cell.X + 1), std::max(to.Y, cell.Y + 1)};
  }
  const int columns = to.X - from.X, rows = to.Y - from.Y;
  // The box contains the old grid, so the same size means the same place.
  if (columns == columns_ && rows == rows_) return;
  // `GetBlock` reads by the old origin and size, so it must run before they change. New cells come
  // back null.
  std::vector<std::shared_ptr<Tile>> grown = GetBlock(from, columns, rows);
  tiles_ = std::move(grown);
  first_ = from;
  columns_ = columns;
  rows_ = rows;
}

void TileMap::Remove(std::span<const TileCell> cells) {
  // `Has` also tells whether the cell is inside the grid, without which `Place` would give a wrong
  // index. The grid keeps its size.
  for (const TileCell cell : cells)
    if (Has(cell)) tiles_[Place(cell)].reset();
}

void TileMap::Clear() {
  tiles_.clear();
  columns_ = rows_ = 0;
  over_ = {};
}

void TileMap::Draw(Painter& painter, const Affine& world) {
  // The view is brought into the map's own space and widened by `over_`: with sprites 3 units wide
  // and cells of 1, a view from x = 8 starts at cell 5, whose sprite may reach in. An empty map
  // gives `right` < `left`, so nothing is looked up.
  const Rect view = BoundsOf(world.Inverse(), painter.View());
  const auto cell = [](float at, float size) { return static_cast<int>(std::floor(at / size)); };
  const int left = std::max(cell(view.x - over_.x, CellSize.x), first_.X);
  const int right = std::min(cell(view.x + view.width + over_.x, CellSize.x), first_.X + columns_ - 1);
  const int bottom = std::max(cell(view.y - over_.y, CellSize.y), first_.Y);
  const int top = std::min(cell(view.y + view.height + over_.y, CellSize.y), first_.Y + rows_ - 1);
  // What stands lower covers what stands above it.
  for (int y = top; y >= bottom; --y)
    for (int x = left; x <= right; ++x) {
      const Tile* const tile = tiles_[Place({x, y})].get();
      if (!tile || !tile->Sprite) continue;
      const Affine pose{world.X, world.Y, CenterOf({x, y})};
      painter.Picture(*tile->Sprite, pose, 1 / PointsPerUnit, tile->Tint * Tint, Effect);
    }
}

Rect TileMap::Bounds() const {
  const Vec2 lower = CellSize * Vec2(static_cast<float>(first_.X), static_cast<float>(first_.Y)) - over_;
  const Vec2 size = CellSize * Vec2(static_cast<float>(columns_), static_cast<float>(rows_)) + over_ * 2;
  return columns_ ? BoundsOf(Host().World(), Rect::Between(lower, lower + size)) : Rect();
}

#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/draw/Drawable.h"
#include "engine/draw/SpriteRef.h"

struct TileCell {
  int X = 0, Y = 0;
  FIELDS(X, Y)
  constexpr bool operator==(const TileCell&) const = default;
};

// A `Tile` is what a cell shows: a sprite about its middle, which may reach over its neighbours. Subclasses carry more.
struct Tile {
  SpriteRef Sprite;
  Color Tint;
  virtual ~Tile() = default;
};

// A `TileMap` is a grid of equal cells. The first cell lies above and to the right of the object.
class TileMap : public Drawable {
 public:
  Vec2 CellSize{1, 1};
  FIELDS_AFTER(Drawable, CellSize)

  TileCell CellAt(Vec2 world) const;
  Vec2 CenterOf(TileCell cell) const;  // in the world

  const std::shared_ptr<Tile>& Get(TileCell cell) const;  // An empty cell gives null.
  bool Has(TileCell cell) const { return Get(cell) != nullptr; }
  // `GetBlock` gives the tiles of `columns` x `rows` cells from `first` on, row by row from the lowest. Empty cells
  // give null.
  std::vector<std::shared_ptr<Tile>> GetBlock(TileCell first, int columns, int rows) const;

  // A null tile empties its cell.
  void Set(std::span<const TileCell> cells, std::span<const std::shared_ptr<Tile>> tiles);
  void Remove(std::span<const TileCell> cells);
  void Clear();

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override;

 private:
  void Reach(std::span<const TileCell> cells);
  size_t Place(TileCell cell) const {
    return static_cast<size_t>(cell.Y - first_.Y) * static_cast<size_t>(columns_) +
           static_cast<size_t>(cell.X - first_.X);
  }

  TileCell first_;
  int columns_ = 0, rows_ = 0;
  std::vector<std::shared_ptr<Tile>> tiles_;
  Vec2 over_;  // The largest sprite reaches this far beyond the middle of its cell.
};

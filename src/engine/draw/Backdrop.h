#pragma once

#include <optional>
#include <vector>

#include "engine/draw/Drawable.h"
#include "engine/draw/Recording.h"
#include "engine/draw/TileMap.h"

// A `Backdrop` shows thousands of things that never change at the price of one picture. It records how they look,
// paints that into square pieces as the view comes near, and from then on shows only the pieces.
//
// The pieces have exactly the pixels of the one camera that keeps looking at them. While that camera zooms, and for
// another that looks only once, the recording is drawn as it is. A blurred view, which is drawn far coarser, is shown
// the pieces at hand.
class Backdrop : public Drawable {
 public:
  int PieceSize = 128;  // `PieceSize` is in pixels. One piece is painted ahead each frame.
  FIELDS_AFTER(Drawable, PieceSize)

  // A drawable is recorded as it looks now, whatever becomes of it. Later drawables lie on top.
  void Add(Drawable& drawable);
  void TakeOver(Drawable& drawable);  // `TakeOver` adds the drawable and switches it off until `Clear`.
  void Clear();

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override { return recording_.Bounds(); }

 private:
  // A block is the pieces from `First` to `Last`, both included.
  struct Block {
    TileCell First, Last;
  };

  bool HasPiecesFor(const Painter& painter);
  Block PiecesIn(const Rect& view) const;
  Rect AreaOf(TileCell piece) const;
  TileCell SlotOf(TileCell piece) const;
  Rect PixelsOf(TileCell piece) const;
  std::optional<Block> MissingOf(const Block& block) const;
  void PaintBlock(const Block& block);
  void PaintAll(const Block& all);
  void PaintAhead(const Block& shown);

  Recording recording_;
  std::vector<Ref<Drawable>> takenOver_;

  // All pieces lie on one sheet, which wraps around: a piece that comes near takes the slot of one that is far behind.
  std::shared_ptr<Texture> sheet_;
  TileCell slots_;
  std::vector<std::optional<TileCell>> painted_;  // This tells which piece each slot holds.
  float pixelsPerUnit_ = 0;                       // The pieces were painted at this scale.
  float lastPixelsPerUnit_ = 0;                   // The last camera that looked had this scale.
};

/*
 * Records the drawing of many drawables once, and then draws it as square pieces kept ready in a
 * texture. `Draw` asks `HasPiecesFor` whether the sheet suits the painter, paints the pieces that
 * the view lacks, copies all that show and then prepares one more at the border. If the sheet
 * doesn't suit, the recording is replayed directly. The sheet wraps around in both directions, and
 * `painted_` tells which piece each slot holds, so a moving view overwrites the pieces it has left
 * behind.
 */
#include "engine/draw/Backdrop.h"

#include <algorithm>
#include <utility>

#include "engine/draw/Canvas.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Backdrop);

namespace {

constexpr float MuchCoarser = 4;

Canvas canvas;  // The camera's own is in the middle of its pass.

// The remainder of a negative number is negative in C++, so the count is added: -1 among 5 slots
// is 4.
int Wrapped(int number, int count) { return (number % count + count) % count; }
Vec2 ToVec2(TileCell cell) { return {static_cast<float>(cell.X), static_cast<float>(cell.Y)}; }

}  // namespace

void Backdrop::Add(Drawable& drawable) {
  drawable.Draw(recording_, drawable.Host().World());
  // A resolution of 0 marks the sheet as outdated, and the next `Draw` begins it anew.
  pixelsPerUnit_ = lastPixelsPerUnit_ = 0;
}

void Backdrop::TakeOver(Drawable& drawable) {
  Add(drawable);
  // The recording now shows it, so it must not draw itself as well.
  drawable.Enabled(false);
  takenOver_.emplace_back(&drawable);
}

void Backdrop::Clear() {
  for (Drawable* const drawable : std::exchange(takenOver_, {}))
    if (drawable) drawable->Enabled(true);
  recording_.Clear();
  pixelsPerUnit_ = lastPixelsPerUnit_ = 0;
}

void Backdrop::Draw(Painter& painter, const Affine&) {
  if (!HasPiecesFor(painter)) return recording_.Replay(painter);

  const Sprite sheet = Sprite::Of(sheet_);
  const Block shown = PiecesIn(painter.View());
  if (const std::optional<Block> missing = MissingOf(shown)) PaintAll(*missing);
  for (int y = shown.First.Y; y <= shown.Last.Y; ++y)
    for (int x = shown.First.X; x <= shown.Last.X; ++x)
      painter.Part(sheet, PixelsOf({x, y}), {}, AreaOf({x, y}), Tint, Effect);
  PaintAhead(shown);
}

// The pieces are begun anew for the first who looks, and for whoever has looked twice in a row.
bool Backdrop::HasPiecesFor(const Painter& painter) {
  const float wanted = painter.PixelsPerUnit();
  // A much coarser view, such as one below 25 pixels a unit when the pieces have 100, uses them as
  // they are if none is missing, and so doesn't spoil them for the finer view. At a resolution of
  // 0 the first test fails, which keeps `SlotOf` from dividing by 0 slots.
  if (wanted * MuchCoarser < pixelsPerUnit_ && !MissingOf(PiecesIn(painter.View()))) return true;
  const float last = std::exchange(lastPixelsPerUnit_, wanted);
  // If the pieces were made for 100 and a painter asks for 110, the first call gives false and the
  // second in a row begins the sheet anew. While a zoom changes the number in every frame, the
  // recording is replayed instead.
  if (wanted != pixelsPerUnit_ && wanted != last && last != 0) return false;

  // A view cuts into one piece more than it is long, and one more on each side is painted ahead.
  const auto slotsFor = [&](float length) { return RoundToInt(length * wanted) / PieceSize + 4; };
  const TileCell slots{slotsFor(painter.View().width), slotsFor(painter.View().height)};
  if (wanted == pixelsPerUnit_ && slots == slots_) return true;

  if (slots != slots_) {
    sheet_ = Texture::Target(Host().Name(), slots.X * PieceSize, slots.Y * PieceSize);
    sheet_->FilterMode = eFilterMode::Point;  // Each pixel is seen as it is, and there is none to mix it with.
  }
  slots_ = slots;
  pixelsPerUnit_ = wanted;
  // The texture may be the old one, but none of its pieces counts any more.
  painted_.assign(static_cast<size_t>(slots.X * slots.Y), std::nullopt);
  return true;
}

Backdrop::Block Backdrop::PiecesIn(const Rect& view) const {
  const auto pieceAt = [&](Vec2 place) {
    const Vec2 at = place * (pixelsPerUnit_ / static_cast<float>(PieceSize));
    // Rounding down, not towards 0, puts a place just left of the origin into piece -1 and not
    // into piece 0.
    return TileCell{static_cast<int>(std::floor(at.x)), static_cast<int>(std::floor(at.y))};
  };
  return {pieceAt(view.Min()), pieceAt(view.Max())};
}

Rect Backdrop::AreaOf(TileCell piece) const {
  const float side = static_cast<float>(PieceSize) / pixelsPerUnit_;
  return Rect::Between(ToVec2(piece) * side, ToVec2({piece.X + 1, piece.Y + 1}) * side);
}

TileCell Backdrop::SlotOf(TileCell piece) const { return {Wrapped(piece.X, slots_.X), Wrapped(piece.Y, slots_.Y)}; }

Rect Backdrop::PixelsOf(TileCell piece) const {
  const auto side = static_cast<float>(PieceSize);
  const Vec2 corner = ToVec2(SlotOf(piece)) * side;
  return {corner.x, corner.y, side, side};
}

// The smallest block with all pieces that the sheet lacks.
std::optional<Backdrop::Block> Backdrop::MissingOf(const Block& block) const {
  std::optional<Block> missing;
  for (int y = block.First.Y; y <= block.Last.Y; ++y)
    for (int x = block.First.X; x <= block.Last.X; ++x) {
      const TileCell slot = SlotOf({x, y});
      // Different pieces share a slot, as 0 and 7 do among 7 slots, so the slot has to name this
      // very piece.
      if (painted_[static_cast<size_t>(slot.Y * slots_.X + slot.X)] == TileCell{x, y}) continue;
      if (!missing) missing = {{x, y}, {x, y}};
      missing->First.X = std::min(missing->First.X, x);
      missing->Last = {std::max(missing->Last.X, x), y};
    }
  return missing;
}

// The block must not cross the sheet's edge, since its pixels are taken as one rectangle from the
// first slot to the last. `PaintAll` cuts its blocks accordingly.
void Backdrop::PaintBlock(const Block& block) {
  for (int y = block.First.Y; y <= block.Last.Y; ++y)
    for (int x = block.First.X; x <= block.Last.X; ++x) {
      const TileCell slot = SlotOf({x, y});
      painted_[static_cast<size_t>(slot.Y * slots_.X + slot.X)] = {x, y};
    }
  canvas.Begin({sheet_, Rect::Between(PixelsOf(block.First).Min(), PixelsOf(block.Last).Max()),
                Rect::Between(AreaOf(block.First).Min(), AreaOf(block.Last).Max()), Color(0, 0, 0, 0)});
  recording_.Replay(canvas);
  canvas.End();
}

// This takes up to four blocks, since the sheet may wrap around within them.
void Backdrop::PaintAll(const Block& all) {
  const auto end = [](int from, int last, int slots) {
    // This is the last piece before the sheet wraps. With 7 slots, pieces 5 to 9 are cut into 5 to
    // 6, in the last two slots, and 7 to 9, in slots 0 to 2.
    return std::min(last, from + slots - 1 - Wrapped(from, slots));
  };
  for (int y = all.First.Y, top; y <= all.Last.Y; y = top + 1) {
    top = end(y, all.Last.Y, slots_.Y);
    for (int x = all.First.X, right; x <= all.Last.X; x = right + 1) {
      right = end(x, all.Last.X, slots_.X);
      PaintBlock({{x, y}, {right, top}});
    }
  }
}

// It paints at most one piece a call, which spreads the work over frames while the view moves. The
// spare slots keep this border from overwriting pieces in view.
void Backdrop::PaintAhead(const Block& shown) {
  for (int y = shown.First.Y - 1; y <= shown.Last.Y + 1; ++y)
    for (int x = shown.First.X - 1; x <= shown.Last.X + 1; ++x)
      if (MissingOf({{x, y}, {x, y}})) return PaintBlock({{x, y}, {x, y}});
}

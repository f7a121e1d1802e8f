/*
 * Draws a sprite or a blank rectangle, whole or as the share that `FillAmount` gives, and answers
 * what layout and touch ask about it. `Draw` takes the rectangle from `Room` and, for a partial
 * fill, narrows the painter's clip before it calls `DrawWhole`. The picture is always laid out
 * over the full room, so a growing fill uncovers it and never squeezes it.
 */
#include "engine/ui/UiImage.h"

#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(UiImage);

namespace {

// A line thinner than a pixel would be seen in some places and not in others.
Rect AtLeastAPixel(const Affine& world, const Rect& room) {
  const Vec2 pixels{room.width * world.X.Length(), room.height * world.Y.Length()};
  if (pixels.x <= 0 || pixels.y <= 0) return room;
  return Rect::Around(room.Center(), room.Size() * Vec2(std::max(1.f, 1 / pixels.x), std::max(1.f, 1 / pixels.y)));
}

}  // namespace

// `UiRoot` draws nothing behind a plain picture, so this must be false whenever something could
// show through or the colour could vary.
bool UiImage::IsPlain() const {
  return !Seen() && Fill == eFill::Whole && Effect.Kind == eDrawEffect::None && (Tint * Filter).a >= 1;
}

Vec2 UiImage::NativeSize() const { return Sprite ? Sprite->Size : Area().Size(); }

float UiImage::Needed(int axis) const {
  if (!Sprite) return 0;
  if (Mode == eSpriteMode::Simple) return Sprite->Size[axis];
  // Only the borders need room here, since the middle can shrink: borders of 12 and 12 with a
  // multiplier of 2 need 12 units.
  const float borders = axis == 0 ? Sprite->Left + Sprite->Right : Sprite->Bottom + Sprite->Top;
  return borders / PixelsPerUnitMultiplier;
}

Rect UiImage::Room() const {
  const Rect area = Area().Area();
  const ::Sprite* const sprite = Seen();
  if (!KeepAspect || !sprite) return area;
  // The smaller ratio makes the whole sprite fit: a 50 x 50 sprite in a 200 x 100 area has ratios
  // 4 and 2, and so fills 100 x 100 in the middle.
  return Rect::Around(area.Center(),
                      sprite->Size * std::min(area.width / sprite->Size.x, area.height / sprite->Size.y));
}

// Shadows and lips of keys hang over the sprite's own size.
Rect UiImage::Reach() const {
  const Rect room = Room();
  const ::Sprite* const sprite = Seen();
  if (!sprite) return room;
  const Rect& kept = sprite->Kept;
  // `lower` is never above 0 and `upper` never below it, so the reach can't be smaller than the
  // room. With a sprite 100 wide and `Kept` from -4 to 106, they are -4 and 6; a simple image 200
  // wide doubles them to -8 and 12.
  const Vec2 lower{std::min(kept.x, 0.f), std::min(kept.y, 0.f)};
  const Vec2 upper{std::max(kept.x + kept.width - sprite->Size.x, 0.f),
                   std::max(kept.y + kept.height - sprite->Size.y, 0.f)};
  const Vec2 scale = Mode == eSpriteMode::Simple ? Vec2(room.width / sprite->Size.x, room.height / sprite->Size.y)
                                                 : Vec2(1, 1) / PixelsPerUnitMultiplier;
  return Rect::Between(room.Min() + lower * scale, room.Max() + upper * scale);
}

bool UiImage::Covers(Vec2 local) const {
  // Without a threshold, a sprite or a window the rectangle alone decides, and no pixel is read.
  if (TouchAlpha <= 0 || !Sprite || !Window::IsOpen()) return true;
  const Rect room = Room(), &kept = Sprite->Kept;
  // This undoes the stretch, giving the point in the sprite's own units, in which `Kept` is
  // measured too.
  const Vec2 point = (local - room.Min()) * Sprite->Size * Vec2(1 / room.width, 1 / room.height);
  if (!kept.Contains(point)) return false;
  const Vec2 share = (point - kept.Min()) * Vec2(1 / kept.width, 1 / kept.height);
  Texture& picture = *Sprite->Picture;
  // A share of exactly 1 would fall one past the end, so it is held to the last pixel.
  const auto pixel = [](float at, int size) { return std::clamp(static_cast<int>(at * size), 0, size - 1); };
  // Shares count from the bottom and the picture's rows from the top, hence the flip.
  const Image touched = picture.Read(pixel(share.x, picture.Width()), pixel(1 - share.y, picture.Height()), 1, 1);
  return (touched.Pixels[0] >> 24) / 255.f >= TouchAlpha;
}

void UiImage::Draw(Painter& painter, const Affine& world, Color tint) {
  const float amount = Clamp01(FillAmount);
  const Rect room = Room();
  if (Fill == eFill::Whole || amount == 1) return DrawWhole(painter, world, room, tint);
  if (amount == 0) return;

  Rect part = room;
  const float width = room.width * amount, height = room.height * amount;
  switch (Fill) {
    case eFill::Clockwise:
      return DrawSector(painter, world, room, tint, 360 * amount);
    case eFill::CounterClockwise:
      return DrawSector(painter, world, room, tint, -360 * amount);
    // The left edge moves first, then the width is cut as for `FromLeft`: a quarter of 200 units
    // starts at 150 and is 50 wide.
    case eFill::FromRight:
      part.x += room.width - width;
      [[fallthrough]];
    case eFill::FromLeft:
      part.width = width;
      break;
    case eFill::FromTop:
      part.y += room.height - height;
      [[fallthrough]];
    default:
      part.height = height;
  }
  painter.Clip(world, part);
  DrawWhole(painter, world, room, tint);
  painter.Unclip();
}

void UiImage::DrawWhole(Painter& painter, const Affine& world, const Rect& room, Color tint) const {
  const ::Sprite* const sprite = Seen();
  if (!sprite)
    painter.Stretched(Painter::Blank(), world, AtLeastAPixel(world, room), tint, Effect);
  else if (Mode == eSpriteMode::Simple)
    painter.Stretched(*sprite, world, room, tint, Effect);
  else if (Mode == eSpriteMode::Sliced)
    painter.Sliced(*sprite, world, room, 1 / PixelsPerUnitMultiplier, tint, Effect);
  else
    painter.Tiled(*sprite, world, room, 1 / PixelsPerUnitMultiplier, tint, Effect);
}

// A sector of up to half a turn is what two half planes share; a larger one is a half and the rest.
void UiImage::DrawSector(Painter& painter, const Affine& world, const Rect& room, Color tint, float degrees) const {
  // The sum of both sides is longer than the way from the middle to a corner, so each clip
  // rectangle serves as a half plane.
  const float reach = room.width + room.height, turn = std::abs(degrees);
  // Negative degrees mirror the clips, not the picture, so both directions share the code below.
  const Affine center = world * Affine{{degrees < 0 ? -1.f : 1.f, 0}, {0, 1}, room.Center()};
  const auto clip = [&](float from) {
    painter.Clip(center * Affine::Pose({}, -from, {1, 1}), {0, -reach, reach, 2 * reach});
  };
  const auto draw = [&](float from, float to) {
    // The halves begin at `from` and at `to - 180`. For 90 degrees, 0 to 180 and -90 to 90 share 0
    // to 90; for 270, the second call shares 180 to 270.
    clip(from);
    clip(to - 180);
    DrawWhole(painter, world, room, tint);
    painter.Unclip();
    painter.Unclip();
  };
  draw(0, std::min(turn, 180.f));
  if (turn > 180) draw(180, turn);
}

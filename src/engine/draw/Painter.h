#pragma once

#include <cstdint>
#include <memory>
#include <span>

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

class Texture;
struct Sprite;

ENUMERATION(eDrawEffect, None, Grey, Solid)

// A `DrawEffect` changes the look of one drawable: `Grey` takes its colour away by `Amount`, and `Solid` paints its
// shape in one colour.
struct DrawEffect {
  eDrawEffect Kind = eDrawEffect::None;
  float Amount = 1;
  Color Paint;
  FIELDS(Kind, Amount, Paint)
};

struct Vertex {
  Vec2 At;  // in the camera's world
  Vec2 Uv;
  uint32_t Tint;  // Red is the lowest byte, and the colour is not multiplied by alpha.
};

// A drawable draws through a `Painter`, and later calls lie on top. Everything is gathered and sent in few batches, so
// any texture may follow any other.
class Painter {
 public:
  virtual ~Painter() = default;

  // Without a texture the triangles are plain.
  virtual void Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                         std::span<const uint16_t> indices, const DrawEffect& effect = {}) = 0;

  // `Picture` draws the whole sprite with its pivot at the pose's origin. `unitsPerPoint` is 1 / 90 in the world, and 1
  // in the interface.
  void Picture(const Sprite& sprite, const Affine& pose, float unitsPerPoint, Color tint,
               const DrawEffect& effect = {});
  // These three fill `area` with the sprite: stretched whole, stretched in its middle only, or repeated from the lower
  // left corner and cut at the end.
  void Stretched(const Sprite& sprite, const Affine& pose, const Rect& area, Color tint, const DrawEffect& effect = {});
  void Sliced(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
              const DrawEffect& effect = {});
  void Tiled(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
             const DrawEffect& effect = {});
  // `Part` fills `area` with a part of the sprite, given in points from the sprite's lower left corner.
  void Part(const Sprite& sprite, const Rect& part, const Affine& pose, const Rect& area, Color tint,
            const DrawEffect& effect = {});
  void Plain(const Affine& pose, const Rect& area, Color color);

  static const Sprite& Blank();  // The blank sprite is white, and one point wide and high.

  // Only what lies in the rectangle is drawn until the matching `Unclip`. Inner clips narrow outer clips.
  virtual void Clip(const Affine& pose, const Rect& rect) = 0;
  virtual void Unclip() = 0;
  // Until the matching `Unmask`, drawing shows only where the sprite, stretched to fill `area`, covers it; with
  // `hides`, only elsewhere. A mask costs more than a clip.
  virtual void Mask(const Sprite& sprite, const Affine& pose, const Rect& area, bool hides = false) = 0;
  virtual void Unmask() = 0;

  // `View` is the part of the world that the camera sees, so that a drawable can leave out the rest.
  virtual const Rect& View() const = 0;
  virtual float PixelsPerUnit() const = 0;
};

uint32_t Pack(Color color);

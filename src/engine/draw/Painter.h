#pragma once

#include <cstdint>
#include <memory>
#include <span>

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

class Texture;
struct Sprite;

ENUMERATION(eDrawEffect, None, Grey, Solid)

// A named look of one drawable: `Grey` takes its colour away by `Amount`, `Solid` paints its shape in one colour.
struct DrawEffect {
  eDrawEffect Kind = eDrawEffect::None;
  float Amount = 1;
  Color Paint;
  FIELDS(Kind, Amount, Paint)
};

struct Vertex {
  Vec2 At;  // in the camera's world
  Vec2 Uv;
  uint32_t Tint;  // red in the lowest byte, not multiplied by alpha
};

// What a drawable draws with, in the order it calls. Everything is gathered and sent in few batches; any texture may
// follow any other.
class Painter {
 public:
  virtual ~Painter() = default;

  // Without a texture the triangles are plain.
  virtual void Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                         std::span<const uint16_t> indices, const DrawEffect& effect = {}) = 0;

  // The whole sprite, its pivot at the pose's origin; `unitsPerPoint` is 1 / 90 in the world, 1 in the interface.
  void Picture(const Sprite& sprite, const Affine& pose, float unitsPerPoint, Color tint,
               const DrawEffect& effect = {});
  // The sprite stretched to fill `area`, only its middle, or repeated from the lower left corner and cut at the end.
  void Stretched(const Sprite& sprite, const Affine& pose, const Rect& area, Color tint, const DrawEffect& effect = {});
  void Sliced(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
              const DrawEffect& effect = {});
  void Tiled(const Sprite& sprite, const Affine& pose, const Rect& area, float unitsPerPoint, Color tint,
             const DrawEffect& effect = {});
  // A part of the sprite, in points from its lower left corner, drawn to fill `area`.
  void Part(const Sprite& sprite, const Rect& part, const Affine& pose, const Rect& area, Color tint,
            const DrawEffect& effect = {});
  void Plain(const Affine& pose, const Rect& area, Color color);

  static const Sprite& Blank();  // white, a point wide and high

  // Only what lies in the rectangle is drawn until the matching `Unclip`. Inner ones narrow outer ones.
  virtual void Clip(const Affine& pose, const Rect& rect) = 0;
  virtual void Unclip() = 0;
  // Only what the sprite covers, stretched to fill `area`, is drawn until the matching `Unmask`; or only the rest.
  // Dearer than a clip.
  virtual void Mask(const Sprite& sprite, const Affine& pose, const Rect& area, bool hides = false) = 0;
  virtual void Unmask() = 0;

  // What the camera sees, in its world, to leave out the rest.
  virtual const Rect& View() const = 0;
  virtual float PixelsPerUnit() const = 0;
};

uint32_t Pack(Color color);

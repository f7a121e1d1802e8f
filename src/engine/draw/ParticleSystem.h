#pragma once

#include <string>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteRef.h"

// A `Between` is a fixed number, written "2", or a range to draw from by chance, written "0.5 2".
struct Between {
  float From = 0, To = 0;
  FIELDS(From, To)
  static bool FromText(std::string_view text, Between& to);
  std::string ToText() const;
};

struct ParticleColor {
  float Time = 0;
  Color At;
  FIELDS(Time, At)
  static bool FromText(std::string_view text, ParticleColor& to);  // The text form is "0.5 #FFB62780".
  std::string ToText() const;
};

struct ParticleBurst {
  float Time = 0;
  int Count = 0;
  FIELDS(Time, Count)
  static bool FromText(std::string_view text, ParticleBurst& to);  // The text form is "0.2 12".
  std::string ToText() const;
};

ENUMERATION(eParticleShape, Point, Circle, Ring, Box)

// `ParticleSettings` say how particles come and go. Lengths are map units, angles degrees, times seconds.
struct ParticleSettings {
  std::vector<SpriteRef> Sprites;  // Each particle takes one of these sprites.
  bool Animated = false;           // An animated particle shows all the sprites in turn.

  float Rate = 10;  // particles a second
  std::vector<ParticleBurst> Bursts;
  float Duration = 5;  // One round of emitting lasts this long.
  bool Loops = true;
  int Most = 500;

  eParticleShape Shape = eParticleShape::Point;
  Vec2 ShapeSize{1, 1};
  float Direction = 90, Spread = 0;  // Particles fly up to `Spread` to either side of `Direction`.
  bool Outward = false;              // With `Outward`, they fly away from the shape's middle instead.

  Between Life{1, 1}, Speed{1, 1}, Size{1, 1}, Turn, Spin;  // A size of 1 is the sprite's own.
  Between Tumble;  // A particle turns this often a second about its upright axis, as paper does.
  Vec2 Gravity;
  float Drag = 0;        // A particle loses this share of its speed each second.
  Between Falls;         // A particle comes to rest this far below its start; with 0 it never does.
  bool Aligned = false;  // An aligned particle points its right side where it flies.

  Curve SizeOverLife;  // The curve scales a particle over its life, from time 0 to 1; an empty curve changes nothing.
  std::vector<ParticleColor> ColorOverLife;  // These colours tint a particle over its life in the same way.

  bool InWorld = false;  // With `InWorld`, particles stay behind when the object moves on.
  bool Wraps = false;    // With `Wraps`, a particle that leaves the shape's box comes in again on the other side.
  float SimulationSpeed = 1;
  bool RealTime = false;

  FIELDS(Sprites, Animated, Rate, Bursts, Duration, Loops, Most, Shape, ShapeSize, Direction, Spread, Outward, Life,
         Speed, Size, Turn, Spin, Tumble, Gravity, Drag, Falls, Aligned, SizeOverLife, ColorOverLife, InWorld, Wraps,
         SimulationSpeed, RealTime)
};

// A `ParticleSystem` holds and moves the particles themselves, wherever they are shown.
class ParticleSystem {
 public:
  bool Emits = false;

  void Restart();  // A new round of emitting begins; living particles stay.
  void Clear() { particles_.clear(); }
  void Advance(const ParticleSettings& settings, const Affine& pose, float seconds);
  void Draw(const ParticleSettings& settings, Painter& painter, const Affine& pose, float unitsPerPoint, Color tint,
            const DrawEffect& effect) const;

  size_t Count() const { return particles_.size(); }
  Rect Bounds(const ParticleSettings& settings, const Affine& pose) const;

 private:
  struct Particle {
    Vec2 At, Velocity;
    float Age, Life, Size, Angle, Spin, Tumble, Floor;
    uint32_t Sprite;
  };

  void Step(const ParticleSettings& settings, const Affine& pose, float seconds);
  void Emit(const ParticleSettings& settings, const Affine& pose, float age);

  std::vector<Particle> particles_;
  float time_ = 0, due_ = 0;
};

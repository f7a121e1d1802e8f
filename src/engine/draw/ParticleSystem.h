#pragma once

#include <string>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteRef.h"

// "2", or by chance between both ends of "0.5 2".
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
  static bool FromText(std::string_view text, ParticleColor& to);  // "0.5 #FFB62780"
  std::string ToText() const;
};

struct ParticleBurst {
  float Time = 0;
  int Count = 0;
  FIELDS(Time, Count)
  static bool FromText(std::string_view text, ParticleBurst& to);  // "0.2 12"
  std::string ToText() const;
};

ENUMERATION(eParticleShape, Point, Circle, Ring, Box)

// How particles come and go. Lengths are map units, angles degrees, times seconds.
struct ParticleSettings {
  std::vector<SpriteRef> Sprites;  // each particle takes one
  bool Animated = false;           // or shows all of them in turn

  float Rate = 10;  // particles a second
  std::vector<ParticleBurst> Bursts;
  float Duration = 5;  // of one round
  bool Loops = true;
  int Most = 500;

  eParticleShape Shape = eParticleShape::Point;
  Vec2 ShapeSize{1, 1};
  float Direction = 90, Spread = 0;  // up to `Spread` to either side
  bool Outward = false;              // instead away from the middle of the shape

  Between Life{1, 1}, Speed{1, 1}, Size{1, 1}, Turn, Spin;  // a size of 1 is the sprite's own
  Between Tumble;                                           // turns a second about its own upright axis, as paper does
  Vec2 Gravity;
  float Drag = 0;        // share of its speed that a particle loses each second
  Between Falls;         // how far below its start it comes to rest; 0 for never
  bool Aligned = false;  // its right side points where it flies

  Curve SizeOverLife;                        // factors from 0 to 1 of its life; none change nothing
  std::vector<ParticleColor> ColorOverLife;  // likewise

  bool InWorld = false;  // they stay behind when the object moves on
  bool Wraps = false;    // what leaves the box of the shape comes in again on its other side
  float SimulationSpeed = 1;
  bool RealTime = false;

  FIELDS(Sprites, Animated, Rate, Bursts, Duration, Loops, Most, Shape, ShapeSize, Direction, Spread, Outward, Life,
         Speed, Size, Turn, Spin, Tumble, Gravity, Drag, Falls, Aligned, SizeOverLife, ColorOverLife, InWorld, Wraps,
         SimulationSpeed, RealTime)
};

// The particles themselves, wherever they are shown.
class ParticleSystem {
 public:
  bool Emits = false;

  void Restart();  // the round, not those that live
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

/*
 * Moves, emits and draws particles by settings that are handed in with each call. `Advance` cuts
 * time into short steps, and `Step` ages and moves the living, drops the dead and calls `Emit` for
 * new ones; `Draw` and `Bounds` only read the result. With `InWorld`, particles take on the pose
 * when emitted, otherwise when drawn, so that setting should not change while particles live. The
 * file also reads and writes the small value types as text.
 */
#include "engine/draw/ParticleSystem.h"

#include "engine/base/Text.h"
#include "engine/base/ValueType.h"
#include "engine/draw/Extent.h"
#include "engine/draw/Sprite.h"

namespace {

// What is only seen draws on chance of its own, so that the game takes the same course with and without a screen.
float Chance() {
  // This is a xorshift generator. Its state must not start at zero, since it would then stay
  // there.
  static uint32_t state = 0x9E3779B9;
  state ^= state << 13;
  state ^= state >> 17;
  state ^= state << 5;
  // The upper 24 bits fit a float exactly, so the result is at least 0 and always below 1.
  return static_cast<float>(state >> 8) / (1 << 24);
}
float Pick(Between range) { return range.From + (range.To - range.From) * Chance(); }

// "first second", the two as texts.
template <class A, class B>
bool ReadPair(std::string_view text, A& a, B& b) {
  text = Trim(text);
  // The split is at the first space, so the first value's text can't hold one. If the second value
  // fails to parse, `a` may already have been changed.
  const size_t space = text.find(' ');
  return space != text.npos && ValueFromText(TypeOf<A>(), text.substr(0, space), &a) &&
         ValueFromText(TypeOf<B>(), Trim(text.substr(space)), &b);
}
template <class A, class B>
std::string PairText(const A& a, const B& b) {
  return ValueToText(TypeOf<A>(), &a) + " " + ValueToText(TypeOf<B>(), &b);
}

Color ColorAt(const std::vector<ParticleColor>& keys, float time) {
  if (keys.empty()) return {};
  size_t next = 0;
  while (next < keys.size() && keys[next].Time <= time) ++next;
  // `next` is the first key later than `time`, which requires keys in ascending order. Before the
  // first key and after the last, the colour stays that of the end key.
  if (next == 0) return keys.front().At;
  if (next == keys.size()) return keys.back().At;
  const ParticleColor &a = keys[next - 1], &b = keys[next];
  // The earlier key is at or before `time` and the later one after it, so the divisor is above
  // zero. Between keys at 0.2 and 0.6, a time of 0.3 blends by a quarter.
  return Mix(a.At, b.At, (time - a.Time) / (b.Time - a.Time));
}

// Into the box around the pose's origin, by whole widths and heights of it.
Vec2 Wrapped(Vec2 at, const Affine& pose, Vec2 size) {
  const Vec2 box = size * Vec2(pose.X.Length(), pose.Y.Length()), from = at - pose.Origin;
  // In a box 10 wide, a particle 7 right of the origin moves by one width to 3 left of it. Neither
  // side of the box may be zero.
  return at - box * Vec2(std::round(from.x / box.x), std::round(from.y / box.y));
}

}  // namespace

bool Between::FromText(std::string_view text, Between& to) {
  // A single number stands for a range with equal ends.
  if (const auto one = ParseNumber<float>(text)) return to = {*one, *one}, true;
  return ReadPair(text, to.From, to.To);
}
std::string Between::ToText() const { return PairText(From, To); }
bool ParticleColor::FromText(std::string_view text, ParticleColor& to) { return ReadPair(text, to.Time, to.At); }
std::string ParticleColor::ToText() const { return PairText(Time, At); }
bool ParticleBurst::FromText(std::string_view text, ParticleBurst& to) { return ReadPair(text, to.Time, to.Count); }
std::string ParticleBurst::ToText() const { return PairText(Time, Count); }

void ParticleSystem::Restart() {
  // Particles already in flight are kept; only the emission starts over.
  time_ = due_ = 0;
  Emits = true;
}

// In steps, or a long jump would send everything off at once and past its own drag.
void ParticleSystem::Advance(const ParticleSettings& settings, const Affine& pose, float seconds) {
  constexpr float longest = 0.05f;
  // A jump of 0.12 seconds becomes steps of 0.05, 0.05 and 0.02. At a speed of zero nothing
  // happens.
  for (seconds *= settings.SimulationSpeed; seconds > 0; seconds -= longest)
    Step(settings, pose, std::min(seconds, longest));
}

void ParticleSystem::Step(const ParticleSettings& settings, const Affine& pose, float seconds) {
  // The limit at zero makes strong drag stop a particle instead of turning it back.
  const float slower = std::max(0.f, 1 - settings.Drag * seconds);
  for (Particle& p : particles_) {
    p.Age += seconds;
    p.Velocity = (p.Velocity + settings.Gravity * seconds) * slower;
    p.At += p.Velocity * seconds;
    p.Angle += p.Spin * seconds;
    // `Floor` is minus infinity for particles that have none, so they never land here.
    if (p.At.y < p.Floor) {
      p.At.y = p.Floor;
      p.Velocity = {};
      p.Spin = p.Tumble = 0;
    }
    if (settings.Wraps) p.At = Wrapped(p.At, settings.InWorld ? pose : Affine(), settings.ShapeSize);
  }
  // The dead go before anything is emitted, which frees their room under `Most`. The living go on
  // even when `Emits` is off.
  std::erase_if(particles_, [](const Particle& p) { return p.Age >= p.Life; });
  if (!Emits) return;

  const float from = time_, to = from + seconds;
  for (const ParticleBurst& burst : settings.Bursts)
    if (burst.Time >= from && burst.Time < to)
      for (int i = 0; i < burst.Count; ++i) Emit(settings, pose, 0);
  // `due_` carries fractions over: at a rate of 30, a step of 0.05 owes 1.5, emits one and leaves
  // 0.5 for the next. The random age spreads particles over the step, so they don't leave in
  // clumps.
  for (due_ += settings.Rate * seconds; due_ >= 1; --due_) Emit(settings, pose, Chance() * seconds);
  time_ = to;
  if (to < settings.Duration) return;
  time_ = 0;
  Emits = settings.Loops;
}

void ParticleSystem::Emit(const ParticleSettings& settings, const Affine& pose, float age) {
  // At the limit a particle is dropped, not put off until there is room.
  if (static_cast<int>(particles_.size()) >= settings.Most) return;
  Vec2 at;
  const Vec2 half = settings.ShapeSize / 2;
  switch (settings.Shape) {
    case eParticleShape::Point:
      break;
    case eParticleShape::Circle:
    case eParticleShape::Ring:
      // The root spreads particles evenly over the disc: a quarter of its area lies within half
      // the radius, and the root of 0.25 is 0.5. A ring keeps the full radius.
      at = Rotate({settings.Shape == eParticleShape::Ring ? 1 : std::sqrt(Chance()), 0}, Chance() * 360) * half;
      break;
    case eParticleShape::Box:
      at = half * Vec2(Chance() * 2 - 1, Chance() * 2 - 1);
      break;
  }
  const float spread = settings.Spread * (Chance() * 2 - 1);
  // At the very centre `atan2` gives 0, so with `Outward` a `Point` shape sends particles to the
  // right, give or take the spread.
  const float direction = settings.Outward ? Degrees(std::atan2(at.y, at.x)) + spread : settings.Direction + spread;
  Particle p{at,
             Rotate({Pick(settings.Speed), 0}, direction),
             age,
             Pick(settings.Life),
             Pick(settings.Size),
             Pick(settings.Turn),
             Pick(settings.Spin),
             Pick(settings.Tumble),
             -Infinity,
             0};
  if (const size_t sprites = settings.Sprites.size())
    p.Sprite =
        std::min(static_cast<uint32_t>(Chance() * static_cast<float>(sprites)), static_cast<uint32_t>(sprites - 1));
  float falls = Pick(settings.Falls);
  // The pose is worked in once here, so that these particles stay behind when the emitter moves
  // on.
  if (settings.InWorld) {
    p.At = pose * p.At;
    p.Velocity = pose.Direction(p.Velocity);
    p.Size *= pose.Y.Length();
    p.Angle += Degrees(std::atan2(pose.X.y, pose.X.x));
    falls *= pose.Y.Length();
  }
  // The floor is measured from the starting point, before the head start below moves the particle.
  if (falls > 0) p.Floor = p.At.y - falls;
  p.At += p.Velocity * age;
  particles_.push_back(p);
}

void ParticleSystem::Draw(const ParticleSettings& settings, Painter& painter, const Affine& pose, float unitsPerPoint,
                          Color tint, const DrawEffect& effect) const {
  const Affine from = settings.InWorld ? Affine() : pose;
  for (const Particle& p : particles_) {
    const float time = p.Age / p.Life;
    const float size = p.Size * (settings.SizeOverLife.Keys.empty() ? 1 : settings.SizeOverLife.At(time));
    const float angle = p.Angle + (settings.Aligned ? Degrees(std::atan2(p.Velocity.y, p.Velocity.x)) : 0);
    const size_t count = settings.Sprites.size();
    // With four sprites, a time of 0.6 shows frame 2. Without sprites `count - 1` wraps around,
    // but `frame` is then not used.
    const size_t frame = std::min(static_cast<size_t>(time * static_cast<float>(count)), count - 1);
    const Sprite* const sprite = count ? settings.Sprites[settings.Animated ? frame : p.Sprite].Get() : nullptr;
    // The cosine narrows the sprite as if it turned about its upright axis, and mirrors it when
    // negative: a `Tumble` of 0.5 shows the mirrored side after one second.
    const float width = p.Tumble == 0 ? size : size * std::cos(Radians(p.Tumble * p.Age * 360));
    if (sprite && size > 0)
      painter.Picture(*sprite, from * Affine::Pose(p.At, angle, {width, size}), unitsPerPoint,
                      ColorAt(settings.ColorOverLife, time) * tint, effect);
  }
}

Rect ParticleSystem::Bounds(const ParticleSettings& settings, const Affine& pose) const {
  if (particles_.empty()) return {};
  float reach = 0;
  // The sprite's diagonal reaches far enough at any angle, as long as the pivot lies within the
  // sprite.
  for (const SpriteRef& sprite : settings.Sprites)
    if (sprite) reach = std::max(reach, sprite->Size.Length() / PointsPerUnit);
  float largest = 1;
  for (const CurveKey& key : settings.SizeOverLife.Keys) largest = std::max(largest, key.Value);
  Extent extent;
  for (const Particle& p : particles_) extent.Add(p.At, reach * largest * p.Size);
  // Particles outside the world's space are boxed in the emitter's own space first, and that box
  // is then carried over by the pose.
  return settings.InWorld ? extent.Box() : BoundsOf(pose, extent.Box());
}

/*
 * Changes an object's position or width a little each frame. Play only stores its settings, and
 * OnFrame then places the object at random offsets until the time has run out. RotateObject works
 * independently of it.
 */
#include "presentation/sprites/ObjectShaker.h"

#include <algorithm>
#include <cmath>

#include "core/math/Chance.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(ObjectShaker);
COMPONENT(RotateObject);

void ObjectShaker::Play(float duration, float amount, float addX, float addY) {
  Duration = duration;
  Amount = amount;
  AddX = addX;
  AddY = addY;
  Playing = true;
}

void ObjectShaker::OnFirstFrame() { OriginalPos = Host().LocalPosition(); }

void ObjectShaker::OnFrame() {
  if (!Playing) return;
  // A stopped clock ends the shake as well, because Duration would no longer run down.
  if (Duration <= 0 || Time::Scale() <= 0) {
    Host().LocalPosition(OriginalPos);
    Playing = false;
    return;
  }
  // Each offset starts from OriginalPos, so the object can't drift. With Amount 2, a random x of
  // 0.4 becomes 0.8, which the default bounds cut to 0.5 if AddX is 0.
  const Vec3 moved = Util::RandBallPos() * Amount;
  Host().LocalPosition(OriginalPos + Vec3(std::clamp(moved.x, Min.x - AddX, Max.x + AddX),
                                          std::clamp(moved.y, Min.y, Max.y + AddY), moved.z));
  Duration -= Time::Delta();
}

void RotateObject::OnFirstFrame() {
  rotate = true;
  scale_ = Host().LocalScale();
}

// Seen from the front, that is a picture growing narrower and wider.
void RotateObject::OnFrame() {
  if (!rotate) return;
  // At 7 degrees per second a full turn takes about 51 seconds. Between 90 and 270 degrees the
  // cosine is negative and mirrors the picture.
  angle_ += 7 * Time::Delta();
  Host().LocalScale({scale_.x * std::cos(Radians(angle_)), scale_.y, scale_.z});
}

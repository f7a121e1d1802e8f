#pragma once

#include "core/object/BaseObject.h"

class Shadow;
class Trigger;

// The base of everything that is thrown onto the ground: it flies there in an arc, and can be picked up once it lies.
class BaseDropItem : public BaseObject {
 public:
  Ref<Trigger> MyCollider;  // off while the item flies
  LifeRef<Shadow> MyShadow;
  float Width = 1;               // on the ground, and so of the shadow
  bool CompletedSprite = false;  // the flight waits until there is a picture
  double EndDropDelay = 0;       // the game time after which it can be picked up
  bool IsLoadShadow = true;

  void Init() override;
  void Remove() override;

  // Throws the item. It can be picked up `delay` seconds after it has landed.
  virtual void PlayDrop(Vec3 from, Vec3 to, float delay);
  virtual void OnDrop();
  virtual void SetAlpha(float /*alpha*/) {}

  void LoadShadow(bool enable, float scale);
  void UpdateCollider(const ::Bounds& bounds, float scale);

  // A point of the arc from `a` to `b`. With a `p` of 4, a throw to the side rises as high as it is long.
  static Vec3 Lerp(Vec3 a, Vec3 b, float t, float p);

 protected:
  void PlaceShadow(Vec3 ground, float size);

 private:
  Routine Fly(Vec3 from, Vec3 to, float delay);
  void RemoveShadow();
};

#pragma once

#include "engine/scene/Component.h"

// An `ObjectShaker` shakes its object, within bounds, around the place where the object first stood.
class ObjectShaker : public Component {
 public:
  Vec2 Min{-0.5f, -0.5f}, Max{0.5f, 0.5f};
  Vec3 OriginalPos;
  float Duration = 0, Amount = 0;
  float AddX = 0, AddY = 0;  // These add room beyond the bounds, to both sides and at the top.
  bool Playing = false;
  FIELDS(Min, Max)

  void Play(float duration, float amount, float addX, float addY);

 protected:
  void OnFirstFrame() override;
  void OnFrame() override;
};

// A `RotateObject` turns its object slowly about its upright axis.
class RotateObject : public Component {
 public:
  bool rotate = true;
  FIELDS(rotate)

 protected:
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  float angle_ = 0;
  Vec3 scale_;
};

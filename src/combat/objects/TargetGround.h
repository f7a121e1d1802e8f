#pragma once

#include "engine/scene/Component.h"

class BaseObject;
class Ellipse;

// The ring on the ground under an enemy that the squad aims at. It closes in as it appears, and widens as it goes.
class TargetGround : public Component {
 public:
  static constexpr float EllipseHeightRate = 0.40666667f;

  float RadiusSize = 1;
  FIELDS(RadiusSize)

  Ref<Ellipse> MyEllipse;
  LifeRef<Object> Follow;
  float Radius = 1;

  static TargetGround* Create();
  void Set(const BaseObject* target, float add);
  void Spawn(const BaseObject* target, float duration);
  void Despawn(float duration);
  void RemovePooly();

  // This is how much wider than its radius it is drawn.
  float Add() const { return add_; }
  void Add(float add);

  void SetPos(float x, float y) { Host().Position({x, y}); }
  void SetFollow(Object* follow) { Follow = follow; }
  void UpdateFollow();

 protected:
  void OnWake() override;

 private:
  void OnLateFrame() override { UpdateFollow(); }
  float Widest() const;
  void Draw();

  float add_ = 0;
};

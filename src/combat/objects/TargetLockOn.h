#pragma once

#include "engine/scene/Component.h"

class BaseObject;
class SpriteRenderer;

// The mark on whoever a strike is coming for. It closes in on the middle of its target.
class TargetLockOn : public Component {
 public:
  Ref<SpriteRenderer> Sprite;
  FIELDS(Sprite)

  LifeRef<Object> Follow;
  Vec3 Offset;

  static TargetLockOn* Create();
  void Set(const BaseObject* target);
  void Spawn(const BaseObject* target, float duration);
  void Despawn(float duration);
  void RemovePooly();

  float Alpha() const;
  void Alpha(float alpha);

  void SetPos(float x, float y) { Host().Position({x, y}); }
  void SetFollow(Object* follow) { Follow = follow; }
  void UpdateFollow();

 private:
  void OnLateFrame() override { UpdateFollow(); }
};

#pragma once

#include "engine/scene/Component.h"

class SpriteRenderer;

// The dark spot on the ground below a character or anything that flies.
class Shadow : public Component {
 public:
  static constexpr float Diameter = 1.5f;  // A shadow of size 1 is this many map units wide.

  Ref<SpriteRenderer> Sprite;
  Ref<Object> Follow;
  Vec3 Size{1, 1, 1};
  float Height = 0;  // What casts the shadow is this high above it.
  FIELDS(Height)

  // Without a parent it lies among the objects of the world.
  static Shadow* Create(Vec3 size, Vec3 pos, Object* parent = nullptr);
  static Shadow* CreateFollow(Vec3 size, Vec3 pos, Object* follow);
  void Set(Vec3 size, Vec3 pos);
  void Remove();

  void SetFollow(Object* follow) { Follow = follow; }
  void SetAlpha(float alpha);
  void SetSize(Vec3 size);
  void SetPos(float x, float y);
  void UpdateFollow();
  void UpdateHeight();

 protected:
  void OnWake() override;

 private:
  void OnLateFrame() override { UpdateFollow(); }

  Vec3 CachedPos;
  float CachedHeight = 0;
};

#pragma once

#include "core/object/SimpleObj.h"

class BaseChar;
class SpriteRenderer;
struct ShellInfo;

// A casing or an empty magazine: it leaves the gun, lands with a sound and lies there for a second.
class BulletShell : public SimplePoolObj {
 public:
  // It leaves from `offset` beside `node`. A row without a type gives null.
  static BulletShell* CreateShell(BaseChar* owner, const ShellInfo* data, Object* node, Vec3 offset, int sortingOrder);
  void Init(BaseChar* owner, const ShellInfo* data, Object* node, Vec3 offset);
  void Bounce() { StartRoutine(Bounce_()); }
  void Drop() { StartRoutine(Drop_()); }
  void PlaySound() const;
  // Casings fall more slowly where there is less gravity.
  static float SpeedRatio();

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;
  void Remove() override;

 protected:
  void OnAwake() override;

 private:
  Routine Appear();
  Routine Bounce_();
  Routine Drop_();
  Routine Land(Vec2 dir, float spin);
  void Spin(float degrees);

  Ref<SpriteRenderer> Sprite;
  LifeRef<BaseChar> Owner;
  LifeRef<Object> Node;
  Vec3 Offset;
  const ShellInfo* Data = nullptr;
  // These keep where the gun and the shooter's feet were last seen, since he may be gone before a late casing leaves.
  Vec3 from_, ground_;
};

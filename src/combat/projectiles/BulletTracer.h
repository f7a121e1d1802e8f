#pragma once

#include "data/enums/Items.h"
#include "engine/scene/Component.h"

class Projectile;
class Trail;

// The streak behind a projectile. It stays a moment longer than that, and fades.
class BulletTracer : public Component {
 public:
  LifeRef<Projectile> Owner;

  static BulletTracer* Create(Projectile& owner, eTracerType type);
  void Set(Projectile& owner, eTracerType type);
  // Its projectile calls this whenever it has moved.
  void Follow();
  void Despawn();
  void Remove();

  float Alpha() const;
  void Alpha(float alpha);

 protected:
  void OnWake() override;

 private:
  Ref<::Trail> Trail;
};

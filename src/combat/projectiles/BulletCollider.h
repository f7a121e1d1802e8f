#pragma once

#include <functional>
#include <optional>

#include "core/object/BaseObject.h"

class BaseChar;
class Projectile;

struct DamageResult {
  int Damage = 1;
  eHitType HitType = eHitType::BodyT;
};

// The hit box of one part of a character's body. It decides whether a projectile that touches it counts, and how much
// damage that does.
class BulletCollider : public Component {
 public:
  using Handler = std::function<void(Projectile* p, int damage, eHitType hitType)>;

  Handler EventDamage;
  Ref<Trigger> Col;
  eHitType HitType = eHitType::BodyT;
  LifeRef<BaseChar> Owner;

  static BulletCollider* Create(Object* parent, Vec3 pos, Vec2 size);
  // This form is an upright capsule that stands on its parent.
  static BulletCollider* Create(Object* parent, float radius, float height);
  void Init(Handler handler, eHitType hitType, BaseChar* owner);
  void Remove();
  bool Valid() const { return Owner; }

  // Offers one hit, and answers whether it counted.
  bool OnEnter(Projectile* p);
  // The dead and the invincible take no damage.
  std::optional<DamageResult> OnDamage(Projectile* p) const;
  DamageResult CalDamage(BaseChar& target, Projectile& p) const;

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;

 private:
  void OnExplosion(Projectile& p);
  bool IsShielded(const Projectile& blow) const;
};

/*
 * Turns a projectile's touch on one part of a body into a blast, a block or counted damage.
 * OnTriggerEnter drops the shots of allies and picks one of these three paths. A counted hit runs
 * from OnEnter through OnDamage to CalDamage, and the result goes to the handler that was given to
 * Init. Until Init has set an owner, touches have no effect.
 */
#include "combat/projectiles/BulletCollider.h"

#include "combat/character/BaseChar.h"
#include "combat/character/Shield.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Fighting.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BulletCollider);

namespace {

BulletCollider* Make(Object* parent, Vec3 pos) {
  BulletCollider* const made = ObjectPool::SpawnInstantiate<BulletCollider>(pos, parent);
  if (made) made->Col = made->Get<Trigger>();
  return made;
}

// For the head, a weapon rate of 2, a projectile bonus of 0.5 and a target defense of 0.3 give
// 2.2. The projectile must have its weapon row here.
float BodyPartRate(eHitType hitType, const BaseChar& target, const Projectile& p) {
  const WeaponInfo& weapon = *p.WeaponData;
  switch (hitType) {
    case eHitType::Head:
      return weapon.HeadDmgRate + p.HeadShotDamage - target.GetHeadShotDefense();
    case eHitType::BodyB:
      return weapon.LowerBodyDmgRate + p.LowerBodyDamage;
    default:
      return weapon.UpperBodyDmgRate;
  }
}

}  // namespace

BulletCollider* BulletCollider::Create(Object* parent, Vec3 pos, Vec2 size) {
  BulletCollider* const made = Make(parent, pos);
  if (made) made->Col->Box({}, size);
  return made;
}

BulletCollider* BulletCollider::Create(Object* parent, float radius, float height) {
  BulletCollider* const made = Make(parent, {});
  // The capsule is placed by its middle, so one with a height of 2 is raised by 1.
  if (made) made->Col->Capsule({0, height / 2}, radius, height);
  return made;
}

void BulletCollider::Init(Handler handler, eHitType hitType, BaseChar* owner) {
  EventDamage = std::move(handler);
  HitType = hitType;
  Owner = owner;
}

void BulletCollider::Remove() { Host().DestroyNow(); }

void BulletCollider::OnTriggerEnter(Trigger&, Trigger& other) {
  Projectile* const p = Valid() ? Projectile::Of(other) : nullptr;
  if (!p || GameUtil::ConfirmAlly(p->Camp(), Owner->Camp())) return;
  // The explosion test comes first, so an explosive blow isn't tested against the shield.
  if (p->IsExplosion())
    OnExplosion(*p);
  else if (p->IsMelee() && IsShielded(*p))
    Owner->OnBlock(p);
  else
    OnEnter(p);
}

void BulletCollider::OnExplosion(Projectile& p) {
  // The projectile may be removed by the time the blast is done, and then it must neither show the
  // effect nor fire its next shot.
  if (!p.Explode(Owner) || p.Removed) return;
  p.PlayExplosionEff();
  ObjectManager::Inst().FireProjectile(p, p.ExAddFireData);
  if (p.Piercing() <= 0) p.Remove();
}

// A blow appears right at its victim, and so never passes the shield. What counts is whether that is between the two.
bool BulletCollider::IsShielded(const Projectile& blow) const {
  if (!blow.Owner || !Owner->Shield || Owner->GetBlockPoint() <= 0) return false;
  const Vec2 from = blow.Owner->Center(), way = Vec2(Owner->Center()) - from;
  std::array<ColliderTree::Hit, 32> room;
  // The ray ends at the victim's center, so a shield that is wholly behind him isn't found.
  return std::ranges::any_of(Trigger::All().Cast(from, way.Normalized(), way.Length(), Layers::Only("HitBox"), room),
                             [this](const ColliderTree::Hit& hit) {
                               const Shield* const shield = hit.Who->Get<Shield>();
                               return shield && shield->EqualsOwner(Owner);
                             });
}

bool BulletCollider::OnEnter(Projectile* p) {
  if (!p || p->Removed || !Valid()) return false;
  // OnEnter can also be called directly, without the tests of OnTriggerEnter, so the camp is
  // compared here too.
  if (GameUtil::ConfirmAlly(p->Camp(), Owner->Camp()) || p->IsDamaged(Owner)) return false;
  if (const std::string& tag = Owner->Trans().Tag(); tag != "char" && tag != "main") return false;
  const std::optional<DamageResult> result = OnDamage(p);
  if (result) EventDamage(p, result->Damage, result->HitType);
  return result.has_value();
}

std::optional<DamageResult> BulletCollider::OnDamage(Projectile* p) const {
  if (!Owner || !Owner->IsLive() || Owner->IsInvincible()) return {};
  return CalDamage(*Owner, *p);
}

DamageResult BulletCollider::CalDamage(BaseChar& target, Projectile& p) const {
  // Blows and blasts count as body hits whichever box they touch, so a head box doesn't give them
  // the head rate.
  const eHitType hitType = p.IsMelee() || p.IsExplosion() ? eHitType::BodyT : HitType;
  float damage = BodyPartRate(hitType, target, p) * static_cast<float>(p.GetDamage(target.Trans().Position()));
  damage *= target.CalAdjustDamage(p);
  damage *= 1 - target.GetDefense();
  damage *= 1 + target.GetDamageReduction();
  // Fractions are dropped, but a counted hit does at least 1: 49.5 becomes 49, and 0.4 becomes 1.
  return {std::max(1, static_cast<int>(std::floor(damage))), hitType};
}

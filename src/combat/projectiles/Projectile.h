#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "combat/character/CharTypes.h"
#include "core/object/BaseObject.h"
#include "data/enums/Options.h"
#include "data/weapons/ProjectileInfo.h"
#include "save/combat/FireParams.h"

class BaseChar;
class BulletResourceUtil;
class BulletTracer;
class ObjectCollider;
class Shadow;
class SortingGroup;
class Trigger;
struct ItemInfo;

// Anything that a shot puts into the world: a bullet, a grenade, a blow, a burning patch, a heal. Its row decides
// whether it flies, stands or heals, and what it does when it hits.
//
// A shot outlives its shooter. So `Owner` may be absent at any time, and what hits need to know of him is asked here.
class Projectile : public BaseObject {
 public:
  const WeaponInfo* WeaponData = nullptr;
  const FireInfo* FireData = nullptr;
  const ProjectileInfo* ProjectileData = nullptr;
  LifeRef<BaseChar> Owner;
  LifeRef<BaseObject> Target;
  const ItemInfo* BulletData = nullptr;  // These are the rounds that were loaded, if the gun takes any.
  int Damage = 0, DotDmg = 0;
  Vec3 Dir;
  float Control = 0, AimPenalty = 0;
  float Speed = DefaultSpeed, SpeedRatio = 1;
  int PiercingRemain = 0;
  float HeadShotDamage = 0, LowerBodyDamage = 0;
  float GroundHeight = 0;
  // These are the shots that it fires itself: on its way, when its explosion hits somebody, and at its end.
  std::optional<FireProjectileData> AddFireData, ExAddFireData, EndAddFireData;
  FireParams Params;

  // The map's extent with a margin.
  inline static ::Rect Area;
  static void SetArea(const ::Rect& area);

  // Answers the projectile that a trigger belongs to, or null if it is none or has already been removed.
  static Projectile* Of(const Trigger& trigger);

  using BaseObject::Init;
  virtual void Init(const FireParams& p);
  Projectile* SetHeight(float height);
  virtual void Play(bool sorting);
  // Ends its life with all that belongs to that: explosion, last shots and effects. `Remove` has none of them.
  virtual void EndMove();
  void Remove() override;

  // A character calls this after it has taken the damage.
  virtual void Hit(BaseObject* target);
  virtual void Hit(const ObjectCollider& blocker);
  virtual bool IsDamaged(const BaseObject* target) const;
  virtual Vec3 GetKnockbackDir(const BaseObject* target) const;
  int GetDamage(Vec3 targetPos) const;
  void OnHitEffect(const BaseObject* target, int sortingOrder, bool dead = false, bool blood = false);
  // Offers the hit to everybody within reach of the blast and to `touched`. Answers whether it hurt anybody.
  bool Explode(BaseChar* touched);
  void PlayExplosionEff();

  eMonsterCamp Camp() const { return Params.Shooter ? Params.Shooter->Camp : eMonsterCamp::None; }
  // Answers the shooter's bonus for a stat. When he is gone, only those that hits ask for are remembered.
  float GetValue(eOptionType optionType, IgnoreValues ignoreValues = {}) const;

  Vec3 GetPos() const;
  virtual Vec3 GroundPos() const { return Trans().Position() - Vec3(0, GroundHeight); }
  float MovePower() const { return Speed + Accel; }
  // Its reach is drawn anew at each call, since a shot with a shaky aim has no exact one.
  float Distance() const;
  float ExploRange() const;
  int SortingOrder() const;

  eProjectileType ProjectileType() const {
    return ProjectileData ? ProjectileData->ProjectileType : eProjectileType::Normal;
  }
  eProjectileMoveType MoveType() const {
    return ProjectileData ? ProjectileData->MoveType : eProjectileMoveType::Straight;
  }
  int Piercing() const { return ProjectileData ? ProjectileData->Piercing() : 0; }
  bool IsMelee() const { return ProjectileType() == eProjectileType::Melee; }
  bool IsGround() const { return ProjectileType() == eProjectileType::Ground; }
  bool IsGrenade() const { return false; }
  bool IsExplosion() const { return ProjectileData && ProjectileData->IsExplosion; }
  bool IsFireProjectile() const { return ProjectileData && ProjectileData->IsFireProjectile; }
  bool IsExFireProjectile() const { return ProjectileData && ProjectileData->IsExFireProjectile; }
  bool IsEndFireProjectile() const { return ProjectileData && ProjectileData->IsEndFireProjectile; }

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

  // Answers a point of the arc from `a` to `b`, which rises by `heightRate` of the way's horizontal part.
  static Vec3 Lerp(Vec3 a, Vec3 b, float t, float heightRate);

 protected:
  static constexpr float DefaultSpeed = 10;

  void OnAwake() override;
  virtual void ResetData();
  virtual void InitData();
  virtual void InitMove();
  virtual void UpdateMove(float /*elapsed*/, float /*duration*/) {}
  virtual void Heal();
  virtual void SetAlpha(float /*alpha*/) {}
  virtual void RemoveObj();
  virtual Routine Melee_();
  virtual Routine UpdateFire_();

  // Turns it to where it flies, unless it has a picture that must stay upright.
  void Face();
  // Spins it, and answers false for one that doesn't spin.
  bool UpdatRotate();
  void UpdateMoveShadow();

  Vec3 From;
  // These three describe the way of its shadow.
  Vec3 GroundDir, GroundFrom, GroundTo;
  float Accel = 0, CurDistance = 0;
  float AddRange = 0;  // The shooter's extra range is in hundredths of a map unit.
  bool FixDir = false;
  Ref<Shadow> MyShadow;

 private:
  void InitAim();
  void InitResource();
  void InitAddFire();
  void InitTracer();
  void StartSweep();
  void OnStep() override;
  void Move_();
  void UpdateSorting();
  bool CheckDistance() const;
  void UpdateAccel(float elapsed);
  bool HasOffset() const;
  Routine Fire_(float time);

  void KnockBack(BaseChar& target) const;
  void AddDamaged(const BaseObject& target);
  Routine RemoveDamagedObj_(int id);
  void OnEndEffect(int sortingOrder);

  bool flying_ = false;
  float elapsed_ = 0, duration_ = 0;  // Both are seconds of the flight.
  int AddOrder = 0;
  eTracerType TracerType = eTracerType::None;
  LifeRef<Object> Resource;
  LifeRef<Trigger> ResourceCol;
  LifeRef<BulletResourceUtil> ResourceUtil;
  LifeRef<BulletTracer> Tracer;
  std::vector<int> DamagedOjbs;
  Ref<SortingGroup> SG;
  std::vector<Ref<SortingGroup>> ChildSGList;
};

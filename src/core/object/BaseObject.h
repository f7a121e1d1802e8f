#pragma once

#include "core/math/Bounds.h"
#include "core/object/SimpleObj.h"
#include "engine/base/Enumeration.h"

class Projectile;

ENUMERATION(eObjectType, Object, Leader, Member, Drone, Enemy, Survivor, Soldier, AirObject)
ENUMERATION(eHitType, Head, BodyT, BodyB)

// `BaseObject` is what all objects of the game world have in common, so that fights, targets and interactions can treat
// them alike. Only the object itself writes its fields.
class BaseObject : public SimplePoolObj {
 public:
  bool Removed = false;
  bool Removing = false;  // The object will be removed after a delay.
  Vec3 LocalCenter, LocalTop;
  ::Rect Rect;  // The object covers this area around its position.
  bool IsActive = true;
  FIELDS(LocalCenter, LocalTop, Rect)

  bool IsValid() const { return !Removed && !Removing; }
  Vec3 Center() const { return Trans().Position() + LocalCenter; }
  Vec3 Top() const { return Trans().Position() + LocalTop; }

  void Remove() override;
  void DelayRemove(float delay) override;

  virtual eObjectType ObjectType() const { return eObjectType::Object; }
  virtual bool IsPC() const { return false; }
  virtual Vec3 InteractionUIOffset() const { return {}; }
  virtual float Scale() const { return 1; }
  virtual float Radius() const { return 0.5f; }
  virtual float Height() const { return 1; }
  virtual float ShadowScale() const { return 1; }
  virtual ::Bounds Bounds() const;
  virtual bool IsTargetable() const { return false; }
  virtual bool IsLive() const { return true; }
  virtual bool UseBlood() const { return false; }

  // `Init` begins each life of the object: it runs on waking, and whoever spawns the object again calls it.
  virtual void Init();
  // `SetActive` returns whether `active` differs from `IsActive`; the scene object's own flag isn't consulted for that.
  virtual bool SetActive(bool active);
  virtual void SetParent(Object* parent) { Trans().Parent(parent); }
  virtual void SetPos(Vec3 pos) { Trans().Position(pos); }
  virtual void SetLocalPos(Vec3 pos) { Trans().LocalPosition(pos); }
  virtual void SetRot(float rot);
  virtual void SetScale(float scale) { Trans().LocalScale(scale); }
  virtual float GetScale() const { return Trans().LocalScale().z; }
  virtual void SetFlip(bool /*flip*/) {}

  // `OnDamage` returns whether the hit was taken.
  virtual bool OnDamage(BaseObject* /*attacker*/, Projectile* /*p*/, int /*damage*/, eHitType /*hitType*/,
                        bool /*grenade*/ = false) {
    return false;
  }
  virtual void OnHited(BaseObject* /*hited*/) {}
  // These are called when the squad's leader begins and ceases to aim at this object.
  virtual void OnTarget() {}
  virtual void OffTarget() {}

 protected:
  void OnAwake() override;
};

#pragma once

#include "units/enemy/HeliChar.h"

struct TacticalInfo;

// `TeamTactical` is the base of units that the player calls in. One keeps to the left of the leader, fights whatever
// foe is on the screen, and flies off when its time is up. Nothing can hurt it.
class TeamTactical : public HeliChar {
 public:
  const TacticalInfo* TacticalData = nullptr;
  bool IsDespawn = false;  // Its time is up, and it is leaving.

  using HeliChar::SetByData;
  void SetByData(const MonsterInfo& data, const TacticalInfo& tacticalData, int upgrade, Vec3 pos);

  eObjectType ObjectType() const override { return eObjectType::AirObject; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsEnemy() const override { return false; }
  bool IsTargetable() const override { return false; }

  // This moves `to`, which starts where the unit is, to where it should be; `checkLen` tells how near is near enough.
  virtual void CalTo(float& checkLen, Vec2& to) const;

  float MovePower(float distance) const override { return distance; }  // It keeps its own speed for longer.

  void UpdateState() override;
  bool FindTarget() override;

  using HeliChar::OnDamage;
  bool OnDamage(BaseObject*, Projectile*, int, eHitType, bool) override { return false; }
  void OnDie(BaseObject*, eHitType, bool, float) override {}
  void ReloadAI(bool) override {}
  void LoadCollider() override {}
  void LoadDialog() override {}
  void OnCameraIn() override {}
  void UpdateMapIcon() override {}

 private:
  void UpdateMove();
  Routine Leave(float delay);
};

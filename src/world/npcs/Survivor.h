#pragma once

#include "world/npcs/TalkingChar.h"

// Somebody who waits to be rescued, and whom monsters can hurt until then. Once the squad has heard him out he walks
// off the map for good.
class Survivor : public TalkingChar {
 public:
  eObjectType ObjectType() const override { return eObjectType::Survivor; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsTargetable() const override;
  bool lsChangedAnimCategory() override { return SetAnimCategory(eAnimCategory::SV); }
  void LoadDialog() override {}
  bool UseIdleMove() const override { return IsTargetable() && TalkingChar::UseIdleMove(); }  // not once he is leaving

  using TalkingChar::OnDamage;
  bool OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade = false) override;
  void EndInteraction() override;

 private:
  Routine Leave();
};

#pragma once

#include "engine/base/Curve.h"
#include "units/transports/Monster_PC_Aircraft.h"

// The tilt-rotor lands to take the squad on board. It never fights.
class Monster_PC_Osprey : public Monster_PC_Aircraft {
 public:
  Curve LandingCurve;
  FIELDS_AFTER(EnemyChar, LandingCurve)

  int AddOrder = 0;  // This takes it back among the things on the ground as it comes down.

  static Monster_PC_Osprey* Create();     // This is the squad's own, and null until that has been repaired.
  static Monster_PC_Osprey* CreateEMP();  // This one comes to anybody who calls.

  void PlayLanding(bool landing, bool now);  // Without `landing` it takes off.
  void TakeOff() override;

  float MixDuration() const override { return 1; }
  void SetSortingOrder(int order) override { Monster_PC_Aircraft::SetSortingOrder(order + AddOrder); }

  using Monster_PC_Aircraft::UpdateBattle;
  void UpdateBattle() override {}
  void UpdateTargetInfo() override {}
  void UpdateAim() override {}

 private:
  void SetBodyHeight(float height);
};

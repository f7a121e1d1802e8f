#pragma once

#include "units/enemy/GunTurn.h"

// A `Gunman` is a monster whose whole behaviour is the gunmen's turn. Each kind only states its habits.
class Gunman : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of its rolls, if it rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 protected:
  explicit Gunman(const GunHabits& habits) : turn_(*this, habits, &MoveCurve_1) {}

  GunTurn turn_;
};

#pragma once

#include "combat/projectiles/Projectile.h"

struct Curve;

// The projectile that every shot spawns. It adds the four ways of moving: straight, guided, thrown and falling.
class Bullet : public Projectile {
 public:
  // The bullet is set up but not yet started. A shot without a shooter or a projectile row gives null.
  static Bullet* Create(const FireParams& p);

 protected:
  void ResetData() override;
  void InitData() override;
  void InitMove() override;
  void UpdateMove(float elapsed, float duration) override;

 private:
  static constexpr float FindRange = 100;

  void InitDataThrow();
  void InitDataDrop();
  void InitMoveDrop();
  void Advance();
  void MoveStraight();
  void MoveGuided(float elapsed);
  void Steer(const BaseObject& target);
  void FindTarget();
  void MoveThrow(float share);
  void MoveDrop();

  double FindTime = 0;  // A guided bullet may next look for a target at this time.
  const ::Curve* Curve = nullptr;
  // A thrown one is compared with a level throw of the same length, which tells how high above its shadow it is.
  float SimulationHeight = 0;
  Vec3 SimulationTo;
};

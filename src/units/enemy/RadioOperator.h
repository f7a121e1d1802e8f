#pragma once

#include "units/enemy/Gunman.h"

// A `RadioOperator` is a rifleman who now and then calls for troops, shells or a strafing run instead of firing. Each
// kind only says which troops it calls.
class RadioOperator : public Gunman {
 public:
  bool UseCasting() const override { return true; }
  void InitAIBattle() override;
  void OnReady() override;
  void UpdateBattle(float, Vec3, Vec3) override;

 protected:
  RadioOperator() : Gunman({.RollChance = 33, .TauntChance = 30}) {}

  virtual std::string TroopsWeaponID() const = 0;

 private:
  void Call();

  SharedFire FireData_1, FireData_2, FireData_3;  // These are the shells, the troops and the strafing run.
  int MainFireCount = 0;                          // This counts the turns with the rifle since the last call.
};

#pragma once

#include "units/enemy/EnemyChar.h"

struct DroneStatInfo;

// `TeamDrone` is the base of the squad's two drones, which follow the leader and are nobody's target.
// Not built yet: how a drone follows and acts. No template carries this class, so the squad has no drones.
class TeamDrone : public EnemyChar {
 public:
  const DroneStatInfo* DroneData = nullptr;

  using EnemyChar::SetByData;
  void SetByData(const MonsterInfo& data, const DroneStatInfo& droneData, int upgrade, Vec3 pos) {
    DroneData = &droneData;
    SetByData(data, upgrade, pos);
  }

  int Upgrade() const { return Level(); }
  eObjectType ObjectType() const override { return eObjectType::Drone; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsEnemy() const override { return false; }
  bool IsMember() const override { return true; }
  bool IsTargetable() const override { return false; }

  virtual bool GetUseWeapon() const { return false; }
  virtual void PlayAction(bool /*loop*/) {}
};

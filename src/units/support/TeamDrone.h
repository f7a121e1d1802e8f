#pragma once

#include "units/enemy/EnemyChar.h"

struct DroneStatInfo;

// `TeamDrone` is the base of the squad's two drones, which follow the leader and are nobody's target. A drone neither
// idles nor fights as monsters do: each frame it takes a step towards its place, and then may attack.
class TeamDrone : public EnemyChar {
 public:
  const DroneStatInfo* DroneData = nullptr;

  using EnemyChar::SetByData;
  void SetByData(const MonsterInfo& data, const DroneStatInfo& droneData, int upgrade, Vec3 pos);

  int Upgrade() const { return Level(); }
  eObjectType ObjectType() const override { return eObjectType::Drone; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsEnemy() const override { return false; }
  bool IsMember() const override { return true; }
  bool IsTargetable() const override { return false; }

  bool IsMoveAble() const override;
  virtual void UpdateCheckFollow() {}  // This runs in place of a step while the drone is on a path or must not move.
  // These two move `to`, which starts where the drone is, to where it should be. A goal further off than `checkLen` is
  // reached along a path. The second is for formations in file.
  virtual void CalTo(float& checkLen, Vec2& to) const;
  virtual void CalFollowTo(float& checkLen, Vec2& to) const;
  virtual bool GetUseWeapon() const { return false; }
  virtual void UpdateAtk() {}
  virtual void PlayAction(bool /*loop*/) {}

  void UpdateState() override;
  void Look(Vec3 dir) override;
  float GetEtcValue(eOptionType optionType, IgnoreValues ignoreValues) const override;
  OptionList GetEtcOptions() const override;
  using EnemyChar::OnDamage;
  bool OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade = false) override;
  void OnCameraIn() override {}
  void ReloadAI(bool /*force*/) override {}
  void UpdateMapIcon() override {}

 private:
  void UpdateMove();
};

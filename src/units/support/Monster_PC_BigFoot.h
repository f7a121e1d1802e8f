#pragma once

#include "units/support/TeamDrone.h"

class TeamDialog;

// `Monster_PC_BigFoot` is the Mule, the armed drone that walks behind the squad. It shoots at the leader's target while
// the player holds fire, and like a member it goes down injured instead of dying.
class Monster_PC_BigFoot : public TeamDrone {
 public:
  static constexpr float MissileTime = 5;  // This many seconds of held fire lie between two salvos.

  bool UseWeapon = false;
  bool IsLook = false;  // It has turned the leader's way, because fire is held without a target.
  LifeRef<::TeamDialog> TeamDialog;
  Ref<Object> Node;  // The Wren flies here to mend it.
  bool UseMissile = false;
  SharedFire Missile;
  float MissileShootTime = 0;

  void OnReady() override;
  void UpdateItemData() override;
  void SetWeapon(const SharedItem& item) override;
  void LoadDialog() override;
  void DestoryAttached() override;
  void Remove() override;

  void UpdateState() override;
  Vec2 FollowPoint() const override;
  void UpdateCheckFollow() override;
  void CalFollowTo(float& checkLen, Vec2& to) const override;

  bool GetUseWeapon() const override { return UseWeapon; }
  void SetTarget(BaseObject* target) override;
  void UpdateAtk() override;
  float GetDamageBonus() const override;
  float GetDefense() const override;

  void OnDie(BaseObject*, eHitType, bool, float) override { PlayInjury(); }
  void SetInjuryType(eInjuryType type) override;
  void PlayInjury() override;
  bool OnRevive(float hpRate, float invincibleTime, float mixDuration) override;

 private:
  void ShareTarget(const BaseChar& leader);
  bool UpdateMissile();  // The answer tells whether a salvo has begun.
};

#pragma once

#include "units/squad/TeamChar.h"

// One of the player's characters who stands about as the body of an NPC. It is dressed as in the squad, but nothing
// that a member does or suffers happens to it.
class NPCTeam : public TeamChar {
 public:
  double UpdatePlayTime = 0;  // the game time at which it next fidgets

  void Init() override;
  void OnUpdate() override;
  void PlayRandIdle();
  void RandPlayTime();

  void LoadAimAxis(float) override {}
  void LoadCollider() override {}
  void LoadDialog() override {}
  void LoadShadow() override {}
  void UpdateAnimBase() override {}
  void UpdateLightPoint() override {}
  void UpdateStat(bool, bool) override {}
  void UpdateItemDurability() override {}
  void SetTarget(BaseObject*) override {}
  void ReloadAI(bool) override {}
  void Move(Vec2, float, bool, bool) override {}
  void OnCameraIn() override {}
  void OnDamage(Projectile*, int, eHitType) override {}
  bool OnDamage(BaseObject*, Projectile*, int, eHitType, bool) override { return false; }
  void OnDie(BaseObject*, eHitType, bool, float) override {}
  void RemoveMinimap() override {}
};

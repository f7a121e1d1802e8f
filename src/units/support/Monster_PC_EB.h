#pragma once

#include "units/support/TeamDrone.h"

class Monster_PC_BigFoot;

// `Monster_PC_EB` is the Wren, the unarmed drone that nothing can hit. It mends the Mule between fights. What it shows
// the squad as a scout are skills of its row, which the HUD and the monsters ask for.
class Monster_PC_EB : public TeamDrone {
 public:
  static constexpr float StartRepairRatio = 1;  // A repair begins when the Mule has less than this share of its health.

  LifeRef<Monster_PC_BigFoot> BigFoot;
  bool IsRepairing = false;
  int RepairValue = 0;  // A repair gives back this much health each second.

  void SetBigFoot(Monster_PC_BigFoot* walker);

  void UpdateState() override;
  void CalTo(float& checkLen, Vec2& to) const override;
  void PlayAction(bool loop) override;

  using TeamDrone::OnDamage;
  bool OnDamage(BaseObject*, Projectile*, int, eHitType, bool) override { return false; }
  bool Atk(bool) override { return false; }
  void AtkNow() override {}
  void OnDie(BaseObject*, eHitType, bool, float) override {}
  void LoadCollider() override {}
  void LoadDialog() override {}
  bool FindTarget() override { return false; }

 private:
  void UpdateBigFoot();
  bool IsBigFootLive() const;
  void StopRepair();
  Routine PlayRepair();
  Routine CheckRepair();
};

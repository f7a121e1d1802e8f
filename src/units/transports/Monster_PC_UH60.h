#pragma once

#include "engine/base/Curve.h"
#include "units/transports/Monster_PC_Aircraft.h"

class Rope;

// The helicopter hovers and takes the squad up by a rope. A gunner in its door fires at whatever stands below it.
class Monster_PC_UH60 : public Monster_PC_Aircraft {
 public:
  static constexpr float DoorOpenX = 0.55f, DoorCloseX = -0.1f;

  Curve DoorCurve;
  FIELDS_AFTER(EnemyChar, DoorCurve)

  Ref<Object> Door;  // The bone of the door goes where this object is.

  static Monster_PC_UH60* Create();  // This answers null until the squad has repaired it.

  void PlayOpen(bool open, bool now);
  void PlayRope(bool reverse);  // This lets a new rope down, or with `reverse` pulls it up. It goes with the map.
  Rope* MakeRope();             // This rope hangs already, and the caller removes it.
  void TakeOff() override;

  float MixDuration() const override { return 0.5f; }
  void SetupAnim(Object* root, const SkeletonInfo& data) override;

  using Monster_PC_Aircraft::UpdateBattle;
  void UpdateTargetInfo() override;
  void UpdateBattle(float targetLen, Vec3 targetPos, Vec3 targetDir) override;
  void UpdateAim() override;

 private:
  Rope* SpawnRope() const;

  LifeRef<Rope> rope_;  // This is the one that was let down last.
};

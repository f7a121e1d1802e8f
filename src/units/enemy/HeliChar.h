#pragma once

#include "units/enemy/EnemyChar.h"

// `HeliChar` is the base of characters that fly. Neither walls nor the edge of the map hold them, and they aim without
// turning round. Their templates have a path follower that flies, too.
class HeliChar : public EnemyChar {
 public:
  void Look(Vec3 dir) override;
  void UpdateAim() override;
  Vec3 CalulatorDir(Vec3 dir) const override { return dir; }
  void AdjustPos() override {}

  // This tests a firing arc: whether the angle from `targetDir` to `axis` lies strictly between the two bounds.
  static bool ContainsAngle(Vec3 targetDir, Vec3 axis, float angleMin, float angleMax);
};

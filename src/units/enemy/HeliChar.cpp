/*
 * Aims flying characters: along their way while they run, otherwise at their target, and where
 * Look points if they have none.
 */
#include "units/enemy/HeliChar.h"

#include "core/math/Geometry.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(HeliChar);

void HeliChar::Look(Vec3 dir) {
  if (!Target) SetAim(Vec2(dir).Normalized());
}

void HeliChar::UpdateAim() {
  constexpr float TooNearToAim = 0.1f;
  if (IsSturn() || !Target || !Aim || IsPlayRotateAim) return;
  const Vec3 toTarget = Target->Center() - AimAxis->Position();
  // This close to the axis a tiny movement would swing the aim round, so it stays as it was.
  if (toTarget.Length() >= TooNearToAim) SetAim(IsRun ? Vec3(MoveDir) : toTarget);
}

bool HeliChar::ContainsAngle(Vec3 targetDir, Vec3 axis, float angleMin, float angleMax) {
  const float angle = Util::GetAngle(targetDir, axis);
  return angleMin < angle && angle < angleMax;
}

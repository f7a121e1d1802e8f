/*
 * Works out camera shake from distance: full power up to the near range, then a linear fall
 * towards the far one, and none beyond.
 */
#include "data/weapons/ProjectileInfo.h"

#include "core/math/Geometry.h"

TABLE(ProjectileInfo);

float PROJECTILE_INFO::GetExCamPower(const ProjectileInfo& data, float distance) {
  const float near = Util::ConvertWP(data.ExCamRangeMin), far = Util::ConvertWP(data.ExCamRangeMax);
  if (data.ExCamDuration <= 0 || (distance >= near && distance > far)) return 0;
  if (distance <= near) return data.ExCamPowerMax;
  // Here `near < distance <= far` holds, so the divisor is above zero.
  return Lerp(data.ExCamPowerMax, data.ExCamPowerMin, (distance - near) / (far - near));
}

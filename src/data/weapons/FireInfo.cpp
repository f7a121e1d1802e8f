/*
 * Gathers the firing rows by `FireID` and works out from them the steps of a sequence, the
 * projectile of a row, and the angle and place at which a shot leaves.
 */
#include "data/weapons/FireInfo.h"

#include <algorithm>

#include "core/math/Geometry.h"
#include "data/weapons/ProjectileInfo.h"
#include "engine/base/Random.h"

TABLE(FireInfo);

static const RowIndex CacheDic(&FireInfo::FireID);

const FIRE_INFO::List& FIRE_INFO::Get(std::string_view id) { return CacheDic[id]; }

std::map<int, FIRE_INFO::List> FIRE_INFO::GetDic(std::string_view id) {
  std::map<int, List> steps;
  for (const FireInfo* const data : Get(id)) steps[data->Num()].push_back(data);
  return steps;
}

const ProjectileInfo* FIRE_INFO::GetProjectile(const FireInfo* data) {
  return data ? PROJECTILE_INFO::Get(data->ProjectileID()) : nullptr;
}

float FIRE_INFO::GetAngle(const FireInfo* data, float control, float aimPenalty) {
  if (!data) return 0;
  // The floor of -0.8 keeps the divisor at about 0.2 or more, so it can't reach zero. With `Angle`
  // 0, `AngleRand` 4, a penalty of 2 and control 0.5, the range is -6 / 1.5 to 6 / 1.5, or -4 to
  // 4.
  const float k = std::max(-0.8f, control) + 1, spread = data->AngleRand + aimPenalty;
  return Random::Range((data->Angle - spread) / k, (data->Angle + spread) / k);
}

Vec3 FIRE_INFO::GetLocation(const FireInfo& data, Vec3 dir) {
  // A location that is not fixed turns with `dir`.
  return data.IsFixLocation ? data.Location : Vec3(Extension::Rotate(Vec2(data.Location), Vec2(dir)));
}

/*
 * Declares the projectile table and the questions asked of its rows. `FIRE_INFO::GetProjectile`
 * finds a row by the id in a firing row, and the row's own columns can name further firing
 * sequences. An effect or sound column left empty means there is none, which the `Use` methods
 * test.
 */
#pragma once

#include "data/Accessor.h"
#include "data/enums/Firing.h"
#include "data/enums/Items.h"

// This table lists everything that flies or strikes. Ranges are hundredths of a map unit.
struct ProjectileInfo : Row {
  KEY(Text, ProjectileID);
  COLUMNS(eProjectileType, ProjectileType);
  COLUMNS(float, ProjectileDmgRate, KnockBack_Power, KnockBack_Time);
  COLUMNS(To<"template">, Resource);
  COLUMNS(float, Scale);
  COLUMNS(bool, IsFixedTracer);
  COLUMNS(eTracerType, TracerType);
  COLUMNS(bool, IsCollision, IsFireFixRotate);
  COLUMNS(float, Rotate);
  COLUMNS(bool, IsShadow);
  COLUMNS(float, ShadowScale);
  COLUMNS(eProjectileMoveType, MoveType);
  COLUMNS(float, ThrowHeight, Speed, Accel, AccelStartTime, AccelEndTime);
  COLUMNS(Int, Piercing);
  COLUMNS(bool, IsDistanceType);
  COLUMNS(Int, Distance);
  COLUMNS(float, Duration, GuidedStartTime, GuidedEndTime, GuidedAngle);
  COLUMNS(To<"template">, HitFX);
  COLUMNS(float, HitFXScale);
  COLUMNS(To<"sound">, HitSound);
  COLUMNS(To<"template">, BloodHitFx);
  COLUMNS(float, BloodHitFxScale);
  COLUMNS(To<"template">, EndFX);
  COLUMNS(float, EndFXScale);
  COLUMNS(To<"sound">, EndSound);
  COLUMNS(bool, IsFireCam);
  // `GetExCamPower` reads none of these; it works from the `ExCam` columns further down.
  COLUMNS(float, FireCamRangeMin, ExploCamRangeMax, ExploCamPowerMin, ExploCamPowerMax, ExploCamDuration);
  COLUMNS(bool, IsExplosion, IsExploVibration);
  COLUMNS(eVibrationType, VibrationType);
  COLUMNS(To<"template">, ExplosionFX);
  COLUMNS(To<"sound">, ExplosionSound);
  COLUMNS(float, ExplosionFXScale);
  COLUMNS(Int, ExploRangeMin, ExploRangeMax);
  COLUMNS(float, ExploDmgMin, ExploDmgMax);
  // Power runs against range: `ExCamPowerMax` belongs to `ExCamRangeMin` and `ExCamPowerMin` to
  // `ExCamRangeMax`. With ranges 500 and 1500, which are 5 and 15 map units, and powers 1 and 0.2,
  // a distance of 10 is halfway and gives 0.6. A duration of 0 or less turns the shake off.
  COLUMNS(float, ExCamRangeMin, ExCamRangeMax, ExCamPowerMin, ExCamPowerMax, ExCamDuration);
  COLUMNS(bool, IsFireProjectile);
  COLUMNS(float, FireTime);
  COLUMNS(bool, IsLoopFIre);
  // This column and the two like it below point to `FireInfo`, whose rows point back to
  // projectiles, so the data can form a loop.
  COLUMNS(To<"FireInfo.FireID">, AddFireID);
  COLUMNS(bool, IsExFireProjectile);
  COLUMNS(To<"FireInfo.FireID">, ExAddFireID);
  COLUMNS(bool, IsEndFireProjectile);
  COLUMNS(To<"FireInfo.FireID">, EndAddFireID);
  COLUMNS(bool, IsDeBuff);
  COLUMNS(To<"BuffInfo">, BuffID);
  // These columns are numbered from 1, not from 0.
  NUMBERED(1, 3, float, DeBuff, Value);
  COLUMNS(float, DotDmg, DeBuffDuration);
};

class ProjectileInfoTable final : public DataParser<ProjectileInfo> {};

class PROJECTILE_INFO : public Accessor<ProjectileInfoTable> {
 public:
  // The test looks at the column alone and not at `IsExplosion`, so a caller to whom that flag
  // matters has to check it too.
  static bool UseExplosionFX(const ProjectileInfo& data) { return !data.ExplosionFX.Empty(); }
  static bool UseExplosionSound(const ProjectileInfo& data) { return !data.ExplosionSound.Empty(); }
  static bool UseHitFX(const ProjectileInfo& data) { return !data.HitFX.Empty(); }
  static bool UseHitSound(const ProjectileInfo& data) { return !data.HitSound.Empty(); }
  static bool UseBloodHitFX(const ProjectileInfo& data) { return !data.BloodHitFx.Empty(); }
  static bool UseEndFX(const ProjectileInfo& data) { return !data.EndFX.Empty(); }
  static bool UseEndSound(const ProjectileInfo& data) { return !data.EndSound.Empty(); }

  // `GetExCamPower` tells how much an explosion at `distance` from the leader shakes the camera.
  static float GetExCamPower(const ProjectileInfo& data, float distance);
};

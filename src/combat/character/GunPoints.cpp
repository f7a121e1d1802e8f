/*
 * Ties each way of holding a gun to its rig points, the bones that carry parts, and the fields of
 * the weapon's row that place them. `All` holds the table and `Of` picks the entry by
 * `WeaponHandType`, so code that moves the parts can loop over `Mounts` without a case for each
 * grip.
 */
#include "combat/character/GunPoints.h"

#include "data/weapons/WeaponInfo.h"

std::span<const GunPoints> GunPoints::All() {
  using enum eCharPointType;
  // The table is static because `All` hands out a span and `Of` a pointer into it, and both must
  // outlive the call.
  static const GunPoints all[] = {
      {.Hand = eWeaponHandType::Gun_2H,
       .Gun = Gun1,
       .Shell = Shell1,
       .Laser = Laser_2H,
       .Light = Light_2H,
       .Muzzle = Muzzle_2H,
       .Mounts = {{Mag_2H, "2H_mag", &WeaponInfo::TuningMagPos},
                  {Grip_2H, "2H_grip", &WeaponInfo::TuningGripPos},
                  {GL_2H, "2H_gl", &WeaponInfo::TuningGLPos},
                  {Stock_2H, "2H_stock", &WeaponInfo::TuningStockPos},
                  {Laser_2H, "2H_laser", &WeaponInfo::TuningLaserPos},
                  {Light_2H, "2H_light", &WeaponInfo::TuningLightPos},
                  {Sight_2H, "2H_optic", &WeaponInfo::TuningSightPos},
                  {Muzzle_2H, "2H_silencer", &WeaponInfo::TuningMuzzlePos}}},
      {.Hand = eWeaponHandType::Gun_1H,
       .Gun = Gun2,
       .Shell = Shell2,
       .Laser = Laser_1H,
       .Light = Light_1H,
       .Muzzle = Muzzle_1H,
       .Mounts = {{Mag_1H, "1H_mag", &WeaponInfo::TuningMagPos},
                  {Grip_1H, "1H_grip", &WeaponInfo::TuningGripPos},
                  {Stock_1H, "1H_stock", &WeaponInfo::TuningStockPos},
                  {Laser_1H, "1H_laser", &WeaponInfo::TuningLaserPos},
                  {Light_1H, "1H_light", &WeaponInfo::TuningLightPos},
                  {Sight_1H, "1H_optic", &WeaponInfo::TuningSightPos},
                  {Muzzle_1H, "1H_silencer", &WeaponInfo::TuningMuzzlePos}}},
      {.Hand = eWeaponHandType::Gun_UH,
       .Gun = Gun3,
       .Shell = Shell3,
       .Laser = Laser_UH,
       .Light = Light_UH,
       .Muzzle = Muzzle_UH,
       .Mounts = {{Mag_UH, "UH_mag", &WeaponInfo::TuningMagPos},
                  {Laser_UH, "UH_laser", &WeaponInfo::TuningLaserPos},
                  {Light_UH, "UH_light", &WeaponInfo::TuningLightPos},
                  {Muzzle_UH, "UH_silencer", &WeaponInfo::TuningMuzzlePos}}},
  };
  return all;
}

// A null weapon matches no entry, so a caller that gets one may use the weapon without another
// check.
const GunPoints* GunPoints::Of(const WeaponInfo* weapon) {
  for (const GunPoints& gun : All())
    if (weapon && weapon->WeaponHandType == gun.Hand) return &gun;
  return nullptr;
}

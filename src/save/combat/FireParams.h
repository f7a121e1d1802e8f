#pragma once

#include <array>
#include <memory>
#include <optional>
#include <string>

#include "core/object/BaseObject.h"
#include "data/enums/Monsters.h"
#include "save/combat/FireData.h"

class BaseChar;

// `ShooterData` is what a shot remembers of its shooter, so that it still counts when he is gone.
struct ShooterData {
  static constexpr std::array HitOptions{
      eOptionType::ShieldDmgRate, eOptionType::VehicleDmgRate, eOptionType::FurryDmgRate, eOptionType::HumanDmgRate,
      eOptionType::WilderDmgRate, eOptionType::TitanDmgRate,   eOptionType::EliteDmgRate};

  eMonsterCamp Camp = eMonsterCamp::None;
  float Height = 0;
  float HeadShotDamage = 0, LowerBodyDamage = 0, AddRange = 0, ProjectileSpeed = 0;
  float StoppingPower = 0;  // The stopping power leaves out what the loaded rounds add.
  int Piercing = 0;
  std::array<float, HitOptions.size()> HitValues{};
};

// `FireParams` holds all that one shot takes with it. Shooter and target may be gone before it arrives.
struct FireParams {
  LifeRef<BaseChar> Owner;
  Vec3 Pos, Dir;
  int Damage = 0;
  float Control = 0, AimPenalty = 0;
  const WeaponInfo* WeaponData = nullptr;
  const FireInfo* FireData = nullptr;
  LifeRef<BaseObject> Target;
  float Height = 0;  // With a value above 0, the shot flies this high above the ground.
  std::string BulletID;
  eTracerType TracerType = eTracerType::None;
  bool FixDir = false;  // With `FixDir`, a falling shot comes along `DropDir`.
  Vec3 DropDir;
  eSpawnEffectType SpawnEffectType = eSpawnEffectType::CharAnim;
  bool UseRange = true;
  std::optional<ShooterData> Shooter;  // The projectile fills this in, and hands it on to the shots that it fires.
};

// `FireProjectileData` holds the shots that a projectile fires in turn, on its way or at its end.
struct FireProjectileData {
  std::map<int, FIRE_INFO::List> FireDic;
  int FireNum = 1;
  std::shared_ptr<const FireParams> ParentData;  // These are the parameters of the projectile that fires.

  static FireProjectileData Create(std::string_view fireID, std::shared_ptr<const FireParams> parentData) {
    return {FIRE_INFO::GetDic(fireID), 1, std::move(parentData)};
  }
  bool Valid() const { return !FireDic.empty(); }
  FIRE_INFO::List Fire() { return TakeShot(FireDic, FireNum); }
};

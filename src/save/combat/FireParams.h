#pragma once

#include <memory>
#include <string>

#include "core/object/BaseObject.h"
#include "save/combat/FireData.h"

class BaseChar;

// All that one shot takes with it. Shooter and target may be gone before it arrives.
struct FireParams {
  LifeRef<BaseChar> Owner;
  Vec3 Pos, Dir;
  int Damage = 0;
  float Control = 0, AimPenalty = 0;
  const WeaponInfo* WeaponData = nullptr;
  const FireInfo* FireData = nullptr;
  LifeRef<BaseObject> Target;
  float Height = 0;  // above 0: it flies that high above the ground
  std::string BulletID;
  eTracerType TracerType = eTracerType::None;
  bool FixDir = false;  // a falling one comes along `DropDir`
  Vec3 DropDir;
  eSpawnEffectType SpawnEffectType = eSpawnEffectType::CharAnim;
  bool UseRange = true;
};

// The shots that a projectile fires in turn, on its way or at its end.
struct FireProjectileData {
  std::map<int, FIRE_INFO::List> FireDic;
  int FireNum = 1;
  std::shared_ptr<const FireParams> ParentData;  // of the projectile

  static FireProjectileData Create(std::string_view fireID, std::shared_ptr<const FireParams> parentData) {
    return {FIRE_INFO::GetDic(fireID), 1, std::move(parentData)};
  }
  bool Valid() const { return !FireDic.empty(); }
  FIRE_INFO::List Fire() { return TakeShot(FireDic, FireNum); }
};

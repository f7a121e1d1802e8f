#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "combat/character/CharTypes.h"
#include "data/enums/Items.h"
#include "engine/base/Math.h"

struct WeaponInfo;

// `GunPoints` lists the points that a rig has for one way to hold a gun: in two hands, in one, or under the arm.
struct GunPoints {
  // A `Mount` is a bone that carries a part of the gun. The code moves it to where the weapon's row has that part.
  struct Mount {
    eCharPointType Point;
    std::string_view Bone;
    Vec2 WeaponInfo::* Pos;
  };

  eWeaponHandType Hand;
  eCharPointType Gun, Shell, Laser, Light, Muzzle;
  std::vector<Mount> Mounts;

  static std::span<const GunPoints> All();
  static const GunPoints* Of(const WeaponInfo* weapon);  // The answer is null for what takes no parts, such as a blade.
};

#pragma once

#include <cstdint>
#include <initializer_list>

#include "engine/base/Enumeration.h"

// The places on a character's rig that shots, casings, weapon parts and the shield are attached to.
ENUMERATION(eCharPointType, Root, Gun1, Gun2, Gun3, Gun4, Shoot1, Shoot2, Shoot3, Shoot4, Shell1, Shell2, Shell3,
            Shell4, Axis1, Axis2, Axis3, Axis4, Mag_2H, Grip_2H, GL_2H, Stock_2H, Laser_2H, Light_2H, Sight_2H,
            Muzzle_2H, Mag_1H, Grip_1H, Stock_1H, Laser_1H, Light_1H, Sight_1H, Muzzle_1H, Mag_UH, Laser_UH, Light_UH,
            Muzzle_UH, Shield, Float)

// A rig has up to four guns, numbered from 1, whose points follow each other in the enumeration.
constexpr int GunCount = 4;
constexpr eCharPointType OfGun(eCharPointType first, int gun) {
  return eCharPointType{static_cast<int>(first) + gun - 1};
}

// The reasons for which a character can be stunned. They are bits, and several may hold at once.
enum class eSturnFlag : uint8_t { None = 0, StatusEffect = 1, BrokenShield = 2 };

// The sources that a character's stats come from.
enum class eIgnoreValue : uint8_t {
  FireType,
  Equiped,
  Bullet,
  Buff,
  Formation,
  WeaponLv,
  NPCStat,
  Skill,
  Goal,
  Weather,
  Goliath
};

// The sources that a sum of stats leaves out: `GetValue(type, {eIgnoreValue::Buff, eIgnoreValue::Weather})`.
class IgnoreValues {
 public:
  constexpr IgnoreValues() = default;
  constexpr IgnoreValues(std::initializer_list<eIgnoreValue> sources) {
    for (const eIgnoreValue source : sources) bits_ |= Bit(source);
  }

  constexpr bool Contains(eIgnoreValue source) const { return bits_ & Bit(source); }

 private:
  static constexpr uint32_t Bit(eIgnoreValue source) { return 1u << static_cast<int>(source); }

  uint32_t bits_ = 0;
};

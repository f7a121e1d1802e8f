#pragma once

#include <string_view>

#include "core/object/BaseObject.h"

// What floats over a fight. Each call decides by itself whether the player wants to see it.
class EffectCtrl {
 public:
  static void Damage(const BaseObject& owner, Vec3 pos, Vec3 dir, int damage, int maxHP, eHitType hitType);
  static void Block(const BaseObject& owner, Vec3 shieldPos);
  static void Headshot(const BaseObject& owner);
  static void Heal(const BaseObject& owner, int heal);  // -1 for one that is whole again
  static void AddExp(const BaseObject* c, int exp);

  // Any text, from an offset to where its owner stands.
  static void Stamp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void MoveUp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void FallingDown(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void DamageUp(const BaseObject& owner, int damage, int maxHP, Color color);

  // An effect of the pool for as long as it says.
  static void Play(std::string_view effectName, Vec3 pos, Object* parent);
};

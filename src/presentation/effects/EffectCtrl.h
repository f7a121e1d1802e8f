#pragma once

#include <string_view>

#include "core/object/BaseObject.h"

// `EffectCtrl` shows the texts and effects that float over a fight. Each call checks by itself whether the player wants
// to see them.
class EffectCtrl {
 public:
  static void Damage(const BaseObject& owner, Vec3 pos, Vec3 dir, int damage, int maxHP, eHitType hitType);
  static void Block(const BaseObject& owner, Vec3 shieldPos);
  static void Headshot(const BaseObject& owner);
  static void Heal(const BaseObject& owner, int heal);  // A `heal` of -1 shows "MAX".
  static void AddExp(const BaseObject* c, int exp);

  // These show any text, starting at `offset` from where the owner stands.
  static void Stamp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void MoveUp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void FallingDown(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color);
  static void DamageUp(const BaseObject& owner, int damage, int maxHP, Color color);

  // `Play` spawns an effect of the pool for the play time that its template gives.
  static void Play(std::string_view effectName, Vec3 pos, Object* parent);
};

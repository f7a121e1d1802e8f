/*
 * Counts down an object's health and reports each hit that lands.
 */
#include "combat/character/HPComp.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(HPComp);

void HPComp::Init(int hp, std::function<void(bool)> callback) {
  HP = MaxHP = hp;
  Callback = std::move(callback);
}

bool HPComp::SetHP(int damage) {
  if (!IsLive()) return false;
  // A hit of 30 on 20 health leaves 0, not -10, and the callback then hears false.
  HP = std::max(0, HP - damage);
  if (Callback) Callback(IsLive());
  return true;
}

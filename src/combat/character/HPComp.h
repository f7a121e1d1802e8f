#pragma once

#include <functional>

#include "engine/scene/Component.h"

// An `HPComp` gives health to an object that is no character.
class HPComp : public Component {
 public:
  int HP = 100, MaxHP = 100;
  FIELDS(HP, MaxHP)

  std::function<void(bool live)> Callback;  // This is told of each hit, and whether the object has survived it.

  void Init(int hp, std::function<void(bool live)> callback);
  bool SetHP(int damage);  // This takes the damage off, and answers false if there was nothing left to take.
  bool IsLive() const { return HP > 0; }
};

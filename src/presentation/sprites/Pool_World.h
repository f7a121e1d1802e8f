#pragma once

#include "core/object/ObjectPool.h"
#include "core/object/PersistentSingleton.h"

// Holds the pool of everything that comes and goes in the world, and fills it. Both go with their scene.
class Pool_World : public PersistentSingleton<Pool_World> {
 public:
  Ref<ObjectPool> Pool;
  FIELDS(Pool)

  static void Create() {
    if (!IsValid()) Make("Pool_World");
  }

 protected:
  void OnAwake() override { Pool->Load(); }
};

#pragma once

#include "core/object/ObjectPool.h"
#include "core/object/PersistentSingleton.h"

// `Pool_World` holds the pool of everything that comes and goes in the world, and fills it. Holder and pool are
// destroyed with their scene.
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

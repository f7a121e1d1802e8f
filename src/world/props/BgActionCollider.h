#pragma once

#include "core/object/SimpleObj.h"

class BgItemObject;

// Tells a moving item that a character has walked into it.
class BgActionCollider : public SimplePoolObj {
 public:
  Ref<BgItemObject> Obj;

  static BgActionCollider* Create(BgItemObject& obj);
  void Remove() override { Host().DestroyNow(); }

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
};

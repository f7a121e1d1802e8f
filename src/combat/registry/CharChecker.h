#pragma once

#include "engine/scene/Component.h"

class BaseChar;

// Every character carries a `CharChecker`, a small trigger through which the searches of `CharManager` find it.
class CharChecker : public Component {
 public:
  LifeRef<BaseChar> Owner;

  static CharChecker* Create(BaseChar* owner);
  void Remove();
};

#pragma once

#include <vector>

#include "engine/scene/Component.h"

class BaseChar;
class Shape;

// Every character carries a `CharChecker`, a small trigger through which the searches of `CharManager` find it.
class CharChecker : public Component {
 public:
  LifeRef<BaseChar> Owner;

  static CharChecker* Create(BaseChar* owner);
  void Remove();

  // This answers who can be found in an area. It looks at `MostHits` checkers at most, the oldest first.
  static constexpr size_t MostHits = 32;
  static std::vector<BaseChar*> Probe(const Shape& area);
};

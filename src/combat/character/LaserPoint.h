#pragma once

#include "core/object/SimpleObj.h"

class CharGear;
class SpriteRenderer;

// A `LaserPoint` is the glow of a laser sight on the weapon in a character's hand.
class LaserPoint : public SimplePoolObj {
 public:
  Ref<SpriteRenderer> Sprite;
  FIELDS(Sprite)

  static LaserPoint* Create(CharGear* owner);  // The answer is null for a weapon that can't carry one.
  void SetColor(Color color);
};

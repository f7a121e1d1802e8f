#pragma once

#include "core/object/SimpleObj.h"

class CharGear;

// A `LightPoint` is the beam of a weapon light at night. It follows its bone from outside the character, so that it is
// not drawn as a part of the figure.
class LightPoint : public SimpleObj {
 public:
  Ref<Object> Owner;
  float Size = 4;
  FIELDS(Size)

  static LightPoint* Create(CharGear* owner);  // The answer is null for a weapon that can't carry one.
  void SetSize(float size) { Size = size; }
  void Remove() override;
  Vec2 Ahead() const;  // This is the way in which it shines, one unit long.

 private:
  void OnLateFrame() override;
};

#pragma once

#include "core/object/SimpleObj.h"

class SortingGroup;
class SpriteMask;

// The rope of the helicopter hangs down from its own position. It seems to run out because a mask hides less of it.
class Rope : public SimplePoolObj {
 public:
  static constexpr float Length = 4.2f;

  Ref<SpriteMask> Mask;  // Its height is how much of the rope is hidden.
  Ref<Object> Joint;     // This is the lower end.
  Ref<SortingGroup> SG;
  FIELDS(Mask, Joint, SG)

  void Init();
  void Make();              // This shows it hanging in full.
  void Play(bool reverse);  // This lets it down, or with `reverse` pulls it up.

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 private:
  void Hide(float length);
};

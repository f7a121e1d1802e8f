#pragma once

#include "engine/scene/ComponentClass.h"

class UiImage;
class UiRect;

// The mark of one stage in a row of results.
class UIItemResultStage : public Component {
 public:
  Ref<UiRect> MyRect;
  Ref<UiImage> Bg, Focus;
  FIELDS(MyRect, Bg, Focus)

  void Set(bool cleared);
  // The last mark lands on the row like a stamp, then takes `duration` to light up.
  void SetLast(bool last, float duration);
};

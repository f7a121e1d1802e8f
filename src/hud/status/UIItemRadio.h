#pragma once

#include "engine/scene/ComponentClass.h"

// The key that shows while a radio call waits, and answers it.
class UIItemRadio : public Component {
 public:
  OPERATIONS(OnClick)

  void UpdateRadio();
  void OnClick();
};

#pragma once

#include "hud/dialogs/BaseDialog.h"

class UiImage;

// A bar below an object that is as full as its owner says.
class GateDialog : public BaseDialog {
 public:
  Ref<UiImage> Bar;
  FIELDS(Bar)

  static GateDialog* Create(Object& owner);

  void SetValue(float cur, float max);
};

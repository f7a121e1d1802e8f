#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "presentation/windows/BaseUI.h"

// A `UIItemLanguage` is the button for one language.
class UIItemLanguage : public BaseUI {
 public:
  Ref<Label> Value;
  Ref<Button> Btn;
  FIELDS(Value, Btn)

  void Check(bool marked);
};

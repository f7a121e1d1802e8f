#pragma once

#include <vector>

#include "engine/ui/Button.h"
#include "presentation/windows/UIWindow.h"
#include "save/records/UserOption.h"

// This window asks how finely the game is to be drawn. A new player has to answer; later it opens over the game like
// any other window.
class UIWindowSpec : public UIWindow {
 public:
  Ref<Button> CloseBtn;
  std::vector<Ref<Object>> Chosen;  // These frame the present choice, from the plainest to the finest.
  FIELDS_AFTER(UIWindow, CloseBtn, Chosen)
  OPERATIONS_AFTER(UIWindow, OnLow, OnHigh, OnVeryHigh)

  void Show() override;
  void Close() override;

  void OnLow() { SelectSpec(eSpec::LOW); }
  void OnHigh() { SelectSpec(eSpec::HIGH); }
  void OnVeryHigh() { SelectSpec(eSpec::VERYHIGH); }
  void SelectSpec(eSpec spec);
};

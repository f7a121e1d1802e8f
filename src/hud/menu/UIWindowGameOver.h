#pragma once

#include "presentation/windows/UIWindow.h"

class Button;

// Offers the ways on after the leader has fallen. `WorldMain` carries out the one that is chosen.
class UIWindowGameOver : public UIWindow {
 public:
  Ref<UiRect> Default;
  Ref<UiRect> Tutorial;  // These choices replace the usual ones until the basecamp has been found.
  Ref<UiRect> Restart;   // The squad may stand up on the spot once between two sleeps.
  Ref<Button> OnlyWay;   // Going home loses more, so that key is lit only where there is no other.
  FIELDS_AFTER(UIWindow, Default, Tutorial, Restart, OnlyWay)
  OPERATIONS_AFTER(UIWindow, OnRestart, OnBasecamp, OnStarting, OnEventSkip)

  using UIWindow::Show;
  void Show() override;

  void OnRestart();
  void OnBasecamp();
  void OnStarting();
  void OnEventSkip();
};

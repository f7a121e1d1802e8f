/*
 * Turns touches into actions, checking `Gone` between them because a `Release` handler may remove
 * the button.
 */
#include "engine/ui/Button.h"

COMPONENT(Button);

void Button::OnTouchDown(Vec2 /*pixel*/) { Press(*this, true); }

void Button::OnTouchUp(bool clicked) {
  Release(*this, false);
  if (clicked && !Gone()) Click(*this);
}

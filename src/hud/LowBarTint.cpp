/*
 * Remembers the bar's tint on waking and swaps it by fill in each frame.
 */
#include "hud/LowBarTint.h"

#include "engine/ui/UiImage.h"

COMPONENT(LowBarTint);

void LowBarTint::OnWake() {
  bar_ = Get<UiImage>();
  usual_ = bar_->Tint;
}

void LowBarTint::OnLateFrame() { bar_->Tint = bar_->FillAmount < Below ? Tint : usual_; }

/*
 * Hangs a bar under its owner: 30 of 120 fills a quarter, and a `max` of zero counts as full.
 */
#include "hud/dialogs/GateDialog.h"

#include "engine/ui/UiImage.h"

COMPONENT(GateDialog);

GateDialog* GateDialog::Create(Object& owner) {
  GateDialog* const dialog = Spawn<GateDialog>();
  if (dialog) dialog->SetDialog(&owner, {0, -1});
  return dialog;
}

void GateDialog::SetValue(float cur, float max) {
  if (Bar) Bar->FillAmount = max > 0 ? cur / max : 1;
}

/*
 * Two images share the mark, and `Activate` shows one and hides the other. `IsActivated` keeps no
 * flag of its own but reads the state back from the image. Colour is separate: `SetMission` tints
 * both images at once, so switching between them later needs no new tint.
 */
#include "hud/dialogs/InteractionDialog.h"

#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "engine/ui/UiImage.h"
#include "world/interaction/InteractionObj.h"

COMPONENT(InteractionDialog);

InteractionDialog* InteractionDialog::Create(InteractionObj& obj, Vec3 offset, Vec3 uiOffset) {
  InteractionDialog* const mark = Spawn<InteractionDialog>();
  if (mark) mark->Set(obj, offset, uiOffset);
  return mark;
}

void InteractionDialog::Set(InteractionObj& obj, Vec3 offset, Vec3 uiOffset) {
  SetDialog(&obj.Host(), offset, uiOffset);
  Activate(false);
  SetMission(false);  // In its last life it may have marked a mission.
}

bool InteractionDialog::IsActivated() const { return Util::IsActive(Activated); }

void InteractionDialog::Activate(bool on) {
  Util::SetActive(Activated, on);
  Util::SetActive(Diactivated, !on);
}

void InteractionDialog::SetMission(bool on) {
  IsMission = on;
  UpdateColor();
}

void InteractionDialog::UpdateColor() {
  Activated->Tint = Diactivated->Tint = IsMission ? GameColor::Mission : GameColor::Interaction;
}

#pragma once

#include "hud/dialogs/BaseDialog.h"

class InteractionObj;
class UiImage;

// The mark over something that the squad can use. It grows while that is what the context button would act on.
class InteractionDialog : public BaseDialog {
 public:
  Ref<UiImage> Diactivated, Activated;
  FIELDS(Diactivated, Activated)
  bool IsMission = false;

  static InteractionDialog* Create(InteractionObj& obj, Vec3 offset, Vec3 uiOffset);

  void Set(InteractionObj& obj, Vec3 offset, Vec3 uiOffset);
  bool IsActivated() const;
  void Activate(bool on);
  void SetMission(bool on);
  void UpdateColor();
};

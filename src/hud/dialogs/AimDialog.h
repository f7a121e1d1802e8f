#pragma once

#include "hud/dialogs/BaseDialog.h"

class BaseChar;

// Two marks in front of the leader's gun show how far his shots may stray.
class AimDialog : public BaseDialog {
 public:
  Ref<UiRect> Side1, Side2;
  FIELDS(Side1, Side2)
  LifeRef<BaseChar> OwnerChar;
  float Value = 0;

  static AimDialog* Create(BaseChar& owner, bool isLeader = false);  // Only the leader's is shown.

  void Set(BaseChar* owner);
  void SetValue(float value) { Value = value; }

  void OnUpdate() override;

 private:
  void Sample();

  float scale_ = 1, control_ = 1;
};

#pragma once

#include "core/object/PersistentSingleton.h"
#include "engine/ui/Label.h"

// How long frames take, in a line over everything. Hidden until somebody wants to know.
class FPSDisplay : public PersistentSingleton<FPSDisplay> {
 public:
  static bool isEnabled() { return Inst().Host().Active(); }
  static void isEnabled(bool enabled) { Inst().Host().Active(enabled); }

 protected:
  void OnWake() override;
  void OnAwake() override;
  void OnFrame() override;

 private:
  Ref<Label> label_;
  float deltaTime_ = 0;  // smoothed
};

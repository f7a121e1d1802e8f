#pragma once

#include "core/object/PersistentSingleton.h"
#include "engine/ui/Label.h"

// `FPSDisplay` shows how long frames take, in a line over everything. It is hidden until it is enabled.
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
  float deltaTime_ = 0;  // The time is smoothed over several frames.
};

#pragma once

#include "engine/scene/Component.h"

// Runs the scene "Load", where the game starts and to which it returns whenever the save or a setting changes under it:
// whatever hangs on them is made anew.
class LoadMain : public Component {
 protected:
  void OnWake() override;
  void OnFirstFrame() override;

 private:
  static void ResetMain();
  static void InitMgr();
};

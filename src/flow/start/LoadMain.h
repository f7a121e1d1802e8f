#pragma once

#include "engine/scene/Component.h"

// `LoadMain` runs the scene "Load", where the game starts. The game returns there whenever the save is replaced or a
// setting changes, so that whatever depends on them is made anew.
class LoadMain : public Component {
 protected:
  void OnWake() override;
  void OnFirstFrame() override;

 private:
  static void ResetMain();
  static void InitMgr();
};

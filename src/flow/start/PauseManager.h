#pragma once

#include "core/object/Pause.h"

// `PauseManager` is the pause of the whole game, as `GameCtrl` uses it.
class PauseManager : public Pause {
 public:
  void Set(bool pause) override { Pause::Set(pause); }
};

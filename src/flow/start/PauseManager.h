#pragma once

#include "core/object/Pause.h"

// The pause of the whole game, as `GameCtrl` uses it.
class PauseManager : public Pause {
 public:
  void Set(bool pause) override { Pause::Set(pause); }
};

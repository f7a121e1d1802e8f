#pragma once

#include "engine/scene/ComponentClass.h"

// Plays an effect when something in its template happens: a button, a toggle that is switched on.
class SoundEvent : public Component {
 public:
  std::string ClipName;
  float Volume = 1;
  FIELDS(ClipName, Volume)
  OPERATIONS(OnPlay)

  void OnPlay();
  void OnPlay(bool toggle) {
    if (toggle) OnPlay();
  }
};

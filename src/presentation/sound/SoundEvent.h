#pragma once

#include "engine/scene/ComponentClass.h"

// A `SoundEvent` plays a sound effect when something happens in its template, such as a click or a toggle being
// switched on.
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

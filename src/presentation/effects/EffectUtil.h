#pragma once

#include "data/enums/Firing.h"
#include "engine/scene/Component.h"

// An `EffectUtil` in an effect's template says how that effect is played.
class EffectUtil : public Component {
 public:
  float PlayTime = 2;
  eFireBone FollowFireBone = eFireBone::None;  // The effect follows this bone of a character.
  bool IsUpdateDir = true, IsUpdateFlip = true;
  bool UseLowSpec = true;  // The effect is thinned out on weak devices.
  FIELDS(PlayTime, FollowFireBone, IsUpdateDir, IsUpdateFlip, UseLowSpec)
};

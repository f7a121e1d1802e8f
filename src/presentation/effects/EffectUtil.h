#pragma once

#include "data/enums/Firing.h"
#include "engine/scene/Component.h"

// How the effect whose template it stands on is played.
class EffectUtil : public Component {
 public:
  float PlayTime = 2;
  eFireBone FollowFireBone = eFireBone::None;  // what of a character it goes along with
  bool IsUpdateDir = true, IsUpdateFlip = true;
  bool UseLowSpec = true;  // thinned out on weak devices
  FIELDS(PlayTime, FollowFireBone, IsUpdateDir, IsUpdateFlip, UseLowSpec)
};

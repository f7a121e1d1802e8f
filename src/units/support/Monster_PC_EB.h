#pragma once

#include "units/support/TeamDrone.h"

class Monster_PC_BigFoot;

// `Monster_PC_EB` is the flying drone that scouts, and mends the walking one between fights.
// Not built yet: the repairs.
class Monster_PC_EB : public TeamDrone {
 public:
  void SetBigFoot(Monster_PC_BigFoot* /*walker*/) {}
};

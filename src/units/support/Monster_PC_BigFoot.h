#pragma once

#include "units/support/TeamDrone.h"

// `Monster_PC_BigFoot` is the armed drone that walks behind the squad.
// Not built yet: its weapons, its plate and its injury.
class Monster_PC_BigFoot : public TeamDrone {};

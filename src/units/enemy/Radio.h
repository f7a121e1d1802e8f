#pragma once

#include <vector>

#include "units/enemy/EnemyChar.h"

// These are the calls that officers make by radio. Each queues one step of four seconds, and the times count from its
// start.
namespace Radio {

// The handset is put into the caller's hand, where it stays hidden unless a clip shows it.
void HandOut(EnemyChar& caller);

PlayFireData& Call(EnemyChar& caller, const BaseChar::SharedFire& weapon, std::vector<float> fireTimes = {4});
void CallTroops(EnemyChar& caller, const BaseChar::SharedFire& troops);
// All shells of one call come down at the same slant.
void CallBombardment(EnemyChar& caller, const BaseChar::SharedFire& shells, std::vector<float> fireTimes);
void CallStrafingRun(EnemyChar& caller, const BaseChar::SharedFire& guns, float fireTime);
// This sends the aircraft of a strafing run after the shots that the step fires at that time.
void AddStrafer(PlayFireData& step, float fireTime);

}  // namespace Radio

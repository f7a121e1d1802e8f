/*
 * Chooses between salvo, charge and walk for a door on its way to the target. The caller keeps the
 * returned value and passes it back as `hasFired`.
 */
#include "units/trust/WalkingDoor.h"

#include "combat/character/PlayFireData.h"
#include "units/Odds.h"

using enum eAnimClipType;

void WalkingDoor::ComeFromAfar() { Chance(80) ? Charge() : Approach(30, 9); }

bool WalkingDoor::Advance(float range, bool hasFired, eAnimClipType salvoClip, float fireTime) {
  // Clearing the flag here means that a salvo, too, makes the next charge possible.
  const bool hasCharged = std::exchange(Action_Run, false);
  if (!hasFired && Chance(40)) {
    PlayWindUp(Action_01, Brace);
    PlayFireCount(FireData_1->FireCount(), salvoClip, FireData_1->FireRate(), true, FireData_1, true, {fireTime});
    PlayDelay(Brace);
    PlayClip(Reload_02, true);
    return true;
  }
  Action_Run = !hasCharged && TargetLen >= 5.5f && Chance(66);
  Action_Run ? Charge() : Approach(10, range - 0.5f);
  return false;
}

void WalkingDoor::Charge() { PlayClip(Atk6, true).SetMove(MoveCurve_1, TargetDir); }

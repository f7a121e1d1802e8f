#pragma once

#include "engine/base/Curve.h"
#include "units/enemy/EnemyChar.h"

// `WalkingDoor` is what Beadle and Verger share: how they come at a target that is still out of their reach.
class WalkingDoor : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of the charge, which hurts nobody.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

 protected:
  static constexpr float Brace = 0.25f;  // It stands this long before it fires.

  SharedFire FireData_1;    // This is the salvo that it fires on its way.
  bool Action_Run = false;  // Its last turn was a charge.

  void ComeFromAfar();
  // Within ten units it fires its salvo, charges, or walks into `range`, but does neither of the first two twice in a
  // row. The answer is true if it fired.
  bool Advance(float range, bool hasFired, eAnimClipType salvoClip, float fireTime);

 private:
  void Charge();
};

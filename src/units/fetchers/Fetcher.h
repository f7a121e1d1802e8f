#pragma once

#include "units/enemy/EnemyChar.h"

// `Fetcher` is what the Lantern's armed machines share: they close in to a range, and there they fire and step aside.
class Fetcher : public EnemyChar {
 public:
  void InitAIBattle() override;
  void PlayFirstAction(bool wait) override;

 protected:
  static constexpr float Brace = 0.25f;  // It stands this long before it fires.

  int Action_Count = 0;  // This counts the ordinary turns since the last special attack.

  // This opens a decision. It answers true once the machine stands free within `range` of its target.
  bool IsInPlace(float range) { return Ready() && !CloseIn(range); }

  // An ordinary turn takes a salvo out of the main weapon's magazine, and refills that when it is empty. It steps aside
  // `rest` seconds after the turn. Another `weapon` than the main one fires its whole salvo, whatever is left.
  void PlayMagazineTurn(const SharedFire& weapon, float rest);
  // A special attack plays `clip` for each of the weapon's shots, and then the machine resets its gear.
  struct Special {
    eAnimClipType Clip;
    float StepTime, FireTime;
    bool FitsClip;       // The clip is sped up or slowed down to the step's time.
    float Stride, Rest;  // It steps this far aside, this long after the time that the weapon's shots take.
  };
  void PlaySpecial(const SharedFire& weapon, const Special& how);

 private:
  int CurMagazine = 0;
};

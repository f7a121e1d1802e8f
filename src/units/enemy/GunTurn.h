#pragma once

#include "engine/base/Curve.h"
#include "units/enemy/EnemyChar.h"

// `GunHabits` is all that tells one kind of gunman from another. Chances are percentages, and times are seconds.
struct GunHabits {
  enum class eReload {
    Weapon,     // It counts its rounds and reloads as its weapon says. Only these gunmen jam and fumble.
    Machine,    // It counts its rounds and plays one clip to refill them.
    EveryTurn,  // It reloads after each salvo.
    Never
  };

  eReload Reload = eReload::Weapon;
  bool Learns = false;      // Jams, fumbles and taunts grow rarer from level 3 on, and end with level 6.
  bool IsComposed = false;  // It takes a jam without a word, and makes no noise over a fumbled reload.
  int RollChance = 0;       // A roll can come from the second turn on.
  float TauntChance = 0;
  int TurnsBeforeTaunt = 2;
  int TurnsAfterTaunt = 0;                               // The count of turns starts again from here after a taunt.
  float PauseBeforeRoll = 0.2f, PauseAfterRoll = 0.03f;  // Both pass before each salvo, with or without a roll.
  float RestBeforeStep = 1;                              // It stands this long after a turn before it steps aside.

  // Those who carry a rocket tube may roll or taunt in any turn but their first.
  static GunHabits OfRocketTube(eReload reload, float restBeforeStep) {
    return {.Reload = reload,
            .RollChance = 33,
            .TauntChance = 33,
            .TurnsBeforeTaunt = 1,
            .TurnsAfterTaunt = 1,
            .RestBeforeStep = restBeforeStep};
  }
};

// `GunTurn` is how gunmen fight. In each turn one stands, fires a salvo and steps aside; and at most one more thing
// happens in it: a reload, a roll, a taunt or a jam. A behaviour keeps a `GunTurn` as a member, and either leaves its
// whole decision to `Decide`, or calls `Ready` and `Play` with rules of its own in between.
class GunTurn {
 public:
  // Gunmen who roll name the curve of their template that gives the roll's speed.
  GunTurn(EnemyChar& gunman, const GunHabits& habits, const Curve* rollSpeed = nullptr)
      : gunman_(gunman), habits_(habits), rollSpeed_(rollSpeed) {}

  float Combat_Range = 0;  // This is the range of the weapon with which the fight began, in map units.

  void Reset();  // A behaviour calls this from `InitAIBattle`.
  void Decide();
  // This works like `EnemyChar::Ready`, and takes range and magazine from the weapon at the first decision.
  bool Ready(const FireData& weapon);
  void Play(const BaseChar::SharedFire& weapon, bool updateAim = false);

 private:
  enum class eExtra { None, Reload, FailedReload, Roll, ShortTaunt, LongTaunt, Jam };

  int TakeRounds(int wanted);
  eExtra DrawExtra(const FireData& weapon) const;
  float Delay_Time(eExtra extra) const;
  bool CountsRounds() const;
  void PlayRoll();
  void PlayJam(const BaseChar::SharedFire& weapon);
  void PlayTaunt(eAnimClipType clip);
  void PlayFailedReload(const FireData& weapon);
  void PlayReload(const BaseChar::SharedFire& weapon);

  EnemyChar& gunman_;
  const GunHabits habits_;
  const Curve* const rollSpeed_;

  BaseChar::SharedFire FireData_FireFail, FireData_ReloadFail;
  int Action_Count = 0;  // This counts the turns since the last roll or taunt.
  int CurMagazine = 0;
  int Reload_Count = 0;        // The reload clip plays this many times.
  float ExterAction_Rate = 0;  // The chances of jams, fumbles and taunts are multiplied by this.
};

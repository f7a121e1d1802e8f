/*
 * Radio calls become steps in the caller's queue, each pairing the walkie-talkie clip with a
 * weapon that fires at given times. `Call` builds the step, and the troop and strafing calls then
 * add an aircraft to the step it returns. A bombardment gets a slant instead.
 */
#include "units/enemy/Radio.h"

#include "combat/character/PlayFireData.h"
#include "units/Odds.h"

namespace {

constexpr float CallTime = 4;
constexpr float StraferDelay = 0.25f;

}  // namespace

void Radio::HandOut(EnemyChar& caller) {
  caller.SetAnimSprite(eSlotType::Radio, "radio", "Weapons");
  caller.EnableSlot(eSlotType::Radio, false);
}

PlayFireData& Radio::Call(EnemyChar& caller, const BaseChar::SharedFire& weapon, std::vector<float> fireTimes) {
  return caller.PlayFire(eAnimClipType::Walkie_Talkie, CallTime, true, weapon, false, std::move(fireTimes))
      .SetCasting(CallTime);
}

void Radio::CallTroops(EnemyChar& caller, const BaseChar::SharedFire& troops) {
  Call(caller, troops).SetSpawnAirObj(EnemyChar::CAS_AP_C17, EnemyChar::DIR_TOP_RIGHT, CallTime);
}

void Radio::CallBombardment(EnemyChar& caller, const BaseChar::SharedFire& shells, std::vector<float> fireTimes) {
  shells->SetDropData(DrawSlant());
  Call(caller, shells, std::move(fireTimes));
}

void Radio::CallStrafingRun(EnemyChar& caller, const BaseChar::SharedFire& guns, float fireTime) {
  AddStrafer(Call(caller, guns, {fireTime}), fireTime);
}

void Radio::AddStrafer(PlayFireData& step, float fireTime) {
  // A run that fires at 4 sends its aircraft at 4.25, just past the end of the call's own step.
  step.SetSpawnAirObj(EnemyChar::CAS_AP_A10, EnemyChar::DIR_BOTTOM_LEFT, fireTime + StraferDelay);
}

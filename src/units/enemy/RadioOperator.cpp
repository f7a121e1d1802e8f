/*
 * Rifle turns and radio calls share the fight, with `MainFireCount` deciding when a call is
 * allowed and chance deciding which.
 */
#include "units/enemy/RadioOperator.h"

#include "save/combat/FireData.h"
#include "units/Odds.h"
#include "units/enemy/Radio.h"

void RadioOperator::InitAIBattle() {
  Gunman::InitAIBattle();
  FireData_1 = Weapon("M54001-1");
  FireData_2 = Summons(TroopsWeaponID());
  FireData_3 = Weapon("M54001-3");
  MainFireCount = 0;
}

void RadioOperator::OnReady() {
  Radio::HandOut(*this);
  SetAnimSprite(eSlotType::Radio2, "radio", "Weapons");
}

void RadioOperator::UpdateBattle(float, Vec3, Vec3) {
  if (!turn_.Ready(*MainFireData)) return;
  // After one rifle turn a ready decision is a call half the time, and the reset in `Call` keeps
  // two calls from following each other directly.
  if (MainFireCount >= 1 && Chance(50)) return Call();
  if (CloseIn(turn_.Combat_Range)) return;
  turn_.Play(MainFireData, true);
  ++MainFireCount;
}

// Troops come only against the squad, or a fight with briars would fill the map with them.
void RadioOperator::Call() {
  MainFireCount = 0;
  PlayDelay(0.5f);
  // Against the squad the odds are 35% for troops and 32.5% for each of the others.
  if (Chance(35) && IsTargetPC())
    Radio::CallTroops(*this, FireData_2);
  else if (Chance(50))
    Radio::CallBombardment(*this, FireData_1, {2.5f, 3, 3.5f, 4});
  else
    Radio::CallStrafingRun(*this, FireData_3, 4);
}

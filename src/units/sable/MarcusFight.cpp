/*
 * The fight is a rota kept by three counters, from which `UpdateBattle` picks one thing to do when
 * he is ready. A phase comes first, then closing in, then a strike that is due, then the gun and
 * the heavy strokes. The virtual methods let a form change weapons, pace or calls without touching
 * that order.
 */
#include "units/sable/MarcusFight.h"

#include "combat/character/PlayFireData.h"
#include "units/enemy/Radio.h"

namespace {

// All his calls look alike, so a gesture before each tells the player what is coming.
constexpr eAnimClipType BracesGun = eAnimClipType::Action_01, SpreadsMantle = eAnimClipType::Action_02,
                        PointsUp = eAnimClipType::Action_03, DrawsLine = eAnimClipType::Action_04;
constexpr float GestureTime = 0.5f;
constexpr float StepLength = 2;

}  // namespace

void MarcusFight::InitAIBattle() {
  // The weapons are loaded through a virtual method, so this can't move to the constructor, where
  // no override would be reached.
  Arm();
  SPATK_Count = Action_Count = Atk_Count = 0;
}

void MarcusFight::Arm() {
  FireData_1 = Weapon("M64001-1");
  FireData_2 = Weapon("M64001-2");
  FireData_3 = Summons(Level() >= 10 ? "M64001-3Lv10" : "M64001-3");
  FireData_3_1 = Summons(Level() >= 10 ? "M64001-3V1Lv10" : "M64001-3V1");
  FireData_4 = Weapon("M64001-4");
  FireData_4_1 = Weapon("M64001-4V1");
}

void MarcusFight::OnReady() { Radio::HandOut(*this); }

void MarcusFight::UpdateBattle(float, Vec3, Vec3) {
  if (!Ready()) return;
  if (NextPhase(SPATK_Count, {80, 60, 40, 20})) return PlayPhase();
  if (CloseIn(Combat_Range())) return;
  // With two gun turns a round the order is gun, gun, strokes, gun, gun, strokes, strike.
  if (Action_Count >= 2) return PlayStrike();
  if (Atk_Count < GunTurns()) return PlayGunTurn();
  PlaySkillTurn();
  Atk_Count = 0;
  ++Action_Count;
}

void MarcusFight::PlayPhase() {
  PlayWindUp(SpreadsMantle, GestureTime);
  CallInPhase(SPATK_Count);
  PlayDelay(1);
}

// The calls at 80 and 60 bring the early troops, those at 40 and 20 the late ones.
void MarcusFight::CallInPhase(int phase) { Radio::CallTroops(*this, phase <= 2 ? FireData_3_1 : FireData_3); }

void MarcusFight::PlayGunTurn() {
  const int shots = MainFireData->FireCount();
  Sidestep(StepLength, MainFireData->FireRate() * static_cast<float>(shots) + 2);
  PlayDelay(0.2f);
  PlaySalvo(shots, MainFireData, true);
  PlayDelay(1.5f);
  ++Atk_Count;
}

void MarcusFight::PlaySkillTurn() { HealthRate() <= 40 ? PlaySkillShots(3, 0.5f, 4) : PlaySkillShots(2, 0.5f, 2.75f); }

void MarcusFight::PlaySkillShots(int count, float firstPause, float stepDelay) {
  Sidestep(StepLength, stepDelay);
  for (int shot = 0; shot < count; ++shot) {
    PlayWindUp(BracesGun, shot == 0 ? firstPause : 1);
    PlayFire(eAnimClipType::Skill01_2H, 0.33f, true, FireData_1, true, {0.03f});
  }
}

void MarcusFight::PlayStrike() {
  const bool strafes = HealthRate() <= 60;
  PlayWindUp(strafes ? DrawsLine : PointsUp, GestureTime);
  strafes ? CallStrafingRun() : CallBombardment();
  PlayDelay(2);
  Action_Count = 0;
}

void MarcusFight::CallBombardment() { Radio::CallBombardment(*this, FireData_2, {2.5f, 3, 3.1f, 3.5f, 3.6f, 3.7f}); }

void MarcusFight::CallStrafingRun() {
  constexpr float WaveTime = 1;
  Radio::CallStrafingRun(*this, FireData_4, 3);
  // The call's step lasts four seconds, so this wave fires at 5 and its aircraft comes at 5.25,
  // each two seconds after the first run's.
  Radio::AddStrafer(PlayFire(eAnimClipType::Provoke_02, 1.333f, true, FireData_4_1, false, {WaveTime}), WaveTime);
}

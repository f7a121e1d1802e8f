#pragma once

#include "units/enemy/StoryBoss.h"

// `MarcusFight` is how Director Pell fights in all his forms. A round is two turns with his gun and one with heavy
// strokes, and after two rounds he orders a strike from the air. Four times, as his health falls, he calls for troops.
class MarcusFight : public StoryBoss {
 public:
  void InitAIBattle() override;
  void OnReady() override;
  void UpdateBattle(float, Vec3, Vec3) override;

 protected:
  explicit MarcusFight(Events events = {}) : StoryBoss(events) {}

  // A form of him differs from the first in some of these.
  virtual void Arm();
  virtual void CallInPhase(int phase);
  virtual int GunTurns() const { return 2; }
  virtual void PlaySkillTurn();
  virtual void CallBombardment();
  virtual void CallStrafingRun();

  void PlaySkillShots(int count, float firstPause, float stepDelay);

  SharedFire FireData_1;                // These are the heavy strokes.
  SharedFire FireData_2;                // These are the shells of a bombardment.
  SharedFire FireData_3, FireData_3_1;  // These are the troops of the late and of the early phases.
  SharedFire FireData_4, FireData_4_1;  // These are the strafing run, and the second one that he waves in after it.

 private:
  void PlayPhase();
  void PlayGunTurn();
  void PlayStrike();

  int Atk_Count = 0;     // This counts the turns of the present round.
  int Action_Count = 0;  // This counts the rounds since the last strike.
  int SPATK_Count = 0;   // This counts the phases that have been played.
};

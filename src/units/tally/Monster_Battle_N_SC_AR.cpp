#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"

// The Clerk is a rifleman who jams, fumbles and jeers until he has learned his trade.
class Monster_Battle_N_SC_AR : public EnemyChar {
 public:
  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  GunTurn turn_{*this, {.Learns = true, .TauntChance = 30, .PauseBeforeRoll = 0.25f, .PauseAfterRoll = 0}};
};
COMPONENT(Monster_Battle_N_SC_AR);

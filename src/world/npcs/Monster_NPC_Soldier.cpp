#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"
#include "world/interaction/InteractionObj.h"
#include "world/npcs/Soldier.h"

// A soldier is a rifleman on watch, who sees further than his foes. A recruit jams, fumbles and jeers.
class Monster_NPC_Soldier : public Soldier {
 public:
  float SearchRadius() const override { return 8.5f; }
  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  GunTurn turn_{*this, {.Learns = true, .TauntChance = 30, .PauseBeforeRoll = 0.25f, .PauseAfterRoll = 0}};
};
COMPONENT(Monster_NPC_Soldier);

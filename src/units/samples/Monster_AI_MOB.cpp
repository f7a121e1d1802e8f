#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// This is a moving mark to practise on: it circles at a distance and never attacks.
class Monster_AI_MOB : public EnemyChar {
 public:
  void UpdateBattle(float, Vec3, Vec3) override {
    if (!MoveAble() || CloseIn(6.5f)) return;
    Circle(1.5f);
    PlayDelay(0.25f);
  }
};
COMPONENT(Monster_AI_MOB);

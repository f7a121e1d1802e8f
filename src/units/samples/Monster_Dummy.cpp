#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// This is a standing mark to practise on: it finds a target like any monster, and then does nothing about it.
class Monster_Dummy : public EnemyChar {
 public:
  void UpdateBattle(float, Vec3, Vec3) override {}
};
COMPONENT(Monster_Dummy);

#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// This character minds its own business. It takes a target only when it is hit, and even then it doesn't fight.
class Monster_Idle : public EnemyChar {
 public:
  bool UseBattle() const override { return false; }
};
COMPONENT(Monster_Idle);

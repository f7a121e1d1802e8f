#pragma once

#include "units/enemy/EnemyChar.h"

// `EnemyChar_BIG` has several guns on one body, and each of them aims from where it sits.
class EnemyChar_BIG : public EnemyChar {
 public:
  void UpdateAtkDir(eFireBone bone) override;
};

#pragma once

#include "units/enemy/HeliChar.h"

struct TacticalInfo;

// `TeamTactical` is the base of units that the player calls in, which fight for a while and fly off again.
// Not built yet: following, fighting and leaving. No template carries this class, so a call brings nobody.
class TeamTactical : public HeliChar {
 public:
  const TacticalInfo* TacticalData = nullptr;

  using HeliChar::SetByData;
  void SetByData(const MonsterInfo& data, const TacticalInfo& tacticalData, int upgrade, Vec3 pos) {
    TacticalData = &tacticalData;
    SetByData(data, upgrade, pos);
  }

  eObjectType ObjectType() const override { return eObjectType::AirObject; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsEnemy() const override { return false; }
  bool IsTargetable() const override { return false; }
};

#pragma once

#include "units/enemy/EnemyChar.h"
#include "world/npcs/INPC.h"

class InteractionObj;

// What survivors and soldiers have in common: they come from a monster's row, are nobody's enemy, and can be talked to.
class TalkingChar : public EnemyChar, public INPC {
 public:
  Ref<InteractionObj> Interaction;
  FIELDS_AFTER(EnemyChar, Interaction)

  bool IsEnemy() const override { return false; }
  void SetByData(const MonsterInfo& data, int level, Vec3 pos) override;
  void UpdateMapIcon() override {}
  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) override;
  void Remove() override;
  void RemoveInteraction();

  std::string GetNPCID() const override { return CharID(); }
  const NPCActionInfo* GetNPCActionData() const override;
};

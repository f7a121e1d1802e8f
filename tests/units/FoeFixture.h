#pragma once

#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "core/text/Format.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"

// `FoeFixture` is an arena for looking at behaviours. The leader outlasts any fight, and has heard what bosses say when
// they meet her.
class FoeFixture : public ArenaFixture {
 protected:
  void SetUp() override {
    using enum eEventType;
    Begin();
    for (const eEventType meeting : {Meet_Boss_SC, Meet_Boss_AP, Meet_Marcus, Meet_Alex, Meet_Duroc, Meet_MrX})
      USER::Event().Check(meeting, "");
    Leader().CharCommonData->Health = 10'000'000;
    Leader().UpdateHP(true, true);
  }

  static EnemyChar& Meet(std::string_view monsterID, Vec2 at = {4, 0}, double healthRate = 100) {
    EnemyChar& foe = Arena::AddFoe(monsterID, at);
    foe.StartBattle(&Leader());
    if (healthRate < 100) SetHealthRate(foe, healthRate);
    return foe;
  }
  // Its health is counted in thousandths from now on, so that a threshold can be met exactly.
  static void SetHealthRate(EnemyChar& foe, double rate) {
    foe.SetHP(1000, true, true);
    foe.ChangeHP(static_cast<int>(std::lround(rate * 10)), true);
  }
  static void Kill(EnemyChar& foe) { foe.OnDamage(&Leader(), nullptr, foe.HP, eHitType::BodyT); }

  // It takes one decision. The steps that it has queued are handed over instead of played.
  static auto Steps(EnemyChar& foe) {
    foe.StopMove();
    foe.UpdateTargetInfo();
    foe.UpdateBattle(foe.TargetLen, foe.TargetPos, foe.TargetDir);
    return std::exchange(foe.PlayFireDatas, {});
  }
  // This names the weapons of the steps of one decision.
  static std::vector<std::string> Decide(EnemyChar& foe) {
    std::vector<std::string> weapons;
    for (const auto& step : Steps(foe))
      if (step->FireData && step->FireData->Valid()) weapons.push_back(step->FireData->Data->WeaponID());
    return weapons;
  }

  static int Lost() { return Leader().MaxHP - Leader().HP; }
  // This takes away whoever the foe has called, and answers how many they were.
  static int SendAwayAllBut(const BaseChar* foe) {
    int sent = 0;
    for (BaseChar* const other : std::vector(CharManager::Inst().CharList))
      if (other != foe && other->IsEnemy()) CharManager::DeleteChar(other), ++sent;
    return sent;
  }
  void Clear() {
    CharManager::ClearAllEnemys();
    ObjectManager::ClearObj();
    Script(Game).Run(Format("stick 0,0; at {0},{1}", Arena::Middle.x, Arena::Middle.y));
    Leader().UpdateHP(true, true);
  }
};

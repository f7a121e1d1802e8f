/*
 * Keeps the counters that pace a boss's decisions. `EndAttack` raises the count that makes a great
 * attack due, `EndGreatAttack` clears it, and both allow a new walk.
 */
#include "units/briars/BriarBoss.h"

#include "combat/character/PlayFireData.h"
#include "core/text/Format.h"
#include "units/Odds.h"

void BriarBoss::InitAIBattle() { Action_Count = Move_Count = SPATK_Count = 0; }

BriarBoss::PhaseWeapons BriarBoss::PhaseSummons(std::string_view id, std::string_view suffix) {
  // "M21001-5" with the suffix "Lv10" gives "M21001-5Lv10", then "M21001-5V1Lv10" and so on.
  const auto summons = [&](std::string_view variant) { return Summons(Format("{0}{1}{2}", id, variant, suffix)); };
  return {summons(""), summons("V1"), summons("V2"), summons("V3")};
}

bool BriarBoss::CallsForHelp(const PhaseWeapons& summons) {
  if (!NextFifth()) return false;
  PlayDelay(Breath);
  // The phase is already counted here, so the first one takes entry 0; the count must lie between
  // 1 and 4.
  PlayFire(eAnimClipType::Atk6, summons[SPATK_Count - 1], false, {0.75f});
  return true;
}

bool BriarBoss::WalksUp(float margin) {
  if (TargetLen <= 4 || Move_Count != 0 || !Chance(66)) return false;
  Approach(7.5f, margin);
  ++Move_Count;
  return true;
}

void BriarBoss::EndAttack(float rest) {
  PlayDelay(rest);
  Move_Count = 0;
  ++Action_Count;
}

void BriarBoss::EndGreatAttack(float rest) {
  PlayDelay(rest);
  Action_Count = Move_Count = 0;
}

#pragma once

#include <array>

#include "units/enemy/StoryBoss.h"

// `BriarBoss` is what the four great briars share. They keep one rhythm: two ordinary attacks and then a great one,
// with a rest after each in which the squad can shoot. As their health falls they break off for a change of phase.
class BriarBoss : public StoryBoss {
 public:
  void InitAIBattle() override;

 protected:
  static constexpr float Breath = 0.5f;  // It takes aim for this long before a great attack or a change of phase.
  static constexpr float Rest = 1.5f;

  int Action_Count = 0;  // This counts the ordinary attacks since the last great one.
  int Move_Count = 0;    // This counts the walks since the last attack.
  int SPATK_Count = 0;   // This counts the phases that it has played.

  // These are the summons of four phases. Their ids are `id` with a variant for the phase, followed by `suffix`.
  using PhaseWeapons = std::array<SharedFire, 4>;
  static PhaseWeapons PhaseSummons(std::string_view id, std::string_view suffix);

  explicit BriarBoss(std::optional<eEventType> death = {}) : StoryBoss({.Death = death}) {}

  bool IsGreatAttackDue() const { return Action_Count >= 2; }
  bool NextFifth() { return NextPhase(SPATK_Count, {80, 60, 40, 20}); }
  // Each of the next two answers true if it has taken the decision.
  bool CallsForHelp(const PhaseWeapons& summons);
  bool WalksUp(float margin);  // When the target is far, it mostly walks once before it attacks.
  void EndAttack(float rest = Rest);
  void EndGreatAttack(float rest = Rest);
};

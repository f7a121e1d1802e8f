/*
 * Lets one foe after another fight the leader until its blows have left the expected status
 * effect, then has the leader recover before the next foe comes.
 */
#include <gmock/gmock.h>

#include "save/combat/BuffData.h"
#include "tests/units/FoeFixture.h"

namespace {

using Aftermath = FoeFixture;

// Whoever is known for leaving something behind does so in an ordinary fight.
TEST_F(Aftermath, HitsLeaveWhatTheirFoesAreKnownFor) {
  const struct {
    const char *ID, *Buff;
    float Distance;
  } foes[] = {{"M12003", "POISON", 4},
              {"M17006", "POISON", 5},
              {"M99008", "DEAFENED", 3},
              {"MA0008", "BURN", 8},
              {"M22009", "DEAFENED", 5}};
  for (const auto& [id, buff, distance] : foes) {
    Meet(id, {distance, 0});
    Game.Until(Format("{0} has left {1}", id, buff), [&] { return Leader().GetBuff(buff, "") != nullptr; }, 120);
    // It has to hold both ways: poison and burns must not stun.
    EXPECT_EQ(Leader().IsSturn(), std::string_view(buff) == "DEAFENED") << id;
    Leader().RecoveryStatusEffect();
    EXPECT_FALSE(Leader().IsSturn()) << id;
    Clear();
  }
}

}  // namespace

/*
 * Walks the decks of one area from its entrance to its last room, and checks the gates, the
 * mission, the doors that the reactor's template shows and a spot that can't be walked into.
 */
#include "engine/draw/SpriteRenderer.h"
#include "tests/play/WorldFixture.h"
#include "world/gates/Gate.h"
#include "world/ground/BgInsidePrefab_Olympus_reactor.h"

namespace {

class Lantern : public WorldFixture {
 protected:
  // The order is the route: each deck needs a gate to the next one, and the way back is looked up
  // under the name before it.
  static constexpr std::array Decks{"Zone_O_X06Y01", "Zone_O_X05Y01", "Zone_O_X04Y01", "Zone_O_X04Y02",
                                    "Zone_O_X03Y02", "Zone_O_X02Y02", "Zone_O_X01Y02"};
};

TEST_F(Lantern, ItsDecksLeadToTheKeeperAndEachKnowsTheWayBack) {
  Begin(Decks.front(), "level 40");
  Run("mission M3001");
  for (size_t deck = 1; deck < Decks.size(); ++deck) {
    SCOPED_TRACE(Decks[deck]);
    PassGateTo(Decks[deck]);
    Game.Pass(0.2);
    // The mission is done on reaching the fourth entry, index 3, and not earlier.
    EXPECT_EQ(USER::GetMission("M3001")->IsComplete(), deck >= 3);
    Vec3 exit;
    ASSERT_TRUE(Map().TryGetExitPos(exit));
    EXPECT_EQ(Vec2(exit), Vec2(Map().FindGate(Decks[deck - 1])->LinkPos()));
  }
}

TEST_F(Lantern, TheReactorsTemplateShowsTheDoorsThatItsMapHas) {
  Begin("Zone_O_X02Y02");
  const auto* const room = Scene::Find<BgInsidePrefab_Olympus_reactor>();
  ASSERT_TRUE(room);
  EXPECT_TRUE(room->Door_L_Ground->Live() && room->Door_R_Ground->Live());
  EXPECT_FALSE(room->Door_B_Ground->Live());
  EXPECT_EQ(room->Door_T->Sprite->Name, "door_10_a");
}

TEST_F(Lantern, NobodyWalksIntoTheWellOfTheStair) {
  Begin(Decks.front());
  Run("peace; at -11.6,0; stick 0,1; wait 2");
  EXPECT_LT(CharManager::LeaderPos().y, 1.6f);
}

}  // namespace

#include "tests/play/WorldFixture.h"
#include "units/transports/Monster_PC_Osprey.h"
#include "units/transports/Monster_PC_UH60.h"
#include "world/gates/GateManager.h"

namespace {

class AircraftCall : public WorldFixture {
 protected:
  static constexpr Vec2 Pad{7.8f, 5.3f};

  void SetUp() override {
    Begin(Weir);
    World().CallEMP(Camp, Pad);
  }
  static Monster_PC_Osprey* Transport() { return CharManager::Node()->GetBelow<Monster_PC_Osprey>(false); }
};

TEST_F(AircraftCall, TheTransportLandsAndTakesTheSquadAlongWhileGatesAreShut) {
  ASSERT_TRUE(Transport());
  EXPECT_NEAR(DistanceTo(Transport()->Trans().Position()), 20, 0.01);
  StopAt(CharManager::LeaderPos());
  EXPECT_FALSE(GateManager::Inst().IsLoading());
  Game.Pass(7.5);
  EXPECT_LT(DistanceTo(Transport()->Trans().Position()), 0.5f);
  EXPECT_EQ(Transport()->AddOrder, -110);
  EXPECT_EQ(Map().CurMapID, Weir);

  Game.Until("the call is over", [] { return !World().CoroutineCallAircraft.Running(); }, 5);
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_LT(DistanceTo(Pad), 0.1f);
  EXPECT_FALSE(Transport());
  EXPECT_FALSE(World().IsCalledEMP);
  PassGateTo(Weir);
}

TEST_F(AircraftCall, ItWaitsForALeaderWhoGetsUpAgain) {
  Game.Pass(9.8);
  KillLeader();
  Game.Pass(5);
  EXPECT_EQ(Map().CurMapID, Weir);
  Game.Tap("TXT_GAME_OVER_REVIVE");
  Game.Until("the squad has been flown home", [] { return Map().CurMapID == Camp; });
}

TEST_F(AircraftCall, GoingHomeOnFootCancelsIt) {
  World().CallEMP(HullField, Vec2(-40, 0));
  KillLeader();
  Game.Tap("TXT_GAME_OVER_BASECAMP");
  Game.Pass(25);
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_FALSE(Transport());
  PassGateTo(Weir);
}

TEST_F(AircraftCall, NothingComesIntoABuildingOrBeforeItIsRepaired) {
  World().StopAircraft();
  PassGateTo(Mill);
  World().CallEMP(Camp, Pad);
  EXPECT_FALSE(World().CoroutineCallAircraft.Running());
  EXPECT_FALSE(Monster_PC_Osprey::Create());
  EXPECT_FALSE(Monster_PC_UH60::Create());
}

}  // namespace

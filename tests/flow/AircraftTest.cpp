/*
 * Plays through calls for an aircraft that takes the squad to another map, and the ways such a
 * call ends. SetUp starts in Weir and calls the transport to Camp at once, so each test begins
 * with a call under way; those that need another state stop or replace it first. Time is then
 * passed in steps, and the tests check map, aircraft and coroutine at points of the flight.
 * Passing a gate at the end shows that the way on foot is free again.
 */
#include "data/npcs/NPCInfo.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "presentation/windows/UIFillButton.h"
#include "tests/data/EditRow.h"
#include "tests/play/WorldFixture.h"
#include "tools/play/Arena.h"
#include "units/transports/Monster_PC_Osprey.h"
#include "units/transports/Monster_PC_UH60.h"
#include "units/transports/Rope.h"
#include "world/gates/GateManager.h"
#include "world/npcs/NPC.h"

namespace {

class AircraftCall : public WorldFixture {
 protected:
  static constexpr Vec2 Pad{7.8f, 5.3f};

  void SetUp() override {
    Begin(Weir);
    World().CallEMP(Camp, Pad);
  }
  // Null while there is no transport, which the tests use to see that it has gone.
  static Monster_PC_Osprey* Transport() { return CharManager::Node()->GetBelow<Monster_PC_Osprey>(false); }
};

TEST_F(AircraftCall, TheTransportLandsAndTakesTheSquadAlongWhileGatesAreShut) {
  ASSERT_TRUE(Transport());
  EXPECT_NEAR(DistanceTo(Transport()->Trans().Position()), 20, 0.01);
  StopAt(CharManager::LeaderPos());
  EXPECT_FALSE(GateManager::Inst().IsLoading());
  // The transport comes from 20 away and has landed by now, but the map must not change until the
  // squad is taken along.
  Game.Pass(7.5);
  EXPECT_LT(DistanceTo(Transport()->Trans().Position()), 0.5f);
  EXPECT_EQ(Transport()->AddOrder, -110);
  EXPECT_EQ(Map().CurMapID, Weir);

  Game.Until("the call is over", [] { return !World().CoroutineCallAircraft.Running(); }, 5);
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_LT(DistanceTo(Pad), 0.1f);
  EXPECT_FALSE(Transport());
  EXPECT_FALSE(UIWindowWorldHud::Inst()->EmpServiceBtn->IsFilling());
  PassGateTo(Weir);
}

TEST_F(AircraftCall, ItWaitsForALeaderWhoGetsUpAgain) {
  // The leader dies late in the call but still in Weir. The map must stay as it is until he is
  // revived, and only then does the flight go on.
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
  // Long enough for a call left running to show: a whole one is over within 12.5 in the first
  // test.
  Game.Pass(25);
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_FALSE(Transport());
  PassGateTo(Weir);
}

TEST_F(AircraftCall, TheHelicopterCoversTheSquadFromOneHeliportToTheNext) {
  Run("move Zone_X11Y15");
  // The rows are changed before the helicopter is called, so its call already finds them like
  // this.
  Write(Edit(&NPC_INFO::Get("2002")->NPCResource[1]), "HeliLanding");
  Edit(NPC_INFO::Get("2002")).NPCResourceType = eNPCResourceType::None;
  // Ends the call from SetUp, leaving the helicopter's as the only one.
  World().StopAircraft();
  USER::GetNPC("3005", true)->Grade = 1;
  const Vec2 pad = Map().GetNPC("2002")->Trans().Position(), below = pad - Vec2{0, 1};
  StopAt(below);
  Game.Pass(0.1);
  BaseChar::Locked = false;
  World().CallUH60(Camp, below);
  Game.Pass(5.1);

  const Monster_PC_UH60& heli = *CharManager::Node()->GetBelow<Monster_PC_UH60>(false);
  // AddFoe counts from Arena::Middle, so taking that off puts the foe 1.5 to the left of the pad
  // and 1.5 below it.
  const EnemyChar& foe = Arena::AddFoe("M10001", pad + Vec2{-1.5f, -1.5f} - Arena::Middle, false);
  Game.Pass(3.5);
  EXPECT_FLOAT_EQ(heli.Door->LocalPosition().x, Monster_PC_UH60::DoorOpenX);
  EXPECT_TRUE(Scene::Find<Rope>());
  EXPECT_FALSE(foe.IsMaxHP());

  Game.Until("the squad is on board", [] { return World().IsLoading; }, 1);
  // The map changes here, so heli and foe, which belong to the old one, aren't read again. The
  // rope has to be there on the new map too.
  WaitForMap();
  Game.Pass(0.5);
  EXPECT_TRUE(Scene::Find<Rope>());
  Game.Until("it has left", [] { return !World().CoroutineCallAircraft.Running(); }, 9);
  EXPECT_FALSE(Scene::Find<Rope>() || Scene::Find<Monster_PC_UH60>());
}

TEST_F(AircraftCall, NothingComesIntoABuildingOrBeforeItIsRepaired) {
  World().StopAircraft();
  PassGateTo(Mill);
  World().CallEMP(Camp, Pad);
  // The call is refused without starting its coroutine, and both Create functions refuse by
  // themselves as well.
  EXPECT_FALSE(World().CoroutineCallAircraft.Running());
  EXPECT_FALSE(Monster_PC_Osprey::Create());
  EXPECT_FALSE(Monster_PC_UH60::Create());
}

}  // namespace

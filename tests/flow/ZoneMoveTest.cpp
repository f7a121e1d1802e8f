/*
 * Checks how the squad passes between maps and rooms: where it arrives, what a map remembers, and
 * when the loading at a gate begins or is called off. For the memory of a map, LeaveTraces changes
 * what can be changed and returns a Traces snapshot, and ExpectAsLeft compares it with a new look
 * after the squad has come back or the program was restarted. The other tests put the leader on or
 * near a gate and steer him with short scripts.
 */
#include <map>

#include "combat/objects/ObjectManager.h"
#include "core/view/Cameras.h"
#include "data/npcs/NPCActionInfo.h"
#include "engine/device/Input.h"
#include "engine/draw/Atlas.h"
#include "engine/ui/UiRoot.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/windows/UIWindow.h"
#include "tests/play/WorldFixture.h"
#include "units/enemy/EnemyChar.h"
#include "world/doors/Door.h"
#include "world/finds/GatheringObject.h"
#include "world/fog/FogManager.h"
#include "world/gates/Gate.h"
#include "world/gates/GateManager.h"
#include "world/pickups/DropItemBox.h"

namespace {

// Everything about a map that the squad can change.
struct Traces {
  // The three numbers name a foe across a rebuilding of the map, when its object is another one.
  // Only living foes are listed, so a death shows as a missing entry.
  std::map<std::tuple<int64_t, int, int>, int> FoesHP;
  // Whether it was opened, and how many items are still in it.
  std::vector<std::pair<bool, size_t>> Finds;
  std::vector<bool> OpenDoors;
  // Item and position in one string, so a box that turned up elsewhere would count as a different
  // one.
  std::vector<std::string> Boxes;
  bool operator==(const Traces&) const = default;
};

class ZoneMove : public WorldFixture {
 protected:
  static std::vector<EnemyChar*> Foes() {
    std::vector<EnemyChar*> foes;
    for (BaseChar* const c : CharManager::Inst().CharList)
      if (c->IsEnemy() && c->IsLive()) foes.push_back(dynamic_cast<EnemyChar*>(c));
    return foes;
  }

  static Traces Look() {
    Traces seen;
    for (const EnemyChar* const foe : Foes())
      seen.FoesHP[{foe->UserData->Key, foe->UserData->Index1, foe->UserData->Index2}] = foe->HP;
    for (const GatheringObject* const find : Map().GatheringObjs)
      seen.Finds.emplace_back(find->IsOpened(), find->UserData->Items.size());
    for (const Door* const door : Map().Doors) seen.OpenDoors.push_back(door->IsOpen);
    for (const DropItemBox* const box : Map().DropItems) seen.Boxes.push_back(box->Data().ItemID + box->UserData->Pos);
    return seen;
  }

  Traces LeaveTraces() {
    const Traces before = Look();
    Foes().front()->OnDamage(&Leader(), nullptr, 100000, eHitType::BodyT);
    // Foes is asked anew, so a foe felled by the line before is no longer in the list. The map
    // must therefore have at least two.
    Foes().back()->OnDamage(&Leader(), nullptr, 7, eHitType::BodyT);
    Map().GatheringObjs.front()->Open({});
    // Not every map has a door, so a change of doors isn't demanded below; the test of the room
    // asks for an open one itself.
    if (!Map().Doors.empty()) Map().Doors.front()->Open();
    Run("loot 50001 3,1 5; wait 5");
    const Traces left = Look();
    // Guards the later comparison: if nothing had changed, a map that forgets would pass as well
    // as one that remembers.
    EXPECT_NE(left.FoesHP, before.FoesHP);
    EXPECT_NE(left.Finds, before.Finds);
    EXPECT_NE(left.Boxes, before.Boxes);
    return left;
  }

  static void ExpectAsLeft(const Traces& left) {
    const Traces now = Look();
    EXPECT_EQ(now.FoesHP, left.FoesHP);
    EXPECT_EQ(now.Finds, left.Finds);
    EXPECT_EQ(now.OpenDoors, left.OpenDoors);
    // The boxes may come back in another order; finds and doors must keep theirs.
    EXPECT_THAT(now.Boxes, testing::UnorderedElementsAreArray(left.Boxes));
  }
};

TEST_F(ZoneMove, ANewGameBeginsAtTheWreck) {
  Game.Enter();
  EXPECT_EQ(Map().CurMapID, HullField);
  EXPECT_LT(DistanceTo({-59.2f, 0.1f}), 0.5f);
  EXPECT_EQ(USER::Data().TotalPlayCount, 1);
}

TEST_F(ZoneMove, AtTheEdgeOfAFieldNobodyStandsUnderTheControls) {
  Begin(Camp);
  // The range changes how the world is shown, so a threshold that is clear of the controls at one
  // range could lie under them at the other.
  for (const float range : {450.f, 800.f})
    for (const Gate* const gate : Map().Gates) {
      ObjectManager::Inst().OnChangeRange(range);
      Leader().SetPos(Threshold(*gate));
      Game.Pass(2);
      const Vec2 leader = Util::WorldToScreenPoint(CharManager::LeaderCenter());
      EXPECT_THAT(UiRoot::Hits(leader), testing::IsEmpty()) << gate->LinkMapID << " at range " << range;
    }
}

TEST_F(ZoneMove, AFieldIsFoundAsItWasLeftAlsoAfterARestart) {
  Begin(Weir);
  // One spot that will be visited and one two units in from the far corner that won't, to show
  // that the fog is neither lost nor restored as a whole.
  const Vec2 visited = Map().GetValidPoint({0, 0}), unseen = Map().BgMoveRect.Max() - Vec2{2, 2};
  // If the spot were clear from the start, finding it clear later would prove nothing.
  ASSERT_TRUE(FogManager::Inst().IsFog(visited));
  StopAt(visited);
  const Traces left = LeaveTraces();

  PassGateTo(Camp);
  // The squad arrives at the gate that leads back to where it came from.
  EXPECT_LT(DistanceTo(Map().FindGate(Weir)->LinkPos()), 0.1f);
  Game.Kill();  // so that only the move itself has saved
  Game.Enter();
  BaseChar::Locked = true;
  ASSERT_EQ(Map().CurMapID, Camp);
  EXPECT_LT(DistanceTo(Map().FindGate(Weir)->LinkPos()), 0.1f);

  PassGateTo(Weir);
  EXPECT_LT(DistanceTo(Map().FindGate(Camp)->LinkPos()), 0.1f);
  ExpectAsLeft(left);
  EXPECT_FALSE(FogManager::Inst().IsFog(visited));
  EXPECT_TRUE(FogManager::Inst().IsFog(unseen));

  // The second half quits in the middle of a map instead of just after a move, so the leader's own
  // place must come back too, not that of a gate.
  StopAt(visited);
  const Vec2 place = CharManager::LeaderPos();
  const Traces beforeQuit = Look();
  Restart();
  EXPECT_LT(DistanceTo(place), 0.1f);
  ExpectAsLeft(beforeQuit);
}

TEST_F(ZoneMove, ARoomIsFoundAsItWasLeftAlsoAfterARestart) {
  Begin(Weir);
  PassGateTo(Mill);
  EXPECT_EQ(Map().ZoneID(), "X12Y15");
  const Traces left = LeaveTraces();
  EXPECT_THAT(left.OpenDoors, testing::Contains(true));

  // A weak pointer doesn't keep the atlas alive itself, so it tells below whether leaving the room
  // has released the last owner.
  const std::weak_ptr<const Atlas> walls = Atlas::Load("InsideWall");
  PassGateTo(Weir);
  // Coming out of the room, the leader stands half a unit below the gate.
  EXPECT_LT(DistanceTo(Map().FindGate(Mill)->LinkPos() + Vec3(0, -0.5f)), 0.1f);
  EXPECT_TRUE(walls.expired()) << "the room's pictures stay in memory";
  PassGateTo(Mill);
  ExpectAsLeft(left);
  // Nothing was changed since the last look, so the same traces must outlast the restart as well.
  Restart();
  EXPECT_EQ(Map().CurMapID, Mill);
  ExpectAsLeft(left);
}

TEST_F(ZoneMove, WhoLooksRoundOnArrivingIsNotLedBack) {
  Begin(Weir, "done M0009 M0014");
  constexpr std::array<std::string_view, 5> neighbours{Mill, Camp, "Zone_X12Y16", "Zone_X13Y15", "Zone_X12Y14"};
  for (const std::string_view neighbour : neighbours)
    for (const std::string_view map : {neighbour, Weir}) {
      PassGateTo(map);
      // A nudge of 0.2 seconds to the right must not be taken for the wish to go back through the
      // gate at which the squad has just arrived.
      Run("stick 1,0; wait 0.2; stick 0,0; wait 0.1");
      EXPECT_FALSE(GateManager::Inst().IsLoading()) << "from or to " << neighbour;
    }
}

TEST_F(ZoneMove, OnlyWhoWalksOnToTheEdgeOfAFieldPassesItsGate) {
  Begin(Weir, "done M0009 M0014");
  const std::map<eMapGateDirType, std::string> ways{{eMapGateDirType::Up, "0,1"},
                                                    {eMapGateDirType::Left, "-1,0"},
                                                    {eMapGateDirType::Right, "1,0"},
                                                    {eMapGateDirType::Down, "0,-1"}};
  for (const Gate* const gate : Map().Gates) {
    // The stick is let go before the gate is checked, so loading has to go on without further
    // pushing.
    const std::string walk = "stick " + ways.at(gate->DirType) + "; wait ", stop = "; stick 0,0; wait 0.1";
    // Each gate is tried from its arrival point: after 0.3 seconds towards the edge nothing may
    // happen, after 0.7 more it must load.
    CharManager::Inst().MoveTeams(gate->LinkPos(), false);
    Run("wait 0.1; " + walk + "0.3" + stop);
    EXPECT_FALSE(GateManager::Inst().IsLoading()) << gate->LinkMapID << " after one step";
    Run(walk + "0.7" + stop);
    EXPECT_TRUE(GateManager::Inst().IsLoading()) << gate->LinkMapID;
  }
}

TEST_F(ZoneMove, WalkingOffAGateCancelsItsBar) {
  Begin(Weir);
  StopAt(Threshold(*Map().FindGate(Camp)));
  Game.Pass(1);
  ASSERT_TRUE(GateManager::Inst().IsLoading());
  Run("stick 1,0; wait 0.9");
  EXPECT_FALSE(GateManager::Inst().IsLoading());
  // Waits well beyond the cancelled loading, so a move that was merely delayed would show.
  Run("wait 1; stick 0,0; wait 3");
  EXPECT_EQ(Map().CurMapID, Weir);
}

TEST_F(ZoneMove, NeitherShotsNorATalkKeepTheSquadOnAThreshold) {
  Begin(Weir);
  StopAt(Threshold(*Map().FindGate(Camp)));
  Game.Tap("controlBtn");
  Run("talk " + NPC_ACTION_INFO::Get("10002")->DialogueID());
  Game.Pass(3);
  // The loading goes on behind the open talk; closing it while firing must still let the squad
  // leave within three seconds.
  EXPECT_TRUE(GateManager::Inst().IsLoading());
  UIWindow::TopWindow()->Close();
  Game.Hold("controlBtn");
  Game.Until("the gate has led on", [] { return Map().CurMapID == Camp; }, 3);
}

TEST_F(ZoneMove, WhoHasFallenInAGatewayIsTreatedBeforeTheSquadLeaves) {
  Begin(Weir, "join 10002");
  const Vec2 gateway = Threshold(*Map().FindGate(Camp));
  CharManager::Inst().MoveTeams(gateway, false);
  TeamChar& okoro = *CharManager::Inst().Teams.back();
  // Put exactly on the threshold, since MoveTeams places the whole squad. The hit then fells him
  // there.
  okoro.Trans().Position(gateway);
  okoro.OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  Run("wait 0.1; stick 0,-1; wait 0.05; stick 0,0");
  World().CallEMP(HullField, Vec2(-40, 0));
  Game.Until("he is up again", [&] { return okoro.IsLive(); }, 8);
  // Still the old map at the moment he is up, so he was treated before any departure.
  EXPECT_EQ(Map().CurMapID, Weir);
}

TEST_F(ZoneMove, WhoLetsGoOfTheStickOnTheWayStandsStillAtItsEnd) {
  Begin(Camp);
  Game.Stick({1, 0});
  Game.Pass(0.2);
  World().MoveMap(HullField, Vec3(-40, 0), false);
  // The stick is let go while the map is being loaded, so the release must not be lost. The one
  // frame after the arrival lets the control window take it in.
  Game.Stick({});
  WaitForMap();
  Game.Frames(1);
  EXPECT_EQ(UIWindowControl::This()->Power, 0) << "his companions would go on keeping pace with him";
}

TEST_F(ZoneMove, AnUnknownMapChangesNothing) {
  Begin(Camp);
  World().MoveMap("Nowhere", Vec3(), false);
  EXPECT_FALSE(World().IsLoading);
  // The same unknown name now comes from the player's data at a start, and the squad is found in
  // the camp again.
  USER::Data().World.LastZoneID = "Nowhere";
  Restart();
  EXPECT_EQ(Map().CurMapID, Camp);
}

TEST_F(ZoneMove, TheBackKeyIsDeadWhileAMapIsBuilt) {
  Begin(Camp);
  EXPECT_FALSE(World().BlockEsc());
  World().MoveMap(HullField, Vec3(-40, 0), false);
  // Blocked from the request on, before a single frame has run.
  EXPECT_TRUE(World().BlockEsc());
  WaitForMap();
  EXPECT_FALSE(World().BlockEsc());
}

}  // namespace

/*
 * Tests how things on a map act on those around them: what lies on what, what fades, ground that
 * burns or slows, cover from shots, doors and triggers. A test mostly builds a small field with
 * the thing in question, puts the leader somewhere, lets time pass and reads the effect. Since
 * many effects begin on entering an area, several tests leave and come back, or remove somebody,
 * to see that nothing stays behind.
 */
#include "data/places/DoorInfo.h"
#include "data/zones/MapItemSubInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "tests/world/MapFixture.h"
#include "world/doors/Door.h"
#include "world/missions/MissionManager.h"
#include "world/props/BgItemGroundDot.h"
#include "world/props/Building.h"

namespace {

using MapThings = MapFixture;

TEST_F(MapThings, AnItemLiesOnTheParentThatItNamesLetterForLetter) {
  Enter(Mill, {});
  MapData field = Field(1, 1);
  field.Obj_F = {Item("cat", {3.5f, 2.5f}), Item("cat", {3.5f, 2.6f}), Item("table", {3.5f, 2})};
  // The parent is found by comparing text. The next line means the same place, but "3.50" isn't
  // "3.5", so that cat finds no parent and is sorted behind the table by its own place.
  field.Obj_F[0].Parent = "table|(3.5, 2)";
  field.Obj_F[1].Parent = "table|(3.50, 2.00)";
  Build(field);
  EXPECT_EQ(Map().BgObjs[0]->SortingOrder(), Map().BgObjs[2]->SortingOrder() + 1);
  EXPECT_LT(Map().BgObjs[1]->SortingOrder(), Map().BgObjs[2]->SortingOrder());
}

TEST_F(MapThings, WhateverHidesTheLeaderFadesButIsStillSeen) {
  Enter(Mill, {});
  MapData field = Field(3, 3);
  field.Obj_F = {Item("mail_van", {-3, 0}), Item("partition", {3, 0})};
  Build(field);
  // Each entry gives the thing, where the leader stands and the expected opacity. The van fades
  // when he is behind it but not when he is before it, and the partition stays opaque even with
  // him behind it.
  const std::tuple<size_t, Vec2, float> places[] = {{0, {-3, 0.9f}, 0.35f}, {0, {-3, -0.4f}, 1}, {1, {3, 0.2f}, 1}};
  for (const auto& [thing, feet, alpha] : places) {
    Leader().SetPos(feet);
    Game.Pass(0.6);
    EXPECT_EQ(Map().BgObjs[thing]->Sprite->Tint.a, alpha) << feet.x << "," << feet.y;
  }
}

TEST_F(MapThings, HotGroundHurtsAtItsBeatAndForgetsWhoIsGone) {
  Run("join 10002");
  Enter(Mill, {});
  MapData field = Field(3, 3);
  field.Obj_G = {Item("hot_ashes", {-3, 0})};
  Build(field);
  const auto& ashes = dynamic_cast<BgItemGroundDot&>(*Map().BgObjs[0]);

  const int whole = Leader().HP;
  Leader().SetPos({-3, 0});
  // Left out so that only the leader is measured at first.
  Arena::Member("10002").Enabled(false);  // He stays where he is put.
  Game.Pass(0.1);
  const int hit = whole - Leader().HP;
  EXPECT_GT(hit, 0);
  Game.Pass(2 * ashes.SubData->Tick);
  // One hit comes on entering and one after each of the two ticks, so three in all. The extra 0.1
  // seconds keep the check clear of the beat itself.
  EXPECT_EQ(Leader().HP, whole - 3 * hit);

  // Switching the leader off and on must not leave a second entry for him: with the other member
  // there are two, and one after that member is deleted.
  Leader().SetEnableChar(false);
  Leader().SetEnableChar(true);
  Arena::Member("10002").SetPos({-3, 0});
  Game.Pass(0.1);
  EXPECT_EQ(ashes.EnterDatas.size(), 2u);
  CharManager::Inst().DeleteTeamChar("10002", false);
  EXPECT_EQ(ashes.EnterDatas.size(), 1u);
}

TEST_F(MapThings, SlowGroundLetsGoOfWhoeverLeavesItOrTheMap) {
  Enter(Mill, {});
  MapData field = Field(3, 3);
  field.Obj_G = {Item("runners", {-3, 0})};
  Build(field);
  for (const auto& [steps, rate] : {std::pair{"at -3,0", 0.4f}, {"at 3,0", 0.f}, {"at -3,0", 0.4f}}) {
    Run(steps);
    Game.Pass(0.1);
    EXPECT_EQ(Leader().SlowRate, rate) << steps;
  }
  // The leader still stands on the slow ground here, so clearing the map has to release him
  // without his leaving it.
  BgManager::ClearObj();
  EXPECT_EQ(Leader().SlowRate, 0);
}

TEST_F(MapThings, AThingCoversWhoeverStandsBehindItButNotBeforeIt) {
  Enter(Mill, {});
  MapData field = Field(3, 3);
  field.Obj_F = {Item("ledgers_1", {3, 0})};
  Build(field);
  // Each entry gives the leader's place, the foe's place and whether the shot hits. Only the
  // second has the thing between the two, with the foe behind it.
  const std::tuple<const char*, Vec2, bool> shots[] = {
      {"at 0,-0.2", {3, -0.2f}, true}, {"at 3,-3", {3, 1.1f}, false}, {"at 3,0.1", {2, -1.5f}, true}};
  for (const auto& [from, at, isHit] : shots) {
    Run(from);
    EnemyChar& foe = Arena::AddFoe(BurrID, at - Arena::Middle, false);
    Game.Pass(0.5);
    Game.Tap("ControlBtn");
    Game.Pass(0.5);
    EXPECT_EQ(foe.HP < foe.MaxHP, isHit) << from;
    // Removed so that the next shot can't be drawn to this foe.
    CharManager::DeleteChar(&foe);
  }
}

TEST_F(MapThings, AHouseFadesWhileTheLeaderIsBehindIt) {
  Enter(Weir, {});
  const Building& house = *Map().Buildings.back();
  const Vec3 foot = house.Trans().Position();
  // Above its foot means behind the house. GetValidPoint keeps the squad out of obstacles there.
  CharManager::Inst().MoveTeams(Map().GetValidPoint(foot + Vec3(0, 2.5f), 0.2f), true);
  Game.Pass(0.6);
  EXPECT_FLOAT_EQ(house.Roof->Tint.a, 0.2f);
  CharManager::Inst().MoveTeams(foot - Vec3(1.5f, 1), true);
  Game.Pass(0.6);
  EXPECT_EQ(house.Roof->Tint.a, 1);
}

TEST_F(MapThings, ADoorOpensForALeaderWhoStopsAtItAndStaysOpenAfterARestart) {
  Enter(Mill, {-5.1f, 2.6f});
  Game.Stick({0, 1});
  Game.Pass(0.6);
  Game.Stick({});
  Game.Pass(0.5);
  // Half a second of standing isn't enough, but two seconds are.
  EXPECT_FALSE(Map().Doors[0]->IsOpen);
  Game.Pass(1.5);
  EXPECT_TRUE(Map().Doors[0]->IsOpen);
  EXPECT_FALSE(Map().DropItems.empty());

  Game.Quit();
  Game.Enter();
  EXPECT_TRUE(Map().Doors[0]->IsOpen);
  // The second door was never opened. It shows that the restart restores the saved state instead
  // of opening them all.
  EXPECT_FALSE(Map().Doors[1]->IsOpen);
}

TEST_F(MapThings, MonstersRushOutOfADoorOneAfterTheOther) {
  Enter(Mill, {-9, -1});
  Door& door = *Map().Doors[2];
  // Works on a copy, so that the shared row of the table stays as it is. Without a reward the
  // opening brings monsters.
  DoorInfo nest = *door.Data;
  nest.RewardRate = 0;
  door.Data = &nest;
  door.Open();
  // Looks every 0.2 seconds: one more monster each time up to three, and then no more. The newest
  // must still be close to the door.
  for (const size_t monsters : {1, 2, 3, 3}) {
    Game.Pass(0.1);
    const auto records = USER::Data().World.GetRealtimeMobs(Mill);
    ASSERT_EQ(records.size(), monsters);
    EXPECT_LT((records.back()->GetPos() - door.Point->Position()).Length(), 1);
    Game.Pass(0.1);
  }
}

TEST_F(MapThings, ATriggerCountsOnlyForALeaderWhoIsInControl) {
  Enter(Mill, {});
  MapData field = Field(3, 3);
  field.Triggers = {{1, "(5, 0)", "(1, 4)", eTriggerType::MissionCount, "CAMP"}};
  Build(field);
  MissionManager::Inst().AcceptMission("M0003");
  const auto count = [] { return USER::Data().MissionCounter.GetCount(eMissionType::Triger, "CAMP", {}, false); };
  Leader().IsUpdate = false;
  Leader().SetPos({5, 0});
  Game.Pass(0.1);
  EXPECT_EQ(count(), 0);
  // He already stands in the area, so he first has to leave it. Coming back under control then
  // counts once.
  Leader().IsUpdate = true;
  Run("at 0,0; wait 0.1; at 5,1.5; wait 0.1");
  EXPECT_EQ(count(), 1);
}

}  // namespace

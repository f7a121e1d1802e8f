/*
 * Plays short scenes in the test arena and checks what comes to stand there: announced, summoned
 * and delayed monsters, night spawns, the hunter, target markers and loot. A test asks a manager
 * such as SpawnManager or ObjectManager for something, lets game time run through Game.Pass or
 * Game.Until, and then reads the outcome from the scene with Foes or from the save with Recorded.
 * The singletons and zone rows are shared with the running game, so changes to them have to be
 * made before the time in which they should count.
 */
#include <gmock/gmock.h>

#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetGround.h"
#include "combat/objects/TargetLockOn.h"
#include "combat/objects/TargetManager.h"
#include "combat/rules/Fighting.h"
#include "combat/spawning/SpawnManager.h"
#include "data/zones/ZoneInfo.h"
#include "flow/world/GameTimeManager.h"
#include "flow/world/WorldMain.h"
#include "save/combat/FireParams.h"
#include "save/facade/USER.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"
#include "world/map/BgManager.h"
#include "world/pickups/DropItemBox.h"

namespace {

class Spawning : public ArenaFixture {
 protected:
  static constexpr std::string_view Field = "Zone_X10Y15", Camp = "Zone_X11Y15";

  Spawning() {
    Begin();
    Leader().InvincibleTime = Infinity;
  }

  // Reads the save, whereas Foes reads the objects in the scene, so the two can be checked against
  // each other.
  static size_t Recorded(std::string_view mapID) { return USER::Data().World.GetRealtimeMobs(mapID).size(); }
  static std::vector<EnemyChar*> Foes() { return CharManager::Node()->GetAllBelow<EnemyChar>(); }
  // The cast to a reference throws if the mob is of another type, which ends the test at once.
  static EnemyChar& Spawn(eSpawnEffectType effect) {
    return dynamic_cast<EnemyChar&>(
        *SpawnManager::Inst().SpawnMob(ClerkID, 1, Arena::Middle + Vec2(3, 0), true, effect));
  }
  void MoveToCamp() {
    WorldMain::Inst().MoveMap(Camp, Vec3(7.8f, 5.3f), false);
    // Both conditions count, because the map's ID alone does not tell that loading has ended.
    Game.Until("the squad is there", [] { return BgManager::Inst().CurMapID == Camp && !WorldMain::Inst().IsLoading; });
  }
};

TEST_F(Spawning, AnAnnouncedMonsterCanNeitherBeSeenNorFoundUntilTheWarningIsOver) {
  const EnemyChar& foe = Spawn(eSpawnEffectType::WARNING);
  Game.Pass(1.4);
  EXPECT_EQ(foe.Alpha(), 0);
  EXPECT_FALSE(CharManager::ConfirmFind(&foe));
  // Together with the 1.4 seconds above this makes 2.1 seconds for the warning, and then the whole
  // spawn clip.
  Game.Pass(0.7 + foe.GetClipLength(eAnimClipType::Spawn));
  EXPECT_EQ(foe.Alpha(), 1);
  EXPECT_TRUE(CharManager::ConfirmFind(&foe));
}

TEST_F(Spawning, AFireRowThatNamesAMonsterSummonsItInPlaceOfAShot) {
  FireInfo& row = Edit(FIRE_INFO::Get("RIFLE").at(0));
  Write(row.MonsterID, BurrID);
  row.Location = {2, 0};
  row.MobReward = false;
  row.MobSearchRadius = 20;
  GameUtil::Fire({.Owner = &Leader(), .Pos = Arena::Middle, .Dir = {-1, 0}, .FireData = &row});

  const EnemyChar& summoned = *Foes().at(0);
  // Location is turned into the direction of the shot: 2 ahead with Dir (-1, 0) ends 2 to the left
  // of the middle.
  EXPECT_NEAR(summoned.Trans().Position().x, Arena::Middle.x - 2, 0.6);
  EXPECT_FALSE(summoned.UserData->Reward);
  EXPECT_EQ(summoned.GetSearchRadius(), 20);
}

TEST_F(Spawning, WhateverAppearsCanReachTheSquad) {
  // The four walls form a closed box from x 4 to 8, with the point asked for, (6, 0), at its
  // centre. A foe left there could not walk out.
  for (const Rect& wall : {Rect{4, 2, 4, 0.3f}, Rect{4, -2.3f, 4, 0.3f}, Rect{4, -2, 0.3f, 4}, Rect{7.7f, -2, 0.3f, 4}})
    Arena::AddWall(wall);
  const EnemyChar& foe = Arena::AddFoe(BurrID, {6, 0}, false);
  const Vec2 place = Vec2(foe.Trans().Position()) - Arena::Middle;
  EXPECT_FALSE((Rect{4, -2, 4, 4}).Contains(place)) << place.x << ", " << place.y;
  EXPECT_LT((place - Vec2(6, 0)).Length(), 3.5f);
  // The save must hold the corrected place too, not the one that was asked for.
  EXPECT_EQ(foe.UserData->GetPos(), Vec2(foe.Trans().Position()));
}

TEST_F(Spawning, NothingThatWasAboutToAppearFollowsTheSquadToTheNextMap) {
  // This one is still pending after the two seconds below and would come due during the five in
  // the camp.
  SpawnManager::Inst().SpawnDelayMob(BurrID, 1, Arena::Middle, true, 4, eSpawnEffectType::None);
  Spawn(eSpawnEffectType::WARNING);
  CharManager::ClearAllEnemys();
  // One of these is the instance that was being announced.
  for (int i = 0; i < 30; ++i) Spawn(eSpawnEffectType::None).IsUpdate = false;
  Game.Pass(2);
  // IsUpdate was switched off by hand on all thirty, so a true value would mean that the cancelled
  // announcement still reached an instance in its new use.
  for (const EnemyChar* const foe : Foes()) EXPECT_FALSE(foe->IsUpdate);

  MoveToCamp();
  Game.Pass(5);
  // Counting both maps catches a latecomer whether it is recorded under the map left or the one
  // entered.
  EXPECT_EQ(Recorded(Field) + Recorded(Camp), 0u);
}

TEST_F(Spawning, TheNightKeepsItsNumberOfMonstersComingUntilDaybreak) {
  ZoneInfo& zone = Edit(BgManager::Inst().ZoneData);
  Write(zone.NightSpawnID, "BRIARS_1");
  Write(zone.NightSpawnMax, 3);
  zone.NightSpawnFrequency = 1;
  USER::Data().HelpCheckList.push_back("HELP005");  // The help on nights would stop the game.
  const auto killOne = [] {
    // Foes may still list the dead, so the first living one is picked; at least one must be alive.
    const std::vector<EnemyChar*> foes = Foes();
    (*std::ranges::find_if(foes, &EnemyChar::IsLive))->OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  };
  GameTimeManager::Inst().ForceSwitch();
  Game.Until("the first has come", [] { return !Foes().empty(); });
  EXPECT_GT((Foes()[0]->Trans().Position() - CharManager::LeaderPos()).Length(), 7) << "out of sight";
  EXPECT_EQ(Foes()[0]->Target, &Leader());
  // At one monster a second, eight seconds would bring more than three, so it is NightSpawnMax
  // that holds the number.
  Game.Pass(8);
  EXPECT_EQ(Foes().size(), 3u);

  killOne();
  EXPECT_EQ(SpawnManager::GetNightSpawnCount(), 2);
  // Just over one NightSpawnFrequency, enough for a single replacement.
  Game.Pass(1.1);
  EXPECT_EQ(SpawnManager::GetNightSpawnCount(), 3);
  GameTimeManager::Inst().ForceSwitch();
  Game.Pass(0.1);
  killOne();
  // By night this would be time for three replacements; by day the gap has to stay.
  Game.Pass(3);
  EXPECT_LT(SpawnManager::GetNightSpawnCount(), 3);
}

TEST_F(Spawning, TheHunterLandsOnceInAZoneAndNotAtAllIfTheSquadLeavesInTime) {
  ZoneInfo& zone = Edit(BgManager::Inst().ZoneData);
  zone.HunterSpawn = true;
  Write(zone.HunterID, BurrID);
  UserWorld& world = USER::Data().World;
  world.EnableHunter = true;
  USER::Data().HelpCheckList.push_back("HELP005");
  // The second round asks for the hunter again, and both counts must still be one.
  for (int night = 0; night < 2; ++night) {
    SpawnManager::Inst().UpdateHunterSpawn();
    Game.Pass(11);
    GameTimeManager::Inst().ForceSwitch();  // Night falls between the warning and the landing.
    Game.Pass(9);
    EXPECT_EQ(Recorded(Field), 1u);
    EXPECT_EQ(Foes().size(), 1u);
  }

  world.ResetSpawnedHunter();
  world.EnableHunter = true;
  SpawnManager::Inst().UpdateHunterSpawn();
  // The landing is still to come after eleven seconds in the loop above, so at five the squad
  // leaves in time.
  Game.Pass(5);
  MoveToCamp();
  Game.Pass(10);
  EXPECT_EQ(world.GetSpawnedHunterCount(), 0);
}

TEST_F(Spawning, MarkersGoWithTheirTargetAndWithAStrikeThatIsCalledOff) {
  EnemyChar& foe = Arena::AddFoe(BurrID, {3, 0}, false);
  Game.Until("the leader aims at it", [] { return Leader().IsValidTarget(); });
  EXPECT_TRUE(TargetManager::Inst().IsTargeting);
  ObjectManager::Inst().SpawnTargetWeapon(&Leader(), FireData::Create("40001"), 5, true, 0, 0);
  EXPECT_EQ(TargetManager::Inst().LockOnDatas.size(), 1u);

  ObjectManager::ClearObj();
  Game.Pass(1);
  EXPECT_EQ(ObjectManager::Node()->GetBelow<TargetLockOn>(), nullptr);
  // Calling off the strike takes its lock-on marker only. The ground marker belongs to the foe the
  // leader aims at and stays until that foe is deleted.
  EXPECT_NE(ObjectManager::Node()->GetBelow<TargetGround>(), nullptr);
  CharManager::DeleteChar(&foe);
  Game.Pass(1);
  EXPECT_EQ(ObjectManager::Node()->GetBelow<TargetGround>(), nullptr);
  EXPECT_FALSE(TargetManager::Inst().IsTargeting);
}

TEST_F(Spawning, LootIsScatteredNearbyAndNeverBeyondAWall) {
  const Vec2 at = Arena::Middle + Vec2(6, 0);
  // The wall begins 0.4 to the right of the drop and reaches 3 up and down, more than the longest
  // throw of 1.21, so no item can land around its end.
  Arena::AddWall({6.4f, -3, 0.1f, 6});
  ObjectManager::Inst().Drop(at, RewardList(20, {"50001", 1}), 0);
  Game.Pass(6);
  std::set<int64_t> keys;
  for (const DropItemBox* const box : BgManager::Inst().DropItems) {
    if (!box->UserData->IsDrop) continue;
    const Vec2 thrown = box->UserData->GetPos() - at;
    EXPECT_LT(thrown.x, 0.4);
    EXPECT_THAT(thrown.Length(), testing::AllOf(testing::Gt(0.15), testing::Le(1.21)));
    // Equal keys would collapse in the set, so a size of 20 shows that the items are all there and
    // have different keys.
    keys.insert(box->UserData->Key);
  }
  EXPECT_EQ(keys.size(), 20u);
}

}  // namespace

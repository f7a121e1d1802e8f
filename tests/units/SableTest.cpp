/*
 * Checks the bosses and callers among the monsters in two ways. Where only the choice of weapons
 * matters, `Turns` and `Decide` ask for one decision after another without playing them, and
 * `SetHealthRate` moves the foe from phase to phase. Where movement, camera, map or time matter,
 * the game runs and the test waits for the outcome. A foe remembers its earlier decisions, so each
 * expected list continues from the one before it.
 */
#include <gmock/gmock.h>

#include "data/monsters/MonsterInfo.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/Time.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/effects/PlayEffect.h"
#include "tests/units/FoeFixture.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"

namespace {

using Arena::AddFoe;
using testing::ElementsAre;

class Sable : public FoeFixture {
 protected:
  // This tells what it does in its next decisions: "PELL_GUN" for a salvo, "M64001-1 x2" for two of another weapon.
  static std::vector<std::string> Turns(EnemyChar& foe, int count) {
    std::vector<std::string> turns;
    while (std::ssize(turns) < count) {
      const std::vector<std::string> weapons = Decide(foe);
      // Turns without a weapon aren't counted. A foe that stayed without one would keep this loop
      // going for ever.
      if (weapons.empty()) continue;
      // Only the first two are compared, and the number is that of all weapons in the turn. Guns
      // get no number, so a salvo reads the same however many shots it has.
      const bool repeats = weapons.size() > 1 && weapons[0] == weapons[1] && !weapons[0].ends_with("GUN");
      turns.push_back(weapons.back() + (repeats ? " x" + std::to_string(weapons.size()) : ""));
    }
    return turns;
  }
};

TEST_F(Sable, PellKeepsHisRhythmAndGoesThroughHisPhasesInOrder) {
  constexpr const char* Gun = "PELL_GUN";
  EnemyChar& pell = Meet("M64006");
  EXPECT_THAT(Turns(pell, 7), ElementsAre(Gun, Gun, "M64001-1 x2", Gun, Gun, "M64001-1 x2", "M64001-2"));
  SetHealthRate(pell, 80);
  EXPECT_THAT(Turns(pell, 2), ElementsAre("M64001-3V1", Gun));
  // He made one M64001-3V1 at 80 %, so just one is left before the two M64001-3. Only then does
  // the rhythm return, now with three at a time.
  SetHealthRate(pell, 15);
  EXPECT_THAT(Turns(pell, 9), ElementsAre("M64001-3V1", "M64001-3", "M64001-3", Gun, "M64001-1 x3", Gun, Gun,
                                          "M64001-1 x3", "M64001-4V1"));

  // These two fall from full health to 15 % at once and still skip nothing: the sealed one makes
  // both of its MA3001-3V1 turns in a row, where Pell's were split between 80 and 15 %.
  EnemyChar &sealed = Meet("MA3009"), &inspector = Meet("M65009");
  for (EnemyChar* const form : {&sealed, &inspector}) SetHealthRate(*form, 15);
  EXPECT_THAT(Turns(sealed, 7),
              ElementsAre("MA3001-3V1", "MA3001-3V1", "MA3001-3", "MA3001-3", Gun, Gun, "MA3001-1 x3"));
  EXPECT_THAT(Turns(inspector, 9), ElementsAre("M64001-3V1Lv9", "M64001-3V1Lv9", "M65001-3Lv9", "M64001-3V1Lv9", Gun,
                                               "M65001-1 x2", Gun, "M65001-1 x2", "M65001-4"));
}

TEST_F(Sable, PellLeavesByTheRightHandGateTheFirstTimeHeLoses) {
  const auto gate =
      std::ranges::find(BgManager::Inst().Gates, eMapGateDirType::Right, [](auto& g) { return g->DirType; });
  const Vec3 exit = (*gate)->LinkPos();
  // Foes are placed from the middle of the arena, so it is subtracted from the gate's position. He
  // starts 6 to the left of the gate.
  const LifeRef<EnemyChar> pell = &Meet("M64006", Vec2(exit) - Arena::Middle - Vec2(6, 0));
  Kill(*pell);
  // His data count him as dead while his body still walks. Until he is gone the controls stay off,
  // the event isn't done and the camera follows him.
  EXPECT_TRUE(pell->UserData->IsDead());
  Game.Until("he is at the gate", [&] { return (pell->Trans().Position() - exit).Length() < 0.6f; }, 5);
  EXPECT_FALSE(UIWindowControl::This()->Enabled() || USER::Event().IsDone(eEventType::Kill_Boss_AP));
  EXPECT_EQ(CameraFollow::Inst().Player, &pell->Trans());

  Game.Until("he is gone", [&] { return !pell; }, 2);
  EXPECT_TRUE(UIWindowControl::This()->Enabled() && USER::Event().IsDone(eEventType::Kill_Boss_AP));
  EXPECT_EQ(CameraFollow::Inst().Player, &Leader().Trans());

  // The event is done by now, so this time he is gone as soon as he is killed, without a frame in
  // between.
  const LifeRef<EnemyChar> again = &Meet("M64006");
  Kill(*again);
  EXPECT_FALSE(again);
}

TEST_F(Sable, AListeningPostCallsItsWavesAsItsHealthFalls) {
  EnemyChar& post = Meet("M66009", {5, 0});
  EXPECT_EQ(Decide(post).size(), 3);
  // Health is in thousandths here: 805 calls nobody yet, and 800 brings the first wave.
  SetHealthRate(post, 80.5);
  EXPECT_EQ(Decide(post).size(), 0);
  SetHealthRate(post, 80);
  EXPECT_THAT(Decide(post), testing::AllOf(testing::SizeIs(3), testing::Each(testing::MatchesRegex("M66001V9-[1-4]"))));
  SetHealthRate(post, 10);
  // The drop to 10 % passes several thresholds at once, yet each decision calls one wave, 10 in
  // all. The 0 shows that none is called twice.
  for (const size_t calls : {3, 3, 4, 0})
    EXPECT_THAT(Decide(post),
                testing::AllOf(testing::SizeIs(calls), testing::Each(testing::MatchesRegex("M66001V9-[5-8]"))));
}

TEST_F(Sable, AListeningPostThatIsLeftWhileItBlowsUpIsAWreckOnReturn) {
  const Vec2 place = Arena::Middle + Vec2(5, 0);
  // This point lies away from the foe's own place and tells whether its body blocks the way there.
  const auto isBlocked = [&] { return Obstacle::All().Any(Shape::Point(place + Vec2(3.3f, 2.6f)), PathGrid::Solid); };
  EnemyChar& post = Meet("M66006", place - Arena::Middle);
  Game.Pass(1);
  EXPECT_TRUE(isBlocked() && EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Elite));
  Kill(post);
  // The flag goes at once, but the wreck comes only after the explosion. So the zone is left in
  // between.
  EXPECT_FALSE(post.IsBroken() || EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Elite));

  Script(Game).Run("move Zone_X11Y15; move Zone_X10Y15");
  const auto& all = CharManager::Inst().CharList;
  // The foe is looked up again by its ID, as `post` belongs to the first visit.
  const auto wreck = std::ranges::find(all, "M66006", [](auto& c) { return c->CharID(); });
  ASSERT_NE(wreck, all.end());
  (*wreck)->SetEnableChar(true);
  EXPECT_TRUE((*wreck)->IsBroken() && isBlocked());
  EXPECT_FALSE((*wreck)->Checker || (*wreck)->Comp_BulletCollider_BodyT);
  EXPECT_EQ(Vec2((*wreck)->Trans().Position()), place);
}

TEST_F(Sable, AKlaxonCallsThreeTimesInItsLife) {
  EnemyChar& klaxon = AddFoe("M67006", {3, 0});
  Leader().SetInvincible(100);
  std::vector<int> seconds;
  // The calls lie 21 seconds apart, so a fourth would come at 64; 70 seconds are long enough to
  // show that it doesn't.
  for (int second = 0; second < 70; ++second) {
    Game.Pass(1);
    if (SendAwayAllBut(&klaxon) > 0) seconds.push_back(second);
  }
  EXPECT_THAT(seconds, ElementsAre(1, 22, 43));
  // A new battle must not bring new calls, for they are counted by life. The qualified name runs
  // the base class's version even if a derived class overrides it.
  klaxon.BaseChar::EndBattle();
  klaxon.StartBattle(&Leader());
  EXPECT_TRUE(Decide(klaxon).empty());
}

TEST_F(Sable, ADispatcherFiresBetweenCallsAndCallsTroopsOnlyAgainstTheSquad) {
  // Both targets are made before the first round, so the burr is already there while the leader is
  // the target.
  for (BaseChar* const target : std::initializer_list<BaseChar*>{&Leader(), &AddFoe(BurrID, {1, 1}, false)}) {
    EnemyChar& dispatcher = AddFoe("M54007", {4, 0});
    dispatcher.StartBattle(target);
    const std::vector<std::string> turns = Turns(dispatcher, 200);
    const auto isCall = [](const std::string& turn) { return turn.starts_with("M54001"); };
    EXPECT_FALSE(isCall(turns[0]));
    // `Turns` leaves out decisions without a weapon, so two calls count as neighbours even if
    // there was an idle decision between them.
    EXPECT_EQ(std::ranges::adjacent_find(turns, [&](auto& a, auto& b) { return isCall(a) && isCall(b); }), turns.end());
    EXPECT_THAT(turns, testing::IsSupersetOf({"M54001-1", "M54001-3"}));
    EXPECT_EQ(std::ranges::count(turns, "M54001-2V7") > 0, target == &Leader());
  }
}

TEST_F(Sable, AKestrelKeepsToTheRightAndExplodesWhereItCrashes) {
  Leader().SetInvincible(100);
  // It starts to the left of her, so it has to cross over to reach its place 6 to her right.
  const LifeRef<EnemyChar> kestrel = &Meet("M63006", {-3, 1});
  Game.Pass(5);
  EXPECT_NEAR(kestrel->Trans().Position().x - CharManager::LeaderPos().x, 6, 0.3f);
  EXPECT_FALSE(kestrel->IsFlip());

  Kill(*kestrel);
  Game.Until("it is gone", [&] { return !kestrel; }, 0.55);
  EXPECT_TRUE(std::ranges::any_of(ObjectManager::Node()->GetAllBelow<PlayEffect>(false), [](const PlayEffect* effect) {
    return effect->Eff && effect->Eff->Name().ends_with("EXPLOSION_BIG");
  }));
}

}  // namespace

/*
 * Checks what a handful of monsters decide and, where that isn't enough, what they do in a played
 * fight. `TurnOf` starts the battle, takes the steps of one decision and boils them down to clip
 * counts and a weapon, so that hundreds of decisions cost no game time. The decisions still move
 * the foe's own state on, so the order of the calls on one foe matters. The other tests let the
 * game run with `Pass` and `Until`.
 */
#include <set>

#include "core/view/Skeletons.h"
#include "tests/units/FoeFixture.h"

using Arena::AddFoe;
using enum eAnimClipType;

class Fetchers : public FoeFixture {
 protected:
  // It takes one decision, whose steps are counted instead of played.
  struct Turn {
    std::map<eAnimClipType, int> Clips;
    // The last step with valid fire data decides this; it stays empty if no step has any.
    std::string Weapon;
  };
  static Turn TurnOf(EnemyChar& foe) {
    foe.StartBattle(&Leader());
    Turn turn;
    for (const auto& step : Steps(foe)) {
      ++turn.Clips[step->ClipType];
      if (step->FireData && step->FireData->Valid()) turn.Weapon = step->FireData->Data->WeaponID();
    }
    return turn;
  }
};

TEST_F(Fetchers, ATerrierReloadsEveryThirdSalvoAndCoughsOnlyAfterTwo) {
  EnemyChar& terrier = AddFoe("M62008", {4, 0});
  TurnOf(terrier);
  int salvos = 0, sinceCough = 0, coughs = 0;
  for (int i = 0; i < 200; ++i)
    if (Turn turn = TurnOf(terrier); turn.Clips[Atk2]) {
      // `exchange` also starts the count again, so the next cough needs two new salvos.
      EXPECT_GE(std::exchange(sinceCough, 0), 2);
      ++coughs;
    } else {
      EXPECT_EQ(turn.Clips[Shoot], 4);
      // The right side is a bool: one reload is expected in salvos 3, 6, 9 and so on, and none in
      // the others. Coughs don't advance `salvos`.
      EXPECT_EQ(turn.Clips[Reload_01], ++salvos % 3 == 0);
      ++sinceCough;
    }
  EXPECT_NEAR(coughs, 50, 12);
}

TEST_F(Fetchers, ARetrieverChangesItsWeaponsByThirds) {
  const std::pair<int, std::set<std::string>> cases[] = {{66, {"RETRIEVER_GUN", "M80001-1"}},
                                                         {65, {"M80001-2", "M80001-4"}},
                                                         {33, {"M80001-2", "M80001-4"}},
                                                         {32, {"M80001-2", "M80001-3"}}};
  EnemyChar& retriever = AddFoe("M80004", {4, 0});
  // With a maximum of 100, `HP` is the percentage itself, and the cases can stand right on both
  // sides of each change.
  retriever.MaxHP = 100;
  TurnOf(retriever);
  for (const auto& [health, expected] : cases) {
    retriever.HP = health;
    std::set<std::string> used;
    // Thirty turns let both weapons turn up. The sets must be equal, so a third weapon or a turn
    // without one fails as well.
    for (int i = 0; i < 30; ++i) used.insert(TurnOf(retriever).Weapon);
    EXPECT_EQ(used, expected) << "at " << health << " %";
  }
}

TEST_F(Fetchers, AHunterLooksPastOtherMonstersAndNeverTurnsOnThem) {
  for (const auto& [id, distance] : {std::pair{"MB0001", 4.f}, {"MB1001", 4.f}, {"M80004", 30.f}}) {
    SCOPED_TRACE(id);
    EnemyChar &hunter = AddFoe(id, {distance, 0}), &burr = AddFoe(BurrID, {distance + 1, 0}, false);
    Game.Pass(0.7);
    EXPECT_EQ(hunter.Target, &Leader());
    hunter.SetTarget(&burr);
    EXPECT_EQ(hunter.Target, &Leader());
    // She is healed first, so that only a hit from now on can end the wait.
    Leader().UpdateHP(true, true);
    Game.Until("it has come and hit", [] { return !Leader().IsMaxHP(); });
    CharManager::ClearAllEnemys();
  }
}

TEST_F(Fetchers, AMastiffRepeatsNeitherItsVolleysNorItsCharge) {
  EnemyChar& mastiff = AddFoe("MB0006", {10, 0});
  std::map<std::string, int> used;
  std::string last;
  for (int i = 0; i < 200; ++i) {
    const std::string weapon = TurnOf(mastiff).Weapon;
    // A turn without a weapon empties `last`, so the same weapon may come again after it.
    EXPECT_TRUE(weapon.empty() || weapon != last);
    ++used[last = weapon];
  }
  EXPECT_GT(used["MB0001-1"], 30);
  EXPECT_GT(used["MB0001-2"], 30);

  mastiff.Trans().Position(CharManager::LeaderPos() + Vec3(3.5f, 0));
  EXPECT_EQ(TurnOf(mastiff).Weapon, "MB0001");
}

TEST_F(Fetchers, AMastiffsShieldTakesShotsUntilItBreaksAndTheNextOneHasItsOwn) {
  for (int life = 0; life < 2; ++life) {
    // The second life begins with a shield that is drawn, although the first one's was shot away.
    EnemyChar& mastiff = AddFoe("MB0001", {4.5f, 0}, false);
    const auto isDrawn = [&] {
      return mastiff.Anim->Slots()[Extension::GetSlotIndex(mastiff.Anim->Data().get(), "shd")].Picture->Name != "Empty";
    };
    EXPECT_TRUE(isDrawn());
    Game.Hold("controlBtn");
    Game.Until("the shield breaks", [&] { return mastiff.IsSturn(); }, 60);
    Game.Release("controlBtn");
    EXPECT_GT(mastiff.HealthRate(), 85);
    Game.Until("it is up again", [&] { return !mastiff.IsSturn(); }, 4);
    EXPECT_FALSE(isDrawn());
    CharManager::DeleteChar(&mastiff);
  }
}

TEST_F(Fetchers, AWhippetEndsWithItsOneRunWhetherItHitsOrNot) {
  for (const float distance : {5.f, 9.f}) {
    Leader().UpdateHP(true, true);
    // A `LifeRef` turns false once the foe is gone, where a plain reference would dangle.
    const LifeRef<EnemyChar> whippet = &AddFoe("M80108", {distance, 0});
    whippet->StartBattle(&Leader());
    Game.Pass(2);
    EXPECT_FALSE(whippet);
    EXPECT_EQ(Leader().IsMaxHP(), distance > 7);
  }
}

// Every behaviour is tested here as soon as its class exists, with the rows of MonsterInfo that name it. A weapon,
// effect or sound that it asks for in vain is logged as an error, which fails the test too.
#include <set>

#include "core/text/Format.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/scene/ComponentClass.h"
#include "tests/units/FoeFixture.h"

namespace {

constexpr int Minute = 60;

std::vector<std::string> Behaviours(std::string_view beginning) {
  constexpr std::string_view Prefix = "Monster_";
  std::vector<std::string> names;
  for (const ComponentClass* const entry : ComponentClass::All())
    if (entry->Name.starts_with(Format("{0}{1}", Prefix, beginning)))
      names.emplace_back(entry->Name.substr(Prefix.size()));
  return names;
}

class EveryBehaviour : public FoeFixture, public testing::WithParamInterface<std::string> {
 protected:
  void SetUp() override {
    FoeFixture::SetUp();
    Leader().CharCommonData->ResistKnockBack = 1;
    for (const MonsterInfo* const row : MONSTER_INFO::SortedBy(&MonsterInfo::Lv))
      if (row->MonterAI() == GetParam()) Rows.push_back(row);
    ASSERT_FALSE(Rows.empty()) << "no monster has this behaviour";
  }

  // It decides many times at every distance and health, and the steps are looked at instead of played.
  static void ExpectAllClips(const MonsterInfo& row) {
    EnemyChar& foe = Arena::AddFoe(row.MonsterID(), {4, 0});
    foe.StartBattle(&Leader());
    std::set<eAnimClipType> named{foe.GetClip_Idle(), foe.GetClip_Die()};
    if (foe.GetMobility() > 0) named.insert(foe.GetClip_Run());
    for (int health = 100; health > 0; health -= 2)
      for (const float distance : {1.f, 2.f, 3.f, 5.f, 7.f, 9.f, 12.f, -3.f, -5.f}) {
        foe.ChangeHP(std::max(1, foe.MaxHP / 100 * health), true);
        foe.Trans().Position(CharManager::LeaderPos() + Vec3(distance, 0));
        for (const auto& step : Steps(foe)) named.insert(step->ClipType);
      }
    named.erase(eAnimClipType::None);
    for (const eAnimClipType clip : named) EXPECT_TRUE(foe.HasAnimClip(clip)) << "it has no clip " << NameOf(clip);
  }

  // The leader bides her time while it wastes away, so that it goes through its phases. Whoever it calls is taken
  // away at once, or their hits would count as its own. It begins near enough for those who make only one run.
  void ExpectAFight(const MonsterInfo& row) {
    const LifeRef<EnemyChar> foe = &Arena::AddFoe(row.MonsterID(), {4.2f, 1});
    foe->StartBattle(&Leader());
    Leader().UpdateHP(true, true);
    int called = 0;
    for (int second = 0; second < Minute && (foe || second < 10); ++second) {
      if (foe) foe->ChangeHP(std::max(1, foe->MaxHP / Minute * (Minute - second)), true);
      Game.Pass(1);
      called += SendAwayAllBut(foe);
    }
    if (row.Damage() > 0)
      EXPECT_FALSE(Leader().IsMaxHP()) << "it never hit";
    else
      EXPECT_GT(called, 0) << "it neither hits nor calls anybody";
  }

  std::vector<const MonsterInfo*> Rows;  // The lowest level comes first.
};

TEST_P(EveryBehaviour, HasAllThatItNamesAndFightsForAMinute) {
  for (const MonsterInfo* const row : Rows) {
    SCOPED_TRACE(row->MonsterID());
    ExpectAllClips(*row);
    Clear();
  }
  for (const MonsterInfo* const row : std::set{Rows.front(), Rows.back()}) {
    SCOPED_TRACE(row->MonsterID());
    ExpectAFight(*row);
    Clear();
  }

  const EnemyChar& target = Arena::AddFoe(Rows.back()->MonsterID(), {4, 1}, false);
  Game.Hold("controlBtn");
  Game.Until("it can be shot", [&] { return !target.IsMaxHP(); }, 6);
}

INSTANTIATE_TEST_SUITE_P(Foes, EveryBehaviour, testing::ValuesIn(Behaviours("Battle_")),
                         [](const auto& info) { return info.param; });

using OtherBehaviours = FoeFixture;

TEST_F(OtherBehaviours, EachCanBeMadeByItsName) {
  for (const std::string& name : Behaviours("")) EXPECT_TRUE(CharManager::CreateEnemy(name, Arena::Middle)) << name;
}

// No row names the samples, so each is given the body of a Dock.
TEST_F(OtherBehaviours, OfTheSamplesOnlyTheExampleAttacks) {
  for (const std::string_view name : {"AI_Example", "AI_MOB", "Dummy", "Idle"}) {
    const Vec3 start = Arena::Middle + Vec2(4, 0);
    EnemyChar& foe = *CharManager::CreateEnemy(name, start);
    foe.SetByData(*MONSTER_INFO::Get("M13001"), 1, start);
    foe.IsUpdate = true;
    foe.StartBattle(&Leader());
    Game.Pass(Minute);
    EXPECT_EQ(Lost() > 0, name == "AI_Example") << name;
    EXPECT_EQ(foe.Trans().Position() != start, name.starts_with("AI_")) << name;
    Clear();
  }
}

}  // namespace

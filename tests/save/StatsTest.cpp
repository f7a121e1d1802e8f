/*
 * Checks values worked out for a fight from tables, team bonuses and hooks: running buffs,
 * monsters in challenges, the limits of the squad and a few small records. The buff test drives
 * the world's clock by hand, and the others put their own tables over those of SaveTest where they
 * need different rows. Several results end in a half before rounding, so a change in how numbers
 * are rounded shows up here first.
 */
#include "core/text/Format.h"
#include "data/missions/ChallengeInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/squad/CharInfo.h"
#include "engine/base/Json.h"
#include "save/Hooks.h"
#include "save/combat/BuffData.h"
#include "save/combat/CharCommonData.h"
#include "save/combat/GameData.h"
#include "save/combat/Hooks.h"
#include "save/combat/OptionCompareData.h"
#include "save/combat/PlayData.h"
#include "save/combat/PointData.h"
#include "save/items/DropItemBoxData.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"

namespace {

float worldTime;

using StatsTest = SaveTest;

TEST_F(StatsTest, BuffsRunOnTheClockOfTheWorld) {
  const Override clock(Hooks::WorldTime, [] { return worldTime; });
  worldTime = 100;
  BuffData buff = BuffData::Create("B1", "T", 10, 3, 4, 5);
  // B1 names its first and third option only, so the 4 given for the second has no use.
  EXPECT_EQ(buff.GetOptions().size(), 2);
  EXPECT_EQ(buff.GetValue(eOptionType::Damage), 3);
  worldTime = 104;
  buff.Update();
  EXPECT_EQ(buff.RemainTime, 6);
  worldTime = 1;  // the world began anew
  // A clock that runs backwards costs no time; it only sets a new point to count from. From 1 to 8
  // then pass 7, more than the 6 left.
  buff.Update();
  EXPECT_EQ(buff.RemainTime, 6);
  worldTime = 8;
  buff.Update();
  EXPECT_FALSE(buff.Valid());
  EXPECT_EQ(buff.GetValue(eOptionType::Damage), 0);
  buff.SetChange("gone", "");
  EXPECT_TRUE(buff.GetOptions().empty());
}

TEST_F(StatsTest, MonstersAreStrongerInChallengesAndAsElite) {
  // These tables stand in for the fixture's own until the test ends.
  const Tables tables{{"ChallengeInfo", {"ChallengeID=C|DamageRate=0.8|HealthRate=1.5|BPMaxRate=0.5"}},
                      {"SkeletonInfo", {"SkeletonID=S|SlotIDArray=a&&b|Radius=2"}},
                      {"CharSubInfo", {"CharID=10001|SkeletonID=S|Skin=blue"}},
                      {"CharInfo", {"CharID=10001|Range=150|HeadShotDefense=0.5"}},
                      {"MonsterInfo",
                       {"MonsterID=M|MonsterCamp=Wilder|SkeletonID=S|Health=101|BlockPointMax=5|EliteBonusHealth=0.5|"
                        "EliteBonusBPMax=1"}}};
  const Override challenge(Hooks::ActiveChallenge, [] { return CHALLENGE_INFO::Get("C"); });
  const MonsterInfo& row = *MONSTER_INFO::Get("M");
  CharCommonData monster(row);
  EXPECT_EQ(monster.DamageBonus, 0);
  // 101 by 1.5 is 151.5 and becomes 152, while 5 by 0.5 is 2.5 and becomes 2: halves go to the
  // even number.
  EXPECT_EQ(monster.Health, 152);
  EXPECT_EQ(monster.BlockPointMax, 2);
  // The empty entry between the two "&" is dropped.
  EXPECT_EQ(monster.SlotIDList, (std::vector<std::string>{"a", "b"}));
  EXPECT_TRUE(monster.ChangeElite(&row));
  // The elite value is worked out from the row, not from the 2 above: 5 and a bonus of 100% make
  // 10.
  EXPECT_EQ(monster.BlockPointMax, 10);
  EXPECT_EQ(monster.MonsterType, eMonsterType::RealElite);

  const CharCommonData person(*CHAR_INFO::Get("10001"));
  EXPECT_EQ(Format("{0} {1} {2} {3}", person.Skin, person.Radius, person.Range, person.HeadShotDefense),
            "blue 2 150 0");
}

TEST_F(StatsTest, TheSquadIsTheSumOfItsMembers) {
  Start();
  const Tables tables{{"CommonInfo", {"CommonID=InvenSlotMax|Value=20", "CommonID=GrenadeMax|Value=3"}},
                      {"ItemInfo", {"ItemID=40001|ItemType=Grenade|IsStack=true|StackMax=9", "ItemID=Pan"}},
                      {"WeaponInfo", {"WeaponID=40001|Magazine=1", "WeaponID=40102|Magazine=2"}}};
  // The value depends on includeDrone, which shows below that MaterialDrop counts drones and
  // FoodDrop doesn't.
  const Override sums(Hooks::TeamValue, [](eOptionType type, bool includeDrone) {
    return type == eOptionType::InvenSlotMax ? 2.5f : includeDrone ? 0.5f : 0.25f;
  });
  PlayData& play = PlayData::Inst();
  play.Init();
  play.UpdateSquadValue();
  // A reference, so the checks below see the live record and not a copy.
  PlayData::SquadValue& squad = play.Squad;
  // 20 from the table and 2.5 from the team make 22 whole slots.
  EXPECT_EQ(squad.InvenSlotMax, 22);
  EXPECT_EQ(squad.MaterialDrop, 0.5f);
  EXPECT_EQ(squad.FoodDrop, 0.25f);
  EXPECT_EQ(Hooks::Gathering().MaterialDrop, 0.5f);
  USER::AddItem("40001", 5, 0, 0);
  // Five grenades against a maximum of 3 leave 0, not -2. The remainders follow the items without
  // another UpdateSquadValue.
  EXPECT_EQ(squad.GrenadeRemain(), 0);
  USER::AddItem("Pan", 25, 0, 0);
  EXPECT_EQ(squad.InvenSlotRemain(), 0);
  EXPECT_TRUE(squad.GrenadeFireData->UseControl);
  EXPECT_EQ(squad.GetGL("31205")->Count(), 2);
  EXPECT_FALSE(squad.GetGL("31205")->UseControl);
  EXPECT_FALSE(squad.GetGL("31201")->Valid());
}

TEST_F(StatsTest, SmallRecords) {
  // Nothing before and nothing now gives no record at all; a value that was 0 before counts as
  // new.
  EXPECT_FALSE(OptionCompareData::Create(eOptionType::Damage, 0, 0));
  EXPECT_TRUE(OptionCompareData::Create(eOptionType::Damage, 0.1f, 0)->IsNew());

  Object& gun = Object::Create("gun");
  gun.LocalPosition({3, 1});
  const PointData point = PointData::Create(&gun, {1, 0});
  EXPECT_EQ(point.position(), Vec3(4, 1));
  // DestroyNow removes the object at once, and from then on the point is the bare offset (1, 0)
  // instead of (4, 1).
  gun.DestroyNow();
  EXPECT_EQ(point.position(), Vec3(1, 0));

  GameData& tuned = GameData::Inst();
  tuned.TracerDatas = {{eTracerType::TracerRed, {}, Color::Hex(0xFF0000)}};
  EXPECT_EQ(tuned.GetTracerColor(eTracerType::TracerRed), Color::Hex(0xFF0000));
  EXPECT_EQ(tuned.GetTracerColor(eTracerType::Tracer), Color());

  auto box = DropItemBoxData::Create("R1");
  // Durability is filled from the item's row; Magazine starts at 0, although the weapon's row says
  // 30.
  EXPECT_EQ(Json::Write(*box), R"({"ItemID":"R1","Count":1,"Quality":0,"Upgrade":0,"Durability":100,"Magazine":0,)"
                               R"("BulletID":"","TuningParts":[]})");
  EXPECT_EQ(box->ItemType(), eItemType::Weapon);
  EXPECT_FALSE(DropItemBoxData::Create("gone"));
}

}  // namespace

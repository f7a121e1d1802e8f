/*
 * Checks the weapon tables: tuning parts, sounds and effects, mastery levels and fire sequences.
 * Each test stores linked rows through Tables, fetches the rows it needs and compares the lookups'
 * answers, mostly at the edges of a range or where a column is blank. Overrides set the hook for
 * low-spec devices and the stored damage maximum that Init works out.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/items/ItemInfo.h"
#include "data/weapons/BustTypeInfo.h"
#include "data/weapons/FireInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "data/weapons/WeaponLvInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

TEST(WeaponTables, PartsFitWhereTheWeaponTakesThem) {
  const Tables tables{
      {"ItemInfo",
       {"ItemID=mag|ItemType=TuningParts|ItemSubType=Mag|ItemGrade=2",
        "ItemID=gl|ItemSubType=GrenadeLauncher|ItemGrade=1", "ItemID=round|ItemSubType=Bullet|ItemGrade=1",
        "ItemID=plain|ItemSubType=Mag"}},
      {"WeaponInfo",
       {"WeaponID=W|TuningGL=true|TuningSuppressor=true|MagTuning=m1&m2|GLTuning=g1|BaseFlashHider=f|Magazine=30|"
        "MagazineT1=40|MagazineT5=90|DamageQ1=12"}}};
  const WeaponInfo& weapon = *WEAPON_INFO::Get("W");
  std::string slots, types;
  // Goes through all members of the enum, so the text shows what is refused as well as what fits.
  // The names come in the order of the enum, each with a space after it.
  for (const auto& member : NamesOf(eTuningPartSlot()).Members())
    if (WEAPON_INFO::IsPossibleTuning(weapon, eTuningPartSlot{member.Number})) slots += std::string(member.Name) + " ";
  for (const auto& member : NamesOf(eItemSubType()).Members())
    if (WEAPON_INFO::IsPossibleTuning(weapon, eItemSubType{member.Number})) types += std::string(member.Name) + " ";
  EXPECT_EQ(slots, "Grip Muzzle ");
  EXPECT_EQ(types, "Suppressor GrenadeLauncher ");

  // The item's subtype picks the weapon's list and its grade the place in it, counting from 1: a
  // Mag of grade 2 takes m2 from "m1&m2". A Bullet has no such list, and "plain" has no grade, so
  // both give an empty name.
  const auto look = [&](std::string_view part) { return WEAPON_INFO::GetTuningPart(weapon, *ITEM_INFO::Get(part)); };
  EXPECT_EQ(look("mag"), "m2");
  EXPECT_EQ(look("gl"), "g1");
  EXPECT_EQ(look("round"), "");
  EXPECT_EQ(look("plain"), "");
  EXPECT_EQ(WEAPON_INFO::GetBasePart("W", eTuningPartSlot::Muzzle), "f");
  EXPECT_EQ(WEAPON_INFO::GetBasePart("W", eTuningPartSlot::Grip), "");
  // The tier counts from 0 while the columns count from 1, so tier 4 reads MagazineT5. Tiers
  // outside the range, -1 and 5, fall back to the plain Magazine.
  EXPECT_EQ(WEAPON_INFO::GetMagazine(weapon, -1), 30);
  EXPECT_EQ(WEAPON_INFO::GetMagazine(weapon, 0), 40);
  EXPECT_EQ(WEAPON_INFO::GetMagazine(weapon, 4), 90);
  EXPECT_EQ(WEAPON_INFO::GetMagazine(weapon, 5), 30);
  EXPECT_EQ(WEAPON_INFO::GetDamage(weapon, 1), 12);
  EXPECT_EQ(WEAPON_INFO::GetDamage(weapon, 3), 0);
}

TEST(WeaponTables, WeaponsSoundAimAndCompareByTheirRows) {
  const Tables tables{
      {"WeaponInfo",
       {"WeaponID=A|WeaponType=HG|MuzzleFX=flash|MuzzleLowFX=low|SuppressorFX=puff|FireSound=bang|SuppressorSound=pop|"
        "AimPenaltyMin=2|AimPenaltyMax=6|DurationPenaltyMax=0.5|MasteryID=M|DamageQ2=20|FireRate=0.5|Range=300",
        "WeaponID=B|WeaponType=Knife|ReloadAni=Reload_05|AimPenaltyMin=2|AimPenaltyMax=2|DurationPenaltyMax=1|"
        "MasteryID=M|DamageQ2=10|FireRate=0.2|Control=0.3",
        "WeaponID=C|WeaponType=None|DamageQ2=99|Range=999"}}};
  const WeaponInfo &a = *WEAPON_INFO::Get("A"), &b = *WEAPON_INFO::Get("B"), &c = *WEAPON_INFO::Get("C");
  EXPECT_EQ(WEAPON_INFO::GetFireSound(a, 0, false), "bang");
  // The number is added to the sound's name unless it is 0.
  EXPECT_EQ(WEAPON_INFO::GetFireSound(a, 3, true), "pop_3");
  EXPECT_EQ(WEAPON_INFO::GetMuzzleFX(a, false), "flash");
  // From here on the device counts as low-spec, so the check above has to come first. The
  // suppressor's effect still wins over the low one.
  const Override spec(Hooks::IsLowSpec, [] { return true; });
  EXPECT_EQ(WEAPON_INFO::GetMuzzleFX(a, false), "low");
  EXPECT_EQ(WEAPON_INFO::GetMuzzleFX(a, true), "puff");
  EXPECT_EQ(WEAPON_INFO::GetActiveCondition(a), eActiveCondition::HG);
  EXPECT_EQ(WEAPON_INFO::GetActiveCondition(b), eActiveCondition::None);
  EXPECT_EQ(WEAPON_INFO::GetActiveCondition(c), eActiveCondition::None);
  EXPECT_TRUE(WEAPON_INFO::IsBoltAction(b));
  // The penalty grows evenly between the two aim limits: (4 - 2) / (6 - 2) * 0.5 = 0.25. Below the
  // lower limit it is 0. For B both limits are 2, which would mean dividing by zero, and the
  // answer is 0 as well.
  EXPECT_EQ(WEAPON_INFO::GetDurationPenalty(a, 4), 0.25f);
  EXPECT_EQ(WEAPON_INFO::GetDurationPenalty(a, 1), 0);
  EXPECT_EQ(WEAPON_INFO::GetDurationPenalty(b, 4), 0);

  // Starts the maximum from 0, so that a value left by earlier loading can't decide the result.
  const Override damage(WEAPON_INFO::HigherDamage, 0);
  WEAPON_INFO::Init();
  // C has the largest damage and range, but its type is None and it is left out. For the fire rate
  // the smallest number is the best, so B's 0.2 beats A's 0.5.
  EXPECT_EQ(WEAPON_INFO::HigherDamage, 20);
  EXPECT_EQ(WEAPON_INFO::HigherFireRate, 0.2f);
  EXPECT_EQ(WEAPON_INFO::HigherControl, 0.3f);
  EXPECT_EQ(WEAPON_INFO::HigherRange, 300);
}

TEST(WeaponTables, MasteryEndsWithTheLastLevel) {
  const Tables tables{
      {"AbilityInfo",
       {"OptionType=Damage|Name=Damage|ValueFormat={0:+0}|ValueRate=1", "OptionType=Range|Name=Range|ValueFormat=far"}},
      {"WeaponLvInfo",
       {"WeaponLv=12|Exp=9",
        "WeaponLv=11|Exp=500|Option1Type=Damage|Option1Value=2|Option3Type=Range|"
        "Option4Type=Damage|Option4Value=3"}}};
  const WeaponLvInfo* const level = WEAPON_LV_INFO::Get(11, true);
  EXPECT_EQ(WEAPON_LV_INFO::MAX_LEVEL(), 12);
  // Levels past the end give the row of the last level when the flag is set, and null without it.
  // The rows are stored out of order, so the last level is the highest number and not the last
  // line.
  EXPECT_EQ(WEAPON_LV_INFO::Get(25, true), WEAPON_LV_INFO::Get(12, false));
  EXPECT_EQ(WEAPON_LV_INFO::Get(25, false), nullptr);
  EXPECT_EQ(WEAPON_LV_INFO::GetNeedExp(11, 120), 380);
  EXPECT_EQ(WEAPON_LV_INFO::GetMaxExp(1), 0);
  // Both Damage options count, 2 + 3 = 5, though another type stands between them.
  EXPECT_EQ(WEAPON_LV_INFO::GetValue(level, eOptionType::Damage), 5);
  // Options are set apart by a blank line, and the unused second one leaves no gap. Range's format
  // has no place for a number, so its text appears as it is.
  EXPECT_EQ(WEAPON_LV_INFO::GetOptionString(level), "Damage +2\n\nRange far\n\nDamage +3");

  // Replaces the loaded tables while the outer ones are still in scope. Without rows the highest
  // level falls back to 10, and there is no last row to return.
  const Tables empty{};
  EXPECT_EQ(WEAPON_LV_INFO::MAX_LEVEL(), 10);
  EXPECT_EQ(WEAPON_LV_INFO::Get(25, true), nullptr);
}

TEST(WeaponTables, ShotsFollowTheirSequence) {
  const Tables tables{{"ProjectileInfo", {"ProjectileID=P"}},
                      {"BustTypeInfo", {"BustTypeID=B3|FireCount=3"}},
                      {"FireTypeInfo",
                       {"FireTypeID=auto|IsCharUse=true",
                        "FireTypeID=burst|BustTypeID=B3|Option1Type=Control|"
                        "Option1Value=2.5|Option3Type=Control|Option3Value=1"}},
                      {"FireInfo",
                       {"FireID=F|Num=1|ProjectileID=P|Location=(2, 1, 0)|Angle=10|AngleRand=2", "FireID=G|Num=1",
                        "FireID=F|Num=2|ProjectileID=gone", "FireID=F|Num=1|IsFixLocation=true|Location=(2, 1, 0)"}}};
  // Groups the rows of F by Num. The two rows of step 1 aren't neighbours in the table, yet they
  // end up together in table order.
  const auto steps = FIRE_INFO::GetDic("F");
  ASSERT_EQ(steps.size(), 2u);
  ASSERT_EQ(steps.at(1).size(), 2u);
  const FireInfo &first = *steps.at(1)[0], &fixed = *steps.at(1)[1];
  EXPECT_EQ(FIRE_INFO::GetProjectile(&first), PROJECTILE_INFO::Get("P"));
  EXPECT_EQ(FIRE_INFO::GetProjectile(steps.at(2)[0]), nullptr);
  EXPECT_TRUE(FIRE_INFO::Get("gone").empty());

  // The location is turned with the aim, and the aim's length doesn't matter: (2, 1) aimed along
  // (0, 3) becomes (-1, 2). Aimed left, it is mirrored to (-2, 1) rather than turned to (-2, -1),
  // so the sideways part stays above. IsFixLocation leaves it unturned.
  EXPECT_EQ(FIRE_INFO::GetLocation(first, {0, 3}), Vec3(-1, 2));
  EXPECT_EQ(FIRE_INFO::GetLocation(first, {-1, 0}), Vec3(-2, 1));
  EXPECT_EQ(FIRE_INFO::GetLocation(fixed, {-1, 0}), Vec3(2, 1));
  // The spread is AngleRand plus the last argument, 2 + 1 = 3, around the angle 10, which gives 7
  // to 13. Control scales both ends: 1 halves them, and -5 multiplies them by 5.
  for (const auto& [control, from, to] : {std::array{0.f, 7.f, 13.f}, {1.f, 3.5f, 6.5f}, {-5.f, 35.f, 65.f}}) {
    float least = 1000, most = -1000;
    for (int i = 0; i < 500; ++i) {
      const float angle = FIRE_INFO::GetAngle(&first, control, 1);
      least = std::min(least, angle), most = std::max(most, angle);
    }
    // With evenly spread angles, the chance that 500 draws all miss the outer twentieth is
    // 0.95^500, less than one in a billion.
    EXPECT_NEAR(least, from, (to - from) / 20);
    EXPECT_NEAR(most, to, (to - from) / 20);
  }

  const FireTypeInfo* const burst = FIRE_TYPE_INFO::Get("burst");
  EXPECT_EQ(FIRE_TYPE_INFO::GetList(false), std::vector{burst});
  // The options' 2.5 and 1 and the 1 passed in make 4.5, and the int form drops the fraction.
  EXPECT_EQ(FIRE_TYPE_INFO::GetValue<int>(burst, eOptionType::Control, 1, ""), 4);
  EXPECT_EQ(BUST_TYPE_INFO::Get(burst->BustTypeID())->FireCount(), 3);
}

}  // namespace

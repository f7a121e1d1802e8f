/*
 * Checks the fixed rules that sort items by type, subtype and hand: the slots they take on a rig,
 * whether they count as gear, whether they have quality, and the colours of grades and durability.
 * The rules need no tables, so a case is plain arguments and an expected result. Rules on types
 * are run over the whole enum and compared as a pattern of letters, so a type added to it changes
 * the pattern and fails the test.
 */
#include <gtest/gtest.h>

#include "data/GameColor.h"
#include "data/items/ItemRules.h"

namespace {

using namespace GameUtil;
using Hand = eWeaponHandType;
using Kind = eItemType;
using Sub = eItemSubType;
using Slots = std::vector<eSlotType>;

TEST(ItemRules, ItemsHaveTheirSlotsOnARig) {
  using enum eSlotType;
  // Own is the hand type of the item itself, and Owner that of the weapon a tuning part sits on.
  // IsMain false picks the slot with S in its name for a pistol or a fore grip, while a knife
  // fills two slots and a magazine ignores the flag. A body gives an empty list, but a part that
  // does not fit gives a list holding None, so callers must not take an empty list as the sign of
  // a misfit.
  const struct {
    Kind Type;
    Sub SubType;
    Hand Own;
    bool IsMain;
    Hand Owner;
    Slots Result;
  } cases[] = {
      {Kind::Weapon, Sub::AR, Hand::Gun_2H, true, Hand::None, {Gun_2H}},
      {Kind::Weapon, Sub::HG, Hand::Gun_1H, false, Hand::None, {Gun_1H_S}},
      {Kind::Weapon, Sub::Knife, Hand::Knife, false, Hand::None, {Knife_L, Knife_R}},
      {Kind::Body, Sub::Body, Hand::None, true, Hand::None, {}},
      {Kind::TuningParts, Sub::Mag, Hand::None, false, Hand::Gun_2H, {Gun_2H_Mag}},
      {Kind::TuningParts, Sub::ForeGrip, Hand::None, false, Hand::Gun_2H, {Gun_2H_S_Grip}},
      {Kind::TuningParts, Sub::MuzzleBrake, Hand::None, false, Hand::Gun_1H, {Gun_1H_S_Muzzle}},
      {Kind::TuningParts, Sub::GrenadeLauncher, Hand::None, true, Hand::Gun_1H, {None}},
      {Kind::TuningParts, Sub::Stock, Hand::None, true, Hand::Gun_UH, {None}},
      {Kind::TuningParts, Sub::Mag, Hand::None, true, Hand::Knife, {None}},
  };
  for (const auto& c : cases)
    EXPECT_EQ(GetSlotType(c.Type, c.SubType, c.Own, c.IsMain, c.Owner), c.Result)
        << NameOf(c.SubType) << " on " << NameOf(c.Owner);
  // The same light takes the laser slot on an HG and its own slot on an AR.
  EXPECT_EQ(GetSlot(Sub::Light, eWeaponType::HG), eTuningPartSlot::Laser);
  EXPECT_EQ(GetSlot(Sub::Light, eWeaponType::AR), eTuningPartSlot::Light);
}

// A letter for each type from `None` to `ETC`.
std::string Types(auto&& rule) {
  std::string held;
  // The place in the text is the place in the enum, so the first letter belongs to None.
  for (const auto& member : NamesOf(Kind()).Members()) held += rule(Kind{member.Number}) ? 'x' : '.';
  return held;
}

TEST(ItemRules, KindsFollowTheirRules) {
  // The patterns of IsGear and IsEtc are exact opposites: a type is one or the other, and None
  // counts as the latter.
  EXPECT_EQ(Types(IsGear), ".xxxxxxxxxxx.......");
  EXPECT_EQ(Types(IsEtc), "x...........xxxxxxx");
  // One type past the gear has quality here but not in UseDropQuality.
  EXPECT_EQ(Types([](Kind type) { return UseQuality(type); }), ".xxxxxxxxxx.....x..");
  EXPECT_EQ(Types(UseDropQuality), ".xxxxxxxxxx........");
  // At 0 the first type after None is refused; the next check shows that a weapon passes at 1.
  EXPECT_EQ(Types([](Kind type) { return UseUnequip(type, 0); }), "..xxxxxxxxxx.......");
  EXPECT_TRUE(UseUnequip(Kind::Weapon, 1));
  EXPECT_EQ(GetSubTypes(Kind::Weapon).back(), Sub::HG);
  EXPECT_EQ(GetSubTypes(Kind::Recovery), (std::vector{Sub::Food, Sub::Drink, Sub::HealingTool}));
  EXPECT_EQ(GetSubTypes(Kind::Bullet), std::vector{Sub::Bullet});
  EXPECT_TRUE(GetSubTypes(Kind::None).empty());
}

TEST(GameColor, StatesHaveTheirColours) {
  EXPECT_EQ(GameColor::GetGradeCode(1, true), "#D6D6D6");
  EXPECT_EQ(GameColor::GetGradeCode(5, true), "#FFD85D");
  // A grade beyond the known ones falls back to white.
  EXPECT_EQ(GameColor::GetGradeCode(6, false), "#FFFFFF");
  EXPECT_EQ(GameColor::GetDurability(0), GameColor::DurabilityBroken);
  // The warning colour ends between 0.31 and 0.32; above that the default colour is used. A
  // durability of 0 has a colour of its own.
  EXPECT_EQ(GameColor::GetDurability(0.31f), GameColor::DurabilityWarning);
  EXPECT_EQ(GameColor::GetDurability(0.32f), Color());
}

}  // namespace

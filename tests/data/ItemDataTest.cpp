/*
 * Checks an item built from a table id alone, with no owner behind it: its values come from its
 * row and from the quality and durability set on it.
 */
#include <gtest/gtest.h>

#include "data/ItemData.h"
#include "tests/data/Tables.h"

namespace {

TEST(ItemData, AnItemOfNobodysHasWhatItsRowSays) {
  const Tables tables{{"ItemInfo",
                       {"ItemID=1|ItemType=Armor|Durability=50|Option2Type=Health|Option2Q1Value=2.5",
                        "ItemID=2|ItemType=Grenade|ItemSubType=Grenade|IsStack=true|StackMax=10"}}};
  ItemData armor("1"), grenade("2");
  EXPECT_EQ(armor.Key(), -1);
  EXPECT_FALSE(armor.HasOwner());
  EXPECT_FALSE(armor.IsShowInventory());
  armor.Quality(1);
  EXPECT_EQ(armor.GetValue(eOptionType::Health), 2.5f);
  // The same option value of 2.5, read as a whole number, gives 2.
  EXPECT_EQ(armor.GetValue<int>(eOptionType::Health), 2);
  armor.Durability(25);
  EXPECT_EQ(armor.DurabilityRate(), 0.5f);
  // Remain is the space left in the stack: 10 - 1 = 9 for the grenade, and 0 for armour, which
  // does not stack.
  EXPECT_EQ(armor.Remain(), 0);
  EXPECT_EQ(grenade.Remain(), 9);
  // The grenade's row has no durability, and the rate is then 0 instead of a division by zero.
  EXPECT_EQ(grenade.DurabilityRate(), 0);
  EXPECT_EQ(ItemData("?").Type(), eItemType::None);
}

}  // namespace

/*
 * Covers the tables that dress and move a character: slots, flips, clips, skins and skeletons. The
 * first test is about which rows come back and in what order, the second about single values read
 * from a skin or skeleton row.
 */
#include <gtest/gtest.h>

#include "data/rigs/AnimInfo.h"
#include "data/rigs/CharSkinInfo.h"
#include "data/rigs/CharSlotInfo.h"
#include "data/rigs/FlipSlotInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "data/rigs/SkinInfo.h"
#include "tests/data/Tables.h"

namespace {

// Joins the rows' keys, so a comparison covers both selection and order.
std::string Keys(const auto& rows) {
  std::string keys;
  for (const auto* row : rows) keys += std::to_string(row->Key()) + " ";
  return keys;
}

TEST(RigTables, SlotsAndClipsComeInTheOrderOfTheFile) {
  // Only the slots have an `Index`, and it runs against the file's order on purpose. The other two
  // tables get their row's number as key, from 1.
  const Tables tables{
      {"CharSlotInfo", {"Index=9|SlotID=A", "Index=3|SlotID=B", "Index=2|SlotID=C", "Index=1|SlotID=A"}},
      {"FlipSlotInfo", {"CharID=10001", "CharID=10002", "CharID=10001"}},
      {"AnimInfo", {"AnimCategory=Mob", "AnimCategory=Gun_2H", "AnimCategory=Player"}}};
  // The order of the request doesn't matter. A name asked twice adds no second copy, and an empty
  // one adds nothing.
  EXPECT_EQ(Keys(CHAR_SLOT_INFO::Get({"B", "A", "", "A"})), "9 3 1 ");
  EXPECT_EQ(Keys(FLIP_SLOT_INFO::Get("10001")), "1 3 ");
  EXPECT_EQ(Keys(ANIM_INFO::Get({eAnimCategory::Player, eAnimCategory::Gun_2H})), "2 3 ");
  EXPECT_EQ(Keys(ANIM_INFO::Get({})), "");
}

TEST(RigTables, SkinsReplaceLooks) {
  const Tables tables{{"SkinInfo", {"SkinResource=Fox|Head=head|HeadOff=true|Helmet=ears|Body=fur"}},
                      {"CharSkinInfo", {"CharSkinResource=Gala|UseSlotNames=Pouch&Holster"}},
                      {"SkeletonInfo", {"SkeletonID=S|Pos=(0.5, 1.2, 0)|BoneGun2=hand|BoneGunAxis2=(1, 2, 3)"}}};
  // A skin's answer for `Head` is its `Helmet` column; the `Head` column is read by `GetHead`
  // below. Shoes are a look the skin leaves empty, which is still found, while a weapon or
  // `CharSkin` isn't a look at all.
  const struct {
    std::string_view Resource;
    eItemType Type;
    bool Found;
    std::string_view Value;
  } cases[] = {{"Fox", eItemType::Head, true, "ears"},  {"Fox", eItemType::Body, true, "fur"},
               {"Fox", eItemType::Shoes, true, ""},     {"Fox", eItemType::Weapon, false, ""},
               {"Fox", eItemType::CharSkin, false, ""}, {"Wolf", eItemType::Head, false, ""}};
  for (const auto& c : cases) {
    // Filled first, so a failed lookup must clear it.
    std::string value = "before";
    EXPECT_EQ(SKIN_INFO::TryGet(c.Resource, c.Type, value), c.Found) << c.Resource << " " << NameOf(c.Type);
    EXPECT_EQ(value, c.Value);
  }
  EXPECT_EQ(SKIN_INFO::GetHead("Fox"), "head");
  EXPECT_TRUE(SKIN_INFO::IsHeadOff("Fox"));
  EXPECT_FALSE(SKIN_INFO::IsHeadOff("Wolf"));
  EXPECT_EQ(CHAR_SKIN_INFO::Get("Gala")->UseSlotNames, (std::vector{eSlotType::Pouch, eSlotType::Holster}));
  // The index follows the column's number, and places without a column stay empty.
  EXPECT_EQ(SKELETON_INFO::Get("S")->BoneGun[2].Axis, Vec3(1, 2, 3));
  EXPECT_TRUE(SKELETON_INFO::Get("S")->BoneGun[1].Bone.Empty());
}

}  // namespace

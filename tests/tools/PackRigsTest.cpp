/*
 * Checks that tables and templates ask of a figure only what that figure has: slots, attachments,
 * skins, clips, events and sounds. Prepare writes two figures straight into the target, where the
 * steps look them up by name. The first test packs rows that suit one figure and not the other,
 * and expects complaints about the misfits alone. The second calls the measuring of hit boxes
 * directly on a single row.
 */
#include <gmock/gmock.h>

#include "data/DataManager.h"
#include "tests/tools/PackFixture.h"
#include "tools/pack/Steps.h"
#include "tools/pack/tables/Checks.h"

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

namespace {

// A man who has everything, and a dog that has little of it and barks where it should bite.
class PackRigsTest : public PackFixture {
 protected:
  // The checks compare against these figures, so they must be written before a step runs. Man has
  // the slot hat, the skin Coat and a Fire that shoots; Dog has a tail, the skin Fur and a Bite
  // that only plays a sound.
  void Prepare(Pack::Packer& packer) override {
    for (const TableClass& table : TableClass::All()) packer.Classes.Add(table.Name, table.Columns());
    packer.Write("Anims/Man.txt", R"({"slots": [["hat", "head"]], "skins": {"Coat": {"hat": {"cap": "cap"}}},
      "boxes": {"head": ["skull", -9, -27, 36, 18]},
      "clips": {"Fire": {"events": [[0, "shoot"]]}, "Load": {}, "Sit": {}}})");
    packer.Write("Anims/Dog.txt", R"({"slots": [["tail", "hip"]], "skins": {"Fur": {"tail": {"tail": "tail"}}},
      "clips": {"Bite": {"events": [[0, "snd:S_BARK"]]}}})");
  }
};

TEST_F(PackRigsTest, RefusesWhatOnlyAnotherFigureHas) {
  // `each` makes one row for Man and one for Dog from the same lines, so a complaint about either
  // carries the same line number.
  Write("tables/SkeletonInfo.toml",
        "[[row]]\neach = ['Man', 'Dog']\nSkeletonID = '{each}'\nAsset = '{each}'\nSlotIDArray = ['HATS']\n"
        "BoneHeadSize = [1, 1]");
  Write("tables/CharSlotInfo.toml",
        "[[row]]\neach = ['cap', 'crown']\nSlotID = 'HATS'\nName = 'hat'\nAttachment = '{each}'");
  // Fire and Bite are two values for the same Clip, and a figure needs only one of them: Man isn't
  // refused for lacking Bite. Load is the only value for Reload_01, so Dog can't reload GUN.
  Write("tables/AnimInfo.toml",
        "[default]\nAnimCategory = 'Gun_2H'\n[[row]]\neach = ['Fire', 'Bite']\nClip = 'Shoot'\nValue = '{each}'\n"
        "[[row]]\nClip = 'Reload_01'\nValue = 'Load'");
  Write("tables/WeaponInfo.toml", "[[row]]\nWeaponID = 'GUN'\nReloadAni = 'Reload_01'");
  Write("tables/MonsterInfo.toml",
        "[[row]]\neach = ['Man', 'Dog']\nMonsterID = '{each}'\nSkeletonID = '{each}'\nSkin = 'Coat'\nWeaponIDList = "
        "['GUN']");
  Write("tables/CharSubInfo.toml", "[[row]]\nCharID = '1'\nSkeletonID = 'Man'\nSkinHead = 'Fur'");
  Write("tables/NPCAnimInfo.toml", "[[row]]\nNPCID = '1'\nSkeletonID = 'Dog'\nIdle_RX = ['Bite', 'Sit']");
  Write("templates/Pet.xml", "<Object>\n<Skeleton figure='Dog' look='Coat' clip='Sit'/></Object>");

  const auto refused = Run({Pack::Steps::Tables, Pack::Steps::Templates});
  for (const char* const fault :
       {"SkeletonInfo.toml:5: Dog has no slot hat", "SkeletonInfo.toml:5: the slot hat of Man has no attachment crown",
        "SkeletonInfo.toml:4: the clip Bite plays S_BARK", "SkeletonInfo.toml:6: hit boxes come from the drawing",
        "AnimInfo.toml:6: the clip Bite of Dog needs one event shoot or slash",
        "MonsterInfo.toml:5: Dog has no skin Coat", "MonsterInfo.toml:6: Dog has no clip for the Reload_01 of GUN",
        "CharSubInfo.toml:4: Man has no skin Fur", "NPCAnimInfo.toml:4: Dog has no clip Sit",
        "Pet.xml:2: Dog has no skin Coat", "Pet.xml:2: Dog has no clip Sit"})
    EXPECT_THAT(refused, Contains(HasSubstr(fault)));
  // These fit their figure. Without this half, a check that refused everything would pass.
  for (const char* const sound :
       {"Man has no skin Coat", "Man has no clip", "clip Fire", "attachment cap", "no clip Bite"})
    EXPECT_THAT(refused, Not(Contains(HasSubstr(sound))));
}

TEST_F(PackRigsTest, HitBoxesAreMeasuredOnTheDrawing) {
  Pack::Packer packer(root_ / "content", root_ / "target");
  Prepare(packer);
  const Pack::Schema::Table& table = *packer.Classes.FindTable("SkeletonInfo");
  // A single row with an empty cell for each column; only Asset is filled in, and the measuring
  // has to supply the rest.
  std::vector<Pack::TableRow> rows{{std::vector<std::string>(table.Columns.size()), {}}};
  const Pack::TableView view(packer, table, rows);
  rows[0].Cells[view.Place("Asset")] = "Man";

  Pack::MeasureHitBoxes(packer, table, rows);
  EXPECT_EQ(view.Text(rows[0], "BoneHead"), "skull");
  // The box starts at -9, -27 and measures 36 by 18, so its middle is at 9, -18. At 90 pixels to
  // the unit and with y turned round, that gives 0.1, 0.2; the size becomes 36 / 90 = 0.4 and 18 /
  // 90 = 0.2.
  EXPECT_EQ(view.Text(rows[0], "BoneHeadPos"), "(0.1000, 0.2000, 0)") << "its middle, in units, with y up";
  EXPECT_EQ(view.Text(rows[0], "BoneHeadSize"), "(0.4000, 0.2000)");
  // Man has no box for the body, so its cell stays empty.
  EXPECT_EQ(view.Text(rows[0], "BoneBodyB"), "");
}

}  // namespace

/*
 * Packs tables from TOML sources and checks both sides of the work: what the packer refuses, and
 * what the game then reads from the packed files. Bad sources are tried one at a time and must
 * each give one complaint with its line. Good ones are read back through Loaded, which points the
 * game's resources at the target folder for as long as it lives. The relation tests go beyond
 * single cells to faults that show only when several tables or templates are taken together, and
 * also check that sound rows beside the faulty ones are left in peace.
 */
#include <gmock/gmock.h>

#include <algorithm>

#include "core/text/Format.h"
#include "core/text/STRING.h"
#include "data/monsters/MonsterInfo.h"
#include "data/monsters/NightSpawnInfo.h"
#include "data/squad/CharLvInfo.h"
#include "data/story/HelpInfo.h"
#include "data/weapons/ShellInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/base/Resources.h"
#include "tests/TestFile.h"
#include "tests/data/Tables.h"
#include "tests/tools/PackFixture.h"
#include "tools/pack/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The game's tables, read from what was packed.
class Loaded {
 public:
  // The folder of the resources is shared by the whole program, so the old one is kept before it
  // is replaced. The reload must come after the change, or it would read the tables of the old
  // folder.
  explicit Loaded(const std::filesystem::path& target) : before_(Resources::Folder()) {
    Resources::Folder(target.string());
    Tables::Reload();
  }
  // Drops the packed tables and restores the folder, so that later tests don't see them. As a
  // local of the test body, this object is gone before the fixture deletes the files.
  ~Loaded() {
    DataManager::Clear();
    Resources::Folder(before_);
  }

 private:
  std::string before_;
};

class PackTablesTest : public PackFixture {
 protected:
  // Only the few tables listed below are added, and just enough names for good references to
  // resolve. A Resource of `case` in ShellInfo is looked up as `Game/case`, which is why that
  // sprite carries its folder.
  void Prepare(Pack::Packer& packer) override {
    for (const TableClass& table : TableClass::All())
      if (std::ranges::find(tables, table.Name) != std::end(tables)) packer.Classes.Add(table.Name, table.Columns());
    packer.Known.Add("sprite", "Game/case");
    packer.Known.Add("sprite", "Weapons/laser");
    packer.Known.Add("sound", "S_CASE");
    packer.Known.Add("ItemInfo", "50001");
    packer.Known.Add("MonsterInfo", "M10001");
  }

  static constexpr std::string_view tables[] = {"ShellInfo", "NightSpawnInfo", "LaserPointInfo",
                                                "HelpInfo",  "RandItemInfo",   "TextData"};
};

TEST_F(PackTablesTest, RefusesBadSourcesWithTheirLine) {
  const struct {
    std::string File, Text, Refused;
  } cases[] = {
      {"LampInfo", "", "LampInfo.toml:1: there is no table LampInfo"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nSize = 2", "ShellInfo.toml:3: ShellInfo has no column Size"},
      {"ShellInfo", "Scale = 2", "ShellInfo.toml:1: is neither [default] nor [[row]]"},
      {"ShellInfo", "[[row]]\nScale = 2", "ShellInfo.toml:1: has no ShellID"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\n[[row]]\nShellID = \"A\"", ":4: repeats the key A"},
      {"ShellInfo", "[[row]]\nShellID = \"A|B\"", ":2: ShellID: a cell can't hold |"},
      {"ShellInfo", "[[row]]\nShellID = \"a\"", ":2: a isn't in capitals"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nSorting = 1.5", ":3: Sorting: is no int"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nScale = true", ":3: Scale: is no float"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nScale = \"2 *\"", ":3: Scale: \"2 *\" is no number"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nScale = \"1 / 0\"", ":3: Scale: \"1 / 0\" has no value"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nScale = \"2 thumbs\"", ":3: Scale: nothing says what thumbs is"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nthumbs = 2", ":3: nothing uses thumbs"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nShellType = \"Bounce\"", ":3: ShellType: \"Bounce\" is no eShellType"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nSound = [\"S_CASE&S_CASE\"]",
       ":3: Sound: a part of a list can't hold &"},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nSound = [\"S_CASE\",\n\"S_CAKE\"]", ":3: Sound: no sound \"S_CAKE\""},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nResource = \"cake\"", ":3: Resource: no sprite \"Game/cake\""},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\n[[row]]\nfrom = \"B\"", ":4: there is no such row above"},
      {"ShellInfo", "[[row]]\nShellID = \"A{n}\"\nlevels = 0", ":3: levels are a number or [from, to]"},
      {"ShellInfo", "sort = \"Scale\"\n[[row]]\nShellID = \"A\"", ":1: sort names a column of whole numbers"},
      {"LaserPointInfo", "[[row]]\nLaserPointResource = \"laser\"\nColor = \"red\"", ":3: Color: is no Color"},
      {"LaserPointInfo", "[[row]]\nLaserPointResource = \"laser\"\nOffset = [1]", ":3: Offset: is no Vec2"},
      {"NightSpawnInfo", "[[row]]\nNightSpawnID = \"A\"\nSpawnOrder = 1\n[[row]]\nNightSpawnID = \"A\"\nSpawnOrder = 3",
       ":6: A has no SpawnOrder 2"},
      {"NightSpawnInfo", "[[row]]\nNightSpawnID = \"A\"\nSpawnOrder = 1\n\"Monster#ID\" = [\"M10001\", \"M10002\"]",
       ":4: Monster2ID: no MonsterInfo \"M10002\""},
      {"ShellInfo", "[[row]]\nShellID = \"A\"\nResource = \"case&case\"", ":3: Resource names only one"},
      {"ShellInfo", "[[row]]\nShellID = \"\U0001F4EF\"", ":2: ShellID: a cell can't hold a letter beyond"},
      {"RandItemInfo", "[[row]]\nRandItemID = \"A\"\nItemID = \"50001\"", ":3: needs an ItemCountMin"},
      {"RandItemInfo", "[[row]]\nProbability = 0.5", ":1: has no RandItemID"},
      {"RandItemInfo", "[[row]]\nRandItemID = \"A\"\nProbability = 0.6\neach = [1, 2]",
       ":3: the chances of A are more than 1"},
  };
  for (const auto& bad : cases) {
    const std::string file = "tables/" + bad.File + ".toml";
    Write(file, bad.Text);
    // ElementsAre with one matcher also demands that a fault brings no further complaints in its
    // wake.
    EXPECT_THAT(Run({Pack::Steps::Tables}), ElementsAre(HasSubstr(bad.Refused))) << bad.Text;
    // The cases use several files, so one left behind would be packed again with the next case.
    std::filesystem::remove(root_ / "content" / file);
  }
}

TEST_F(PackTablesTest, TheGameReadsWhatRecordsSay) {
  // Growth is a formula in n and Party a list counted from 1: at n = 3 Growth is 4, and Party(n -
  // 1) takes the second entry, 3.
  Write("curves.toml", "units = 100\nGrowth = \"2^(n-1)\"\nParty = [1, 3]");
  // The doubled backslash leaves an escape for TOML to read, so the packed text has to carry a
  // real line break through to the game.
  Write("texts/Eng/Arms.toml", "GUN = \"Gun\"\nTWO = \"one\\ntwo\"");
  // `levels = 3` makes CASE01 to CASE03, with n padded to two digits. ShellType has two entries
  // for three levels, and the last one goes on to hold for level 3. Sound is a list in itself, so
  // each level gets both entries. The row taken from CASE01 runs from level 2 to level 2 and so
  // adds BIG02 alone, with its own Scale in place of the default.
  Write("tables/ShellInfo.toml", R"toml(
    sort = "Sorting"
    [default]
    Scale = 1.5
    [[row]]
    ShellID = "{kind}{n:2}"
    kind = "CASE"
    levels = 3
    ShellType = ["None", "ShootDrop"]
    Delay = "small * Growth + Party(n - 1)"
    small = 0.5
    Sorting = "1.5 units"
    Sound = ["S_CASE", "S_CASE"]
    [[row]]
    from = "CASE01"
    levels = [2, 2]
    kind = "BIG"
    Sorting = 20
    Scale = 2)toml");
  // `each` numbers its rows too, so n is 1 for A and 2 for B. The `#` in a column's name stands
  // for 1, 2 and so on along the list, which gives B a second SpawnRate of 2.
  Write("tables/NightSpawnInfo.toml", R"toml(
    [[row]]
    NightSpawnID = "{each}"
    SpawnOrder = 1
    "M#SpawnRate" = [0.25, "n"]
    Monster = [{ID = "M10001"}]
    each = ["A", "B"])toml");
  // A row can set n itself. The key GUN is replaced by its text while the number stays, so the
  // game shows `Gun 4`.
  Write("tables/HelpInfo.toml", "[[row]]\nHelpID = \"1\"\nHelpName = \"GUN {n}\"\nn = 4");
  ASSERT_THAT(Run({Pack::Steps::Texts, Pack::Steps::Tables}), ElementsAre());

  const Loaded game(root_ / "target");
  EXPECT_THAT(SHELL_INFO::Table()->Keys(), ElementsAre("BIG02", "CASE01", "CASE02", "CASE03"));
  const ShellInfo& third = *SHELL_INFO::Get("CASE03");
  EXPECT_EQ(third.ShellType, eShellType::ShootDrop);
  EXPECT_EQ(third.Delay, 0.5f * 4 + 3);
  EXPECT_EQ(third.Sorting(), 150);
  EXPECT_EQ(third.Scale, 1.5f);
  EXPECT_THAT(third.Sound, ElementsAre("S_CASE", "S_CASE"));
  EXPECT_EQ(SHELL_INFO::Get("BIG02")->Scale, 2);

  const NightSpawnInfo* const b = NIGHT_SPAWN_INFO::Get("B", 1);
  ASSERT_TRUE(b);
  EXPECT_EQ(b->Monster[1].SpawnRate, 0.25f);
  EXPECT_EQ(b->Monster[1].ID(), "M10001");
  EXPECT_EQ(b->Monster[2].SpawnRate, 2);

  EXPECT_EQ(STRING::Get(HELP_INFO::Get("1")->HelpName()), "Gun 4");
  EXPECT_EQ(STRING::Get("TWO"), "one\ntwo");
}

// What the game itself has to say about its tables, and whether they follow the curves they were planned by.
TEST_F(PackTablesTest, TheGameReadsItsOwnTables) {
  // Run would pack the test's own folder, so the steps are called here directly on the real
  // content. Finish isn't called, so this test judges the numbers the game reads and not the
  // complaints.
  Pack::Packer packer(TestFile("../content"), root_ / "target");
  for (const TableClass& table : TableClass::All()) packer.Classes.Add(table.Name, table.Columns());
  Pack::Steps::Texts(packer);
  Pack::Steps::Tables(packer);

  const Loaded game(root_ / "target");
  // These are fixed results of the real content, so a change to its curves or base values has to
  // be followed here.
  for (const auto& [level, health, hit, exp] : {std::tuple(1, 160, 17, 10), {3, 729, 39, 18}, {10, 4540, 131, 253}}) {
    // Pads the level to two digits: 3 gives M10003 and 10 gives M10010.
    const MonsterInfo& burr = *MONSTER_INFO::Get((level < 10 ? "M1000" : "M100") + std::to_string(level));
    EXPECT_EQ(burr.Health(), health);
    EXPECT_EQ(burr.Damage(), hit);
    EXPECT_EQ(burr.Exp(), exp);
  }
  EXPECT_EQ(CHAR_LV_INFO::Get(20)->Exp(), 8956);
  EXPECT_EQ(WEAPON_INFO::GetDamage(*WEAPON_INFO::Get("10004"), 0), 39);
}

// Adds all tables, since the checks look from one to another. No sprites or sounds are made known,
// and the tests look for their faults among whatever else is refused.
class PackRelationsTest : public PackFixture {
  void Prepare(Pack::Packer& packer) override {
    for (const TableClass& table : TableClass::All()) packer.Classes.Add(table.Name, table.Columns());
  }
};

TEST_F(PackRelationsTest, RefusesRowsThatDontFitTogether) {
  // Grades count from 0, so a maximum of 2 with only Grade 0 lacks Grade 1. The upgrades in
  // BAUpgradeInfo count from 1, so there it is number 2 that is missing.
  Write("tables/NPCInfo.toml", "[[row]]\nNPCID = '2001'\nUpgradeMax = 2");
  Write("tables/NPCUpgradeInfo.toml", "[[row]]\nNPCID = '2001'\nGrade = 0");
  Write("tables/BAUpgradeInfo.toml", "[[row]]\nBAUpgradeID = 'U'\nUpgradeNum = 1\nUpgradeMAX = 2");
  // Two values for three levels leave level 3 without one; here the last value doesn't carry on.
  Write("tables/SkillInfo.toml",
        "[[row]]\nSkillID = 'S'\nSkillMaxLv = 3\nOption1Type = 'Health'\nOption1Value = [1, 2]");
  // Z1 and Z2 share map 1 and are both camps, while Z3 is alone on map 2 and is none. No row gives
  // a position, so the first two also lie on the same spot.
  Write("tables/ZoneInfo.toml", "[[row]]\nlevels = 3\nZoneID = 'Z{n}'\nIsBaseCamp = [true, true, false]");
  Write("tables/MapZonePosInfo.toml", "[[row]]\nlevels = 3\nZoneID = 'Z{n}'\nMapID = ['1', '1', '2']");
  // I1 is a shield without a row in ShieldInfo. I2 has its row in WeaponInfo, but with a FireRate
  // and no Magazine.
  Write("tables/ItemInfo.toml", "[[row]]\nlevels = 2\nItemID = 'I{n}'\nItemType = ['Shield', 'Weapon']");
  Write("tables/WeaponInfo.toml", "[[row]]\nWeaponID = 'I2'\nFireRate = 1");
  const auto refused = Run({Pack::Steps::Tables});
  for (const char* const fault :
       {"NPCInfo.toml:3: 2001 lacks the row of Grade 1", "BAUpgradeInfo.toml:4: U lacks the row of UpgradeNum 2",
        "SkillInfo.toml:5: Option1Value lacks level 3", "another zone lies on 0, 0 of map 1",
        "is the second basecamp of map 1", "map 2 has no basecamp", "needs a row in ShieldInfo",
        "needs a FireRate and a Magazine"})
    EXPECT_THAT(refused, testing::Contains(HasSubstr(fault)));
}

TEST_F(PackRelationsTest, RefusesItemsThatNobodyCanGetOrUse) {
  // Whether an item can be had or used follows from the tables below, through several steps: the
  // dialogue gives Heap, Heap yields Ore, and Ore makes Slag and Cap.
  Write("tables/ItemInfo.toml", R"(
    [default]
    IsOpen = true
    ItemType = 'Material'
    [[row]]
    each = [{ItemID = 'Ore'}, {ItemID = 'Slag'}, {ItemID = 'Gem'},
            {ItemID = 'Cap', ItemType = 'Head', IsDisassemble = true},
            {ItemID = 'Crown', ItemType = 'Head', IsDisassemble = true},
            {ItemID = 'Lamp', ItemType = 'TuningParts', ItemSubType = 'Light'}])");
  Write("tables/DialogueInfo.toml", "[[row]]\nDialogueID = 'Gift'\nRewardRItem1ID = 'Heap'");
  // Gem is listed twice and still out of reach: in Heap it has no chance, and nothing hands out
  // Nowhere.
  Write("tables/RandItemInfo.toml", R"(
    row = [{RandItemID = 'Heap', ItemID = 'Ore', Probability = 0.5}, {RandItemID = 'Heap', ItemID = 'Lamp', Probability = 0.5},
           {RandItemID = 'Heap', ItemID = 'Gem'}, {RandItemID = 'Nowhere', ItemID = 'Gem', Probability = 1}])");
  // Slag is made from Ore and serves only to make Ore again, so it counts as useless, whereas Ore
  // also makes Cap. Crown needs Gem and is therefore out of reach as well. Product 3 is Cap, where
  // 5 back out of 6 is already refused as too much, while Crown can be taken apart but names no
  // return.
  Write("tables/ProductionInfo.toml", R"(
    [[row]]
    ProductID = '{n}'
    Material1ItemCount = 6
    each = [{ProductItemID = 'Slag', Material1ItemID = 'Ore'}, {ProductItemID = 'Ore', Material1ItemID = 'Slag'},
            {ProductItemID = 'Cap', Material1ItemID = 'Ore', M1DisassembleCount = 5},
            {ProductItemID = 'Crown', Material1ItemID = 'Gem'}])");
  const auto refused = Run({Pack::Steps::Tables});
  for (const char* const fault : {"Gem can be neither", "Crown can be neither", "Slag is good for nothing",
                                  "Lamp fits no gun", "3 gives more back", "taking Crown apart"})
    EXPECT_THAT(refused, testing::Contains(HasSubstr(fault)));
  for (const char* const sound : {"Cap can be neither", "Slag can be neither", "Ore is good", "taking Cap apart"})
    EXPECT_THAT(refused, testing::Not(testing::Contains(HasSubstr(sound))));
}

TEST_F(PackRelationsTest, RefusesPromisesThatNothingKeeps) {
  // The pool takes in the whole folder, so MISS is pooled although nothing uses it, and that alone
  // must not count as asking for it. HIT is asked for by the projectile.
  Write("templates/Pool.xml", "<ObjectPool dataList='Effects/ 1, Effects/HIT 4'/>");
  for (const char* const effect : {"HIT", "MISS"}) Write(Format("templates/Effects/{0}.xml", effect), "<Object/>");
  // The template exists but isn't in the pool, so a monster whose MonterAI is Away still can't be
  // spawned from it.
  Write("templates/Units/Monster_Away.xml", "<Object/>");
  Write("tables/ProjectileInfo.toml", "[[row]]\nProjectileID = 'P'\nSpeed = 1\nHitFX = 'HIT'");
  Write("tables/MonsterInfo.toml", "[[row]]\nMonsterID = 'M'\nMonterAI = 'Away'\nMonsterSubType = 'Titan'");
  // TitanDmgRate has an effect because a monster of the subtype Titan exists; nothing here gives
  // ShieldDmgRate a target.
  Write("tables/BuffInfo.toml", "[[row]]\nBuffID = 'B'\nOption1Type = 'TitanDmgRate'\nOption2Type = 'ShieldDmgRate'");
  Write("tables/ItemInfo.toml", "[[row]]\nItemID = 'Hat'\nItemType = 'Head'\nIsOpen = true");
  const auto refused = Run({Pack::Steps::Templates, Pack::Steps::Tables});
  for (const char* const fault : {"BuffInfo.toml:4: B gives ShieldDmgRate", "MISS.xml:1: nothing asks for Effects/MISS",
                                  "no pooled object \"Monster_Away\"", "nothing for the place of a Skin"})
    EXPECT_THAT(refused, testing::Contains(HasSubstr(fault)));
  for (const char* const sound : {"B gives TitanDmgRate", "asks for Effects/HIT", "the place of a Head"})
    EXPECT_THAT(refused, testing::Not(testing::Contains(HasSubstr(sound))));
}

TEST_F(PackRelationsTest, RefusesAStoryThatWouldGetStuck) {
  // `A&B` names two targets for one mission, which only NPCUpgradeMulti may do.
  Write("tables/MissionInfo.toml",
        "[[row]]\nlevels = 2\nMissionID = 'M{n}'\nMissionType = 'Kill'\nMissionValue = 'A&B'");
  Write("tables/DialogueInfo.toml", "[[row]]\nDialogueID = 'SP1001-01'\nIsAuto = true\nRewardExp = 5");
  const auto refused = Run({Pack::Steps::Tables});
  for (const char* const fault :
       {"needs a higher count", "only for NPCUpgradeMulti", "leads nowhere", "belongs to a scene"})
    EXPECT_THAT(refused, testing::Contains(HasSubstr(fault)));
}

TEST_F(PackRelationsTest, RefusesAMissionThatNothingCounts) {
  Write("tables/NPCInfo.toml", "[[row]]\nNPCID = '{each}'\neach = ['2001', '2002']");
  // This dialogue is what counts for FindMember, so the mission of that type below can end.
  Write("tables/DialogueInfo.toml", "[[row]]\nDialogueID = 'Met'\nIsMissionUpdate = true\nMissionType = 'FindMember'");
  // Five of the nine missions can end. The same type may pass or fail by its value: Disassemble
  // without one is fine, but 2001 is an NPC here and not something to take apart.
  Write("tables/MissionInfo.toml", R"(
    [[row]]
    MissionID = 'M{n}'
    each = [
      {MissionType = 'Disassemble'}, {MissionType = 'Cooking'}, {MissionType = 'FindMember'},
      {MissionType = 'NPCUpgradeMulti', MissionValue = '2001&2002'}, {MissionType = 'TypeKill', MissionValue = 'TL'},
      {MissionType = 'Disassemble', MissionValue = '2001'}, {MissionType = 'NPCInteraction'},
      {MissionType = 'Kill', MissionValue = '2001'}, {MissionType = 'DestroyOlympus'},
    ])");
  std::string refused;
  // Other complaints about these sparse rows don't matter here, so only those about missions that
  // never end are gathered, one to a line.
  for (const std::string& fault : Run({Pack::Steps::Tables}))
    if (fault.find("would never end") != fault.npos) refused += fault + "\n";
  // With exactly four complaints and all four named below, none is left for the missions that can
  // end.
  EXPECT_EQ(std::ranges::count(refused, '\n'), 4);
  for (const char* const fault :
       {"Disassemble \"2001\"", "NPCInteraction \"\"", "Kill \"2001\"", "DestroyOlympus \"\""})
    EXPECT_THAT(refused, HasSubstr(fault));
}

}  // namespace

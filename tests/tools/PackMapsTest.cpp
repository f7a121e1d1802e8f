/*
 * Packs small maps from a temporary folder and checks both the files that come out and the
 * complaints, then checks the outline that is drawn around a picture. Room writes a map, and Pack
 * lays out the maps and runs the checks that span several of them. Repeated runs within a test
 * share one target folder, which is how the tests can tell whether an unchanged map was written
 * again.
 */
#include <gmock/gmock.h>

#include "tests/tools/PackFixture.h"
#include "tools/pack/Steps.h"
#include "tools/pack/art/Outline.h"
#include "tools/pack/maps/MapChecks.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Two rooms, the one above the other. Each holds enough not to be refused as dull.
class PackMapsTest : public PackFixture {
 protected:
  // Gates in the cases name SHUT as their monologue. HELLO isn't added, so the case that says it
  // is refused.
  void Prepare(Pack::Packer& packer) override { packer.Known.Add("MonologueInfo", "SHUT"); }

  void Room(const std::string& id, const std::string& orders) {
    Write("maps/" + id + ".map",
          "room 8x8 mill\n" + orders + "\nrow chair/shoes/mailbag/ladder/scarecrow/crow .5 -3,1 3,1 3,-1 -3,-1 -3,1");
  }
  std::vector<std::string> Pack() {
    return Run({Pack::Steps::Maps, [](Pack::Packer& packer) { Pack::CheckMaps(packer, {}); }});
  }
};

TEST_F(PackMapsTest, LaysOutOnlyWhatChangedAndChecksWhatConcernsSeveralMaps) {
  Room("Zone_Low", "gate up Zone_High 0");
  Room("Zone_High", "gate down Zone_Low 0,3");
  EXPECT_THAT(Pack(), ElementsAre());
  EXPECT_THAT(Packed("MapData/Zone_Low.txt"), HasSubstr(R"("LinkMapID":"Zone_High")"));
  // Marks the packed file: if a later run laid out Zone_Low again, the mark would be gone.
  Pack::WriteFile(root_ / "target/MapData/Zone_Low.txt", "as it was");

  const struct {
    std::string Orders, Refused;
  } cases[] = {
      {"gate exit Zone_Yard 0 shut SHUT", "maps/Zone_Low.map:2: Zone_High has no gate that leads back"},
      {"gate down Zone_Low 0,3 shut SHUT", "maps/Zone_High.map:2: Zone_Low exists by now, so its gate can open"},
      {"gate down Zone_Low 0,3\ngate exit Zone_Yard 0", "High.map:3: there is no map Zone_Yard"},
      {"gate down Zone_Low 0,3\nsay HELLO 1x1 0,0", "High.map:3: no MonologueInfo \"HELLO\""},
      {"gate down Zone_Low 0,3\nput nothing_of_the_kind 0,0", "High.map:3: nothing is called nothing_of_the_kind"},
  };
  for (const auto& [orders, refused] : cases) {
    Room("Zone_High", orders);
    // Only Zone_High is rewritten, yet the first case is reported against Zone_Low, so the checks
    // must also look at maps that weren't laid out in this run.
    EXPECT_THAT(Pack(), ElementsAre(HasSubstr(refused)));
  }
  EXPECT_EQ(Packed("MapData/Zone_Low.txt"), "as it was");
}

TEST_F(PackMapsTest, EachAddresseeStandsInExactlyOnePlace) {
  const auto check = [](Pack::Packer& packer) {
    packer.Known.Add("NPCInfo", "7001");
    packer.Classes.Tables.push_back({"NPCActionInfo", {{"NPCID"}, {"SaveStoryStepID"}}});
    const auto file = std::make_shared<const std::string>(packer.Content() / "People.toml");
    const std::vector<toml::source_region> written(2, {{4, 1}, {4, 1}, file});
    // 4001 stands on no map either and is never refused, so its row doesn't make it an addressee.
    const Pack::TableRow letter{{"7001", "Letter_7001"}, written}, other{{"4001", "Join_4001"}, written};
    Pack::CheckMaps(packer, {{"NPCActionInfo", {letter, other}}});
  };
  const std::string addressee = "\nnpc 7001 0,-2.4";
  const struct {
    std::string Low, High;
    std::vector<std::string> Refused;
  } cases[] = {
      {"", "", {"People.toml:4: the addressee 7001 is on no map"}},
      {addressee, "", {}},
      {addressee, addressee, {"maps/Zone_Low.map:3: the addressee 7001 stands somewhere else already"}},
  };
  for (const auto& [low, high, refused] : cases) {
    Room("Zone_Low", "gate up Zone_High 0" + low);
    Room("Zone_High", "gate down Zone_Low 0,3" + high);
    EXPECT_EQ(Run({Pack::Steps::Maps, check}), refused);
  }
}

TEST(Outline, HoldsAllThatShowsAndLittleElse) {
  Pack::Picture pine(200, 300);
  // A triangle with its tip at the top, which fills about half of the picture. Since y / 3 is 0 at
  // first, row 3 is the first with pixels.
  for (int y = 0; y < pine.Height; ++y)
    for (int x = 100 - y / 3; x < 100 + y / 3; ++x) pine.At(x, y) = ~0u;
  const std::vector<Vec2> outline = Pack::OutlineOf(pine);
  ASSERT_GE(outline.size(), 3);
  float area = 0;
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vec2 a = outline[i], b = outline[(i + 1) % outline.size()];
    // Sums up the area edge by edge with the shoelace formula; it comes out positive for the
    // direction in which the outline runs.
    area += (a.x * b.y - a.y * b.x) / 2;
    // The cross product is negative when a corner lies on the outer side of an edge, so the tip
    // and both ends of the base must be within all edges.
    for (const Vec2 corner : {Vec2{100, 3}, Vec2{1, 300}, Vec2{199, 300}})
      EXPECT_GE((b.x - a.x) * (corner.y - a.y) - (b.y - a.y) * (corner.x - a.x), 0);
  }
  EXPECT_LT(area, 0.6f * 200 * 300);

  Pack::Picture tuft(30, 20);
  tuft.At(15, 10) = ~0u;
  EXPECT_THAT(Pack::OutlineOf(tuft), ElementsAre()) << "more triangles would cost more than they save";
}

}  // namespace

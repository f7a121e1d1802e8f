/*
 * Writes small source trees of templates, texts and drawing scripts, runs steps of the packer over
 * them and compares refusals and packed output with what is expected. The fixture's Run takes the
 * steps and yields the refusals; Packed yields what a run has put into the target. A made-up
 * class, Lamp, gives the templates something to be checked against. Tests that look into the
 * packer itself build their own Pack::Packer, and one of them reads the real content.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <random>

#include "core/text/TextRef.h"
#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "engine/draw/Image.h"
#include "engine/draw/SpriteRef.h"
#include "engine/scene/ComponentClass.h"
#include "tests/TestFile.h"
#include "tests/tools/PackFixture.h"
#include "tools/pack/Steps.h"
#include "tools/pack/art/Drawing.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

namespace fs = std::filesystem;

ENUMERATION(eLampKind, Wall, Street)

struct LampLook {
  Color Tint;
  SpriteRef Sprite;
  // FromText accepts any string and leaves the look unchanged, so the refusal of the unknown
  // sprite in onLook has to come from elsewhere.
  FIELDS(Tint, Sprite)
  static bool FromText(std::string_view, LampLook&) { return true; }
  std::string ToText() const { return {}; }
};

// An attribute names its field with a small first letter, as onLook does OnLook, and a dot reaches
// into a field, as in size.x.
struct Lamp {
  int Radius = 0;
  eLampKind Kind = eLampKind::Wall;
  Color Tint;
  Vec2 Size;
  SpriteRef Sprite;
  LampLook OnLook;
  std::string Prefab;
  Action Click;
  std::vector<Vec2> Way;
  TextRef Label;
  FIELDS(Radius, Kind, Tint, Size, Sprite, OnLook, Prefab, Click, Way, Label)
};

class PackTest : public PackFixture {
  void Prepare(Pack::Packer& packer) override {
    packer.Classes.Add(TypeOf<Lamp>());
    // OnClose is known here, with false, and still a click of OnClose('x') must be refused.
    packer.Classes.Components = {{std::string(TypeOf<Lamp>().Name), {{"OnLight", true}, {"OnClose", false}}}};
    packer.Known.Add("sprite", "Game/lamp");
  }
};

TEST_F(PackTest, RefusesBadSourcesWithTheirLine) {
  struct Case {
    std::string File, Text, Refused;
  };
  const Case cases[] = {
      {"templates/a.xml", "<Object>\n\n<Lmp/>\n</Object>", "templates/a.xml:3: no class Lmp"},
      {"templates/a.xml", "<Object>\n<Lamp radius=\"3\" radios=\"3\"/>\n</Object>",
       "a.xml:2: Lamp has no field radios"},
      {"templates/a.xml", "<Object>\n<Lamp radius=\"3\" at=\"1, 1\" radius=\"4\"/></Object>",
       "a.xml:2: radius stands there twice"},
      {"templates/a.xml", "<Lamp\n radius=\"wide\"/>", "a.xml:1: radius: \"wide\" is no int"},
      {"templates/a.xml", "<Lamp kind=\"Tall\"/>", "a.xml:1: kind: \"Tall\" is no eLampKind"},
      {"templates/a.xml", "<Object Lamp.tint=\"red\"/>", "a.xml:1: Lamp.tint: \"red\" is no Color"},
      {"templates/a.xml", "<Object>\n<Lamp tint=\"$red\"/></Object>", "a.xml:2: no colour \"red\""},
      {"templates/a.xml", "<Lamp size=\"1, 2, 3\"/>", "a.xml:1: size: \"1, 2, 3\" doesn't have 2 parts"},
      {"templates/a.xml", "<Lamp way=\"0, 0; 1\"/>", "a.xml:1: way: \"1\" doesn't have 2 parts"},
      {"templates/a.xml", "<Lamp size.x=\"a\"/>", "a.xml:1: size.x: \"a\" is no float"},
      {"templates/a.xml", "<Lamp sprite=\"Game/lemp\"/>", "a.xml:1: sprite: no sprite \"Game/lemp\""},
      {"templates/a.xml", "<Lamp onLook=\"#FFFFFF Game/on\"/>", "a.xml:1: onLook: no sprite \"Game/on\""},
      {"templates/a.xml", "<Lamp label=\"TXT_LAMP\"/>", "a.xml:1: label: no text \"TXT_LAMP\""},
      {"templates/a.xml", "<Lamp prefab=\"b\"/>", "a.xml:1: prefab: no template \"b\""},
      {"templates/a.xml", "<Lamp click=\"OnDark\"/>", "a.xml:1: click: nothing offers \"OnDark\""},
      {"templates/a.xml", "<Lamp click=\"OnClose('x')\"/>", "a.xml:1: click: nothing offers \"OnClose('x')\""},
      {"templates/a.xml", "<Lamp at=\"1\"/>", "a.xml:1: at can't be \"1\""},
      {"templates/a.xml", "<Object>\n<Lamp>\n</Object>", "a.xml:3: Start-end tags mismatch"},
      {"templates/a.xml", "<Object>\n<Object extends=\"b\"/></Object>", "a.xml:2: no template \"b\""},
      {"templates/a.xml", "<Object>\n<Object extends=\"a\"/></Object>", "a.xml:2: a extends itself"},
      {"texts/Eng.toml", "A = \"a\"\nB = 3", "texts/Eng.toml:2: is no text"},
      {"texts/Eng.toml", "A = \"a\"\nB = \"b", "texts/Eng.toml:2: "},
      {"texts/Eng.toml", "A = \"a\\rb\"", "Eng.toml:1: a text can't hold | or a carriage return"},
      {"texts/Eng.toml", "A = \"{0} }\"", "Eng.toml:1: has a blank that can't be filled"},
      {"texts/Eng.toml", "A = \"{0:X}\"", "Eng.toml:1: has a blank that can't be filled"},
  };
  for (const Case& bad : cases) {
    Write(bad.File, bad.Text);
    EXPECT_THAT(Run({Pack::Steps::Texts, Pack::Steps::Templates}), ElementsAre(HasSubstr(bad.Refused))) << bad.Text;
    // Both steps run for every case, so an a.xml left over would add its own refusal to the cases
    // of Eng.toml.
    fs::remove(root_ / "content" / bad.File);
  }
}

TEST_F(PackTest, ShowsWhatIsNotTranslatedInEnglishAndRefusesStrayTranslations) {
  Write("texts/Eng.toml", "DAY = \"Day {0}\"\nOK = \"OK\"");
  Write("texts/Deu.toml", "DAY = \"Tag {0}\"");
  Pack::Packer packer(root_ / "content", root_ / "target");
  Pack::Steps::Texts(packer);
  EXPECT_THAT(packer.Texts["DAY"], testing::IsSupersetOf({"Day {0}", "Tag {0}"}));
  // OK is missing from Deu.toml, so each language shows the English word.
  EXPECT_THAT(packer.Texts["OK"], testing::Each(std::string("OK")));
  EXPECT_THAT(packer.Finish(), ElementsAre());
  // DAY is postponed although German has it, because other languages lack it; Deu may be named
  // just for OK.
  EXPECT_THAT(packer.Postponed(), ElementsAre(AllOf(HasSubstr("Eng.toml:1: DAY"), Not(HasSubstr("Deu"))),
                                              AllOf(HasSubstr("Eng.toml:2: OK"), HasSubstr("Deu"))));

  Write("texts/Deu.toml", "DAY = \"Tag\"\nNO = \"Nein\"\nOK = \"Gut\"");
  EXPECT_THAT(Run({Pack::Steps::Texts}), ElementsAre(HasSubstr("Deu.toml:1: DAY has other blanks"),
                                                     HasSubstr("Deu.toml:2: there is no English NO")));
  // A blank too many is as wrong as one too few, and an empty text doesn't pass for a missing
  // translation, which would merely be postponed.
  Write("texts/Deu.toml", "DAY = \"Tag {0} {1:D2}\"\nOK = \"\"");
  EXPECT_THAT(Run({Pack::Steps::Texts}), ElementsAre(HasSubstr(":1: DAY has other blanks"), HasSubstr(":2: is empty")));
}

TEST(Content, IsWhole) {
  // No target is given, as the test runs just the step for texts and doesn't call Finish.
  Pack::Packer packer(TestFile("../content"), {});
  Pack::Steps::Texts(packer);
  EXPECT_THAT(packer.Postponed(), ElementsAre());
}

TEST_F(PackTest, ExtendsATemplateAndChangesSingleValues) {
  Write("templates/Key.xml",
        "<Lamp radius=\"1\" kind=\"Wall\"><Object><Lamp name=\"inner\" radius=\"2\"/></Object></Lamp>");
  // The inner Lamp is found by its name although it lies deeper, within the Object, and gains a
  // sprite there. Nothing inherited is called more, so that Object is added at the end.
  Write("templates/Big/Key.xml",
        "<Lamp extends=\"Key\" radius=\"5\"><Lamp name=\"inner\" sprite=\"Game/lamp\"/><Object name=\"more\"/></Lamp>");
  // An Object that extends a Lamp becomes a Lamp; in Lit.xml a Lamp that extends an Object stays
  // one.
  Write("templates/Row.xml", "<Object><Object extends=\"Big/Key\" at=\"1, 2\"/><Lamp extends=\"Key\"/></Object>");
  Write("templates/Lit.xml", "<Lamp extends=\"Row\" tint=\"$warm80\"/>");
  // The first Lamp changes the inherited inner one; the second finds it taken and is added as a
  // new child.
  Write("templates/Two.xml", "<Lamp extends='Key'><Lamp name='inner' radius='3'/><Lamp name='inner'/></Lamp>");
  // warm is #FFB627, and the 80 behind $warm is taken as its opacity, which gives #FFB62780.
  Write("art/colours.py", "print('warm #FFB627')");
  EXPECT_THAT(Run({Pack::Steps::Templates}), ElementsAre());
  const std::string inner =
      "<Lamp name=\"inner\" radius=\"2\" sprite=\"Game/lamp\"/></Object><Object name=\"more\"/></Lamp>";
  EXPECT_EQ(Packed("Big/Key.xml"), "<Lamp radius=\"5\" kind=\"Wall\"><Object>" + inner);
  EXPECT_EQ(Packed("Row.xml"), "<Object><Lamp radius=\"5\" kind=\"Wall\" at=\"1, 2\"><Object>" + inner +
                                   "<Lamp radius=\"1\" kind=\"Wall\"><Object><Lamp name=\"inner\" radius=\"2\"/>"
                                   "</Object></Lamp></Object>");
  EXPECT_THAT(Packed("Two.xml"), testing::EndsWith(R"(radius="3"/></Object><Lamp name="inner"/></Lamp>)"));
  EXPECT_THAT(Packed("Lit.xml"), testing::StartsWith("<Lamp tint=\"#FFB62780\"><Lamp radius=\"5\""));
}

struct Written {
  struct Sprite {
    std::vector<std::vector<int>> packed;
    std::vector<float> size, kept;
    FIELDS(packed, size, kept)
  };
  std::vector<Sprite> sprites;
  FIELDS(sprites)
};

TEST_F(PackTest, EverySpriteFindsItsPicture) {
  std::mt19937 chance(3);
  const auto any = [&](int from, int to) { return std::to_string(std::uniform_int_distribution(from, to)(chance)); };
  std::vector<Pack::Drawing> drawings;
  for (int i = 0; i < 60; ++i) {
    Pack::Drawing& d = drawings.emplace_back();
    d.Name = std::to_string(i);
    // any includes both its ends: the radii are at least 1, so no ellipse is empty, and the number
    // for the colour has six digits, as a hexadecimal colour needs.
    d.Svg = "<ellipse cx='" + any(-50, 50) + "' cy='" + any(-50, 50) + "' rx='" + any(1, 140) + "' ry='" + any(1, 140) +
            "' fill='#" + any(100000, 999999) + "' opacity='." + any(2, 9) + "'/>";
    // Of the 60 drawings 20 get a box, and 10 of these are clipped as well. The ellipses may reach
    // far beyond the box.
    if (i % 3 == 0) d.Box = {-20, -10, 40, 30};
    d.Clip = i % 6 == 0;
  }
  Pack::Packer packer(root_ / "content", root_ / "target");
  Pack::WriteAtlas(packer, "Test", drawings);

  Written written;
  ASSERT_TRUE(Json::Read(Packed("Atlas/Test.json"), written));
  for (const int set : {0, 1}) {
    const std::string file = Packed("Atlas/Test." + std::to_string(set + 1) + "x");
    for (size_t i = 0; i < drawings.size(); ++i) {
      const Pack::Cut cut = Pack::Cut::Of(drawings[i]);
      const Pack::Picture& picture = set ? cut.Fine : cut.Plain;
      const Written::Sprite& sprite = written.sprites[i];
      const auto [larger, smallest] = picture.Packed();
      EXPECT_EQ(file.substr(static_cast<size_t>(sprite.packed[set][0]), static_cast<size_t>(sprite.packed[set][1])),
                larger + smallest)
          << i << " of set " << set;
      EXPECT_EQ(static_cast<size_t>(sprite.packed[set][2]), smallest.size());
      // kept is measured in the plain set: if it says 42, the plain picture is 42 wide and the
      // fine one 84.
      EXPECT_EQ(Vec2(sprite.kept[2], sprite.kept[3]) * (set + 1.f),
                Vec2(static_cast<float>(picture.Width), static_cast<float>(picture.Height)));
      if (!drawings[i].Box.empty()) {
        EXPECT_THAT(sprite.size, ElementsAre(40, 30));
      }
    }
  }
}

TEST_F(PackTest, ThinPaperKeepsItsColour) {
  // Red is stored multiplied by its opacity: 255 * .2 = 51 = 0x33, the same as the opacity byte.
  EXPECT_EQ(Pack::Render("<rect width='2' height='2' fill='#FF0000' opacity='.2'/>", {0, 0, 2, 2}, 1).At(1, 1),
            0x33000033u);
}

TEST_F(PackTest, DrawsOnlyWhatChanged) {
  const auto draw = [&](const std::string& colour, const std::string& remark) {
    Write("art/colour.py", "colour = '" + colour + "'  # " + remark);
    return Run({Pack::Steps::Art});
  };
  const std::string log = (root_ / "drawn").string();
  // Without an argument the script names what it can draw. With one it adds an x to the log, so
  // that the log's length counts the drawings, and lists the sources whose change makes it run
  // again.
  Write("art/draw.py",
        "import json, sys, os\nfrom colour import colour\nhere = os.path.dirname(os.path.abspath(__file__))\n"
        "if len(sys.argv) < 2:\n  print('Dots')\nelse:\n  open('" +
            log +
            "', 'a').write('x')\n"
            "  svg = f'<circle r=\"9\" fill=\"{colour}\"/>'\n"
            "  json.dump(dict(Sprites=[dict(Name='dot', Svg=svg)], Skeleton='bones',\n"
            "            Sources=[here + '/draw.py', here + '/colour.py']), sys.stdout)\n");
  EXPECT_THAT(draw("red", ""), ElementsAre());
  const std::string page = "Atlas/Dots.1x", red = Packed(page);
  const auto touched = Touched(page);
  EXPECT_EQ(Packed("Anims/Dots.txt"), "bones");

  EXPECT_THAT(draw("red", ""), ElementsAre());
  EXPECT_EQ(Pack::ReadFile(log), "x");
  // A changed source is drawn anew, but as the page comes out the same, its file isn't written
  // again.
  EXPECT_THAT(draw("red", "the same in effect"), ElementsAre());
  EXPECT_EQ(Pack::ReadFile(log), "xx");
  EXPECT_EQ(Touched(page), touched);
  EXPECT_THAT(draw("blue", ""), ElementsAre());
  EXPECT_NE(Packed(page), red);

  Write("templates/Old.xml", "<Object/>");
  Run({Pack::Steps::Art, Pack::Steps::Templates});
  fs::remove(root_ / "content/templates/Old.xml");
  // The packer clears away its own leftovers, here Old.xml, but not a file that it didn't make.
  // The page stays too, though nothing is drawn anew for it.
  Pack::WriteFile(root_ / "target/mine", "not the packer's");
  Run({Pack::Steps::Art, Pack::Steps::Templates});
  EXPECT_FALSE(fs::exists(root_ / "target/Old.xml"));
  EXPECT_TRUE(fs::exists(root_ / "target" / page) && fs::exists(root_ / "target/mine"));

  Write("art/draw.py", "raise SystemExit(1)");
  EXPECT_THAT(Run({Pack::Steps::Art}), ElementsAre(HasSubstr("art/draw.py:1: ")));
  EXPECT_FALSE(Packed(page).empty()) << "what can't be drawn anew stays as it was";
}

}  // namespace

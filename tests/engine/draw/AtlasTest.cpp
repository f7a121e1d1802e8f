#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "engine/base/Resources.h"
#include "engine/draw/Atlas.h"
#include "tests/Logged.h"
#include "tests/engine/draw/WorldFixture.h"

namespace {

// Packed content in a folder of its own.
class AtlasTest : public WorldTest {
 protected:
  AtlasTest() {
    Resources::Folder(folder_.string());
    std::filesystem::create_directories(folder_ / "Atlas");
  }
  ~AtlasTest() override {
    for (const std::string& name : Atlas::Loaded()) Atlas::Forget(name);
    Atlas::Fineness(1);
    Resources::Folder(before_);
    std::filesystem::remove_all(folder_);
  }

  void Write(const std::string& name, const std::string& bytes) const {
    std::ofstream(folder_ / "Atlas" / name, std::ios::binary) << bytes;
  }

 private:
  const std::string before_ = Resources::Folder();
  const std::filesystem::path folder_ =
      std::filesystem::temp_directory_path() / ("atlas-test-" + std::to_string(getpid()));
};

TEST_F(AtlasTest, SpritesTakeTheirPartOfThePageInEitherSet) {
  Write("Props.json", R"({"pages": [[8, 4]], "sprites": [
    {"name": "box/lid", "page": 0, "at": [4, 0, 4, 2], "size": [90, 90], "kept": [0, 88], "pivot": [0, 0],
     "border": [1, 2, 3, 4], "points": {"muzzle": [3, -1]}, "shapes": [[[0, 0], [9, 0], [9, 9]]]}]})");
  for (const int set : {1, 2}) {
    Image page(8 * set, 4 * set, Pixel(0xFF0000));
    for (int y = 0; y < 2 * set; ++y)
      for (int x = 4 * set; x < 8 * set; ++x) page.At(x, y) = Pixel(set == 1 ? 0x00FF00 : 0x0000FF);
    Write("Props.0." + std::to_string(set) + "x.png", page.ToPng());
  }
  const auto lid = Atlas::Load("Props")->Find("box/lid");
  ASSERT_TRUE(lid);
  EXPECT_EQ(lid->Kept, (Rect{0, 88, 4, 2}));
  EXPECT_EQ(lid->UvMin, Vec2(0.5f, 0));
  EXPECT_EQ(lid->UvMax, Vec2(1, 0.5f));
  EXPECT_EQ(Vec2(lid->Left, lid->Top), Vec2(1, 4));
  EXPECT_EQ(*lid->FindPoint("muzzle"), Vec2(3, -1));
  EXPECT_EQ(lid->Shapes.at(0).at(2), Vec2(9, 9));
  EXPECT_EQ(Atlas::Load("Props")->Find("box"), nullptr);

  // Ten times as large it covers 4.4 units from the ninth on.
  SpriteRenderer& shown = Put(0, {0, 0});
  shown.Host().LocalScale(10);
  shown.Host().Position({0, -1});
  ASSERT_TRUE(SpriteRef::FromText("Props/box/lid", shown.Sprite));
  EXPECT_EQ(Look(2, 89), "00FF00");
  Atlas::Forget("Props");
  Atlas::Fineness(2);
  EXPECT_EQ(Look(2, 89), "00FF00") << "who uses a sprite keeps it";
  ASSERT_TRUE(SpriteRef::FromText("Props/box/lid", shown.Sprite));
  EXPECT_EQ(Look(2, 89), "0000FF");
}

TEST_F(AtlasTest, WhatIsMissingOrDamagedShowsNothing) {
  EXPECT_EQ(Atlas::Load("Nothing"), nullptr);
  Write("Torn.json", R"({"pages": [[8, 4]], "sprites": [{"name": "a", "page": 1)");
  Write("Wrong.json",
        R"({"pages": [[8, 4]], "sprites": [{"name": "a", "page": 1, "at": [0, 0, 1, 1], "size": [1, 1]}]})");
  Write("Blank.json",
        R"({"pages": [[8, 4]], "sprites": [{"name": "a", "page": 0, "at": [0, 0, 8, 4], "size": [180, 180]}]})");
  Write("Blank.0.1x.png", "no picture");
  ExpectError("The atlas Torn is damaged");
  EXPECT_EQ(Atlas::Load("Torn"), nullptr);
  ExpectError("The atlas Wrong is damaged");
  EXPECT_EQ(Atlas::Load("Wrong"), nullptr);

  SpriteRenderer& shown = Put(0xFF0000, {5, 5});
  ASSERT_TRUE(SpriteRef::FromText("Blank/a", shown.Sprite));
  ExpectError("Atlas/Blank.0.1x.png");
  EXPECT_EQ(Look(50, 50), "000000");
  ASSERT_TRUE(SpriteRef::FromText("Blank/b", shown.Sprite));
  ExpectError("no sprite Blank/b");
  EXPECT_EQ(Look(50, 50), "000000");
  EXPECT_FALSE(SpriteRef::FromText("Blank", shown.Sprite));
}

}  // namespace

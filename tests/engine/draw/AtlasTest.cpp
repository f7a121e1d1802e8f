#include <unistd.h>
#include <zstd.h>

#include <filesystem>
#include <fstream>

#include "engine/base/Resources.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Cell.h"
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

  // A picture of one colour.
  static std::string Packed(int width, int height, uint32_t pixel) {
    const std::vector<uint32_t> cell(Cell::Around(width, height).Pixels(), pixel);
    std::string bytes(ZSTD_compressBound(cell.size() * 4), '\0');
    bytes.resize(ZSTD_compress(bytes.data(), bytes.size(), cell.data(), cell.size() * 4, 1));
    return bytes;
  }

 private:
  const std::string before_ = Resources::Folder();
  const std::filesystem::path folder_ =
      std::filesystem::temp_directory_path() / ("atlas-test-" + std::to_string(getpid()));
};

TEST_F(AtlasTest, SpritesTakeTheirPictureOfEitherSet) {
  const std::string packed[] = {Packed(4, 2, Pixel(0x00FF00)), Packed(8, 4, Pixel(0x0000FF))};
  Write("Props.1x", "other" + packed[0]);
  Write("Props.2x", packed[1]);
  Write("Props.json", R"({"fine": 2, "sprites": [{"name": "box/lid", "size": [90, 90], "kept": [0, 88, 4, 2],
     "packed": [[5, )" + std::to_string(packed[0].size()) +
                          "], [0, " + std::to_string(packed[1].size()) + R"(]],
     "pivot": [0, 0], "border": [1, 2, 3, 4], "points": {"muzzle": [3, -1]}, "shapes": [[[0, 0], [9, 0], [9, 9]]]}]})");
  const auto lid = Atlas::Load("Props")->Find("box/lid");
  ASSERT_TRUE(lid);
  EXPECT_EQ(lid->Kept, (Rect{0, 88, 4, 2}));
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
  Write("Torn.json", R"({"fine": 1, "sprites": [{"name": "a", "packed": [[0, 9]], "size")");
  Write("Wrong.json", R"({"fine": 1, "sprites": [{"name": "a", "packed": [], "size": [1, 1], "kept": [0, 0, 1, 1]}]})");
  Write("Blank.json",
        R"({"fine": 1, "sprites": [{"name": "a", "packed": [[0, 9]], "size": [180, 180], "kept": [0, 0, 8, 4]}]})");
  Write("Blank.1x", "no picture");
  ExpectError("The atlas Torn is damaged");
  EXPECT_EQ(Atlas::Load("Torn"), nullptr);
  ExpectError("The atlas Wrong is damaged");
  EXPECT_EQ(Atlas::Load("Wrong"), nullptr);

  SpriteRenderer& shown = Put(0xFF0000, {5, 5});
  ASSERT_TRUE(SpriteRef::FromText("Blank/a", shown.Sprite));
  ExpectError("Atlas/Blank.1x");
  EXPECT_EQ(Look(50, 50), "000000");
  ASSERT_TRUE(SpriteRef::FromText("Blank/b", shown.Sprite));
  ExpectError("no sprite Blank/b");
  EXPECT_EQ(Look(50, 50), "000000");
  EXPECT_FALSE(SpriteRef::FromText("Blank", shown.Sprite));
}

}  // namespace

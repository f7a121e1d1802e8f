/*
 * Checks how sprites are found in packed atlases, which of their pictures are read, and what
 * happens when the files are damaged. Each test writes a description in JSON and the packed pixels
 * beside it into a temporary folder, to which the fixture points Resources. Different colours for
 * the picture sets and for the smallest size make the drawn pixel tell which bytes were read.
 * Loaded atlases and the fineness outlive a test, so the fixture resets them at its end.
 */
#include <zstd.h>

#include <filesystem>
#include <fstream>

#include "engine/base/Resources.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Cell.h"
#include "tests/Logged.h"
#include "tests/engine/draw/WorldFixture.h"
#include "tools/play/TemporaryFolder.h"

namespace {

// Packed content in a folder of its own.
class AtlasTest : public WorldTest {
 protected:
  AtlasTest() {
    Resources::Folder(folder_.string());
    std::filesystem::create_directories(folder_ / "Atlas");
  }
  ~AtlasTest() override {
    // Atlases are kept by name, and the next test writes other files under the same names.
    for (const std::string& name : Atlas::Loaded()) Atlas::Forget(name);
    Atlas::Fineness(1);
    Resources::Folder(before_);
  }

  void Write(const std::string& name, const std::string& bytes) const {
    std::ofstream(folder_ / "Atlas" / name, std::ios::binary) << bytes;
  }

  // A picture of one colour, and of another in its smallest size.
  struct Packed {
    std::string Bytes;
    size_t Small;

    Packed(int width, int height, uint32_t pixel, uint32_t smallPixel) {
      const Cell cell = Cell::Around(width, height);
      // The smallest size is compressed apart from the others and put last, so that it can be read
      // alone from the end of the bytes.
      const size_t small = cell.Pixels(Cell::Sizes - 1);
      const std::string last = Compressed(small, smallPixel);
      Bytes = Compressed(cell.Pixels() - small, pixel) + last;
      Small = last.size();
    }
    // The entry for the description: where the bytes begin, how many there are, and how many of
    // them at the end belong to the smallest size.
    std::string From(size_t place) const {
      return "[" + std::to_string(place) + "," + std::to_string(Bytes.size()) + "," + std::to_string(Small) + "]";
    }

   private:
    static std::string Compressed(size_t count, uint32_t pixel) {
      const std::vector<uint32_t> pixels(count, pixel);
      std::string bytes(ZSTD_compressBound(count * 4), '\0');
      bytes.resize(ZSTD_compress(bytes.data(), bytes.size(), pixels.data(), count * 4, 1));
      return bytes;
    }
  };

 private:
  // Initialized before the constructor's body changes the folder, so it holds the one to go back
  // to.
  const std::string before_ = Resources::Folder();
  const TemporaryFolder own_;
  const std::filesystem::path folder_ = own_.Path();
};

TEST_F(AtlasTest, SpritesTakeTheirPictureOfEitherSet) {
  const Packed packed[] = {{4, 2, Pixel(0x00FF00), Pixel(0xFFFF00)}, {8, 4, Pixel(0x0000FF), Pixel(0x00FFFF)}};
  // The five letters in front shift the picture, which is why its entry says From(5): places count
  // from the start of the file.
  Write("Props.1x", "other" + packed[0].Bytes);
  Write("Props.2x", packed[1].Bytes);
  Write("Props.json", R"({"fine": 2, "sprites": [{"name": "box/lid", "size": [90, 90], "kept": [0, 88, 4, 2],
     "packed": [)" + packed[0].From(5) +
                          "," + packed[1].From(0) + R"(],
     "pivot": [0, 0], "border": [1, 2, 3, 4], "points": {"muzzle": [3, -1]}, "shapes": [[[0, 0], [9, 0], [9, 9]]]}]})");
  const auto lid = Atlas::Load("Props")->Find("box/lid");
  ASSERT_TRUE(lid);
  EXPECT_EQ(lid->Kept, (Rect{0, 88, 4, 2}));
  EXPECT_EQ(Vec2(lid->Left, lid->Top), Vec2(1, 4));
  EXPECT_EQ(*lid->FindPoint("muzzle"), Vec2(3, -1));
  EXPECT_EQ(lid->Shapes.at(0).at(2), Vec2(9, 9));
  // A part of the name before the slash is no sprite.
  EXPECT_EQ(Atlas::Load("Props")->Find("box"), nullptr);

  // Ten times as large it covers 4.4 units from the ninth on.
  SpriteRenderer& shown = Put(0, {0, 0});
  shown.Host().LocalScale(10);
  shown.Host().Position({0, -1});
  ASSERT_TRUE(SpriteRef::FromText("Props/box/lid", shown.Sprite));
  EXPECT_EQ(Look(2, 89), "00FF00");
  // Forgetting makes the next lookup load the atlas afresh, now with the finer set, which is blue.
  // The sprite already in use still shows the green picture of the first set.
  Atlas::Forget("Props");
  Atlas::Fineness(2);
  EXPECT_EQ(Look(2, 89), "00FF00") << "who uses a sprite keeps it";
  ASSERT_TRUE(SpriteRef::FromText("Props/box/lid", shown.Sprite));
  EXPECT_EQ(Look(2, 89), "0000FF");
}

TEST_F(AtlasTest, AFarViewReadsOnlyTheSmallestSize) {
  const Packed packed(64, 64, Pixel(0x00FF00), Pixel(0xFFFF00));
  // Spoils the first four bytes, by which zstd knows a frame, and keeps the length, so the
  // smallest size at the end stays readable. Had the view of 12 pixels touched the larger sizes,
  // it could not have succeeded.
  Write("Props.1x", std::string(packed.Bytes).replace(0, 4, "gone"));
  Write("Props.json", R"({"fine": 1, "sprites": [{"name": "a", "packed": [)" + packed.From(0) +
                          R"(], "size": [64, 64], "kept": [0, 0, 64, 64]}]})");
  const Sprite& sprite = *Atlas::Load("Props")->Find("a");
  const auto target = Texture::Target("map", 100, 100);
  Canvas canvas;
  const auto look = [&](float size) {
    canvas.Begin({target, {0, 0, 100, 100}, {0, 0, 100, 100}, Color()});
    canvas.Picture(sprite, Affine::Pose({50, 50}, 0, {1, 1}), size / 64, {});
    canvas.End();
    return Hex(target->Read().At(50, 50));
  };
  EXPECT_EQ(look(12), "FFFF00");
  // The whole file is there again before the first view that needs a larger size, so green shows
  // that this part is read at that moment.
  Write("Props.1x", packed.Bytes);
  EXPECT_EQ(look(40), "00FF00");
  EXPECT_EQ(look(8), "FFFF00");
}

TEST_F(AtlasTest, WhatIsMissingOrDamagedShowsNothing) {
  EXPECT_EQ(Atlas::Load("Nothing"), nullptr);
  Write("Torn.json", R"({"fine": 1, "sprites": [{"name": "a", "packed": [[0, 9]], "size")");
  // Well-formed JSON, but it promises one set of pictures and lists none.
  Write("Wrong.json", R"({"fine": 1, "sprites": [{"name": "a", "packed": [], "size": [1, 1], "kept": [0, 0, 1, 1]}]})");
  Write("Blank.json",
        R"({"fine": 1, "sprites": [{"name": "a", "packed": [[0, 9, 3]], "size": [180, 180], "kept": [0, 0, 8, 4]}]})");
  Write("Blank.1x", "no picture");
  ExpectError("The atlas Torn is damaged");
  EXPECT_EQ(Atlas::Load("Torn"), nullptr);
  ExpectError("The atlas Wrong is damaged");
  EXPECT_EQ(Atlas::Load("Wrong"), nullptr);

  SpriteRenderer& shown = Put(0xFF0000, {5, 5});
  // The description of Blank is in order, so the atlas loads; its picture is found damaged when it
  // is drawn.
  ASSERT_TRUE(SpriteRef::FromText("Blank/a", shown.Sprite));
  ExpectError("Atlas/Blank.1x");
  EXPECT_EQ(Look(50, 50), "000000");
  // Reading the text checks its form but not whether the sprite exists, which comes out in
  // drawing. Without a slash, as in the last line, the form itself is wrong.
  ASSERT_TRUE(SpriteRef::FromText("Blank/b", shown.Sprite));
  ExpectError("no sprite Blank/b");
  EXPECT_EQ(Look(50, 50), "000000");
  EXPECT_FALSE(SpriteRef::FromText("Blank", shown.Sprite));
}

}  // namespace

/*
 * Checks the lookups by name in the text, sound, common value and sprite tables, with rows written
 * in the test in place of the game's data. Known names must give their converted value and unknown
 * ones a fallback. The sprite test also checks the size an image takes and when the callback runs.
 */
#include <gtest/gtest.h>

#include "core/text/STRING.h"
#include "data/texts/CommonInfo.h"
#include "data/texts/SoundInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/UiImage.h"
#include "tests/data/Tables.h"

namespace {

TEST(CoreTables, TextsAndNumbersAreReadByName) {
  // The doubled backslash puts a backslash and an n into the row, and the lookup turns them into a
  // real line break.
  const Tables tables{{"TextData", {"Index=TXT_A|Eng=Line 1\\nLine 2|Kor=가"}},
                      {"SoundInfo", {"SoundFileName=S_A|Volume=0"}},
                      {"CommonInfo", {"CommonID=Half|Value=50%", "CommonID=Even|Value=2.5", "CommonID=Odd|Value=3.5"}}};
  EXPECT_EQ(STRING::Get("TXT_A"), "Line 1\nLine 2");
  EXPECT_EQ(STRING::Get("TXT_B"), "TXT_B");
  // A volume of 0 that is written down differs from a missing row, which gives full volume.
  EXPECT_EQ(SOUND_INFO::GetVolume("S_A"), 0);
  EXPECT_EQ(SOUND_INFO::GetVolume("S_B"), 1);
  EXPECT_EQ(COMMON_INFO::GetValue<float>("Half"), 0.5f);
  EXPECT_EQ(COMMON_INFO::GetValue<int>("Half"), 0);
  // Halves go to the even neighbour: 0.5 gives 0, 2.5 gives 2 and 3.5 gives 4.
  EXPECT_EQ(COMMON_INFO::GetValue<int>("Even"), 2);
  EXPECT_EQ(COMMON_INFO::GetValue<int>("Odd"), 4);
  EXPECT_EQ(COMMON_INFO::GetValue<double>("None"), 0);
}

TEST(CoreTables, SpritesAreFoundInTheirAtlas) {
  const Tables tables{{"SpriteInfo", {"Id=wide|Atlas=Test", "Id=NoImage|Atlas=Test"}}};
  Sprite wide, none;
  wide.Name = "wide", wide.Size = {50, 25};
  none.Name = "NoImage", none.Size = {8, 8};
  Atlas::Add("Test", {wide, none});
  UiImage& image = Object::Create("image").Add<UiImage>();
  SpriteRenderer& renderer = Object::Create("renderer").Add<SpriteRenderer>();
  int shown = 0;
  const auto count = [&] { ++shown; };

  // The first number is a height and the second a width, with 0 for unset. The sprite is twice as
  // wide as high, so height 100 gives 200 by 100 and width 20 gives 20 by 10.
  EXPECT_TRUE(SPRITE_INFO::SetSprite(&image, "wide", true, 100, 0, count));
  EXPECT_EQ(image.Area().SizeDelta(), Vec2(200, 100));
  EXPECT_TRUE(SPRITE_INFO::SetSprite(&image, "wide", true, 0, 20, count));
  EXPECT_EQ(image.Area().SizeDelta(), Vec2(20, 10));
  EXPECT_EQ(shown, 2);
  // An unknown id shows NoImage and returns false, and the image version then skips the callback.
  // The renderer version below shows NoImage too but does run it.
  EXPECT_FALSE(SPRITE_INFO::SetSprite(&image, "gone", false, 0, 0, count));
  EXPECT_EQ(image.Sprite->Name, "NoImage");
  EXPECT_EQ(shown, 2);
  SPRITE_INFO::SetSprite(&renderer, "gone", count);
  EXPECT_EQ(renderer.Sprite->Name, "NoImage");
  EXPECT_EQ(shown, 3);

  const Tables empty{};
  EXPECT_FALSE(SPRITE_INFO::SetSprite(&image, "gone"));
}

}  // namespace

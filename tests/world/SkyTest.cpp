/*
 * Checks how dusk, night and weather show in the tint of the map's light, in the sounds and in the
 * colours of things in a room. The tests set the hour and the weather by commands, let time pass
 * and compare what the map then holds.
 */
#include "core/util/Collections.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/Darkness.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/sound/SoundManager.h"
#include "tests/world/MapFixture.h"
#include "world/ground/BgInside.h"
#include "world/ground/RoomShade.h"
#include "world/props/BgItem.h"

namespace {

using Sky = MapFixture;

// An empty name means that the layer has no source.
std::string Heard(int layer) {
  const AudioSource* const source = Extension::Get(SoundManager::Inst().AMB->DataDic, layer).Source;
  return source ? source->Clip->Name() : "";
}

TEST_F(Sky, TheLightFadesOverWhatIsLeftOfTheLastMinute) {
  // Each row goes on from the one before. With 54 seconds of day left the tint is 0.6 * 6 / 60 =
  // 0.06. Cutting the day to 10 seconds fades from there, so after 5 of them it is halfway to 0.6,
  // at 0.33. At night 10 remaining seconds give 0.6 * 10 / 60 = 0.1.
  const struct {
    const char* Steps;
    float Darkness;
  } moments[] = {
      {"day 62; wait 1", 0}, {"wait 7", 0.06f},  {"day 10; wait 5", 0.33f}, {"wait 6", 0.6f},
      {"night 61", 0.6f},    {"night 10", 0.1f}, {"wait 5", 0.05f},         {"wait 6", 0},
  };
  Enter(HullField, {-59, 0});
  for (const auto& [steps, darkness] : moments) {
    Run(steps);
    EXPECT_NEAR(Map().LightRenderer->Tint.a, darkness, 0.005f) << steps;
  }
}

TEST_F(Sky, ADuskBeginsAnewOnEachMapAndGoesOnWhenAHelmetIsPutOn) {
  const auto darkness = [] { return Map().LightRenderer->Tint.a; };
  Enter(HullField, {-59, 0});
  Run("night; day 30; wait 10");  // The skipped day and night stay on the clock of this start.
  EXPECT_GT(darkness(), 0.1f);
  Restart();
  EXPECT_NEAR(darkness(), 0, 0.03f);
  Game.Pass(10);
  const float dusk = darkness();
  // About 20 seconds of day were left at the restart, so 10 seconds later the dusk is halfway to
  // 0.6.
  EXPECT_NEAR(dusk, 0.3f, 0.03f);
  // Another update in the middle of a dusk must not begin the fade again.
  Map().UpdateDayNight();
  EXPECT_NEAR(darkness(), dusk, 0.001f);
}

TEST_F(Sky, ARoomKnowsNeitherNightNorRainButHearsIt) {
  Enter(Weir, {0, 3});
  Run("night; weather Rain");
  EXPECT_TRUE(Map().IsNight());
  EXPECT_TRUE(WeatherEffects::Inst().RainObj->Active());
  EXPECT_EQ(Heard(1), "S_Weather_Rain_01");

  Run("move Zone_X12Y15_Mill");
  EXPECT_TRUE(Map().IsDay());
  EXPECT_FALSE(Map().LightRenderer->Host().Active());
  EXPECT_FALSE(WeatherEffects::Inst().RainObj->Active());
  // The room counts as day for its light, yet the sound still follows the night outside.
  EXPECT_EQ(Heard(0), "S_Amb_Field_Night");
  EXPECT_EQ(Heard(1), "S_Weather_Rain_02");
  Run("weather Snow");
  EXPECT_EQ(Heard(1), "");
}

TEST_F(Sky, InARoomLampsTakeTheDarkAwayAndWindowsKnowTheHour) {
  // This returns a reference, so a test can also set the tint. The item must be on the map, as the
  // search result is used unchecked.
  const auto tint = [&](std::string_view itemID) -> Color& {
    return (*std::ranges::find(Map().BgObjs, itemID, [](BgItem* item) { return item->Data->ItemId(); }))->Sprite->Tint;
  };
  Enter(Weir, {0, 3});
  Run("move Zone_X12Y15_Mill");
  const Color lit = Color(), dark = Map().Inside->Shade->Dimmed;
  EXPECT_EQ(tint("stove"), lit);
  EXPECT_EQ(tint("cart"), dark);
  EXPECT_EQ(tint("window"), lit);
  // The alpha is set by hand to show that nightfall repaints the colour but keeps the
  // transparency.
  tint("cart").a = 0.3f;
  Run("night");
  EXPECT_EQ(tint("cart"), dark.Alpha(0.3f)) << "whoever is seen through it still is";
  EXPECT_EQ(tint("stove"), lit);
  EXPECT_EQ(tint("window"), Map().Inside->Shade->NightSky);
}

}  // namespace

/*
 * Loads small hand-written tables and puts questions to the static lookups over them: zones and
 * their neighbours, the look and weather of a zone, and the pieces of a map. A test first builds
 * its own Tables from rows of Field=Value pairs split by bars, and keeps it in scope while it
 * asks. Lookups of a row give a pointer, which is nullptr when nothing fits, and lookups of a text
 * give an empty string. Where an answer hangs on the state of the game, a scoped Override stands
 * in for the hook.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/zones/MapFrameInfo.h"
#include "data/zones/MapInfo.h"
#include "data/zones/MapTileInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/WeatherInfo.h"
#include "data/zones/ZoneInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

TEST(ZoneTables, ZonesLieInTheGridOfTheirMap) {
  // The gaps are deliberate: Lost has no position, D has a position but no zone row, and map 1 has
  // no MapInfo row.
  const Tables tables{{"MapInfo", {"MapID=2|MapCategory=Citadel"}},
                      {"ZoneInfo",
                       {"ZoneID=Lost|IsBaseCamp=true", "ZoneID=A", "ZoneID=B|IsBaseCamp=true|ZoneDateID=Zone_B",
                        "ZoneID=C|IsBaseCamp=true", "ZoneID=E|IsBaseCamp=true|ZoneDateID=Zone_B"}},
                      {"MapZonePosInfo",
                       {"MapID=1|MapPosX=1|MapPosY=1|ZoneID=A", "MapID=1|MapPosX=2|MapPosY=1|ZoneID=B",
                        "MapID=1|MapPosX=1|MapPosY=2|ZoneID=C", "MapID=2|MapPosX=1|MapPosY=0|ZoneID=D",
                        "MapID=1|MapPosX=4|MapPosY=5|ZoneID=E"}}};
  EXPECT_EQ(MAP_INFO::GetMapCategory("2"), eMapCategory::Citadel);
  // A map without a row counts as Normal.
  EXPECT_EQ(MAP_INFO::GetMapCategory("1"), eMapCategory::Normal);
  // Lost is the first base camp in the table but lies on no map, so the answer passes on to B. Map
  // 2 holds only D, which has no zone row, hence no camp there.
  EXPECT_EQ(ZONE_INFO::GetBasecamp()->ZoneID(), "B");
  EXPECT_EQ(ZONE_INFO::GetBasecamp("2"), nullptr);
  // B and E share this ID, and the earlier row wins.
  EXPECT_EQ(ZONE_INFO::GetByDataID("Zone_B")->ZoneID(), "B");
  EXPECT_EQ(MAP_ZONE_POS_INFO::GetMapID("D"), "2");
  EXPECT_EQ(MAP_ZONE_POS_INFO::GetMapID("Lost"), "");
  EXPECT_EQ(MAP_ZONE_POS_INFO::Get("1").size(), 4u);
  EXPECT_EQ(MAP_ZONE_POS_INFO::Get("1", "D"), nullptr);

  const MapZonePosInfo &a = *MAP_ZONE_POS_INFO::Get("1", "A"), &e = *MAP_ZONE_POS_INFO::GetByZoneID("E");
  // The lists are compared in order, so C at (1,2) must come before B at (2,1) although B's row is
  // the earlier one.
  EXPECT_EQ(MAP_ZONE_POS_INFO::GetLinks(a),
            (MAP_ZONE_POS_INFO::List{MAP_ZONE_POS_INFO::GetByZoneID("C"), MAP_ZONE_POS_INFO::GetByZoneID("B")}));
  EXPECT_TRUE(MAP_ZONE_POS_INFO::GetLinks(e).empty());
  // From E at (4,5) to A at (1,1) is 3 + 4 = 7 steps along the grid, and the root of 9 + 16, which
  // is 5, in a straight line.
  EXPECT_EQ(MAP_ZONE_POS_INFO::GetPathLineValue(e, a), 7);
  EXPECT_EQ(MAP_ZONE_POS_INFO::GetStraightLineValue(e, a), 5);
}

TEST(ZoneTables, ZonesLookAndSoundAsThingsStand) {
  const Tables tables{
      {"TextData", {"Index=TXT_HAIL|Eng=Hail", "Index=TXT_DMG|Eng=Damage", "Index=TXT_SPEED|Eng=Speed"}},
      {"AbilityInfo",
       {"OptionType=Damage|Name=TXT_DMG|ValueFormat={0:+0;-0}|ValueRate=1",
        "OptionType=Mobility|Name=TXT_SPEED|ValueFormat={0:+0;-0}%|ValueRate=100"}},
      {"ZoneInfo",
       {"ZoneID=A|HeliPortNPCID=3005|DayColor=#000001|NightColor=#000002|RainColor=#000003|InnerColor=#000004"
        "|IsSPWeather=true|SPWeatherDECS=TXT_HAIL|OptionType1=Damage|OptionValue1=5|OptionType3=Mobility"
        "|OptionValue3=-0.1",
        "ZoneID=B|IsSPWeather=true|SPWeatherDECS=TXT_HAIL", "ZoneID=C|SPWeatherDECS=TXT_HAIL"}}};
  const ZoneInfo& zone = *ZONE_INFO::Get("A");
  EXPECT_EQ(ZONE_INFO::GetVignette(nullptr), Color::Hex(0x9A9A9A));
  EXPECT_EQ(ZONE_INFO::GetVignette(&zone), Color::Hex(1));
  // Each override lasts to the end of the test, so the conditions add up: night wins over day,
  // weather over night, and being inside over both. Snow takes the RainColor.
  const Override night(Hooks::IsNight, [] { return true; });
  EXPECT_EQ(ZONE_INFO::GetVignette(&zone), Color::Hex(2));
  const Override weather(Hooks::Weather, [] { return eWeather::Snow; });
  EXPECT_EQ(ZONE_INFO::GetVignette(&zone), Color::Hex(3));
  const Override inside(Hooks::IsInside, [] { return true; });
  EXPECT_EQ(ZONE_INFO::GetVignette(&zone), Color::Hex(4));

  EXPECT_FALSE(ZONE_INFO::EnabledHeliLanding(zone));
  // Only NPC 3005 gets a grade above 0, and zone B names no NPC, so B stays closed.
  const Override grade(Hooks::NPCGrade,
                       [](std::string_view npc, bool) { return std::optional(npc == "3005" ? 1 : 0); });
  EXPECT_TRUE(ZONE_INFO::EnabledHeliLanding(zone));
  EXPECT_FALSE(ZONE_INFO::EnabledHeliLanding(*ZONE_INFO::Get("B")));

  // A value is multiplied by its rate before it is formatted: 5 × 1 gives +5, and -0.1 × 100 gives
  // -10%. The unused second option slot does not end the list.
  EXPECT_EQ(ZONE_INFO::GetWeatherDesc(&zone),
            "Hail\n[<color=#FFF76D>Damage +5</color>, <color=#FFF76D>Speed -10%</color>]");
  EXPECT_EQ(ZONE_INFO::GetWeatherDesc(ZONE_INFO::Get("B")), "Hail");
  // C has a description but is not marked IsSPWeather, so it shows nothing.
  EXPECT_EQ(ZONE_INFO::GetWeatherDesc(ZONE_INFO::Get("C")), "");
}

TEST(ZoneTables, MapsFindTheirPiecesAndWeather) {
  const Tables tables{
      {"MapFrameInfo",
       {"FrameID=F1|Group=Wood|MapFrameType=Top|Index=1", "FrameID=F2|Group=Rock|MapFrameType=Top",
        "FrameID=F3|Group=Wood|MapFrameType=Top|Index=2", "FrameID=F4|Group=Wood"}},
      {"MapTileInfo", {"TileID=T1|SC=Mud", "TileID=T2|SC=Road", "TileID=T3|SC=Mud", "TileID=T4|SC=Sea"}},
      {"WeatherInfo", {"WeatherID=W|Weather2Rate=1|Weather2=Rain|Weather5Rate=3|Weather5=Snow"}}};
  EXPECT_EQ(MAP_FRAME_INFO::GetFrameID("Wood", eMapFrameType::Top), "F1");
  EXPECT_EQ(MAP_FRAME_INFO::GetFrameID("Wood", eMapFrameType::Left), "");
  EXPECT_EQ(MAP_FRAME_INFO::Get("Wood", eMapFrameType::Top, 2)->FrameID(), "F3");
  // F4 has no frame type, yet still belongs to its group.
  EXPECT_EQ(MAP_FRAME_INFO::GetByGroup("Wood").size(), 3u);
  EXPECT_EQ(MAP_FRAME_INFO::GetFrameType("F3"), eMapFrameType::Top);
  // T1 and T3 share Mud, which is listed once.
  EXPECT_EQ(MAP_TILE_INFO::GetSCList({"T3", "T2", "T1"}), (std::vector<std::string>{"Mud", "Road"}));

  int rain = 0, snow = 0;
  for (int i = 0; i < 1000; ++i) {
    const eWeather weather = WEATHER_INFO::Rand("W");
    rain += weather == eWeather::Rain, snow += weather == eWeather::Snow;
  }
  EXPECT_EQ(rain + snow, 1000);
  // Rates are weights, not percentages: rain has 1 of 1 + 3, so about 250 of 1000. The spread is
  // about 14, which makes a chance miss of 80 practically impossible.
  EXPECT_NEAR(rain, 250, 80);
  EXPECT_EQ(WEATHER_INFO::Rand("?"), eWeather::None);
}

}  // namespace

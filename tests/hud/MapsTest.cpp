/*
 * Covers the map of a single zone with its pins, and the world map with its exploration figures
 * and flights. ZoneMap turns shares of the picture into pixels, taps them and compares the saved
 * pins with the icons. WorldMap finds a zone's tile by its data row and taps it, which gives a
 * notice or starts a flight. Visits and repaired pads are mostly written straight into the save,
 * and this has to happen before the step that relies on them.
 */
#include "combat/rules/Interaction.h"
#include "core/text/STRING.h"
#include "data/npcs/NPCInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/device/Touch.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "hud/minimap/UIItemMinimapIcon.h"
#include "hud/minimap/UIMinimapIconNode.h"
#include "hud/status/UIWindowWorldMain.h"
#include "hud/travel/UIItemWorldMapTile.h"
#include "hud/travel/UIWindowEMPSelect.h"
#include "hud/travel/UIWindowMap.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "save/map/MapData.h"
#include "tests/data/EditRow.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"
#include "world/fog/FogBits.h"

using testing::ElementsAre;

namespace {

class ZoneMap : public WorldFixture {
 protected:
  static UIWindowMap& Window() { return *UIWindowManager::Find<UIWindowMap>(); }
  void Open() {
    Game.Tap("btnMap");
    Game.Pass(0.4);
  }
  // The share is a fraction of the picture's size, counted from the body's own origin: {0.3, 0.2}
  // lies 30% of the width and 20% of the height away from it.
  static Vec2 PixelAt(Vec2 share) { return Window().Body->Host().ToWorld(Window().Body->Size() * share); }
  static std::vector<int> Pins() {
    std::vector<int> indexes;
    for (const auto& pin : USER::Data().World.GetPins(Map().CurMapID, true)) indexes.push_back(pin->Index);
    return indexes;
  }
  static Vec2 LeaderIcon() { return Window().IconNode->GetIcon(Leader())->Host().Position(); }
};

// The tap goes to the leader's own icon, whose place in the world is known. The saved pin must
// then lie at the leader and its icon at the tapped pixel, which checks the conversion both ways.
TEST_F(ZoneMap, APinStandsUnderTheFingerAndOnThePlaceThatThePictureShowsThere) {
  Begin(HullField);
  Open();
  // A thumb that has come to rest on the screen before must not be taken for the one that taps.
  Touch::Land(9, {20, 20});
  Game.Frames(2);
  const Vec2 pixel = LeaderIcon();
  Game.TapAt(pixel);

  ASSERT_THAT(Pins(), ElementsAre(0));
  EXPECT_LT(DistanceTo(USER::Data().World.GetPin(HullField, 0)->GetPos()), 0.1f);
  EXPECT_LT((Vec2(Window().IconNode->Pins.front()->Host().Position()) - pixel).Length(), 1);
  EXPECT_EQ(UIWindowWorldMain::Inst()->PinArrowList.size(), 1u);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_UI_MSG_MAPTARGET_ADD"));
}

TEST_F(ZoneMap, ThereAreThreePinsAndOneThatIsTappedMakesRoom) {
  Begin(Weir);
  Open();
  // The fourth tap finds all three pins in use and adds nothing.
  for (const float x : {-0.3f, 0.f, 0.3f, 0.4f}) Game.TapAt(PixelAt({x, 0.2f}));
  EXPECT_THAT(Pins(), ElementsAre(0, 1, 2));
  Game.Pass(0.5);
  // A pin is hit by its picture, not just by the exact spot it marks, so a tap 24 pixels away
  // still removes it. The middle one had index 1, and the next pin takes that free index and not a
  // new 3.
  Game.TapAt(PixelAt({0, 0.2f}) + Vec2(0, 24));
  EXPECT_THAT(Pins(), ElementsAre(0, 2));
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_UI_MSG_MAPTARGET_DELETE"));
  Game.TapAt(PixelAt({0, -0.2f}));
  EXPECT_THAT(Pins(), ElementsAre(0, 1, 2));
}

TEST_F(ZoneMap, IndoorsItTakesNoPin) {
  Begin("Zone_X11Y15_Post");
  Open();
  ASSERT_TRUE(Window().IsShow());
  Game.TapAt(PixelAt({}));
  EXPECT_THAT(Pins(), ElementsAre());
  EXPECT_FALSE(Play::Find("TXT_MAP_PINS"));
}

class WorldMap : public WorldFixture {
 protected:
  static UIWindowWorldMap& Window() { return *UIWindowManager::Find<UIWindowWorldMap>(); }
  // Compares pointers to data rows through the projection. The result is dereferenced at once, so
  // the zone must have a tile on the map.
  static UIItemWorldMapTile& Tile(std::string_view map) {
    return **std::ranges::find(Window().Tiles, ZONE_INFO::GetByDataID(map), [](auto& tile) { return tile->Data; });
  }
  void Open(std::string_view key) {
    Game.Tap(key);
    Game.Pass(0.3);
  }
  void Tap(std::string_view map) { Game.Tap(Tile(map)); }
  // Marks the zone as visited in the save without going there. The tests call it before the map
  // opens.
  static void Visit(std::string_view map) { USER::Data().World.ActivatedZone.emplace_back(map); }
  static constexpr std::string_view CampPad = "6301";
};

TEST_F(WorldMap, AZoneThatWasNeverVisitedTellsOnlyOfItsMissions) {
  Begin(Camp, "mission M0004-1");
  Open("btnWorldMap");
  EXPECT_EQ(Window().Tiles.size(), 22u);
  EXPECT_EQ(Tile(Camp).MyRect->AnchoredPosition(), Vec2(-30.67f, -30.67f));
  EXPECT_TRUE(Tile(Camp).Pin->Host().Active());
  EXPECT_FALSE(Tile(Camp).ZoneLv->Host().Active());
  EXPECT_EQ(Tile(Weir).BG->Tint, Color::Hex(0x191A21));
  Tap(Weir);
  EXPECT_EQ(LastNotice(), "Due here: Go to the mill at Nettle Weir, east of Second Post");
}

// The share is the lifted cells over width times height, divided by MaxProgress: 35 of 100 with
// 0.7 gives 50%. One cell in 10000 still shows 1%, and more lifted bits than cells count as done.
// Sides of -4 would multiply to a plausible 16, and two of 1 << 30 exceed an int, so both must
// show 0%, as must a MaxProgress of 0.
TEST_F(WorldMap, ExplorationIsAShareOfWhatTheZoneAsksForWhateverTheSaveHolds) {
  Begin(Camp);
  Visit(Weir);
  Open("btnWorldMap");
  Game.Tap("moreInfo");
  ASSERT_EQ(USER::Option().WorldMapMoreInfoType, eWorldMapMoreInfoType::PROGRESS);

  const struct {
    int W, H, Lifted;
    float MaxProgress;
    std::string_view Shown;
  } cases[] = {{10, 10, 25, 0.5f, "(50%)"}, {10, 10, 35, 0.7f, "(50%)"}, {100, 100, 1, 1, "(1%)"},
               {10, 10, 50, 0.5f, "done"},  {2, 2, 64, 1, "done"},       {0, 10, 8, 1, "(0%)"},
               {-4, -4, 8, 1, "(0%)"},      {10, 10, 0, 0, "(0%)"},      {1 << 30, 1 << 30, 8, 1, "(0%)"}};
  for (const auto& each : cases) {
    Edit(ZONE_INFO::GetByDataID(Weir)).MaxProgress = each.MaxProgress;
    *USER::GetFogData(Weir) = {std::string(Weir), FogBits::Write(std::vector<bool>(each.Lifted, true)), each.W, each.H};
    // The map is already open, so the changed fog and limit appear only after a refresh.
    Window().Refresh(eWorldMapMoreInfoType::PROGRESS);
    EXPECT_EQ(Tile(Weir).Done->Host().Active() ? "done" : Tile(Weir).Progress->Text, each.Shown) << each.Lifted;
  }

  // The key goes round through progress, area and nothing; this second tap brings the zone's own
  // colour and the third ends the round.
  Game.Tap("moreInfo");
  EXPECT_EQ(Tile(Weir).BG->Tint, ZONE_INFO::GetByDataID(Weir)->UIMapColor);
  Game.Tap("moreInfo");
  EXPECT_EQ(USER::Option().WorldMapMoreInfoType, eWorldMapMoreInfoType::NOTHING);
}

TEST_F(WorldMap, ItsKeyStaysWhereTheMapIsScrolled) {
  Begin("Zone_CD_X06Y03");
  Open("btnWorldMap");
  // The key is tapped with the map at either end of its scroll. Both taps have to land for the
  // mode to reach AREA, the second in the round.
  for (const float up : {1.f, 0.f}) {
    Window().ScrollView->VerticalPosition(up);
    Open("moreInfo");
  }
  EXPECT_EQ(USER::Option().WorldMapMoreInfoType, eWorldMapMoreInfoType::AREA);
}

TEST_F(WorldMap, TheTransportFliesOnlyToAVisitedZoneWhosePadIsMended) {
  Begin(Camp, "done Join_4001; give 50003 10; give 50001 10");
  Visit(Weir);
  Visit(HullField);
  EXPECT_FALSE(ZONE_INFO::EnabledHeliLanding(*ZONE_INFO::GetByDataID(Camp)));
  Use(CampPad);
  Game.Pass(0.3);
  // Repairs the camp's pad with the materials given at the start. It must be done before the squad
  // leaves, since the flight back needs it.
  Game.Tap("action");
  EXPECT_TRUE(ZONE_INFO::EnabledHeliLanding(*ZONE_INFO::GetByDataID(Camp)));

  PassGateTo(Weir);
  CharManager::ClearAllEnemys();
  Open("empServiceBtn");
  EXPECT_EQ(Tile(Camp).BG->Tint, Color::Hex(0x44546A));
  EXPECT_FALSE(Tile(Weir).Btn->Interactable());
  // This zone has been visited but its pad is still broken, so the refusal is due to the pad
  // alone.
  Tap(HullField);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_TELEPORT_01"));

  Tap(Camp);
  EXPECT_FALSE(Window().IsShow());
  Game.Until("the squad has landed", [] { return Map().CurMapID == Camp && !World().IsLoading; });
  EXPECT_LT(DistanceTo(MapData::GetNPC(Camp, CampPad)->Pos()), 1);
}

TEST_F(WorldMap, APadOfStairfootCallsTheHeronOnlyToWardsWhosePadsAreOurs) {
  constexpr std::string_view Footgate = "Zone_CD_X06Y03", PortersRow = "Zone_CD_X05Y03", TicketHall = "Zone_CD_X05Y04";
  // Footgate and PortersRow have their pads, 6201 and 6205. TicketHall is visited below but gets
  // none, so its tile must refuse the flight.
  Begin(Footgate, "facility 3005 1; facility 6201 1; facility 6205 1; done Repaired_3005 Repaired_6201");
  Visit(PortersRow);
  Visit(TicketHall);
  StopAt(MapData::GetNPC(Footgate, "6201")->Pos() - Vec3(0, 1));
  Game.Pass(0.1);
  GameUtil::OnFunction(eFunction::Heli_CD_Ride, "6201");
  Game.Pass(0.3);

  Tap(TicketHall);
  EXPECT_EQ(LastNotice(), "Nothing lands in that street until its pad is ours.");
  Tap(PortersRow);
  EXPECT_FALSE(Window().IsShow());
  // This flight must not pass for a call of the emergency transport, which the choice window in
  // the last test does make.
  EXPECT_FALSE(World().IsCalledEMP());
  Game.Until("the squad has landed", [&] { return Map().CurMapID == PortersRow && !World().IsLoading; });
  EXPECT_LT(DistanceTo(MapData::GetNPC(PortersRow, "6205")->Pos()), 1.5f);
}

TEST_F(WorldMap, TheChoiceUnderItClosesWithARideAndNotWithoutOne) {
  Begin(Weir, "facility 6301 1");
  Visit(Camp);
  UIWindowManager::Find<UIWindowEMPSelect>()->Open();
  Game.Pass(0.3);
  Open("citadelMap");
  // Going back closes the map alone and leaves the choice open beneath it. Picking a zone closes
  // both, so no window is left on top.
  Game.Tap(Key::Back);
  EXPECT_TRUE(UIWindowManager::IsShow<UIWindowEMPSelect>());
  Open("citadelMap");
  Tap(Camp);
  EXPECT_FALSE(UIWindow::TopWindow());
  EXPECT_TRUE(World().IsCalledEMP());
}

}  // namespace

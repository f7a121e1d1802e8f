/*
 * Checks how maps are read from documents, searched, and built for writing. Write puts a text file
 * under the resource folder and Floor fills a MapData, turns it into JSON and hands it to Write,
 * so the later Load takes the normal way through the files. The MapTest cases build on SaveTest,
 * which supplies Zone_1 and a player with progress, while the MapMaking cases work on maps in
 * memory. A document has to be written before its first Load, since a loaded map is kept and
 * handed out again.
 */
#include <filesystem>
#include <fstream>

#include "engine/base/Json.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"
#include "save/map/MapData.h"
#include "save/map/MapObjData.h"
#include "tests/Logged.h"
#include "tests/save/SaveFixture.h"

namespace {

using enum eMapGateType;

struct MapTest : SaveTest {
  static void Write(std::string_view path, std::string_view text) {
    const auto file = std::filesystem::path(Resources::Folder()) / (std::string(path) + ".txt");
    // The path may hold a folder of its own, as "MapObjData/Tree" does, and ofstream creates no
    // folders.
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << text;
  }
  // A floor with its gates: "Exit>Zone_1 StairsUp>F2".
  static void Floor(std::string_view id, std::string_view gates, std::string_view more = "{}") {
    MapData map{.ID = std::string(id), .Inside = true};
    // A piece without ">" is skipped, so an empty text gives a floor without gates. "Exit>Zone_1"
    // is cut at index 4 into the type "Exit" and the link "Zone_1"; the type must be a name of
    // eMapGateType, as the result is dereferenced unchecked.
    for (const std::string_view gate : Split(gates, ' ')) {
      const size_t arrow = gate.find('>');
      if (arrow != gate.npos)
        map.Gates.push_back(
            {.Type = *ValueOf<eMapGateType>(gate.substr(0, arrow)), .LinkMapID = std::string(gate.substr(arrow + 1))});
    }
    // Read lays the extra JSON over the map already filled, so the default "{}" leaves the gates
    // as built.
    EXPECT_TRUE(Json::Read(more, map));
    Write("MapData/" + map.ID, Json::Write(map));
  }
};

TEST_F(MapTest, DocumentsLoadWithDefaultsAndDamagedParts) {
  Write("MapData/A",
        R"json({"ID":"A","W":12,"Obsolete":[1],"AddFog":{"x":2,"y":1},"Blocks":[{"Points":["(1, 2)","(1, x)"]}],
    "Gates":[{"Type":99,"LinkMapID":"B","Pos":"(1e39, 2)"}],"Buildings":[{"LinkMapID":"C","Pos":"(4, 5)"}],
    "SpawnMobs":[{"Key":3,"SpawnPos":"(3, 4)","SpawnSize":"(2, 2)","Objs":[{"ID":"Wolf"}]}],
    "SpawnNpcs":[{"ID":"N","IsSpawnStepStart":true,"SpawnDirection":1}]})json");
  const auto map = MapData::Load("A");
  ASSERT_TRUE(map);
  EXPECT_TRUE(map->Day);
  // W 12 gives 12000, and the H that the document leaves out gives 3000.
  EXPECT_EQ(map->GetInsideSize(), (Vec2Int{12000, 3000}));
  // One unreadable part spoils the whole point, not the list: "(1, x)" becomes {0, 0} and keeps
  // its place behind {1, 2}.
  EXPECT_EQ(map->Blocks[0].GetPoints(), (std::vector<Vec2>{{1, 2}, {0, 0}}));
  EXPECT_EQ(map->Gates[0].Type, None);
  // 1e39 is beyond the range of a float, so the position falls back to zero, as the unknown gate
  // type 99 falls back to None.
  EXPECT_EQ(map->GetGatePos("B"), Vec2());
  // Buildings are searched by their link as well, and the point lies 0.2 below the building's own
  // position of (4, 5).
  EXPECT_EQ(map->GetGatePos("C"), Vec2(4, 4.8f));
  EXPECT_EQ(map->GetTotalResource(), 4);
  EXPECT_TRUE(map->SpawnMobs[0].Respawn && map->SpawnMobs[0].Objs[0].Num == 1);
  // SpawnPos is the centre: (3, 4) less half of the size (2, 2) gives the corner (2, 3).
  EXPECT_EQ(map->SpawnMobs[0].SpawnRect(), (Rect{2, 3, 2, 2}));

  EXPECT_EQ(MapData::Load("A"), map) << "nobody reads it twice";
  EXPECT_EQ(MapData::GetAddFog("A"), (Vec2Int{2, 1}));
  const auto npc = MapData::GetNPC("A", "N");
  EXPECT_TRUE(npc && npc->Flip() && npc->ConfirmSpawn(eStoryStepState::Start, eStoryStepState::End));
  EXPECT_FALSE(npc->ConfirmSpawn(eStoryStepState::End, eStoryStepState::End));
  // "#Common" does exist, as SaveTest writes it, but it is not accepted as a map.
  EXPECT_FALSE(MapData::Load("gone") || MapData::IsInside("gone") || MapData::Load("#Common"));
  Write("MapData/B", R"json({"W":"wide"})json");
  // Text in place of the number W fails the whole document, unlike the damaged points above.
  ExpectError("MapData/B");
  EXPECT_FALSE(MapData::Load("B"));

  Write("MapObjData/Tree", R"json({"Color":"#FF0000"})json");
  EXPECT_EQ(MapObjData::Load("Tree", false)->GetColor(), Color::Hex(0xFF0000));
  // With true a missing object still yields one with the default colour; with false it yields
  // nothing.
  EXPECT_EQ(MapObjData::Load("gone", true)->GetColor(), Color());
  EXPECT_FALSE(MapObjData::Load("gone", false));
}

TEST_F(MapTest, TheWayOutLeadsOverTheStairsAndRingsHaveNone) {
  Floor("F0", "StairsUp>F1");
  Floor("F1", "StairsDown>F0 Exit>Zone_1 StairsUp>F2");
  Floor("F2", "StairsDown>F1 StairsUp>F3");
  Floor("F3", "StairsDown>F2");
  // R1 and R2 lead only to one another, so the search has to notice where it has been in order to
  // end.
  Floor("R1", "StairsDown>R2");
  Floor("R2", "StairsDown>R1");
  Floor("L", "StairsDown>gone");
  const struct {
    std::string_view From;
    eMapGateType Way;
    // F3 goes down over F2 to F1, whose Exit names Zone_1. Where no exit is found, as from R1 and
    // L, the way is StairsUp even without such a gate, and the zone is the map itself.
    std::string_view Zone;
  } cases[] = {{"F0", StairsUp, "Zone_1"}, {"F1", Exit, "Zone_1"}, {"F3", StairsDown, "Zone_1"},
               {"R1", StairsUp, "R1"},     {"L", StairsUp, "L"},   {"Zone_1", None, "Zone_1"}};
  for (const auto& [from, way, zone] : cases) {
    EXPECT_EQ(MapData::FindExitGate(*MapData::Load(from), {}, true), way) << from;
    EXPECT_EQ(MapData::SearchZoneID(*MapData::Load(from)), zone) << from;
  }
}

TEST_F(MapTest, WhatNobodyHasOpenedIsFoundOnEveryFloor) {
  Start();
  Floor("F1", "StairsUp>F2");
  Floor("F2", "StairsDown>F1", R"json({"SpawnGatheringObjs":[{"Key":4,"ID":"Box"}]})json");
  const auto remains = [](std::string_view from, bool up = true, bool checkEmpty = false) {
    // The map from Load lives until the end of this statement, long enough for the raw pointer,
    // which is null for "gone". The flag is passed on inverted, so up = true becomes false.
    return MapData::IsRemainGatheringObj(MapData::Load(from).get(), true, !up, checkEmpty);
  };
  // F1 holds nothing itself; the unopened Box on F2 counts once the stairs up are followed. With
  // checkEmpty, the bare F1 is enough for true.
  EXPECT_TRUE(remains("F1"));
  EXPECT_FALSE(remains("F1", false));
  EXPECT_TRUE(remains("F1", false, true));
  USER::Data().World.GetGatheringObj("F2", 4, "Box")->Open = true;
  EXPECT_FALSE(remains("F1"));
  EXPECT_FALSE(remains("gone"));
}

TEST(MapMaking, BordersFitTheMapAndKeysRunOn) {
  const Tables tables{{"MapFrameInfo",
                       {"FrameID=c|Group=G|MapFrameType=Conner", "FrameID=t|Group=G|MapFrameType=Top",
                        "FrameID=b|Group=G|MapFrameType=Bottom", "FrameID=l|Group=G|MapFrameType=Left",
                        "FrameID=r|Group=G|MapFrameType=Right", "FrameID=r2|Group=H|MapFrameType=Right"}}};
  MapData map{.W = 2, .H = 1, .FrameGroup = "G"};
  map.InitFrame();
  // A map of 2 by 1 takes one corner, two top, two bottom, one left and one right piece, in this
  // order and from group G alone.
  EXPECT_EQ(map.Frames, (std::vector<std::string>{"c", "t", "t", "b", "b", "l", "r"}));
  map.Frames = {"r", "c", "r2", "r", "b", "t"};
  map.InitFrame();
  // Pieces already set are kept by their type, even r2 of group H. Surplus right pieces go, and
  // the missing left one comes from group G.
  EXPECT_EQ(map.Frames, (std::vector<std::string>{"c", "t", "t", "b", "b", "l", "r2"}));

  map.SpawnMobs.resize(2);
  map.Doors.resize(1);
  map.Triggers.resize(1);
  int64_t key = 5;
  // The key is passed by reference, so the numbering can be carried on from the value it leaves
  // behind.
  map.RegenerateKey(key);
  EXPECT_EQ(key, 8);
  EXPECT_EQ(map.Doors[0].Key, 7);
}

TEST(MapMaking, WhatIsPutOnAMapIsWrittenAsDocumentsHaveIt) {
  MapData map;
  map.AddObj_F("Table", Vec2{1.234f, 2}, 1.f, true, true, false);
  map.AddObj_G("Lamp", Vec2{1, 2}, 2.f, true, false, true, &map.Obj_F[0]);
  map.AddObj_E("Smoke", {}, 1, false);
  EXPECT_EQ(Json::Write(map.Obj_F[0]),
            R"json({"ID":"Table","Pos":"(1.23, 2)","Scale":1,"Flip":3,"Fixed":false,"Parent":""})json");
  EXPECT_EQ(Json::Write(map.Obj_G[0]),
            R"json({"ID":"Lamp","Pos":"(1, 2)","Scale":2,"Flip":1,"Fixed":true,"Parent":"Table|(1.23, 2)"})json");
  EXPECT_EQ(map.Obj_E[0].Flip, eMapItemFlipType::None);

  ZoneNpcSpawnData npc;
  npc.Reset();
  EXPECT_TRUE(npc.IsSpawnAlways);
  npc.SpawnDirection = 0.996;
  map.AddNpcSpawn({3, 4}, {2, 2}, npc);
  EXPECT_TRUE(map.SpawnNpcs[0].Flip());
  EXPECT_EQ(map.SpawnNpcs[0].SpawnRect(), (Rect{2, 3, 2, 2}));
  ZoneItemSpawnData item{{.Key = 4}, "M1", 3, 9, true};
  item.Reset();
  EXPECT_TRUE(item.Key == 0 && item.ID.empty() && item.ItemStackMin == 1 && item.ItemStackMax == 1 && item.Fixed);
}

}  // namespace

/*
 * Turns a map record into a standing map. Build resets the state in InitData, raises a room or a
 * field, and only then scans the path grid and moves boxes and characters to places that suit the
 * new ground. The rectangles come first within either branch, because tiles, darkness and grid are
 * laid out from them. LoadMap_ and LoadMap run the same routine; only the first gives the progress
 * count a total, and without a total the loops of LoadEach do not pause.
 */
#include <unordered_set>

#include "combat/character/BaseChar.h"
#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "core/text/Cells.h"
#include "core/util/Collections.h"
#include "data/Hooks.h"
#include "data/zones/MapFrameInfo.h"
#include "data/zones/MapItemInfo.h"
#include "data/zones/MapTileInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Darkness.h"
#include "engine/draw/Sheets.h"
#include "engine/physics/PathGrid.h"
#include "flow/start/UIWindowLoadingMain.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "save/map/MapData.h"
#include "world/ground/BgFrame.h"
#include "world/ground/BgInside.h"
#include "world/ground/BgTile.h"
#include "world/map/BgManager.h"
#include "world/pickups/DropItemBox.h"
#include "world/props/Building.h"

namespace {

// A collection with one of these in its name belongs to a map or to those who live there.
constexpr std::string_view CollectionKeys[] = {
    "AP",       "SC", "SV",     "Wilder", "NPC",         "Aircraft",      "Heli",     "V22",
    "Basecamp", "BG", "Ground", "Inside", "ObjBuilding", "ObjCollection", "ObjField", "ObjGound",
};

constexpr int ProgressStep = 5, LowSpecProgressStep = 10;  // per cent
constexpr float FieldRim = 1;                              // Nobody walks or looks this close to the end of a field.
// Added to the rectangle of a room: 0.59 on the left and right, 0.84 below and 2.2 above. A room
// of 10 by 6 so gets a BgRect of 11.18 by 9.04.
constexpr Vec2 WallsBelowLeft{0.59f, 0.84f}, WallsAboveRight{0.59f, 2.2f};
constexpr Vec2 RoomRim{0.4f, 0.2f};
constexpr float ViewBeyondWalls = 2;
constexpr int UnusedNodes = 4;  // The path grid is shorter than the ground by this many, along each axis.

// Negative amounts move the edges inwards, which is how the rims are cut off: with {-1, -1} on
// both corners a rectangle of 80 by 40 becomes 78 by 38 around the same center.
Rect Grown(const Rect& rect, Vec2 belowLeft, Vec2 aboveRight) {
  return Rect::Between(rect.Min() - belowLeft, rect.Max() + aboveRight);
}
Rect Grown(const Rect& rect, Vec2 by) { return Grown(rect, by, by); }

Vec2 BlocksOf(const MapData& data) { return {static_cast<float>(data.W), static_cast<float>(data.H)}; }

// The collections from which the ground and the items of a map take their pictures.
std::vector<std::string> CollectionsOf(const MapData& data) {
  std::vector<std::string> names = MAP_TILE_INFO::GetSCList(data.Tiles);
  for (const std::string& frameID : data.Frames)
    if (const MapFrameInfo* const row = MAP_FRAME_INFO::Get(frameID)) Extension::AddConfirm(names, row->SCName());
  // The set makes the table lookup below happen once for each item ID, however often the map
  // repeats it. Its views point into the strings of `data`, which outlives them here.
  std::unordered_set<std::string_view> itemIDs;
  for (const auto* const list : {&data.Obj_F, &data.Obj_G, &data.Obj_C})
    for (const MapItemData& item : *list) itemIDs.insert(item.ID);
  for (const std::string_view itemID : itemIDs)
    if (const MapItemInfo* const row = MAP_ITEM_INFO::Get(itemID)) Extension::AddConfirm(names, row->SCName());
  std::erase(names, "");
  return names;
}

}  // namespace

// Until the squad has been placed, the minimap would read pictures for a part of the map that nobody is going to see.
Routine BgManager::LoadMap_(std::shared_ptr<const MapData> data) {
  const Ref<Camera> minimap = MinimapCamera::Inst().Cam;
  if (minimap) minimap->Enabled(false);
  co_await Build(std::move(data), true);
  // The minimap comes back only after the frame in which the build ended. This point is also
  // reached when Build gives up on a null record, so the camera does not stay off.
  co_await EndOfFrame();
  if (minimap) minimap->Enabled(true);
}

// A build waits only to report its progress. Without reports it is over when this call returns.
void BgManager::LoadMap(std::shared_ptr<const MapData> data) { StartRoutine(Build(std::move(data), false)); }

Routine BgManager::Build(std::shared_ptr<const MapData> data, bool useProgress) {
  // The lists are about to be filled over several frames, and OnFrame must not cull them half
  // built. Nothing in the build sets this again; the caller does so through SetUpdate.
  IsUpdate = false;
  if (!InitData(data, useProgress)) co_return;
  // The loaders take the record by reference and may be suspended for many frames. It stays alive
  // because this routine holds its own shared pointer in `data` until they are done.
  co_await (data->Inside ? Load_Inside(*data) : Load_Field(*data));
  // The scan follows the loading, so that the grid is laid over BgMoveRect of the new map and sees
  // what has been put on it.
  ScanPathfinder();
  CaptureStillPictures();
  PlaceLights();
  LoadBGM();
}

bool BgManager::InitData(std::shared_ptr<const MapData> data, bool useProgress) {
  if (!data) return false;
  CurMapData = data;
  CurMapID = data->ID;
  AllCols.clear();

  // This has to be read before ZoneData changes. Leaving a room for the field of the same zone
  // gives equal IDs, and ChangedZone stays false.
  const std::string zoneBefore = ZoneID();
  ZoneData = ZONE_INFO::GetByDataID(data->ID);
  // A map without a row of its own is looked up again under the zone that its record leads to.
  // Should that fail too, ZoneData is null and ZoneID is empty.
  if (!ZoneData) ZoneData = ZONE_INFO::GetByDataID(MapData::SearchZoneID(*data));
  ChangedZone = zoneBefore != ZoneID();

  useProgress_ = useProgress;
  lastProgress_ = 0;
  checkProgress_ = countUpProgress_ = Hooks::IsLowSpec() ? LowSpecProgressStep : ProgressStep;
  loadResourceCount_ = 0;
  // A total of 0 switches the reports off in CallProgress, and that is what lets LoadMap run
  // through without waiting.
  totalResourceCount_ = useProgress ? data->GetTotalResource() : 0;

  LightRenderer->Tint.a = 0;
  UpdateDayNight();
  UpdateWeather();
  ObjectManager::Inst().UpdateVignette();
  CharManager::Inst().UpdateTeamLight();
  UnloadSC(*data);
  return true;
}

// What the next map shows too stays loaded. A room adds few pictures and has to be there at once, so the sheets are
// only emptied for fields.
void BgManager::UnloadSC(const MapData& next) {
  SpriteCollectionManager& collections = SpriteCollectionManager::Inst();
  const std::vector<std::string> needed = CollectionsOf(next);
  // Each key is passed with the whole list of needed collections, since one collection may match
  // several keys.
  for (const std::string_view key : CollectionKeys) collections.UnloadKey(key, needed);
  if (!next.Inside) Sheets::Empty();
}

Routine BgManager::Load_Field(const MapData& data) {
  const Vec2 tileSize = BgTile::Size();
  // Load_Tile counts its positions from BgTileRect, so the rectangles have to be set before it.
  Load_Rect(data, tileSize);
  Load_Tile(data, tileSize);
  Load_Sea(data, tileSize);
  Load_Frame(data);
  co_await Load_Building(data);
  co_await Load_Default(data);
}

Routine BgManager::Load_Inside(const MapData& data) {
  Inside = ObjectPool::Spawn<BgInside>(&Host());
  const Vec2Int size = data.GetInsideSize();
  // Load_Rect reads the position of the room, so the room must be spawned and set by then. It gets
  // an empty tile size because that branch does not use one.
  Inside->Set(data.InsideID, size.x, size.y, data.InsideData);
  Load_Rect(data, {});
  co_await Load_Default(data);
  Load_Door(data);
  UpdateInsideNPC();
}

void BgManager::Load_Rect(const MapData& data, Vec2 tileSize) {
  if (data.Inside) {
    BgTileRect = BgRect = Grown(Inside->Pos, WallsBelowLeft, WallsAboveRight);
    BgMoveRect = Grown(Inside->Pos, -RoomRim);
    BgCameraRect = Grown(BgRect, {ViewBeyondWalls, ViewBeyondWalls});
  } else {
    // A field is centered on the origin. With 20 by 10 blocks and tiles of 4 by 4 it reaches from
    // (-40, -20) to (40, 20), and without a border characters and camera are kept within (-39,
    // -19) and (39, 19).
    BgTileRect = BgRect = Rect::Around({}, tileSize * BlocksOf(data));
    if (IsFrame()) {
      // The cell holds the widths of the border in the order left, bottom, right, top. One that
      // cannot be read counts as no border.
      const auto [left, bottom, right, top] = Extension::ToVector4(data.FrameBoard).value_or(Vec4());
      BgRect = Grown(BgTileRect, {left, bottom}, {right, top});
    }
    BgCameraRect = BgMoveRect = Grown(BgRect, {-FieldRim, -FieldRim});
  }
  // The scale is set to the size of the map itself, border included, so this must follow the last
  // change of BgRect.
  LightRenderer->Host().LocalScale(BgRect.Size());
  LightRenderer->Host().Position(BgRect.Center());
}

// A record that names too few tiles has holes where they are missing.
void BgManager::Load_Tile(const MapData& data, Vec2 tileSize) {
  for (int row = 0; row < data.H; ++row)
    for (int column = 0; column < data.W; ++column) {
      // Tiles are stored row by row, starting at the minimum corner. On a map 20 wide, column 3 of
      // row 2 is entry 43, and its center lies 3.5 tiles along and 2.5 tiles up from that corner.
      const std::string tileID = Extension::GetAt(data.Tiles, column + row * data.W);
      if (tileID.empty()) continue;
      const Vec2 cell{static_cast<float>(column) + 0.5f, static_cast<float>(row) + 0.5f};
      auto* const tile = ObjectPool::SpawnInstantiate<BgTile>(Vec3(BgTileRect.Min() + tileSize * cell), Node_Tile);
      tile->Load(tileID);
      BgTiles.emplace_back(tile);
    }
}

void BgManager::Load_Sea(const MapData& data, Vec2 tileSize) {
  if (!data.IsSea) return;
  Sea->Host().Active(true);
  // One tile more than the field along each axis. On a map without sea the sprite stays inactive,
  // as ClearMap left it.
  Sea->Size = tileSize * (BlocksOf(data) + Vec2(1, 1));
}

void BgManager::Load_Frame(const MapData& data) {
  if (!IsFrame()) return;
  Frame = ObjectPool::Spawn<BgFrame>(&Host());
  Frame->Load(data);
}

Routine BgManager::Load_Building(const MapData& data) {
  return LoadEach(data.Buildings, [this](const MapBuildingData& entry) { CreateBuilding()->Load(entry); });
}

void BgManager::ScanPathfinder() {
  const auto nodesAlong = [this](float side) {
    return static_cast<int>(std::ceil(side / PathFinderNodeSize)) - UnusedNodes;
  };
  // The grid is centered, so the missing nodes are shared between both sides. A side of 78.5 with
  // nodes of 1 is rounded up to 79 and gives 75 nodes.
  Pathfinder->Resize(nodesAlong(BgMoveRect.width), nodesAlong(BgMoveRect.height), PathFinderNodeSize,
                     BgMoveRect.Center());
  Pathfinder->Scan();
  EscapeObjs();
}

void BgManager::EscapeObjs() {
  for (DropItemBox* const box : DropItems)
    if (box) box->AdjustPos(BgTileRect);
  // Characters are not on the lists of the map and outlive ClearMap, so they may now stand inside
  // an obstacle of the new one.
  for (BaseChar* const character : CharManager::Inst().CharList)
    if (character) character->SetPos(GetValidPoint(character->Trans().Position()));
}

bool BgManager::CallProgress() {
  if (totalResourceCount_ == 0) return false;
  const float progress = static_cast<float>(++loadResourceCount_) / static_cast<float>(totalResourceCount_);
  const auto percent = [](float share) { return static_cast<int>(share * 100); };
  // Whole per cents are compared. With 64 entries and a step of 5 the fourth reports at 6, the
  // seventh is at 10 and stays silent, and the eighth reports at 12. The last entry reports
  // whatever the distance, so the bar reaches its end.
  if (progress < 1 && percent(progress) - percent(lastProgress_) < checkProgress_) return false;
  lastProgress_ = progress;
  checkProgress_ = countUpProgress_;
  return true;
}

Routine BgManager::SetProgress_() {
  UIWindowLoadingMain::SetProgress(lastProgress_);
  // The frame in between lets the window show the new value before the loading goes on.
  co_await NextFrame();
}

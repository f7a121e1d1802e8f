/*
 * Fills in maps for the tools that make them. Positions and sizes are turned into text on the way
 * in, the form in which the map structures keep them and from which their getters read them.
 * InitFrame and RegenerateKey instead work on a whole map: the first depends on FrameGroup, W and
 * H, the second on the entries already added.
 */
#include <algorithm>
#include <cmath>

#include "core/text/Format.h"
#include "data/zones/MapFrameInfo.h"
#include "engine/base/Log.h"
#include "engine/physics/Collider.h"
#include "save/map/MapData.h"

namespace {

template <class T>
void Add(std::vector<T>& spawns, Vec2 pos, Vec2 size, T spawn) {
  spawn.Place(pos, size);
  spawns.push_back(std::move(spawn));
}

}  // namespace

MapRoofData MapRoofData::Create(std::string_view scName, std::string_view sprite, Vec2 pos) {
  return {std::string(scName), std::string(sprite), Place::Write(pos)};
}

MapItemData MapItemData::Create(std::string_view id, Vec2 pos, float scale, bool flipH, bool flipV, bool fixed,
                                const MapItemData* parent) {
  // The numbers follow the order of eMapItemFlipType: both flips give 3, which is HV.
  const auto flip = eMapItemFlipType{flipH && flipV ? 3 : flipV ? 2 : flipH ? 1 : 0};
  // A parent "crate" at "(0, 0)" gives "crate|(0, 0)". This is a copy, so moving the parent later
  // doesn't update it.
  return {std::string(id), Place::Write(pos), scale, flip, fixed, parent ? parent->ID + "|" + parent->Pos : ""};
}

// Called from a derived type, this resets only the key, position and size.
void ZoneSpawnData::Reset() { *this = {}; }

void ZoneNpcSpawnData::Reset() {
  *this = {};
  SpawnDirection = -1;
  // With this set, the check of both story steps passes whatever their states are.
  IsSpawnAlways = true;
}

void ZoneMobSpawnData::Reset() {
  ZoneSpawnData::Reset();
  Objs.clear();
}

void ZoneItemSpawnData::Reset() {
  ZoneSpawnData::Reset();
  ID.clear();
  ItemStackMin = ItemStackMax = 1;
}

void ZoneGatheringObjSpawnData::Reset() {
  ZoneSpawnData::Reset();
  ID.clear();
}

void MapData::AddBlock(const Collider& polygon) {
  MapBlockData& block = Blocks.emplace_back();
  // The host's position is stored once, and the points leave it out, so they stay relative to the
  // block.
  block.Pos = Place::Write(polygon.Host().Position());
  for (const Vec2 point : polygon.Points()) block.Points.push_back(Place::Write(polygon.Offset() + point));
}

void MapData::AddBD(std::string_view id, std::string_view linkMapID, Vec2 pos, std::vector<MapRoofData> roofs,
                    std::string_view parent) {
  Buildings.push_back(
      {std::string(id), std::string(linkMapID), Place::Write(pos), std::string(parent), std::move(roofs)});
}

void MapData::AddNpcSpawn(Vec2 pos, Vec2 size, ZoneNpcSpawnData spawn) {
  // Rounds to two decimals, so 0.998 becomes 1, which Flip compares for exactly.
  spawn.SpawnDirection = std::nearbyint(spawn.SpawnDirection * 100) / 100;
  Add(SpawnNpcs, pos, size, std::move(spawn));
}
void MapData::AddMobSpawn(Vec2 pos, Vec2 size, ZoneMobSpawnData spawn) { Add(SpawnMobs, pos, size, std::move(spawn)); }
void MapData::AddItemSpawn(Vec2 pos, Vec2 size, ZoneItemSpawnData spawn) {
  Add(SpawnItems, pos, size, std::move(spawn));
}
void MapData::AddGatheringObjSpawn(Vec2 pos, Vec2 size, ZoneGatheringObjSpawnData spawn) {
  Add(SpawnGatheringObjs, pos, size, std::move(spawn));
}

void MapData::InitFrame() {
  if (FrameGroup.empty()) return;
  using enum eMapFrameType;
  const auto piece = [&](eMapFrameType type) { return MAP_FRAME_INFO::GetFrameID(FrameGroup, type); };
  // A corner piece is added only to an empty list; the loop below doesn't count corners.
  if (Frames.empty()) Frames.push_back(piece(Conner));
  // Existing pieces are kept as far as they fit. With W 3, one top piece gets two more, and five
  // lose two.
  for (const auto& [type, target] : {std::pair(Top, W), {Bottom, W}, {Left, H}, {Right, H}}) {
    const auto isHere = [&](const std::string& id) { return MAP_FRAME_INFO::GetFrameType(id) == type; };
    auto count = std::ranges::count_if(Frames, isHere);
    for (; count < target; ++count) Frames.push_back(piece(type));
    for (; count > target; --count) {
      // The name is copied because erase moves the strings in the list. It removes the first piece
      // of that name, which may stand before the one found.
      const std::string last = *std::find_if(Frames.rbegin(), Frames.rend(), isHere);
      Frames.erase(std::ranges::find(Frames, last));
    }
  }
  // The sort groups the pieces by type, and being stable it keeps their order within a type.
  std::ranges::stable_sort(Frames, {}, MAP_FRAME_INFO::GetFrameType);
}

// The counter belongs to the caller and runs on, so passing it from map to map keeps keys
// distinct. From 100, two NPCs and one mob get 100 to 102, and 103 is left for the next.
void MapData::RegenerateKey(int64_t& generateKey) {
  const int64_t first = generateKey;
  const auto number = [&](auto& entries) {
    for (auto& entry : entries) entry.Key = generateKey++;
  };
  number(SpawnNpcs);
  number(SpawnMobs);
  number(SpawnItems);
  number(SpawnGatheringObjs);
  number(Doors);
  if (generateKey != first) Log::Info(Format("RegenerateKey! Map={0}", ID));
}

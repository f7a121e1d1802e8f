#include <algorithm>

#include "core/text/Format.h"
#include "data/zones/MapFrameInfo.h"
#include "engine/base/Log.h"
#include "engine/physics/Collider.h"
#include "save/map/MapData.h"

MapBlockData MapBlockData::Create(const Collider& polygon) {
  MapBlockData made{Place::Write(polygon.Host().Position()), {}};
  for (const Vec2 point : polygon.Points()) made.Points.push_back(Place::Write(polygon.Offset() + point));
  return made;
}

MapItemData MapItemData::Create(std::string_view id, Vec2 pos, float scale, bool flipH, bool flipV, bool fixed,
                                const MapItemData* parent) {
  const auto flip = eMapItemFlipType{flipH && flipV ? 3 : flipV ? 2 : flipH ? 1 : 0};
  return {std::string(id), Place::Write(pos), scale, flip, fixed, parent ? parent->ID + "|" + parent->Pos : ""};
}

void MapData::InitFrame() {
  if (FrameGroup.empty()) return;
  using enum eMapFrameType;
  const auto piece = [&](eMapFrameType type) { return MAP_FRAME_INFO::GetFrameID(FrameGroup, type); };
  if (Frames.empty()) Frames.push_back(piece(Conner));
  for (const auto& [type, target] : {std::pair(Top, W), {Bottom, W}, {Left, H}, {Right, H}}) {
    const auto isHere = [&](const std::string& id) { return MAP_FRAME_INFO::GetFrameType(id) == type; };
    auto count = std::ranges::count_if(Frames, isHere);
    for (; count < target; ++count) Frames.push_back(piece(type));
    for (; count > target; --count) {
      const std::string last = *std::find_if(Frames.rbegin(), Frames.rend(), isHere);
      Frames.erase(std::ranges::find(Frames, last));
    }
  }
  std::ranges::stable_sort(Frames, {}, MAP_FRAME_INFO::GetFrameType);
}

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

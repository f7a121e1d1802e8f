/*
 * Loads map documents and answers questions about them. The static lookups go through Load, which
 * shares one document among its callers, so a map that isn't there gives false, a zero size or no
 * NPC instead of an error.
 */
#include "save/map/MapData.h"

#include <algorithm>

#include "save/map/Documents.h"

std::vector<Vec2> MapBlockData::GetPoints() const {
  std::vector<Vec2> points;
  for (const std::string& point : Points) points.push_back(Place::Read(point));
  return points;
}

// What is common to all maps lies among them, and a damaged save may name it as the one that it was left on.
std::shared_ptr<const MapData> MapData::Load(std::string_view dataID) {
  return dataID.starts_with('#') ? nullptr : Document<MapData>("MapData/" + std::string(dataID));
}

std::shared_ptr<const MapCommonData> MapCommonData::Load() { return Document<MapCommonData>("MapData/#Common"); }

bool MapData::IsInside(std::string_view dataID) {
  const auto map = Load(dataID);
  return map && map->Inside;
}

Vec2Int MapData::GetAddFog(std::string_view dataID) {
  const auto map = Load(dataID);
  return map ? map->AddFog : Vec2Int();
}

// The NPC is returned as a copy, so it doesn't depend on the map staying loaded.
std::optional<ZoneNpcSpawnData> MapData::GetNPC(std::string_view dataID, std::string_view npcID) {
  if (const auto map = Load(dataID))
    for (const ZoneNpcSpawnData& npc : map->SpawnNpcs)
      if (npc.ID == npcID) return npc;
  return {};
}

Vec2Int MapData::GetInsideSize() const {
  // With W 3 and H 2 this gives 3000 by 2000, or 3 by 2 if UsePixel is set.
  const int unit = UsePixel ? 1 : 1000;
  return {W * unit, H * unit};
}

int MapData::GetTotalResource() const {
  // Mobs, doors, tiles and frames aren't counted, and buildings only on a map that is outside.
  const size_t everywhere = Blocks.size() + Gates.size() + Obj_F.size() + Obj_G.size() + Obj_E.size() + Obj_C.size() +
                            Triggers.size() + SpawnNpcs.size() + SpawnItems.size() + SpawnGatheringObjs.size();
  return static_cast<int>(everywhere + (Inside ? 0 : Buildings.size()));
}

// Gates take precedence over buildings. The origin is returned if neither links to the map.
Vec2 MapData::GetGatePos(std::string_view mapID) const {
  const auto gate = std::ranges::find(Gates, mapID, &MapGateData::LinkMapID);
  if (gate != Gates.end()) return gate->GetPos();
  const auto building = std::ranges::find(Buildings, mapID, &MapBuildingData::LinkMapID);
  return building == Buildings.end() ? Vec2() : building->GetPos() - Vec2{0, 0.2f};
}

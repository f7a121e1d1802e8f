#include "save/map/MapData.h"

#include "core/text/StoredText.h"

std::shared_ptr<const MapData> MapData::Load(std::string_view dataID) {
  return Util::LoadJson<MapData>("MapData/" + std::string(dataID));
}

std::shared_ptr<const MapCommonData> MapCommonData::Load() { return Util::LoadJson<MapCommonData>("MapData/#Common"); }

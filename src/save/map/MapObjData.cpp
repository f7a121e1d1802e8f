/*
 * Loads the documents of decorations and buildings through the shared cache.
 */
#include "save/map/MapObjData.h"

#include "core/text/Cells.h"
#include "save/map/Documents.h"

std::shared_ptr<const MapObjData> MapObjData::Load(std::string_view dataID, bool create) {
  const auto data = Document<MapObjData>("MapObjData/" + std::string(dataID));
  // The substitute has only its ID and isn't put in the cache, so each such call makes another.
  return data || !create ? data : std::make_shared<MapObjData>(MapObjData{.ID = std::string(dataID)});
}

Color MapObjData::GetColor() const { return Color.empty() ? ::Color() : Extension::ToColor(Color); }

std::shared_ptr<const BuildingData> BuildingData::Load(std::string_view dataID) {
  return Document<BuildingData>("BuildingData/" + std::string(dataID));
}

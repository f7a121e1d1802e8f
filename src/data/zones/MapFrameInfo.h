#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// The border around a zone map: corners, and pieces that repeat along each side.
struct MapFrameInfo : Row {
  KEY(Text, FrameID);
  COLUMNS(Text, Group);
  COLUMNS(eMapFrameType, MapFrameType);
  COLUMNS(Int, Index);
  COLUMNS(To<"atlas">, SCName);
  COLUMNS(ListTo<"sprite">, Values);  // of `Conner`: top left, top right, bottom left, bottom right
  COLUMNS(std::vector<float>, ValueSizes);
  COLUMNS(std::vector<std::string>, ValueLayers);
  COLUMNS(std::vector<int>, ValueIndexs);  // the pieces that the last two columns are about
  COLUMNS(float, ValueOffsetY);
  COLUMNS(bool, ValueFlipX);
};

class MapFrameInfoTable final : public DataParser<MapFrameInfo> {};

class MAP_FRAME_INFO : public Accessor<MapFrameInfoTable> {
 public:
  using List = std::vector<const MapFrameInfo*>;

  using Accessor::Get;
  static const MapFrameInfo* Get(std::string_view group, eMapFrameType type);
  static const MapFrameInfo* Get(std::string_view group, eMapFrameType type, int index);
  static const List& GetByGroup(std::string_view group);
  static std::string GetFrameID(std::string_view group, eMapFrameType type);
  static eMapFrameType GetFrameType(std::string_view frameID);
};

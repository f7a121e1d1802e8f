#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// A map frame is the border around a zone map: corners, and pieces that repeat along each side.
struct MapFrameInfo : Row {
  KEY(Text, FrameID);
  COLUMNS(Text, Group);
  COLUMNS(eMapFrameType, MapFrameType);
  COLUMNS(Int, Index);
  COLUMNS(To<"atlas">, SCName);
  COLUMNS(ListTo<"sprite">, Values);  // For `Conner`, the order is top left, top right, bottom left, bottom right.
  COLUMNS(std::vector<float>, ValueSizes);
  COLUMNS(std::vector<std::string>, ValueLayers);
  COLUMNS(std::vector<int>, ValueIndexs);  // The two columns below apply to these pieces.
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

#pragma once

#include "data/Accessor.h"

// Each row gives the colour of a laser pointer's beam and where the beam leaves its picture, in picture pixels.
struct LaserPointInfo : Row {
  KEY(To<"sprite">, LaserPointResource);
  COLUMNS(Vec2, Offset);
  COLUMNS(::Color, Color);
};

class LaserPointInfoTable final : public DataParser<LaserPointInfo> {};

class LASER_POINT_INFO : public Accessor<LaserPointInfoTable> {
 public:
  // The offset is in map units, for a character that faces left.
  static Vec2 GetOffset(std::string_view resource) { return GetOffset(Get(resource)); }
  static Vec2 GetOffset(const LaserPointInfo* data) { return data ? data->Offset * Vec2(-0.25f, 0.25f) : Vec2(); }
};

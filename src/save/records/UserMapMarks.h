#pragma once

#include <string>

#include "data/enums/Maps.h"
#include "engine/base/Math.h"

struct UserWeather {
  std::string ID;
  eWeather Type = eWeather::None;
  FIELDS(ID, Type)
};

// A pin is a mark that the player has put on the map of a zone.
struct UserPin {
  std::string MapID, Pos;
  int Index = 0;
  FIELDS(MapID, Pos, Index)

  static UserPin Create(std::string_view mapID, Vec2 pos, int index);
  Vec2 GetPos() const;
  Color GetColor() const;
};

// `UserFog` holds what the squad has seen of a zone.
struct UserFog {
  std::string MapID, Data;
  int W = 1, H = 1;
  FIELDS(MapID, Data, W, H)

  bool Valid(int w, int h) const { return !Data.empty() && W == w && H == h; }
  int64_t Count() const { return int64_t{W} * H; }
  void SetSize(int w, int h) { W = w, H = h; }
};

#pragma once

#include "data/Accessor.h"

// Each row says where a grenade leaves the picture of its launcher, in picture pixels.
struct GrenadeLauncherInfo : Row {
  KEY(To<"sprite">, GLResource);
  COLUMNS(Vec2, Offset);
};

class GrenadeLauncherInfoTable final : public DataParser<GrenadeLauncherInfo> {};

class GRENADE_LAUNCHER_INFO : public Accessor<GrenadeLauncherInfoTable> {
 public:
  // The offset is in map units, for a character that faces left.
  static Vec2 GetOffset(std::string_view resource) { return GetOffset(Get(resource)); }
  static Vec2 GetOffset(const GrenadeLauncherInfo* data) { return data ? data->Offset * Vec2(-0.25f, 0.25f) : Vec2(); }
};

#pragma once

#include "data/Accessor.h"

// This table gives the hit box of each shield.
struct ShieldInfo : Row {
  KEY(To<"ItemInfo">, ItemID);
  COLUMNS(Vec2, Size, Center);
};

class ShieldInfoTable final : public DataParser<ShieldInfo> {};
class SHIELD_INFO : public Accessor<ShieldInfoTable> {};

#pragma once

#include "data/Accessor.h"

// Each row says how a fish looks, and how hard it is to land. Times are seconds.
struct FishInfo : Row {
  KEY(Text, FishID);
  COLUMNS(To<"ItemInfo">, FishItemID);
  COLUMNS(To<"sprite">, FishResource);
  COLUMNS(float, FishSize, WaitingTimeMin, WaitingTimeMax, BiteTimeMin, BiteTimeMax);
  COLUMNS(Int, PushButtonCount);
};

class FishInfoTable final : public DataParser<FishInfo> {};
class FISH_INFO : public Accessor<FishInfoTable> {};

#pragma once

#include "data/Accessor.h"

// Each row describes a burst: how many shots it has, and how long the pause after them is, as a share of the time
// between two shots.
struct BustTypeInfo : Row {
  KEY(Text, BustTypeID);
  COLUMNS(Text, BustSubTypeID);
  COLUMNS(Int, FireCount);
  COLUMNS(float, DelayRate);
};

class BustTypeInfoTable final : public DataParser<BustTypeInfo> {};
class BUST_TYPE_INFO : public Accessor<BustTypeInfoTable> {};

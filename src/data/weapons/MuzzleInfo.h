#pragma once

#include "data/Accessor.h"

// Each row says how far the picture of a muzzle part shifts the muzzle, in picture pixels.
struct MuzzleInfo : Row {
  KEY(To<"sprite">, MuzzleResource);
  COLUMNS(float, Offset);
};

class MuzzleInfoTable final : public DataParser<MuzzleInfo> {};

class MUZZLE_INFO : public Accessor<MuzzleInfoTable> {
 public:
  static float GetOffset(std::string_view resource);  // in map units
};

#pragma once

#include "engine/base/FieldList.h"
#include "engine/base/Random.h"

// A `MinMaxInt` is a range to draw from, which excludes its upper end.
struct MinMaxInt {
  int Min = 0, Max = 0;
  FIELDS(Min, Max)

  bool Valid() const { return Max > 0; }
  int Rand() const { return Random::Range(Min, Max); }
};

#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// A value over time through keys with slopes; outside them the first and last value hold.
struct CurveKey {
  float Time = 0, Value = 0;
  float In = 0, Out = 0;  // slopes before and after the key
  FIELDS(Time, Value, In, Out)
};

struct Curve {
  std::vector<CurveKey> Keys;
  FIELDS(Keys)

  float At(float time) const;                                             // 0 without keys
  float Duration() const { return Keys.empty() ? 0 : Keys.back().Time; }  // the time of the last key

  // "0 0, 0.5 2, 1 0": time and value of each key, smooth between them; "0 0 0 1, ..." gives the slopes too.
  static bool FromText(std::string_view text, Curve& to);
  std::string ToText() const;
};

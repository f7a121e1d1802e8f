#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// A curve is a value over time, given by keys with slopes. Outside the keys, the first and the last value hold.
struct CurveKey {
  float Time = 0, Value = 0;
  float In = 0, Out = 0;  // These are the slopes before and after the key.
  FIELDS(Time, Value, In, Out)
};

struct Curve {
  std::vector<CurveKey> Keys;
  FIELDS(Keys)

  float At(float time) const;  // A curve without keys gives 0.
  float Duration() const { return Keys.empty() ? 0 : Keys.back().Time; }

  // The text "0 0, 0.5 2, 1 0" gives the time and value of each key, and the curve is smooth between them. "0 0 0 1,
  // ..." gives the slopes too.
  static bool FromText(std::string_view text, Curve& to);
  std::string ToText() const;
};

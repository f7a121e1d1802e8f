#pragma once

#include <cmath>

#include "data/Accessor.h"

// Single numbers by which the game is tuned.
struct CommonInfo : Row {
  KEY(Text, CommonID);
  COLUMNS(float, Value);
};

class CommonInfoTable final : public DataParser<CommonInfo> {};

class COMMON_INFO : public Accessor<CommonInfoTable> {
 public:
  // 0 for an unknown name. What was read once holds for the rest of the run.
  template <class T>
  static T GetValue(std::string_view id) {
    if constexpr (std::integral<T>)
      return static_cast<T>(std::nearbyint(Value(id)));
    else
      return Value(id);
  }

  inline static Dictionary<std::string, float> Cached;

 private:
  static float Value(std::string_view id);
};

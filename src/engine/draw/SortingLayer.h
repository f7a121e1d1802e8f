#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// A `SortingLayer` is a place in the game's list of sorting layers, which are drawn from first to last. Templates give
// it by name.
struct SortingLayer {
  int Number = 0;
  FIELDS(Number)

  constexpr SortingLayer(int number = 0) : Number(number) {}
  constexpr operator int() const { return Number; }

  static void Names(std::vector<std::string> names);
  static int Find(std::string_view name);  // An unknown name gives 0.
  static bool FromText(std::string_view text, SortingLayer& to);
  std::string ToText() const;
};

/*
 * Lets the scarcest material decide: 7 owned at 2 each allow 3.
 */
#include "data/production/MakeCount.h"

#include <algorithm>
#include <limits>

#include "data/Hooks.h"

// Without materials the result is the largest int. A count of 0 gives 0, which also avoids a
// division by zero.
int MakeCountOf(const ItemCounts& materials) {
  int most = std::numeric_limits<int>::max();
  for (const auto& [id, count] : materials) most = std::min(most, count == 0 ? 0 : Hooks::TotalCount(id) / count);
  return most;
}

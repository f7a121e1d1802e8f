#pragma once

#include <algorithm>
#include <numeric>
#include <vector>

#include "core/math/Chance.h"
#include "core/util/Collections.h"
#include "data/Row.h"

// One of the rows of a pool, by their `Probability`. What these leave free up to `max` is the chance of null.
template <class TData>
const TData* DrawRow(const std::vector<const TData*>& pool, float max, float bonus = 0) {
  std::vector<float> rates;
  for (const TData* row : pool) rates.push_back((bonus + 1) * row->Probability);
  const float rest = max - std::accumulate(rates.begin(), rates.end(), 0.f);
  if (max > 0 && rest > 0) rates.push_back(rest);
  // Rounding can lead past the last weight, which would make nothing of a pool that always gives something.
  return Util::GetAt(pool, std::min(Util::RandRate(rates), static_cast<int>(rates.size()) - 1));
}

// One of a row's numbered columns, by a weight that stands in each. Past the last one there is an empty one.
template <class T, int From, int To>
const T& DrawColumns(const Numbered<T, From, To>& columns, float T::*weight) {
  std::vector<float> rates;
  for (const T& each : columns) rates.push_back(each.*weight);
  return columns[From + Util::RandRate(rates)];
}

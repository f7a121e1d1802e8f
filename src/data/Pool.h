#pragma once

#include <algorithm>
#include <numeric>
#include <vector>

#include "core/math/Chance.h"
#include "core/util/Collections.h"
#include "data/Row.h"

// `DrawRow` draws a row of a pool by its `Probability`. What the probabilities leave free up to `max` is the chance of
// null.
template <class TData>
const TData* DrawRow(const std::vector<const TData*>& pool, float max, float bonus = 0) {
  std::vector<float> rates;
  for (const TData* row : pool) rates.push_back((bonus + 1) * row->Probability);
  const float rest = max - std::accumulate(rates.begin(), rates.end(), 0.f);
  if (max > 0 && rest > 0) rates.push_back(rest);
  // Rounding can lead past the last weight, and a pool that always gives something would then give nothing.
  return Util::GetAt(pool, std::min(Util::RandRate(rates), static_cast<int>(rates.size()) - 1));
}

// `DrawColumns` draws one of a row's numbered column groups by the weight in each. A draw past the last group gives an
// empty group.
template <class T, int From, int To>
const T& DrawColumns(const Numbered<T, From, To>& columns, float T::* weight) {
  std::vector<float> rates;
  for (const T& each : columns) rates.push_back(each.*weight);
  return columns[From + Util::RandRate(rates)];
}

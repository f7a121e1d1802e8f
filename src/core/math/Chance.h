#pragma once

#include <array>
#include <concepts>
#include <ranges>
#include <span>
#include <type_traits>
#include <vector>

#include "core/math/Bounds.h"
#include "core/math/Geometry.h"
#include "engine/base/Random.h"

// Everything the game leaves to chance: rolls, places, picks.

namespace Util {

// A chance of `rate` in `max`. Whole numbers and fractions are drawn differently, so a call can't mix the two.
inline bool Rand(int rate, int max) { return Random::Below(max) < rate; }
inline bool Rand(float rate, float max) { return rate >= Random::Range(0.f, max); }
template <class A, class B>
requires(std::is_arithmetic_v<A>&& std::is_arithmetic_v<B>) bool Rand(A rate, B max) = delete;

inline int RandRange(int min, int max) { return Random::Range(min, max + 1); }  // both ends included

Vec3 RandAngle(Vec3 axis, float min, float max);
Vec3 RandPos(const Bounds& bounds);
Vec3 RandPos(Vec2 min, Vec2 max);
Vec3 RandPos(float w, float h);                         // around the origin
Vec3 RandCirclePos(float radius);                       // on the circle
Vec3 RandCirclePos(float min, float max);               // in the ring
Vec3 RandBallPos();                                     // in a ball of radius 1; from above, nearer to its middle
Vec3 RandConePos(Vec2 dir, float angle, float length);  // `angle` is the whole width of the cone

// One of the items, the zero value if there are none.
template <std::ranges::random_access_range Items>
std::ranges::range_value_t<Items> Rand(const Items& items) {
  const int count = static_cast<int>(std::ranges::size(items));
  if (count == 0) return {};
  return std::ranges::begin(items)[Random::Below(count)];
}
template <class T, std::same_as<T>... More>
T RandParams(T first, More... more) {
  return Rand(std::array{first, more...});
}
// Takes items away by chance until `count` are left.
template <class T>
std::vector<T>& Rand(std::vector<T>& list, int count) {
  while (static_cast<int>(list.size()) > count) list.erase(list.begin() + Random::Below(static_cast<int>(list.size())));
  return list;
}

// An index by weight; any with equal chance if no weight counts. Rounding may give the index after the last.
int RandRate(std::span<const int> rates);
int RandRate(std::span<const float> rates);
// The item at that index, the zero value beyond the items: a weight too many is the chance of getting nothing.
template <std::ranges::random_access_range Items, class Rates>
std::ranges::range_value_t<Items> RandRate(const Items& items, const Rates& rates) {
  const int index = RandRate(std::span(rates));
  if (!Compare(index, 0, static_cast<int>(std::ranges::size(items)))) return {};
  return std::ranges::begin(items)[index];
}

}  // namespace Util

namespace Extension {

template <class T>
void Shuffle(std::vector<T>& list) {
  for (size_t n = list.size(); n > 1; --n) std::swap(list[Random::Below(static_cast<int>(n))], list[n - 1]);
}
template <class T>
std::vector<int> GetIndexes(const std::vector<T>& list) {
  std::vector<int> indexes(list.size());
  for (size_t i = 0; i < indexes.size(); ++i) indexes[i] = static_cast<int>(i);
  return indexes;
}
template <class T>
int GetRandIndex(const std::vector<T>& list, int ignoreIndex) {
  std::vector<int> indexes = GetIndexes(list);
  std::erase(indexes, ignoreIndex);
  return Util::Rand(indexes);
}

}  // namespace Extension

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

// These functions draw what the game leaves to chance: rolls, places and picks.

namespace Util {

// `Rand` is true with a chance of `rate` in `max`. Whole numbers and fractions are drawn differently, so a call can't
// mix the two.
inline bool Rand(int rate, int max) { return Random::Below(max) < rate; }
inline bool Rand(float rate, float max) { return rate >= Random::Range(0.f, max); }
template <class A, class B>
  requires(std::is_arithmetic_v<A> && std::is_arithmetic_v<B>)
bool Rand(A rate, B max) = delete;

inline int RandRange(int min, int max) { return Random::Range(min, max + 1); }  // both ends included

Vec3 RandAngle(Vec3 axis, float min, float max);
Vec3 RandPos(const Bounds& bounds);
Vec3 RandPos(Vec2 min, Vec2 max);
Vec3 RandPos(float w, float h);            // The area is centred on the origin.
Vec3 RandCirclePos(float radius);          // The point lies on the circle's edge.
Vec3 RandCirclePos(float min, float max);  // The point lies in the ring between the two radii.
Vec3 RandBallPos();  // The point lies in a ball of radius 1, so on the map it tends towards the middle.
Vec3 RandConePos(Vec2 dir, float angle, float length);  // `angle` is the whole width of the cone.

// This overload picks one of the items, or the zero value if there are none.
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
// This overload takes items away by chance until `count` are left.
template <class T>
std::vector<T>& Rand(std::vector<T>& list, int count) {
  while (static_cast<int>(list.size()) > count) list.erase(list.begin() + Random::Below(static_cast<int>(list.size())));
  return list;
}

// `RandRate` draws an index by weight, or evenly if no weight is positive. With fractions, rounding may give the index
// after the last.
int RandRate(std::span<const int> rates);
int RandRate(std::span<const float> rates);
// This overload gives the item at the drawn index. Beyond the items it gives the zero value, so an extra weight is the
// chance of getting nothing.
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

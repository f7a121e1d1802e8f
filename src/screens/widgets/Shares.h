#pragma once

#include <cmath>

// How parts of a whole are shown, in bars and in texts.
namespace Shares {

// A bar whose maximum is 0 is empty.
template <class T>
float Of(T value, T max) {
  return max > 0 ? static_cast<float>(value) / static_cast<float>(max) : 0;
}

// Both leave out what is only the error of a float, or 0.28 would read as 29 %.
inline int PercentUp(float share) { return static_cast<int>(std::ceil(share * 100 - 1e-4f)); }
inline int PercentDown(float share) { return static_cast<int>(std::floor(share * 100 + 1e-4f)); }

}  // namespace Shares

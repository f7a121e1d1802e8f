#pragma once

#include <array>
#include <cstddef>

// An `EnumMap` holds one value for each member of an enumeration that counts from 0 up to `Last`. It is an array, so a
// look-up costs nothing; a member that was never set reads as the zero value.
template <auto Last, class Value>
class EnumMap {
 public:
  using Key = decltype(Last);

  Value& operator[](Key key) { return values_.at(static_cast<size_t>(key)); }
  const Value& operator[](Key key) const { return values_.at(static_cast<size_t>(key)); }
  void clear() { values_ = {}; }

  auto begin() const { return values_.begin(); }
  auto end() const { return values_.end(); }

 private:
  std::array<Value, static_cast<size_t>(Last) + 1> values_{};
};

#pragma once

#include <type_traits>
#include <utility>

// Puts another value in a place for as long as it lives.
template <class T>
class Override {
 public:
  Override(T& place, std::type_identity_t<T> value) : place_(place), before_(std::exchange(place, std::move(value))) {}
  ~Override() { place_ = std::move(before_); }
  Override(const Override&) = delete;

 private:
  T& place_;
  T before_;
};

#pragma once

#include <type_traits>
#include <utility>

#include "core/Hook.h"

// Puts another value in a place, or another answer into a hook, for as long as it lives.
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

template <class Signature>
class Override<Hook<Signature>> : Override<Signature*> {
 public:
  Override(Hook<Signature>& hook, Signature* answer) : Override<Signature*>(hook.Call, answer) {}
};

template <class Signature, class Answer>
Override(Hook<Signature>&, Answer) -> Override<Hook<Signature>>;

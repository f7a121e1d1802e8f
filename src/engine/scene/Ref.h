#pragma once

#include <cstdint>
#include <type_traits>

#include "engine/base/ValueType.h"

// Objects and components die while others still point at them, and pooled ones come back as something else. So
// nothing keeps a raw pointer across frames: `Ref<T>` reads as absent once its target is destroyed, `LifeRef<T>` also
// once the target went back to the pool. Both are three words, copied freely, and need T only declared.

namespace detail {
struct Lives {
  uint32_t Generation, Life;
};
extern Lives* lives;
[[noreturn]] void ThrowAbsent(std::string_view type);
}  // namespace detail

class Tracked {
 public:
  virtual ~Tracked();
  Tracked(const Tracked&) = delete;
  Tracked& operator=(const Tracked&) = delete;

  bool Gone() const { return detail::lives[slot_].Generation != generation_; }

 protected:
  Tracked();

 private:
  friend class Object;
  void Vanish();                                   // Every reference reads as absent from now on.
  void EndLife() { ++detail::lives[slot_].Life; }  // Every LifeRef reads as absent from now on.

  template <class, bool>
  friend class Reference;

  uint32_t slot_, generation_;
};

template <class T, bool OneLife>
class Reference {
 public:
  Reference() = default;
  Reference(std::nullptr_t) {}
  Reference(T* target) : target_(target) {
    if (!target) return;
    const Tracked& tracked = *target;
    slot_ = tracked.slot_;
    generation_ = tracked.generation_;
    life_ = detail::lives[slot_].Life;
  }
  template <class U, bool B>
    requires(!std::is_same_v<T, U> && std::is_convertible_v<U*, T*>)
  Reference(const Reference<U, B>& other) : Reference(static_cast<T*>(other.Get())) {}

  T* Get() const {
    if (!target_) return nullptr;
    const detail::Lives& now = detail::lives[slot_];
    return now.Generation == generation_ && (!OneLife || now.Life == life_) ? target_ : nullptr;
  }
  bool Lost() const { return target_ && !Get(); }  // A lost reference had a target, which is gone.
  operator T*() const { return Get(); }
  T& operator*() const { return *operator->(); }
  T* operator->() const {
    T* const target = Get();
    if (!target) detail::ThrowAbsent(TypeName<T>());
    return target;
  }

  // Templates need these functions to fill the reference in.
  static constexpr std::string_view TargetName() { return TypeName<T>(); }
  static bool BindTo(Reference& reference, void* tracked) {
    T* const target = dynamic_cast<T*>(static_cast<Tracked*>(tracked));
    if (target) reference = target;
    return target;
  }

 private:
  T* target_ = nullptr;
  uint32_t slot_ = 0, generation_ = 0, life_ = 0;
};

template <class T>
using Ref = Reference<T, false>;
template <class T>
using LifeRef = Reference<T, true>;

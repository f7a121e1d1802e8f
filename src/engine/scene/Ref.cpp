/*
 * Hands out slots in a table of generations, which references compare with the one they copied; a
 * slot is used again after its owner's destructor, with the generation already raised.
 */
#include "engine/scene/Ref.h"

#include <stdexcept>

namespace detail {

Lives* lives = nullptr;

void ThrowAbsent(std::string_view type) { throw std::logic_error("used an absent " + std::string(type)); }

}  // namespace detail

namespace {

struct Slots {
  std::vector<detail::Lives> All;
  std::vector<uint32_t> Free;
};

// Never destroyed: references in other static objects may be read while the program ends.
Slots& TheSlots() {
  static Slots& slots = *new Slots;
  return slots;
}

}  // namespace

Tracked::Tracked() {
  Slots& slots = TheSlots();
  if (slots.Free.empty()) {
    slot_ = static_cast<uint32_t>(slots.All.size());
    slots.All.push_back({1, 0});
    // Growing the vector may move its storage, so the shared pointer is set anew.
    detail::lives = slots.All.data();
  } else {
    slot_ = slots.Free.back();
    slots.Free.pop_back();
  }
  generation_ = detail::lives[slot_].Generation;
}

Tracked::~Tracked() {
  Vanish();
  TheSlots().Free.push_back(slot_);
}

void Tracked::Vanish() {
  if (!Gone()) ++detail::lives[slot_].Generation;
}

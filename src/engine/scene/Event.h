#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/Phases.h"
#include "engine/scene/Ref.h"

// A callback that may arrive after its owner is gone, or back in the pool: it then does nothing.
template <class Owner, class Call>
auto Bind(Owner* owner, Call call) {
  return [owner = LifeRef<Owner>(owner), call = std::move(call)](auto&&... args) {
    if (owner) std::invoke(call, *owner, std::forward<decltype(args)>(args)...);
  };
}

// Several listeners, called in the order they came. They may come and go during a call; who comes then waits for
// the next one. What one throws is logged, and the others are still called.
template <class... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  // The listener is dropped with its owner, though not when that goes to the pool. Returns what `Remove` takes.
  template <class Owner, class Call>
  int Add(Owner* owner, Call call) {
    return Insert(owner, [owner, call = std::move(call)](Args... args) { std::invoke(call, *owner, args...); });
  }
  int Add(Listener listener) { return Insert(nullptr, std::move(listener)); }

  void Remove(int id) {
    std::erase_if(entries_, [id](const auto& e) { return e->Id == id; });
  }
  void RemoveAll(const Tracked* owner) {
    std::erase_if(entries_, [owner](const auto& e) { return e->Owned && e->Owner == owner; });
  }
  void Clear() { entries_.clear(); }
  bool Empty() const { return entries_.empty(); }

  void operator()(Args... args) const {
    const auto now = entries_;  // shared, so that a listener may remove itself
    for (const auto& entry : now)
      if (std::ranges::find(entries_, entry) != entries_.end() && !(entry->Owned && !entry->Owner))
        Tell(*entry, args...);
  }

 private:
  struct Entry {
    int Id;
    bool Owned;
    Ref<Tracked> Owner;
    Listener Call;
  };

  static void Tell(const Entry& entry, Args... args) {
    try {
      entry.Call(args...);
    } catch (...) {
      const Tracked* const owner = entry.Owner;
      owner ? Phases::Report(*owner, "listener", std::current_exception())
            : Phases::Report("Event", "listener", std::current_exception());
    }
  }

  int Insert(Tracked* owner, Listener call) {
    std::erase_if(entries_, [](const auto& e) { return e->Owned && !e->Owner; });
    entries_.push_back(std::make_shared<Entry>(Entry{++lastId_, owner != nullptr, owner, std::move(call)}));
    return lastId_;
  }

  std::vector<std::shared_ptr<Entry>> entries_;
  int lastId_ = 0;
};

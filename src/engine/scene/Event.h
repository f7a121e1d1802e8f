#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/Phases.h"
#include "engine/scene/Ref.h"

// `Bind` wraps a callback so that it does nothing once its owner is destroyed or back in the pool.
template <class Owner, class Call>
auto Bind(Owner* owner, Call call) {
  return [owner = LifeRef<Owner>(owner), call = std::move(call)](auto&&... args) {
    if (owner) std::invoke(call, *owner, std::forward<decltype(args)>(args)...);
  };
}

// An `Event` calls its listeners in the order in which they were added. Listeners may come and go during a call; a new
// one waits for the next call. If a listener throws, that is logged and the others are still called.
template <class... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  // The listener is dropped with its owner, though not when the owner goes to the pool. `Add` returns what `Remove`
  // takes.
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
    const auto now = entries_;  // The copy shares the entries, so that a listener may remove itself.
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

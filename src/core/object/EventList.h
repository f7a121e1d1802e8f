#pragma once

#include <algorithm>
#include <vector>

// An `EventList` holds actions to run on one owner, and lists each action only once.
template <class T>
class EventList {
 public:
  using Action = void (*)(T&);

  explicit EventList(T& owner) : Owner(owner) {}
  T& Owner;

  void Add(Action action) {
    if (action && std::ranges::find(actions_, action) == actions_.end()) actions_.push_back(action);
  }
  void Clear() { actions_.clear(); }
  void Excute() {
    for (const Action action : std::vector(actions_)) action(Owner);
  }

 private:
  std::vector<Action> actions_;
};

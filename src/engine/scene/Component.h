#pragma once

#include "engine/scene/Object.h"
#include "engine/scene/Routine.h"

class Trigger;

// A component gives an object behaviour. A constructor only sets defaults; the rest happens in the hooks, in this
// order:
//   OnPlace       when it gets its object, and when that comes under another parent; on inactive objects too
//   OnWake        once, inside the call that first makes the object live
//   OnEnable      each time it becomes live and enabled, OnDisable each time it ceases to be
//   OnFirstFrame  once, before the first of the next three, and before that of all who begin together
//   OnStep        each physics step
//   OnFrame       each frame
//   OnLateFrame   each frame after all of those, after routines, tweens and skeleton poses
//   OnDestroy     once if it ever woke, with everything below still there
// A hook that throws is logged, and the game goes on.
class Component : public Tracked {
 public:
  Object& Host() const { return *host_; }

  bool Enabled() const { return enabled_; }
  void Enabled(bool enabled);
  bool Running() const { return running_; }  // A component runs while it is enabled and its object is live.

  template <class T>
  T* Get() const {
    return host_->Get<T>();
  }

  RoutineHandle StartRoutine(Routine routine);  // No routine starts on an inactive object.
  void StopRoutines();

  // Components of lower order run first in each phase, and equal ones in the order in which they were enabled. Set the
  // order before the component wakes.
  int Order() const { return order_; }
  void Order(int order) { order_ = order; }

  template <class Self, class Visitor>
  static void VisitFields(Self&, Visitor&&) {}
  template <class Self, class Visitor>
  static void VisitOperations(Self*, Visitor&&) {}

 protected:
  Component() = default;

  virtual void OnPlace() {}
  virtual void OnWake() {}
  virtual void OnEnable() {}
  virtual void OnFirstFrame() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  // After `WatchMoves`, `OnMoved` is called when the object may have moved or changed its layer. It isn't called again
  // until the object's pose has been read.
  virtual void OnMoved() {}
  void WatchMoves() { host_->watched_ = true; }
  // On entering, both triggers exist and their objects are live. On leaving, either may be about to be destroyed.
  virtual void OnTriggerEnter(Trigger& /*mine*/, Trigger& /*other*/) {}
  virtual void OnTriggerExit(Trigger& /*mine*/, Trigger& /*other*/) {}

 private:
  friend class Object;
  friend class Scene;
  friend class Phases;
  friend class Routines;
  friend class Template;
  friend class TriggerWorld;

  // These three are private so that an override can't call them: the empty versions take their component out of the
  // phase, which spares the frame loop a call for every component that has nothing to do.
  virtual void OnStep();
  virtual void OnFrame();
  virtual void OnLateFrame();

  bool Live() const { return host_ && host_->live_ && !removed_; }
  void Refresh();
  void Call(std::string_view step, void (Component::*hook)());

  Object* host_ = nullptr;
  uint64_t routines_ = 0;  // This is the component's newest routine, which links to the next older one.
  int order_ = 0;
  uint32_t joined_ = 0;  // This number tells the component's current entries in the phases from older ones.
  uint8_t idle_ = 0;     // Each bit marks a phase that the component has no use for.
  bool enabled_ = true, running_ = false, woken_ = false, started_ = false, removed_ = false;
};

template <class T>
T& Object::Add() {
  auto component = std::make_unique<T>();
  T& result = *component;
  Attach(std::move(component));
  return result;
}

template <class T>
T* Object::Get() const {
  for (Component* c : components_)
    if (T* const found = dynamic_cast<T*>(c)) return found;
  return nullptr;
}

template <class T>
T& Object::GetOrAdd() {
  T* const found = Get<T>();
  return found ? *found : Add<T>();
}

template <class T>
T* Object::GetBelow(bool inactiveToo) const {
  if (!inactiveToo && !live_) return nullptr;
  if (T* const found = Get<T>()) return found;
  for (const Object* child : children_)
    if (T* const found = child->GetBelow<T>(inactiveToo)) return found;
  return nullptr;
}

template <class T>
std::vector<T*> Object::GetAllBelow(bool inactiveToo) const {
  std::vector<T*> all;
  const auto collect = [&](auto&& self, const Object& object) -> void {
    if (!inactiveToo && !object.live_) return;
    for (Component* c : object.components_)
      if (T* const found = dynamic_cast<T*>(c)) all.push_back(found);
    for (const Object* child : object.children_) self(self, *child);
  };
  collect(collect, *this);
  return all;
}

template <class T>
T* Object::GetAbove() const {
  for (const Object* o = this; o; o = o->parent_)
    if (T* const found = o->Get<T>()) return found;
  return nullptr;
}

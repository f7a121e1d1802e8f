#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"

// What scene and run-wide singletons have in common: the one object of class T that everybody means.
template <class T>
class SingleInstance : public Component {
 public:
  static bool IsValid() { return instance_; }
  static Object* Node() { return instance_ ? &instance_->Host() : nullptr; }
  // Destroys at once whichever T is found in the scene.
  static void PerfactClear() {
    if (T* const found = Scene::Find<T>()) found->Host().DestroyNow();
  }

 protected:
  virtual void OnAwake() {}
  virtual void OnStart() {}

  bool IsInstance() const { return instance_ == this; }

  void OnFirstFrame() override {
    if (IsInstance()) OnStart();
  }

  // From the template of that name; a class without one needs nothing but itself. Waking may already ask for the
  // instance, which the scene then knows.
  static void Make(std::string_view name) {
    Object* const made = Template::Make("Prefab/" + std::string(name));
    Object& host = made ? *made : Object::Create(name);
    instance_ = &host.GetOrAdd<T>();
    host.Name(name);
  }

  inline static Ref<T> instance_;
};

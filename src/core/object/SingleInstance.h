#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"

// `SingleInstance` is the base of scene and run-wide singletons, and knows the one instance of class T.
template <class T>
class SingleInstance : public Component {
 public:
  static bool IsValid() { return instance_; }
  static Object* Node() { return instance_ ? &instance_->Host() : nullptr; }
  // `PerfactClear` destroys at once whichever T is found in the scene.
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

  // `Make` builds the instance from the template of that name, or on an empty object if there is no such template.
  // Waking may already ask for the instance, which is then found in the scene.
  static void Make(std::string_view name) {
    Object* const made = Template::Make("Prefab/" + std::string(name));
    Object& host = made ? *made : Object::Create(name);
    instance_ = &host.GetOrAdd<T>();
    host.Name(name);
  }

  inline static Ref<T> instance_;
};

#pragma once

#include "core/object/SingleInstance.h"

// A `PersistentSingleton` is a service that exists once in the whole run. After its first use it survives scene
// changes.
template <class T>
class PersistentSingleton : public SingleInstance<T> {
  using Base = SingleInstance<T>;

 public:
  static T& Inst() {
    if (!Base::IsValid()) {
      Base::instance_ = Scene::Find<T>();
      if (!Base::IsValid()) Base::Make(TypeName<T>());
      Base::Node()->Keep();
    }
    return *Base::instance_;
  }

  static void Create(std::string_view /*name*/ = {}) { Inst(); }
  static void Clear() {
    if (Object* const node = Base::Node()) node->DestroyNow();
  }

 protected:
  void OnWake() override { Base::IsValid() && !Base::IsInstance() ? this->Host().Destroy() : this->OnAwake(); }
  void OnDestroy() override {
    if (Base::IsInstance()) Base::instance_ = nullptr;
  }
};

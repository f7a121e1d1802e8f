#pragma once

#include "core/object/SingleInstance.h"
#include "engine/base/Log.h"

// A `Singleton` is a manager of which a scene has one: `class CharManager : public Singleton<CharManager>`. It is found
// in the scene or made on first use, and dies with the scene.
template <class T>
class Singleton : public SingleInstance<T> {
  using Base = SingleInstance<T>;

 public:
  static T& Inst() {
    if (!Base::IsValid()) MakeInstance();
    return *Base::instance_;
  }

  static void Create(std::string_view name = {}) { name.empty() ? static_cast<void>(Inst()) : MakeInstance(name); }
  static void Create(Object* parent, std::string_view name = {}) {
    Create(name);
    if (Object* const node = Base::Node()) node->Parent(parent);
  }
  // The cleared object stays the instance until the end of the frame.
  static void Clear() {
    if (Object* const node = Base::Node()) node->Destroy();
  }

 protected:
  static void MakeInstance(std::string_view name = {}) {
    Base::instance_ = Scene::Find<T>();
    if (Base::IsValid()) return;
    Base::Make(name.empty() ? TypeName<T>() : name);
    Log::Info("Load prefab: " + Base::Node()->Name());
  }

  virtual void OnDestroyed() {
    if (Base::IsInstance()) Base::instance_ = nullptr;
  }

  void OnWake() override {
    if (!Base::IsValid()) Base::instance_ = static_cast<T*>(this);
    Base::IsInstance() ? this->OnAwake() : this->Host().Destroy();
  }
  void OnDestroy() override { OnDestroyed(); }
};

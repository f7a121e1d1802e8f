#pragma once

#include "presentation/windows/UIWindowManager.h"

// A `SingletoneWindow` is a window that others reach as `T::This()`, which is null while the window doesn't exist.
template <class T>
class SingletoneWindow : public UIWindow {
 public:
  static T* This() { return this_; }

  static void Create() {
    if (this_) return;
    this_ = UIWindowManager::Find<T>();
    if (this_) this_->SetActive(false);
  }

  void InitCreate() override {
    UIWindow::InitCreate();
    Create();
  }

  virtual void OnDestroyed() {}

 protected:
  void OnDestroy() override {
    UIWindow::OnDestroy();
    this_ = nullptr;
    OnDestroyed();
  }

 private:
  inline static Ref<T> this_;
};

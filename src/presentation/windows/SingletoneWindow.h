#pragma once

#include "presentation/windows/UIWindowManager.h"

// A window that others reach as `T::This()`, which is null while there is none.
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

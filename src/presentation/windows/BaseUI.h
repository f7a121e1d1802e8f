#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/UiRect.h"

class UIWindow;

// `BaseUI` is the base of whatever stands on the screen: windows, rows of lists, signs above characters.
class BaseUI : public Component {
 public:
  static constexpr float Width = 100, Height = 100;

  bool Removed() const { return removed_; }

  Object& Trans() const { return Host(); }
  UiRect* MyRect() const { return UiRect::Of(Host()); }
  UiRect* ParentRect() const { return Host().Parent() ? UiRect::Of(*Host().Parent()) : nullptr; }
  UIWindow* ParentWin() const;  // The result is the nearest window above, or this element if it is a window.

  virtual void OnAwake() { Init(); }
  virtual void OnEnabled() {}
  virtual void OnDisabled() {}
  virtual void Init() { removed_ = false; }
  virtual void Remove() { removed_ = true; }
  virtual void RemovePooly();
  virtual void SetActive(bool active);

 protected:
  void OnWake() override { OnAwake(); }
  void OnEnable() override { OnEnabled(); }
  void OnDisable() override { OnDisabled(); }

 private:
  bool removed_ = false;
  mutable Ref<UIWindow> parentWin_;
};

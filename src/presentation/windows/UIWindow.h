#pragma once

#include <functional>
#include <vector>

#include "engine/base/Enumeration.h"
#include "presentation/windows/BaseUI.h"

// Each member is named after its sound clip.
ENUMERATION(eWindowSound, NONE, S_UI_BT_OPEN, S_UI_BT_CLOSE)

// A window is a screen of its own, and any number may be shown. Popups form a stack, and the game stands still while
// the stack isn't empty. A window that is hidden under a popup doesn't count as shown, but comes back by itself.
class UIWindow : public BaseUI {
 public:
  using eSoundType = eWindowSound;

  bool IsPopup = false;
  bool IsOverlay = false;  // An overlay leaves the windows under it visible.
  bool IsStatic = false;   // A popup leaves static windows alone.
  bool IsLockEsc = false;  // The back key doesn't close a locked window.
  eSoundType ShowSound = eSoundType::NONE, CloseSound = eSoundType::NONE;
  FIELDS(IsPopup, IsOverlay, IsStatic, IsLockEsc, ShowSound, CloseSound)
  OPERATIONS(Close)

  std::function<void()> CloseAction;  // This runs once, when the window next closes.

  static UIWindow* TopWindow() { return popups_.empty() ? nullptr : popups_.back().Get(); }
  UIWindow* PreWindow() const;    // The result is the popup under this window.
  UIWindow* FirstWindow() const;  // The result is the lowest popup of this window's stack, or the window itself.

  static bool IsCovered() { return isCovered_; }  // A popup hides the windows under it.

  // This function gets true when the first popup opens, and false when the last has closed.
  inline static std::function<void(bool)> ShowPopupFunc;

  void Init() override;
  virtual void InitCreate() {}  // `InitCreate` runs once, after the window is made and before it wakes.
  virtual void UpdateWin() {}
  virtual void Show();
  virtual void Show(bool show) { show ? Show() : Close(); }
  virtual void CloseAndAction(std::function<void()> action);
  virtual void Close();
  virtual void OnShow();
  virtual void OnClose();
  virtual bool IsShow() const { return Host().Active(); }
  virtual float GetXPos() const { return Host().Position().x; }
  virtual float GetYPos() const { return Host().Position().y; }
  virtual void Command(int, int) {}
  virtual Routine ItemIsInvisible_(int) { co_await NextFrame(); }

  void SetPos(float x, float y) { Host().Position({x, y, Host().Position().z}); }
  void SetZPos(float z) { Host().Position({Host().Position().x, Host().Position().y, z}); }
  void RebuildLayoutGroups();
  void ForceMeshUpdate();
  void SetAllBtnEnabled(bool enabled);

  template <class T>
  static T* GetThis();  // `GetThis` works like `UIWindowManager::Find`, and needs that header included.

  static void ForgetAll();  // Call this before destroying all windows, so that no hidden window comes back meanwhile.

 protected:
  void OnDestroy() override;

 private:
  void LeaveStack();
  static void Cover(bool covered);

  using List = std::vector<Ref<UIWindow>>;
  inline static List popups_;    // The top popup comes last.
  inline static List showWins_;  // These windows are neither static nor closed, though a popup may hide them.
  inline static bool isCovered_ = false;
};

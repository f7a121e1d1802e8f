#pragma once

#include <functional>
#include <vector>

#include "engine/base/Enumeration.h"
#include "presentation/windows/BaseUI.h"

// The names are those of the clips.
ENUMERATION(eWindowSound, NONE, S_UI_BT_OPEN, S_UI_BT_CLOSE)

// A screen of its own. Any number of windows may be shown; popups among them form a stack, and while it holds one the
// game stands still. Hidden under another popup a window isn't shown, but comes back by itself.
class UIWindow : public BaseUI {
 public:
  using eSoundType = eWindowSound;

  bool IsPopup = false;
  bool IsOverlay = false;  // leaves what is under it visible
  bool IsStatic = false;   // stays visible under any popup
  bool IsLockEsc = false;  // the back key doesn't close it
  eSoundType ShowSound = eSoundType::NONE, CloseSound = eSoundType::NONE;
  FIELDS(IsPopup, IsOverlay, IsStatic, IsLockEsc, ShowSound, CloseSound)
  OPERATIONS(Close)

  std::function<void()> CloseAction;  // runs when it next closes, once

  static UIWindow* TopWindow() { return popups_.empty() ? nullptr : popups_.back().Get(); }
  UIWindow* PreWindow() const;    // the popup under this one
  UIWindow* FirstWindow() const;  // the lowest of the stack it stands in, or itself

  // Told true when the first popup opens and false when the last has closed.
  inline static std::function<void(bool)> ShowPopupFunc;

  void Init() override;
  virtual void InitCreate() {}  // once, after it is made and before it wakes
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
  static T* GetThis();  // as `UIWindowManager::Find`, which has to be included for it

  static void ForgetAll();  // before all windows go: none comes back on the way

 protected:
  void OnDestroy() override;

 private:
  void LeaveStack();

  using List = std::vector<Ref<UIWindow>>;
  inline static List popups_;  // the top one last
  inline static List shown_;   // neither static nor closed, though perhaps hidden by a popup
};

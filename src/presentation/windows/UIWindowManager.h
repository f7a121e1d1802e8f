#pragma once

#include <string>

#include "core/object/PersistentSingleton.h"
#include "presentation/windows/UIWindow.h"

// A `UIWindowData` is a window's entry in the registry. The window is made when it is first asked for.
struct UIWindowData {
  std::string WindowName;
  Ref<Object> Instance;
};

// `UIWindowManager` knows every window by its class, pauses the game under popups, and handles the back key.
class UIWindowManager : public PersistentSingleton<UIWindowManager> {
 public:
  // These objects are the layers for whatever isn't a window.
  Ref<Object> UINode;    // This layer is hidden under popups.
  Ref<Object> UIDialog;  // This layer holds what follows objects of the world.
  Ref<Object> UIPopup, UIOver;
  FIELDS(UINode, UIDialog, UIPopup, UIOver)

  std::vector<UIWindowData> DataList;
  std::function<bool()> BlockEscFunc;
  std::function<void()> EscAction;  // The back key runs this when no popup is open.

  // Each of these functions, even `IsShow`, makes the window if it doesn't exist yet, and does nothing if that fails.
  static UIWindow* Find(std::string_view windowName) { return Inst().FindWindow(windowName); }
  template <class T>
  static T* Find() {
    return dynamic_cast<T*>(Find(TypeName<T>()));
  }
  template <class T>
  static T* Show() {
    T* const window = Find<T>();
    if (window) static_cast<UIWindow*>(window)->Show();
    return window;
  }
  template <class T>
  static T* Show(std::function<void()> closeAction) {
    T* const window = Show<T>();
    if (window) window->CloseAction = std::move(closeAction);
    return window;
  }
  template <class T>
  static void Close() {
    if (T* const window = Find<T>()) window->Close();
  }
  template <class T>
  static bool IsShow() {
    const T* const window = Find<T>();
    return window && window->IsShow();
  }
  template <class T>
  static void UpdateWin() {
    if (T* const window = Find<T>()) window->UpdateWin();
  }
  template <class T>
  static void Clear() {
    Inst().Clear(TypeName<T>());
  }
  static void CloseAllPopupWin(std::function<void()> callback = {});

  void ShowWindow(std::string_view windowName);
  void CloseWindow(std::string_view windowName);

  bool EnabledUI() const { return UINode && UINode->Active(); }
  void EnabledUI(bool enabled);
  void EnabledDialog(bool enabled);

  void SetEscFunc(std::function<bool()> blockEscFunc, std::function<void()> escAction);
  void ResetEscFunc() { SetEscFunc({}, {}); }

  void ClearUI();
  void ClearWindow();
  void ClearDialog();
  void ClearEffect();
  void UpdateDialog();

 protected:
  void OnAwake() override;
  void OnFrame() override;
  void OnLateFrame() override;
  void OnDestroy() override;

 private:
  UIWindowData* FindData(std::string_view windowName);
  UIWindow* FindWindow(std::string_view windowName);
  void Clear(std::string_view windowName);
  void OnPopup(bool show);
  void OnBack();
  static Routine CloseAll(std::function<void()> callback);
};

template <class T>
T* UIWindow::GetThis() {
  return UIWindowManager::Find<T>();
}

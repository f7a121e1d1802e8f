/*
 * Makes windows by name when they are first asked for, and steers what goes with them.
 * `FindWindow` loads a missing window below this object and keeps it in `DataList` for later
 * calls. `UIWindow` reports the first and the last popup through `ShowPopupFunc`, and `OnPopup`
 * then switches the UI node, the camera blur and the pause. The back key goes to the top popup,
 * and the `Clear` methods take down windows, dialogs and effects.
 */
#include "presentation/windows/UIWindowManager.h"

#include <algorithm>

#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "core/view/Cameras.h"
#include "engine/base/Log.h"
#include "engine/device/Input.h"
#include "engine/scene/Time.h"
#include "presentation/Hooks.h"
#include "presentation/effects/BaseEffect.h"
#include "presentation/windows/WindowType.h"

COMPONENT(UIWindowManager);

void UIWindowManager::OnAwake() {
  for (const UIWindowData& data : DataList)
    if (data.Instance) data.Instance->DestroyNow();
  DataList.clear();
  for (const WindowType::Group& group : WindowType::WinGroups)
    for (const std::string_view name : group.Windows) DataList.push_back({std::string(name), {}});
  UIWindow::ShowPopupFunc = Bind(this, &UIWindowManager::OnPopup);
}

void UIWindowManager::OnDestroy() {
  // The lists in `UIWindow` are shared, so a manager that isn't the instance must leave them
  // alone.
  if (IsInstance()) UIWindow::ForgetAll();
  PersistentSingleton::OnDestroy();
}

UIWindowData* UIWindowManager::FindData(std::string_view windowName) {
  const auto data = std::ranges::find(DataList, windowName, &UIWindowData::WindowName);
  if (data != DataList.end()) return &*data;
  Log::Warning("not found window data [type=" + std::string(windowName) + "]");
  return nullptr;
}

UIWindow* UIWindowManager::FindWindow(std::string_view windowName) {
  UIWindowData* const data = FindData(windowName);
  if (!data) return nullptr;
  if (data->Instance) return data->Instance->Get<UIWindow>();
  // A failed load leaves `Instance` empty, so the next call tries again.
  data->Instance = Util::LoadResource("UI/Windows/" + data->WindowName, &Host(), false);
  UIWindow* const window = data->Instance ? data->Instance->Get<UIWindow>() : nullptr;
  if (window) window->InitCreate();
  return window;
}

void UIWindowManager::ShowWindow(std::string_view windowName) {
  if (UIWindow* const window = FindWindow(windowName)) window->Show();
}

void UIWindowManager::CloseWindow(std::string_view windowName) {
  if (UIWindow* const window = FindWindow(windowName)) window->Close();
}

void UIWindowManager::EnabledUI(bool enabled) { Util::SetActive(UINode, enabled); }
void UIWindowManager::EnabledDialog(bool enabled) { Util::SetActive(UIDialog, enabled); }

void UIWindowManager::SetEscFunc(std::function<bool()> blockEscFunc, std::function<void()> escAction) {
  BlockEscFunc = std::move(blockEscFunc);
  EscAction = std::move(escAction);
}

void UIWindowManager::OnPopup(bool show) {
  EnabledUI(!show);
  Util::SetCameraBlur(show);
  Hooks::SetPause(show);
}

void UIWindowManager::OnFrame() {
  if (Input::Released(Key::Back)) OnBack();
}

void UIWindowManager::OnBack() {
  // If `BlockEscFunc` returns true, the key has no effect here.
  if (BlockEscFunc && BlockEscFunc()) return;
  if (UIWindow* const top = UIWindow::TopWindow()) {
    // A locked popup swallows the key too; `EscAction` is only for an empty stack.
    if (!top->IsLockEsc) top->Close();
  } else if (EscAction) {
    EscAction();
  }
}

// A camera that came while a popup was open may have kept its blur.
void UIWindowManager::OnLateFrame() {
  // The check runs on every 30th frame, which is twice a second at 60 frames per second.
  if (Time::Frame() % 30 == 0 && !UIWindow::TopWindow() && Util::IsCameraBlur()) Util::SetCameraBlur(false);
}

void UIWindowManager::CloseAllPopupWin(std::function<void()> callback) {
  Inst().StartRoutine(CloseAll(std::move(callback)));
}

Routine UIWindowManager::CloseAll(std::function<void()> callback) {
  while (const Ref<UIWindow> top = UIWindow::TopWindow()) {
    // Closing normally makes the next popup the top one, and it is closed in the same frame. Only
    // if the same popup is still on top does the loop wait.
    top->Close();
    // It may stay, to lead back to what it showed before: an item's card that was opened from another card does.
    if (UIWindow::TopWindow() == top) co_await NextFrame();
  }
  if (callback) callback();
}

void UIWindowManager::Clear(std::string_view windowName) {
  const UIWindowData* const data = FindData(windowName);
  // The entry stays in `DataList`, so the name can still be looked up.
  if (data && data->Instance) data->Instance->DestroyNow();
}

void UIWindowManager::ClearUI() {
  // This also stops a `CloseAll` that is still waiting, so its callback doesn't run.
  StopRoutines();
  ClearWindow();
  ClearDialog();
  ClearEffect();
  EnabledUI(true);
}

void UIWindowManager::ClearWindow() {
  UIWindow::ForgetAll();
  for (const Ref<UIWindow> window : Host().GetAllBelow<UIWindow>())
    if (window) window->Host().DestroyNow();
}

void UIWindowManager::ClearDialog() {
  EnabledDialog(true);
  if (!UIDialog) return;
  // Dialogs go through their own `RemovePooly`; what is still below the node afterwards is
  // destroyed.
  for (const Ref<BaseUI> dialog : UIDialog->GetAllBelow<BaseUI>())
    if (dialog) dialog->RemovePooly();
  // The children are copied, since destroying them may change the node's own list.
  for (const Ref<Object> left : std::vector<Ref<Object>>(UIDialog->Children().begin(), UIDialog->Children().end()))
    Util::Destroy(left);
}

void UIWindowManager::ClearEffect() {
  // Effects already marked `Removed` are skipped, so that none is removed twice.
  for (const Ref<BaseEffect> effect : Host().GetAllBelow<BaseEffect>())
    if (effect && !effect->Removed) effect->Remove();
}

void UIWindowManager::UpdateDialog() {
  if (!UIDialog) return;
  for (BaseUI* dialog : UIDialog->GetAllBelow<BaseUI>())
    if (!dialog->Removed()) Hooks::UpdateDialogPos(*dialog);
}

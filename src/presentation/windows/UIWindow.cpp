/*
 * Shows and closes windows, and keeps two lists that all windows share. `popups_` holds the stack,
 * and `showWins_` the windows that a popup hides and brings back. `Show` puts a popup on the
 * stack, covers what is listed, and then activates the window. `Close` undoes this in `LeaveStack`
 * before `OnClose` hides the window and `CloseAction` runs.
 */
#include "presentation/windows/UIWindow.h"

#include <algorithm>

#include "core/object/SceneObjects.h"
#include "core/util/Collections.h"
#include "core/view/Layout.h"
#include "engine/ui/Button.h"
#include "presentation/Hooks.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(UIWindow);

namespace {

void Play(UIWindow::eSoundType sound) {
  if (sound != UIWindow::eSoundType::NONE) SoundManager::Inst().PlaySoundOnce(NameOf(sound));
}

void TellPopup(bool show) {
  if (UIWindow::ShowPopupFunc) UIWindow::ShowPopupFunc(show);
}

}  // namespace

UIWindow* UIWindow::PreWindow() const {
  const auto at = std::ranges::find(popups_, this, &Ref<UIWindow>::Get);
  return at == popups_.end() || at == popups_.begin() ? nullptr : std::prev(at)->Get();
}

UIWindow* UIWindow::FirstWindow() const {
  const bool stacked = std::ranges::find(popups_, this, &Ref<UIWindow>::Get) != popups_.end();
  return stacked ? popups_.front().Get() : const_cast<UIWindow*>(this);
}

void UIWindow::Init() {
  BaseUI::Init();
  CloseAction = nullptr;
}

void UIWindow::Show() {
  if (IsShow()) return;
  if (IsPopup) {
    if (popups_.empty()) TellPopup(true);
    std::erase(popups_, this);  // it may have been hidden further down
    popups_.push_back(this);
    // This comes before the window is activated, because the window may itself be listed and would
    // be hidden again.
    if (!IsOverlay) Cover(true);
  }
  if (!IsStatic) Extension::AddConfirm(showWins_, this);
  Util::SetActive(this, true);
  OnShow();
}

void UIWindow::CloseAndAction(std::function<void()> action) {
  CloseAction = std::move(action);
  Close();
}

void UIWindow::Close() {
  if (!IsShow()) return;
  LeaveStack();
  // `LeaveStack` may switch on everything in `showWins_`, this window included, so the hiding has
  // to follow it.
  OnClose();
  // The action may well show this window again.
  std::erase(showWins_, this);
  // The field is emptied before the call, so the action can set a new one for the next closing.
  if (const auto action = std::exchange(CloseAction, nullptr)) action();
}

// What was under it comes back, and with the last popup the game.
void UIWindow::LeaveStack() {
  if (!std::erase(popups_, this)) return;
  if (!popups_.empty()) return Util::SetActive(TopWindow(), true);
  TellPopup(false);
  Cover(false);
}

void UIWindow::Cover(bool covered) {
  isCovered_ = covered;
  // Working on a copy allows the list to change while the windows are switched.
  Util::SetActive(List(showWins_), !covered);
  Hooks::UpdateHud();
}

void UIWindow::OnShow() { Play(ShowSound); }

void UIWindow::OnClose() {
  Util::SetActive(this, false);
  Play(CloseSound);
}

void UIWindow::OnDestroy() {
  // The window leaves this list first, so that uncovering doesn't activate it while it is being
  // destroyed.
  std::erase(showWins_, this);
  LeaveStack();
}

void UIWindow::ForgetAll() {
  showWins_.clear();
  isCovered_ = false;
  // The stack is already empty when the listener is told, and no window is activated.
  if (!std::exchange(popups_, {}).empty()) TellPopup(false);
}

void UIWindow::RebuildLayoutGroups() {
  if (UiRect* const rect = MyRect()) Extension::RebuildLayoutGroups(*rect);
}
void UIWindow::ForceMeshUpdate() {
  if (const UiRect* const rect = MyRect()) Extension::ForceMeshUpdate(*rect);
}

void UIWindow::SetAllBtnEnabled(bool enabled) {
  for (Button* button : Host().GetAllBelow<Button>(false)) button->Interactable(enabled);
}

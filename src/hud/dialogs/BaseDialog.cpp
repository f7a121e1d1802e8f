/*
 * Keeps a pooled dialog at its owner's place on the screen. SetDialog resets the element and
 * stores owner and offsets, and UpdatePos then computes the position, also after each change of
 * offset.
 */
#include "hud/dialogs/BaseDialog.h"

#include "core/view/Cameras.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"

namespace {

// Code that knows only BaseUI can update a dialog through this hook; other elements are ignored.
[[maybe_unused]] const auto updatePos = Hooks::UpdateDialogPos = [](BaseUI& element) {
  if (auto* const dialog = dynamic_cast<BaseDialog*>(&element)) dialog->UpdatePos();
};

}  // namespace

Object* BaseDialog::DialogLayer() { return UIWindowManager::Inst().UIDialog; }

void BaseDialog::Init() {
  BaseUI::Init();
  Host().LocalScale(1);
  // In its last life, parts of it may have faded or stepped aside.
  for (UiRect* const part : Host().GetAllBelow<UiRect>()) {
    part->DrawnOff = {};
    part->DrawnAlpha = 1;
  }
}

void BaseDialog::SetActive(bool active) {
  BaseUI::SetActive(active);
  // The owner may have moved while the dialog was hidden.
  if (active) UpdatePos();
}

void BaseDialog::SetDialog(Object* owner, Vec3 offset, Vec3 uiOffset) {
  Init();
  Owner = owner;
  Offset = offset;
  UIOffset = uiOffset;
  UpdatePos();
}

void BaseDialog::SetOffset(Vec3 offset) {
  Offset = offset;
  UpdatePos();
}

void BaseDialog::UpdatePos() {
  if (const Object* const owner = Owner)
    Host().Position(Util::WorldToScreenPoint(owner->Position() + Offset) + Extension::GetSizeByScreen(UIOffset));
}

void BaseDialog::ToFront() { Host().Index(static_cast<int>(Host().Parent()->Children().size())); }

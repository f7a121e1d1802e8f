#include "hud/dialogs/BaseDialog.h"

#include "combat/registry/CharManager.h"
#include "core/view/Cameras.h"
#include "hud/dialogs/Overhead.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"

namespace {

[[maybe_unused]] const auto updatePos = Hooks::UpdateDialogPos = [](BaseUI& element) {
  if (auto* const dialog = dynamic_cast<BaseDialog*>(&element)) dialog->UpdatePos();
};

}  // namespace

Object* BaseDialog::DialogLayer() { return UIWindowManager::Inst().UIDialog; }

bool BaseDialog::IsCrowded() {
  constexpr size_t crowd = 7;
  return CharManager::IsValid() && CharManager::Inst().InCameraChars.size() > crowd;
}

void BaseDialog::OnEnable() {
  BaseUI::OnEnable();
  Enter();
}

void BaseDialog::OnDisable() {
  Leave();
  BaseUI::OnDisable();
}

void BaseDialog::Init() {
  BaseUI::Init();
  aside_ = {};
  Host().LocalScale(1);
}

void BaseDialog::SetActive(bool active) {
  BaseUI::SetActive(active);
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

void BaseDialog::OnUpdate() { Overhead::Update(); }

void BaseDialog::UpdatePos() {
  if (const Object* const owner = Owner)
    Host().Position(Util::WorldToScreenPoint(owner->Position() + Offset) + Extension::GetSizeByScreen(UIOffset) +
                    aside_);
}

Rect BaseDialog::StepAside(const Rect& now, float reach) {
  const Vec2 wanted = now.Min() - aside_;
  const Rect place = Overhead::NearestFree({wanted.x, wanted.y, now.width, now.height}, now.Min(), reach);
  aside_ = Overhead::Sidestep(aside_, place.Min() - wanted);
  UpdatePos();
  return place;
}

void BaseDialog::StepBack() {
  aside_ = Overhead::Sidestep(aside_, {});
  UpdatePos();
}

Rect BaseDialog::Body(float width) const {
  if (!Owner) return {};
  const Vec3 feet = Owner->Position(), half(width / 2, 0);
  return Rect::Between(Util::WorldToScreenPoint(feet - half), Util::WorldToScreenPoint(feet + Offset + half));
}

Rect BaseDialog::PlaceOnScreen() const { return Overhead::PlaceOf(*MyRect()); }

void BaseDialog::ToFront() { Host().Index(static_cast<int>(Host().Parent()->Children().size())); }

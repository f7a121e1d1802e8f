/*
 * Turns a drag into a direction and a power from 0 to 1. A press stores where it began and which
 * finger made it, and each frame then follows that finger alone. While no finger is stored, the
 * frame does nothing.
 */
#include "hud/control/UIMoveCtrl.h"

#include "engine/device/Touch.h"
#include "engine/ui/UiRoot.h"
#include "hud/control/StickParts.h"
#include "presentation/camera/TouchUtil.h"

COMPONENT(UIMoveCtrl);

void UIMoveCtrl::OnWake() {
  startPos_ = Back->Area().AnchoredPosition();
  // A base 300 wide and a knob 100 wide give 100, at which the knob's edge meets the edge of the
  // base.
  radius_ = (Back->Area().Size().x - Btn->Area().Size().x) / 2;
  ResetCtrl();
}

void UIMoveCtrl::ResetCtrl() {
  Back->Area().AnchoredPosition(startPos_);
  Btn->Area().AnchoredPosition(BtnOffset);
  SetDirUI(false, false, false, false);
}

void UIMoveCtrl::SetDirUI(bool tl, bool tr, bool bl, bool br) {
  StickParts::ShowLights({TL, TR, BL, BR}, {tl, tr, bl, br});
}

void UIMoveCtrl::SetEnabled(bool enabled) {
  isEnabled_ = enabled;
  if (!enabled) End();
}

void UIMoveCtrl::OnInitDrag() {
  Vec2 position;
  int finger = 0;
  if (!isEnabled_ || !TouchUtil::GetCur(StickParts::TouchArea(*TouchRect), position, finger)) return;
  defaultCenter_ = position;
  savedTouchID_ = finger;
}

void UIMoveCtrl::OnFrame() {
  if (!savedTouchID_) return;
  const auto touches = Touch::All();
  const auto touch = std::ranges::find(touches, *savedTouchID_, &Touch::Finger);
  // A finger that has gone ends the drag here, even if no release was reported.
  if (touch == touches.end()) return End();
  // Touches come in pixels and the radius in interface units, so the pull is converted first. With
  // a radius of 100, a pull of 50 gives a power of 0.5, and one of 250 is held at 1.
  const Vec2 pull = (touch->At - defaultCenter_) / UiRoot::PixelsPerUnit();
  Direction = pull.Normalized();
  Power = std::min(1.f, pull.Length() / radius_);
  Back->Host().Position(defaultCenter_);
  Btn->Area().AnchoredPosition(BtnOffset + Direction * Power * radius_);
  std::apply([this](auto... on) { SetDirUI(on...); }, StickParts::Quarters(Direction));
}

void UIMoveCtrl::End() {
  Direction = defaultCenter_ = {};
  Power = 0;
  savedTouchID_.reset();
  ResetCtrl();
}

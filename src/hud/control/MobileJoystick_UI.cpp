/*
 * Turns one finger or the direction keys into a Direction and a Power. Each frame first goes
 * through the touches, which may claim, move or release the stick, and then lets the finger or the
 * keys place the knob. Steering and coming to rest both end in Publish, so the lights agree with
 * the direction.
 */
#include "hud/control/MobileJoystick_UI.h"

#include "engine/device/Input.h"
#include "engine/device/Touch.h"
#include "engine/ui/UiRoot.h"
#include "hud/control/StickParts.h"
#include "presentation/windows/UIWindow.h"

COMPONENT(MobileJoystick_UI);

namespace {

constexpr Vec2 KnobAtRest{0, -2}, KnobOffFinger{0.5f, -2};

bool IsPointerOverUIElement(Vec2 position) { return !UiRoot::Hits(position).empty(); }

}  // namespace

float MobileJoystick_UI::JoystickButton::radius() const {
  // A base 200 units wide at 1.5 pixels a unit gives 150, which can be compared with touch
  // positions.
  return backgroundCircle->Area().Size().x / 2 * UiRoot::PixelsPerUnit();
}

void MobileJoystick_UI::OnWake() {
  moveTouch.StartAnchorPos = moveTouch.backgroundCircle->Area().AnchoredPosition();
  isInit_ = true;
  EndMoveTouch();
}

void MobileJoystick_UI::OnFrame() {
  for (const Touch& touch : Touch::All()) {
    // The order matters: a finger that lands is claimed first, so the next line already stores its
    // position in this frame.
    if (touch.Phase == TouchPhase::Began) MobileButtonsCheck(touch.At, touch.Finger);
    if (touch.Finger == moveTouch.touchID) UpdateCurrentTouchPos(touch.At);
    if (!touch.Down()) MobileButtonStop(touch.Finger);
  }
  if (moveTouch.touchID) return FollowFinger();
  // A popup keeps fingers off the stick, and so it keeps the keys off too.
  const Vec2 keys = UIWindow::TopWindow() ? Vec2() : Input::Direction();
  keys == Vec2() ? EndMoveTouch() : FollowKeys(keys);
}

void MobileJoystick_UI::MobileButtonsCheck(Vec2 position, int finger) {
  if (moveTouch.touchID || !StickParts::TouchArea(*moveTouch.touchRect).Contains(position)) return;
  if (IsPointerOverUIElement(position)) return;
  Object& base = moveTouch.backgroundCircle->Host();
  moveTouch.touchID = finger;
  // With a fixed base the pull counts from its middle, so a landing off centre steers at once.
  // Otherwise the pull starts at zero.
  moveTouch.TouchStartPos = FixedFunc && FixedFunc() ? Vec2(base.Position()) : position;
  base.Position(moveTouch.TouchStartPos);
}

void MobileJoystick_UI::MobileButtonStop(int finger) {
  if (finger == moveTouch.touchID) ResetMoveTouch();
}

void MobileJoystick_UI::FollowFinger() {
  moveTouch.mainButton->Host().Position(moveTouch.currentTouchPos + KnobOffFinger);
  const Vec2 pull = moveTouch.currentTouchPos - moveTouch.TouchStartPos;
  // With a radius of 150, a pull of 75 pixels gives 0.5. Beyond the rim the power stays 1, though
  // the knob still follows the finger.
  Publish(pull.Normalized(), Clamp01(pull.Length() / moveTouch.radius()));
}

void MobileJoystick_UI::FollowKeys(Vec2 dir) {
  // The knob stops where its edge meets the rim: with widths of 200 and 80 it travels 60.
  const float travel = (moveTouch.backgroundCircle->Area().Size().x - moveTouch.mainButton->Area().Size().x) / 2;
  moveTouch.mainButton->Host().LocalPosition(KnobAtRest + dir * travel);
  Publish(dir, 1);
}

void MobileJoystick_UI::EndMoveTouch() {
  moveTouch.backgroundCircle->Area().AnchoredPosition(moveTouch.StartAnchorPos);
  moveTouch.mainButton->Host().LocalPosition(KnobAtRest);
  Publish({}, 0);
}

void MobileJoystick_UI::ResetMoveTouch() {
  // Before OnWake the home position isn't stored yet, and EndMoveTouch would move the base to the
  // wrong place.
  if (!isInit_) return;
  moveTouch.touchID.reset();
  EndMoveTouch();
}

void MobileJoystick_UI::Publish(Vec2 dir, float power) {
  Direction = dir;
  Power = power;
  StickParts::ShowLights({moveTouch.TL, moveTouch.TR, moveTouch.BL, moveTouch.BR}, StickParts::Quarters(dir));
}

/*
 * Lets the first finger drag the camera and keeps the view inside the picture. `ResetCamera` works
 * out the limits and puts the camera at its start. After that `OnFrame` records the start of a
 * drag in `IsTouch` and `TouchStartPos`, and `UpdatePosition` eases the camera each frame towards
 * where the grabbed place lies under the finger, within the limits of `CheckMinMax`.
 */
#include "presentation/camera/CameraTouchMove.h"

#include "core/view/Cameras.h"
#include "engine/device/Touch.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiTouches.h"
#include "presentation/camera/CameraUtil.h"
#include "presentation/windows/UIWindow.h"

COMPONENT(CameraTouchMove);

void CameraTouchMove::ResetCamera() {
  InitMinMax();
  Host().Position(CheckMinMax(StartPos + Offset));
}

void CameraTouchMove::InitMinMax() {
  constexpr Vec2 picture{15, 8};
  constexpr float size = CameraUtil::DEFAULT_ORTHOGRAPHICSIZE, aspect = CameraUtil::DEFAULT_ASPECT;
  const Vec2 seen = CameraUtil::MainRect().Size();
  const float shape = seen.x / seen.y;
  // The size must be set before the limits, which are worked out from the view it gives. At a
  // shape of 2.4 half the height becomes 3, so the view is 14.4 wide and fits into 15. At 4:3 it
  // would be 4.8 but stops at 4, half the picture's height.
  if (shape > 2) CameraUtil::MainOrthographicSize(2 / shape * size);
  if (shape < aspect) CameraUtil::MainOrthographicSize(std::min(4.f, aspect / shape * size));

  CameraTouchMove& camera = Inst();
  camera.Max = (picture - CameraUtil::MainRect().Size()) / 2;
  camera.Min = -camera.Max;
}

Vec3 CameraTouchMove::CheckMinMax(Vec3 target) const {
  // Limits that are both 0 mean that the view just fills the picture, so this axis stays in the
  // middle.
  const auto check = [](float at, float min, float max) {
    if (min != max) return std::min(std::max(at, min), max);
    return min == 0 ? 0 : at;
  };
  return {check(target.x, Min.x, Max.x), check(target.y, Min.y, Max.y), Offset.z};
}

// The clamp would let a NaN through, and each later step starts from the present position, so the
// camera could never recover.
bool CameraTouchMove::CheckMargin(Vec3 position) const { return !std::isnan(position.x) && !std::isnan(position.y); }

void CameraTouchMove::OnFrame() {
  const auto touches = Touch::All();
  if (!IsUpdate || touches.empty()) return;
  const Touch& pointer = touches.front();
  if (pointer.Phase == TouchPhase::Began && !UiTouches::OnInterface(pointer.Finger) && !UIWindow::TopWindow()) {
    IsTouch = true;
    TouchStartPos = Util::ScreenToWorldPoint(pointer.At);
  }
  if (!pointer.Down()) IsTouch = false;
  if (IsTouch) UpdatePosition(pointer.At);
}

void CameraTouchMove::UpdatePosition(Vec2 pointer) {
  const Vec2 at = Host().Position();
  const Vec2 target = at - (Vec2(Util::ScreenToWorldPoint(pointer)) - TouchStartPos) + Offset;
  if (CheckMargin(target)) Host().Position(CheckMinMax(at + (target - at) * Clamp01(xSmooth * Time::Delta())));
}

/*
 * Turns a search range into half the view's height and has `CameraFollow` renew its limits
 * whenever that height changes. `Play` does this at once or as a tween, and `OnFrame` repeats it
 * without a tween when the screen's size changes, which includes the first frame, as the
 * remembered size starts at zero.
 */
#include "presentation/camera/CameraZoom.h"

#include "engine/device/Screen.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/Hooks.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"

COMPONENT(CameraZoom);

void CameraZoom::OnAwake() {
  if (!Cam) Cam = Get<Camera>();
}

float CameraZoom::GetRatio() {
  const Vec2 screen = Screen::Size();
  // From 16:9 upwards the factor is 1; it grows to 1.333 at 4:3 and stays there for narrower
  // screens.
  return std::max(1.f, CameraUtil::DEFAULT_ASPECT / std::max(4.f / 3, screen.x / screen.y));
}

void CameraZoom::Play(float range, bool animate) {
  constexpr float shortest = 450, longest = 800;
  if (!Cam) return;
  // A range of 625 lies halfway, which on a 16:9 screen gives 5.15.
  const float size = Lerp(GetMin(), GetMax(), (range - shortest) / (longest - shortest));
  // A tween still under way would go on writing its own size over the new one.
  Actor.Stop();
  const auto show = [](Camera& camera, float to) {
    camera.HalfHeight = to;
    CameraFollow::Inst().UpdateMinMax();
  };
  if (!animate)
    show(*Cam, size);
  else if (const float way = std::abs(size - Cam->HalfHeight); way > 0)
    Actor = Tween::Play(Cam.Get(), Cam->HalfHeight, size, way / Range() * 0.5f, show);
}

void CameraZoom::OnFrame() {
  const Vec2 screen = Screen::Size();
  if (screen == Vec2(LastScreenW, LastScreenH)) return;
  LastScreenW = screen.x;
  LastScreenH = screen.y;
  Play(Hooks::SearchRadius() * 100, false);
}

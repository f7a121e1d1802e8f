/*
 * Finds the main camera, keeps it in `main`, and reads or changes its place and size. Each access
 * goes through `Main()`, which looks for the camera again while `main` is absent.
 */
#include "presentation/camera/CameraUtil.h"

#include "core/Hooks.h"
#include "core/view/Cameras.h"

namespace {

[[maybe_unused]] const auto mainCamera = Hooks::MainCamera = &CameraUtil::Main;

}  // namespace

Vec3 CameraUtil::MainWorldPos() { return Main() ? main->Host().Position() : Vec3(); }
void CameraUtil::MainWorldPos(Vec3 pos) {
  if (Main()) main->Host().Position(pos);
}

float CameraUtil::MainOrthographicSize() { return Main() ? main->HalfHeight : 0; }
void CameraUtil::MainOrthographicSize(float size) {
  if (Main()) main->HalfHeight = size;
}
void CameraUtil::UpdateMainOrthographicSize(float aspect) {
  // At 4:3 half the height grows from 3.6 to 4.8, while at 2:1 it stays 3.6.
  MainOrthographicSize(DEFAULT_ORTHOGRAPHICSIZE * std::max(1.f, DEFAULT_ASPECT / aspect));
}

Rect CameraUtil::MainRect() { return Util::GetCameraBounds(Main(), 1, 1).Flat(); }

#include "core/view/Cameras.h"

#include "core/Hooks.h"
#include "engine/device/Screen.h"
#include "engine/ui/UiRoot.h"

static constexpr Vec2 Standard = UiRoot::Reference;

namespace Util {

Vec2 GetScreenSize() {
  const Vec2 window = Screen::Size();
  if (window.x / window.y < Standard.x / Standard.y)
    return {Standard.x, std::nearbyint(Standard.x / window.x * window.y)};
  return {std::nearbyint(Standard.y / window.y * window.x), Standard.y};
}

bool GetScreenPixel(int& w, int& h) {
  const Vec2 size = GetScreenSize();
  w = RoundToInt(size.x);
  h = RoundToInt(size.y);
  return true;
}

bool GetScreenSize(float& w, float& h) {
  const Vec2 window = Screen::Size();
  w = window.x;
  h = window.y;
  return true;
}

Vec2 ToScreenSize(Vec2 source, Vec2 screen) {
  const Vec2 window = Screen::Size();
  return {screen.x * (source.x / window.x), screen.y * (source.y / window.y)};
}

Vec2 GetUsedResolution() {
  const Vec2 window = Screen::Size();
  return {std::min(window.x, window.y / Standard.y * Standard.x),
          std::min(window.y, window.x / Standard.x * Standard.y)};
}

Vec2 GetScreenOffset() { return (Screen::Size() - GetUsedResolution()) * 0.5f; }

// Every window counts as 160 dots an inch, since the interface grows with the window and not with its dots.
int bannerSizeToPixels(int size) { return size; }
int pixelsToBannerSize(int size) { return size; }

Bounds GetCameraBounds(const Camera* camera, float scaleX, float scaleY) {
  if (!camera) return {};
  const Vec2 window = Screen::Size();
  const float height = 2 * camera->HalfHeight;
  return {camera->Host().Position(), {window.x / window.y * height * scaleX, height * scaleY}};
}

Rect GetCameraRect(const Camera* camera, float scale, bool adjustCenter) {
  if (!camera) return {};
  const float height = 2 * camera->HalfHeight * scale;
  const Vec2 size{camera->Viewport.width / camera->Viewport.height * height, height};
  const Vec2 center = camera->Host().Position();
  return Rect::Around(adjustCenter ? center - size / 2 : center, size);
}

void SetCameraOrthographicSize(Camera* camera, float orthographicSize, bool child) {
  if (!camera) return;
  camera->HalfHeight = orthographicSize;
  if (!child) return;
  for (Camera* below : camera->Host().GetAllBelow<Camera>(false)) below->HalfHeight = orthographicSize;
}

Vec3 ScreenToWorldPoint(Vec3 screenPos) {
  const Camera* const camera = Hooks::MainCamera();
  return camera ? camera->ToWorld(screenPos) : Vec2();
}
Vec3 ScreenToWorldPoint(const UiRect& rectTrans) { return ScreenToWorldPoint(rectTrans.Host().Position()); }
Vec3 WorldToScreenPoint(Vec3 worldPos) { return WorldToScreenPoint(Hooks::MainCamera(), worldPos); }
Vec3 WorldToScreenPoint(const Camera* camera, Vec3 worldPos) { return camera ? camera->ToScreen(worldPos) : Vec2(); }

void SetCameraBlur(bool blur) {
  if (Camera* const camera = Hooks::MainCamera()) camera->Blur = blur;
}
bool IsCameraBlur() {
  const Camera* const camera = Hooks::MainCamera();
  return camera && camera->Blur;
}

}  // namespace Util

namespace Extension {

Vec3 GetSizeByScreen(Vec3 source) {
  const Vec2 window = Screen::Size();
  return {source.x / Standard.x * window.x, source.y / Standard.y * window.y};
}

Vec2 WorldToImagePoint(const Graphic& graphic, const Camera* camera, Vec3 worldPos, Vec2 textureSize) {
  const Vec2 at = Util::WorldToScreenPoint(camera, worldPos), size = graphic.Area().Size();
  return size * Vec2(at.x / textureSize.x, at.y / textureSize.y) - size * graphic.Area().Pivot();
}

}  // namespace Extension

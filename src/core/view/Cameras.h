#pragma once

#include "core/math/Bounds.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Graphic.h"

// These helpers measure the window and what cameras see, and convert between the two. Pixels count from the lower left.

namespace Util {

// This overload gives the layout's size: 1280 x 720, with one side longer where the window isn't 16:9.
Vec2 GetScreenSize();
bool GetScreenPixel(int& w, int& h);          // `GetScreenPixel` gives the layout's size in whole units.
bool GetScreenSize(float& w, float& h);       // This overload gives the window's size in pixels.
Vec2 ToScreenSize(Vec2 source, Vec2 screen);  // `source` is converted from window pixels to the resolution `screen`.
Vec2 GetUsedResolution();                     // This is the size of the largest 16:9 part of the window.
Vec2 GetScreenOffset();                       // This is the margin around that part.

// Banner sizes are counted in 160ths of an inch.
int bannerSizeToPixels(int size);
int pixelsToBannerSize(int size);

// `GetCameraBounds` gives what a camera would see if it filled the window.
Bounds GetCameraBounds(const Camera* camera, float scaleX, float scaleY);
inline Bounds GetCameraBounds(const Camera* camera, Vec2 scale) { return GetCameraBounds(camera, scale.x, scale.y); }
// `GetCameraRect` gives what a camera would see on a square target. `adjustCenter` shifts the rectangle down and left
// by half its size.
Rect GetCameraRect(const Camera* camera, float scale = 1, bool adjustCenter = false);
// Swapped arguments must not compile.
Rect GetCameraRect(const Camera* camera, bool adjustCenter, float scale = 1) = delete;
void SetCameraOrthographicSize(Camera* camera, float orthographicSize, bool child);

// Conversions that take no camera use the main camera.
Vec3 ScreenToWorldPoint(Vec3 screenPos);
Vec3 ScreenToWorldPoint(const UiRect& rectTrans);
Vec3 WorldToScreenPoint(Vec3 worldPos);
Vec3 WorldToScreenPoint(const Camera* camera, Vec3 worldPos);

void SetCameraBlur(bool blur);
bool IsCameraBlur();

}  // namespace Util

namespace Extension {

// `GetSizeByScreen` converts from the 1280 x 720 layout to pixels, scaling each axis separately.
Vec3 GetSizeByScreen(Vec3 source);
// `WorldToImagePoint` tells where an image shows a place that the camera has drawn into its texture.
Vec2 WorldToImagePoint(const Graphic& graphic, const Camera* camera, Vec3 worldPos, Vec2 textureSize);

}  // namespace Extension

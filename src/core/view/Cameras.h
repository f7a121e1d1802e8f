#pragma once

#include "core/math/Bounds.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Graphic.h"

// The window, what cameras see of the world, and the way from one to the other. Pixels count from the lower left.

namespace Util {

// The layout's size on this window: 1280 x 720, one side longer where that isn't 16:9.
Vec2 GetScreenSize();
bool GetScreenPixel(int& w, int& h);          // the same in whole units
bool GetScreenSize(float& w, float& h);       // the window's own, in pixels
Vec2 ToScreenSize(Vec2 source, Vec2 screen);  // from pixels into another resolution
Vec2 GetUsedResolution();                     // the largest 16:9 part of the window
Vec2 GetScreenOffset();                       // the margin around it

// Units that are a 160th of an inch.
int bannerSizeToPixels(int size);
int pixelsToBannerSize(int size);

// What a camera would see if it filled the window.
Bounds GetCameraBounds(const Camera* camera, float scaleX, float scaleY);
inline Bounds GetCameraBounds(const Camera* camera, Vec2 scale) { return GetCameraBounds(camera, scale.x, scale.y); }
// What it sees on a square target. Adjusted, the rectangle's middle lies where its lower left corner would.
Rect GetCameraRect(const Camera* camera, float scale = 1, bool adjustCenter = false);
Rect GetCameraRect(const Camera* camera, bool adjustCenter, float scale = 1) = delete;  // the wrong way round
void SetCameraOrthographicSize(Camera* camera, float orthographicSize, bool child);

// Without a camera, the main one.
Vec3 ScreenToWorldPoint(Vec3 screenPos);
Vec3 ScreenToWorldPoint(const UiRect& rectTrans);
Vec3 WorldToScreenPoint(Vec3 worldPos);
Vec3 WorldToScreenPoint(const Camera* camera, Vec3 worldPos);

void SetCameraBlur(bool blur);
bool IsCameraBlur();

}  // namespace Util

namespace Extension {

// From units of the 1280 x 720 layout to pixels, each side for itself.
Vec3 GetSizeByScreen(Vec3 source);
// Where an image shows a place that the camera has drawn into its texture.
Vec2 WorldToImagePoint(const Graphic& graphic, const Camera* camera, Vec3 worldPos, Vec2 textureSize);

}  // namespace Extension

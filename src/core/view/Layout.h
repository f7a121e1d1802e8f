#pragma once

#include <vector>

#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiImage.h"

// These helpers read and set sizes of the interface. For a rectangle they read its full size, and for a graphic its
// `SizeDelta`. Setting a size always writes `SizeDelta`.

namespace Extension {

inline Vec2 GetSize(const UiRect& rectTransform) { return rectTransform.Size(); }
inline float GetWidth(const UiRect& rectTransform) { return rectTransform.Size().x; }
inline float GetHeight(const UiRect& rectTransform) { return rectTransform.Size().y; }
inline void SetSize(UiRect& rectTransform, Vec2 sizeDelta) { rectTransform.SizeDelta(sizeDelta); }
inline void SetWidth(UiRect& rectTransform, float width) { rectTransform.SizeDelta({width, rectTransform.Size().y}); }
inline void SetHeight(UiRect& rectTransform, float height) {
  rectTransform.SizeDelta({rectTransform.Size().x, height});
}

inline Vec2 GetSize(const Graphic& graphic) { return graphic.Area().SizeDelta(); }
inline float GetWidth(const Graphic& graphic) { return GetSize(graphic).x; }
inline float GetHeight(const Graphic& graphic) { return GetSize(graphic).y; }
inline void SetSize(const Graphic& graphic, Vec2 sizeDelta) { graphic.Area().SizeDelta(sizeDelta); }
inline void SetWidth(const Graphic& graphic, float width) { SetSize(graphic, {width, GetHeight(graphic)}); }
inline void SetHeight(const Graphic& graphic, float height) { SetSize(graphic, {GetWidth(graphic), height}); }

// `ClampSize` keeps the graphic's proportions and makes it `w` wide, or `h` high if it is at least as high as wide.
void ClampSize(Graphic* graphic, float w, float h);

void SetFlipX(const UiRect& rt, bool flip);
void SetFlipY(const UiRect& rt, bool flip);
inline void SetFlipX(const Graphic& graphic, bool flip) { SetFlipX(graphic.Area(), flip); }

inline void RebuildLayoutGroups(UiRect& rt) { rt.RebuildLayout(); }
inline void ForceMeshUpdate(const UiRect&) {}  // Texts are always up to date, so there is nothing to force.

void SetAmount(ScrollView& rect, float v);  // An amount of 0 is the top or left end.

void SetOn(const std::vector<Ref<Toggle>>& toggles, int index);
int SelectedIndex(const std::vector<Ref<Toggle>>& toggles);  // The index is 0 if no toggle is on.
Toggle* Selected(const std::vector<Ref<Toggle>>& toggles);

}  // namespace Extension

namespace Util {

// The image is limited to this size and keeps its proportions. Where both sides are too long, the height decides.
void SetSpriteSize(UiImage* image, float maxWidth, float maxHeight);
void SetSpriteSize(UiImage* image, float rate);
int GetUIParentDepth(const Object& trans);  // The depth is the object's place in the order of drawing.

}  // namespace Util

#pragma once

#include <vector>

#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiImage.h"

// Sizes of the interface. Those of a rectangle are what it measures; those of a graphic what it measures beyond the
// span of its anchors. Both are written as the latter.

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

// Into a box, in its own proportions.
void ClampSize(Graphic* graphic, float w, float h);

void SetFlipX(const UiRect& rt, bool flip);
void SetFlipY(const UiRect& rt, bool flip);
inline void SetFlipX(const Graphic& graphic, bool flip) { SetFlipX(graphic.Area(), flip); }

inline void RebuildLayoutGroups(UiRect& rt) { rt.RebuildLayout(); }
inline void ForceMeshUpdate(const UiRect&) {}  // texts always show what they were last given

void SetAmount(ScrollView& rect, float v);  // 0 is the top or left end

void SetOn(const std::vector<Ref<Toggle>>& toggles, int index);
int SelectedIndex(const std::vector<Ref<Toggle>>& toggles);  // 0 if none is on
Toggle* Selected(const std::vector<Ref<Toggle>>& toggles);

}  // namespace Extension

namespace Util {

// No larger than that, in its proportions; where both sides are too long the height decides.
void SetSpriteSize(UiImage* image, float maxWidth, float maxHeight);
void SetSpriteSize(UiImage* image, float rate);
int GetUIParentDepth(const Object& trans);  // its place in the order of drawing

}  // namespace Util

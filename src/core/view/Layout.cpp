#include "core/view/Layout.h"

#include <algorithm>

#include "engine/ui/UiRoot.h"

namespace Extension {

void ClampSize(Graphic* graphic, float w, float h) {
  if (!graphic) return;
  graphic->TakeNativeSize();
  UiRect& rect = graphic->Area();
  const Vec2 size = rect.Size();
  if (size.x <= size.y) {
    SetWidth(rect, std::nearbyint(size.x * (h / size.y)));
    SetHeight(rect, h);
  } else {
    SetHeight(rect, std::nearbyint(w / size.x * size.y));
    SetWidth(rect, w);
  }
}

void SetFlipX(const UiRect& rt, bool flip) {
  const Vec3 scale = rt.Host().LocalScale();
  rt.Host().LocalScale({flip ? -std::abs(scale.x) : std::abs(scale.x), scale.y, scale.z});
}
void SetFlipY(const UiRect& rt, bool flip) {
  const Vec3 scale = rt.Host().LocalScale();
  rt.Host().LocalScale({scale.x, flip ? -std::abs(scale.y) : std::abs(scale.y), scale.z});
}

void SetAmount(ScrollView& rect, float v) {
  v = std::min(1.f, v);
  if (rect.Vertical) rect.VerticalPosition(1 - v);
  if (rect.Horizontal) rect.HorizontalPosition(v);
}

void SetOn(const std::vector<Ref<Toggle>>& toggles, int index) {
  if (index >= 0 && static_cast<size_t>(index) < toggles.size()) toggles[static_cast<size_t>(index)]->On(true);
}

Toggle* Selected(const std::vector<Ref<Toggle>>& toggles) {
  const auto on = std::ranges::find_if(toggles, [](const Ref<Toggle>& toggle) { return toggle->On(); });
  return on == toggles.end() ? nullptr : on->Get();
}
int SelectedIndex(const std::vector<Ref<Toggle>>& toggles) {
  const Toggle* const on = Selected(toggles);
  return on ? static_cast<int>(std::ranges::find(toggles, on, &Ref<Toggle>::Get) - toggles.begin()) : 0;
}

}  // namespace Extension

namespace Util {

void SetSpriteSize(UiImage* image, float maxWidth, float maxHeight) {
  if (!image) return;
  UiRect& rect = image->Area();
  const Vec2 size = rect.Size();
  if (maxWidth < size.x) rect.SizeDelta({maxWidth, std::nearbyint(maxWidth / size.x * size.y)});
  if (maxHeight < size.y) rect.SizeDelta({std::nearbyint(size.x * (maxHeight / size.y)), maxHeight});
}
void SetSpriteSize(UiImage* image, float rate) {
  if (image) image->Area().SizeDelta(image->Area().Size() * rate);
}

int GetUIParentDepth(const Object& trans) {
  const UiRoot* const root = trans.GetAbove<UiRoot>();
  const Graphic* const graphic = trans.GetAbove<Graphic>();
  if (!root || !graphic) return root ? root->DrawOrder : 0;
  const auto drawn = root->Host().GetAllBelow<Graphic>(false);
  return static_cast<int>(std::ranges::find(drawn, graphic) - drawn.begin());
}

}  // namespace Util

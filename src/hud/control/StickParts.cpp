/*
 * Works out the area in which a finger may take a stick and the quarters a direction points into,
 * and switches their lights.
 */
#include "hud/control/StickParts.h"

#include "core/object/SceneObjects.h"
#include "core/view/Cameras.h"
#include "engine/ui/UiImage.h"

namespace StickParts {

Rect TouchArea(const UiRect& touchRect) {
  const float side = touchRect.Size().x;
  return Rect::Between({0, 0}, Extension::GetSizeByScreen({side, side}));
}

std::array<bool, 4> Quarters(Vec2 dir) {
  if (dir == Vec2()) return {};
  // Zero counts for both sides, so (0, 1) gives both top quarters, while (1, 1) gives only the top
  // right.
  const bool left = dir.x <= 0, right = dir.x >= 0, top = dir.y >= 0, bottom = dir.y <= 0;
  return {top && left, top && right, bottom && left, bottom && right};
}

void ShowLights(const std::array<const UiImage*, 4>& lights, const std::array<bool, 4>& on) {
  for (size_t i = 0; i < lights.size(); ++i) Util::SetActive(lights[i], on[i]);
}

}  // namespace StickParts

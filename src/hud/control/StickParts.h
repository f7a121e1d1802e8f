#pragma once

#include <array>

#include "engine/base/Math.h"

class UiImage;
class UiRect;

// What the two sticks have in common.
namespace StickParts {

// A finger may take a stick in this part of the window, in pixels. It reaches from the lower left corner, and both of
// its sides follow from the width of `touchRect`.
Rect TouchArea(const UiRect& touchRect);

// The four values tell which quarters a direction points into: top left, top right, bottom left, bottom right. On an
// axis there are two, and without a direction none.
std::array<bool, 4> Quarters(Vec2 dir);
void ShowLights(const std::array<const UiImage*, 4>& lights, const std::array<bool, 4>& on);

}  // namespace StickParts

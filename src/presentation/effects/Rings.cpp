/*
 * Computes rings as point lists and hands them to the `Line` on the same object. A circle is the
 * ellipse with equal half axes and no turn. Colour and width go to the line without touching its
 * points.
 */
#include "presentation/effects/Rings.h"

#include "core/view/Colours.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Ellipse);
COMPONENT(Circle);

std::vector<Vec2> Ellipse::CreateEllipse(float a, float b, Vec3 center, float theta, int resolution) {
  std::vector<Vec2> points;
  // The `<=` yields `resolution` + 1 points, so the ring ends where it began: a resolution of 4
  // gives 0, 90, 180, 270 and 360 degrees.
  for (int i = 0; i <= resolution; ++i) {
    const float angle = 360 * static_cast<float>(i) / static_cast<float>(resolution);
    points.push_back(Rotate(Rotate({1, 0}, angle) * Vec2(a, b), theta) + center);
  }
  return points;
}

void Ellipse::Set(float a, float b, Vec3 center, float theta, int resolution) {
  Line()->Points = CreateEllipse(a, b, center, theta, resolution);
}

void Ellipse::SetColor(Color c) { Util::SetColor(Line(), c); }
void Ellipse::SetAlpha(float a) { Util::SetColor(Line(), Line()->StartColor.Alpha(a)); }

std::vector<Vec2> Circle::CreateCircle(float radius, Vec3 center, int resolution) {
  return Ellipse::CreateEllipse(radius, radius, center, 0, resolution);
}

void Circle::Set(float radius, Vec3 center, int resolution) {
  Line()->Points = CreateCircle(radius, center, resolution);
}

void Circle::SetColor(Color c) { Util::SetColor(Line(), c); }
void Circle::SetWidth(float width) { Extension::SetWidth(*Line(), width); }

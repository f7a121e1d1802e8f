#pragma once

#include <vector>

#include "engine/draw/Line.h"

// `Ellipse` and `Circle` draw rings with the `Line` on their object.
class Ellipse : public Component {
 public:
  // The ellipse has the half axes `a` and `b`, and is turned by `theta` degrees.
  void Set(float a, float b, Vec3 center, float theta, int resolution);
  void SetColor(Color c);
  void SetAlpha(float a);
  float A() const { return Line()->StartColor.a; }
  void A(float a) { SetAlpha(a); }

  ::Line* Line() const { return Get<::Line>(); }
  static std::vector<Vec2> CreateEllipse(float a, float b, Vec3 center, float theta, int resolution);
};

class Circle : public Component {
 public:
  void Set(float radius, Vec3 center, int resolution);
  void SetColor(Color c);
  void SetWidth(float width);

  ::Line* Line() const { return Get<::Line>(); }
  static std::vector<Vec2> CreateCircle(float radius, Vec3 center, int resolution);
};

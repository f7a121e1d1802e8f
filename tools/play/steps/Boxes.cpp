/*
 * Adds a script step that puts a drawable into the scene, which outlines the colliders near the
 * view and the ways ahead of path followers. `Draw` takes shapes from the obstacle and trigger
 * trees, `Outline` turns each into points, and `Show` draws them with one ribbon that is refilled
 * for every line.
 */
#include <cmath>
#include <numbers>

#include "combat/registry/CharManager.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/Drawable.h"
#include "engine/draw/Ribbon.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathFollower.h"
#include "engine/physics/Trigger.h"
#include "tools/play/Script.h"

namespace {

// A shape's corners, each rounded by as much as the shape reaches beyond it.
std::vector<Vec2> Outline(const Shape& shape) {
  const auto corners = shape.Corners();
  if (shape.Reach() <= 0) return {corners.begin(), corners.end()};
  constexpr int Steps = 12;
  std::vector<Vec2> points;
  for (size_t i = 0; i < corners.size(); ++i) {
    const Vec2 in = corners[i] - corners[(i + corners.size() - 1) % corners.size()];
    const Vec2 out = corners[(i + 1) % corners.size()] - corners[i];
    // The angle of the edge's right-hand normal. An edge to the right, (1, 0), gives straight
    // down, which is outside if the corners run counterclockwise.
    const float from = std::atan2(-in.x, in.y);
    // Brings the turn into -180 to 180 degrees, so that the arc takes the short way: from 135 to
    // -135 is 90, not -270.
    float turn = std::remainder(std::atan2(-out.x, out.y) - from, 2 * std::numbers::pi_v<float>);
    // A single corner has no edges, and two have edges that run back on themselves, so the angles
    // can't tell the turn. A circle gets 360 degrees at once, a capsule 180 at each end.
    if (corners.size() <= 2) turn = 2 * std::numbers::pi_v<float> / static_cast<float>(corners.size());
    for (int step = 0; step <= Steps; ++step) {
      const float angle = from + turn * static_cast<float>(step) / Steps;
      points.push_back(corners[i] + Vec2(std::cos(angle), std::sin(angle)) * shape.Reach());
    }
  }
  return points;
}

// Draws over everything what a player never sees: where shots strike, what stops a step, and where everybody is going.
class Boxes : public Drawable {
 public:
  Boxes() { SortingLayer = SortingLayerUtil::GetID(eSortingLayerType::UIText); }

  void Draw(Painter& painter, const Affine&) override {
    const auto all = [&](ColliderTree& tree, std::string_view layer, Color color) {
      const Layers::Mask layers = layer.empty() ? Layers::Every : Layers::Only(layer);
      tree.ForEachNear(painter.View(), layers, [&](Collider& c) {
        Show(painter, Outline(c.InWorld()), true, color);
        return true;
      });
    };
    all(Obstacle::All(), {}, {0.3f, 0.8f, 1, 0.9f});
    all(Trigger::All(), "HitBox", {1, 0.3f, 0.2f, 0.9f});
    all(Trigger::All(), "Shot", {1, 0.9f, 0.2f, 0.9f});
    all(Trigger::All(), "Hazard", {0.8f, 0.4f, 1, 0.9f});
    all(Trigger::All(), "Area", {0.5f, 1, 0.4f, 0.9f});
    for (const PathFollower* const walker : CharManager::Node()->GetAllBelow<PathFollower>(false)) {
      // Without points ahead, the line would consist of the walker's own position alone.
      if (walker->Ahead().empty()) continue;
      std::vector<Vec2> way{walker->Host().Position()};
      way.insert(way.end(), walker->Ahead().begin(), walker->Ahead().end());
      Show(painter, way, false, {1, 1, 1, 0.6f});
    }
  }
  Rect Bounds() const override { return {-1e6f, -1e6f, 2e6f, 2e6f}; }

 private:
  void Show(Painter& painter, const std::vector<Vec2>& points, bool closed, Color color) {
    ribbon_.Points.clear();
    // Divided by the scale, so that lines look equally thick at any zoom: at 100 pixels per unit,
    // 0.015 units.
    for (const Vec2 point : points) ribbon_.Points.push_back({point, 1.5f / painter.PixelsPerUnit(), color});
    ribbon_.Draw(painter, closed, nullptr, {});
  }

  Ribbon ribbon_;
};

const Script::Step boxes{"boxes",
                         "outlines obstacles (blue), hit boxes (red), shots (yellow), hazards (violet), gates and "
                         "doors (green), and the ways that people take (white)",
                         [](Script&, const Script::Words&) { Object::Create("Boxes").Add<Boxes>(); }};

}  // namespace

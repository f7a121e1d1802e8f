/*
 * Fills in the points of three lines and the cells of a tile map when it wakes, then moves the
 * trails round an ellipse frame by frame. A reference left empty is skipped, except among the
 * trails.
 */
#include "engine/draw/Line.h"
#include "engine/draw/TileMap.h"
#include "engine/draw/Trail.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

namespace {

// The part of the sheet that templates can't write down: lines, tiles and what moves.
class Showing : public Component {
 public:
  std::vector<Ref<Trail>> Trails;
  Ref<TileMap> Fog;
  Ref<Line> Ring, Aim, Bent;
  FIELDS(Trails, Fog, Ring, Aim, Bent)

 private:
  void OnWake() override {
    // 51 points at steps of 7.2 degrees make 360, so the last point falls on the first and closes
    // the ring.
    if (Ring)
      for (int i = 0; i <= 50; ++i) Ring->Points.push_back(Rotate({0.9f, 0}, i * 7.2f) * Vec2(1, 0.40666667f));
    if (Aim) Aim->Points = {{0, 0}, {2.4f, 0.5f}};
    if (Bent) Bent->Points = {{0, 0}, {0.5f, 0.7f}, {1, 0}, {1.5f, 0.7f}, {2, 0.7f}, {2, 0}};
    if (Fog) Cover(*Fog);
  }

  static void Cover(TileMap& fog) {
    const auto tile = std::make_shared<Tile>();
    SpriteRef::FromText("Sheet/fog", tile->Sprite);
    std::vector<TileCell> cells, seen;
    for (int y = 0; y < 4; ++y)
      for (int x = 0; x < 5; ++x) cells.push_back({x, y});
    fog.Set(cells, std::vector<std::shared_ptr<Tile>>(cells.size(), tile));
    // Five of the 20 cells are taken out again, which leaves holes and a missing corner.
    fog.Remove(std::vector<TileCell>{{1, 1}, {2, 1}, {2, 2}, {3, 2}, {4, 0}});
  }

  void OnFrame() override {
    for (size_t i = 0; i < Trails.size(); ++i) {
      // A round takes 1.2 s at 300 degrees a second, and the second trail runs half a round behind
      // or ahead.
      const float turn = static_cast<float>(Time::Now()) * 300 + 180 * static_cast<float>(i);
      Trails[i]->Host().LocalPosition(Rotate({0.8f, 0}, turn) * Vec2(1, 0.6f));
    }
  }
};

}  // namespace

COMPONENT(Showing);

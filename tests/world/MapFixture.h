#pragma once

#include "combat/objects/MinimapCamera.h"
#include "flow/world/WorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "tests/play/WorldFixture.h"
#include "tools/play/Arena.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"

// The real game, for tests of maps: its own, or one that the test writes down.
class MapFixture : public WorldFixture {
 protected:
  static constexpr std::string_view BurrID = "M10001";

  // Foes would only get in the way.
  void Enter(std::string_view mapID, Vec2 at) {
    Run("taught");
    Game.Enter(mapID, at);
    CharManager::ClearAllEnemys();
  }

  // A field of grass without a border, to which a test adds what it is about.
  static MapData Field(int wide, int high) {
    MapData field{.ID = "Field", .W = wide, .H = high};
    field.Tiles.assign(static_cast<size_t>(wide * high), MapData::Load(Weir)->Tiles.front());
    return field;
  }

  // The squad stands in the middle of it afterwards.
  void Build(MapData data) {
    if (!WorldMain::IsValid()) Enter(Mill, {});
    CharManager::ClearAllEnemys();
    BgManager::ClearObj();
    Map().LoadMap(std::make_shared<MapData>(std::move(data)));
    BaseChar::SetMoveRect(BgManager::RECT_MOVE());
    CameraFollow::Inst().UpdateMinMax(BgManager::RECT_CAM());
    MinimapCamera::UpdateMinMax();
    Map().SetUpdate(true);
    Run("at 0,0");
  }

  static MapItemData Item(std::string_view id, Vec2 at) { return {.ID = std::string(id), .Pos = Place::Write(at)}; }
  static MapBlockData Block(const Rect& area) {
    return {Place::Write(area.Min()),
            {"(0, 0)", Place::Write({area.width, 0}), Place::Write(area.Size()), Place::Write({0, area.height})}};
  }
};

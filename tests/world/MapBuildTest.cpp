/*
 * Builds maps, real ones and small ones written down by the tests, and checks the result: the
 * rectangles for the ground, for moving and for the camera, the walls and gates, what clearing
 * removes, what is active near the camera and where monsters appear. A test usually describes a
 * Field, passes it to Build and reads the finished map from BgManager. Sizes that the build uses,
 * such as that of the path nodes, have to be set before it.
 */
#include "engine/device/Screen.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "presentation/camera/CameraUtil.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "tests/world/MapFixture.h"
#include "world/gates/Gate.h"
#include "world/ground/BgFrame.h"
#include "world/ground/BgTile.h"
#include "world/props/BgItem.h"
#include "world/props/Building.h"

namespace {

using MapBuild = MapFixture;

// Compares both corners at once: the sum of their distances from the expected ones has to stay
// below 0.001.
void ExpectBetween(const Rect& rect, Vec2 lower, Vec2 upper) {
  EXPECT_LT((rect.Min() - lower).Length() + (rect.Max() - upper).Length(), 0.001f)
      << rect.x << ", " << rect.y << " to " << rect.Max().x << ", " << rect.Max().y;
}

int SolidObstacles() {
  int count = 0;
  Obstacle::All().ForEachNear(Rect::Around({}, {500, 500}), PathGrid::Solid, [&](Collider&) { return ++count; });
  return count;
}

TEST_F(MapBuild, AFieldIsMeasuredByItsTilesAndItsBorder) {
  Enter(Mill, {});
  // A tile is 18 by 15, so 3 by 2 tiles around the origin reach from -27,-15 to 27,15. The area
  // for moving is 1 smaller on each side.
  MapData field = Field(3, 2);
  field.Tiles[1].clear();
  field.Tiles.pop_back();
  field.FrameBoard = "(3, 2, 3, 4)";
  Map().PathFinderNodeSize = 1;
  Build(field);
  ExpectBetween(BgManager::RECT(), {-27, -15}, {27, 15});
  ExpectBetween(BgManager::RECT_MOVE(), {-26, -14}, {26, 14});
  ExpectBetween(Rect::Between(Map().Pathfinder->Nearest({-99, -99}).At, Map().Pathfinder->Nearest({99, 99}).At),
                {-23.5f, -11.5f}, {23.5f, 11.5f});
  ASSERT_EQ(Map().BgTiles.size(), 4u) << "an empty and a missing id are holes";
  // The second tile is a hole, so entry 1 is the third tile of the lowest row, from 9 to 27.
  ExpectBetween(Map().BgTiles[1]->Rect, {9, -15}, {27, 0});
  EXPECT_EQ(Map().BgTiles[1]->TileRects[0].Area.Center(), Vec2(12, -2.5f));

  // The board given above takes effect only with a frame group. Its numbers widen the ground to
  // the left, bottom, right and top: -27 - 3 = -30, -15 - 2 = -17, 27 + 3 = 30 and 15 + 4 = 19.
  field.FrameGroup = "any";
  Build(field);
  ExpectBetween(BgManager::RECT(), {-30, -17}, {30, 19});
  ExpectBetween(Map().BgTileRect, {-27, -15}, {27, 15});
  ExpectBetween(BgManager::RECT_CAM(), {-29, -16}, {29, 18});
  EXPECT_EQ(Map().Frame->Cols.size(), 4u);
}

TEST_F(MapBuild, ARoomIsMeasuredByItsFloorAndBelongsToTheZoneOutside) {
  Enter(Weir, {0, 3});
  Run("move Zone_X12Y15_Mill");
  ExpectBetween(BgManager::RECT(), {-11.59f, -5.04f}, {11.59f, 6.4f});
  ExpectBetween(BgManager::RECT_MOVE(), {-10.6f, -4}, {10.6f, 4});
  // In a room the camera may go 2 beyond the floor on each side, whereas on the framed field it
  // stays 1 inside.
  ExpectBetween(BgManager::RECT_CAM(), {-13.59f, -7.04f}, {13.59f, 8.4f});
  EXPECT_EQ(Map().ZoneID(), "X12Y15");
  EXPECT_FALSE(Map().ChangedZone);

  Vec3 exit;
  EXPECT_TRUE(Map().TryGetExitPos(exit));
  // The way out of a room is the place to which the gate outside links. Outside there is no such
  // place, and the call returns false.
  EXPECT_EQ(exit, Map().FindGate(Weir)->LinkPos());
  Run("move Zone_X12Y15");
  EXPECT_FALSE(Map().TryGetExitPos(exit));
  EXPECT_TRUE(Map().FindGate(Mill)->IsBuildingGate);
  EXPECT_TRUE(Map().PointIsValid(CharManager::LeaderPos()));
}

TEST_F(MapBuild, TheBorderIsOpenOnlyAtItsBridges) {
  Enter(Weir, {});
  const auto isWalled = [](Vec2 point) {
    return std::ranges::any_of(Map().Frame->Cols, [&](const Obstacle* wall) { return wall->Contains(point); });
  };
  ASSERT_EQ(Map().Gates.size(), 4u);
  for (const Gate* const gate : Map().Gates) {
    const Vec2 at = gate->Trans().Position();
    // Points away from the middle along the axis on which the gate lies farther out. For a gate on
    // the right it is (1, 0), and swapping its parts gives (0, 1), so the points 4 above and below
    // the bridge must be walled.
    const Vec2 out = std::abs(at.x) > std::abs(at.y) ? Vec2(at.x, 0).Normalized() : Vec2(0, at.y).Normalized();
    EXPECT_FALSE(isWalled(at + out * 3)) << gate->LinkMapID;
    for (const float beside : {-4.f, 4.f}) EXPECT_TRUE(isWalled(at + out * 3 + Vec2(out.y, out.x) * beside));
  }
}

TEST_F(MapBuild, ClearingLeavesNothingBehindAndTheSameMapComesBack) {
  Enter(Weir, {});
  const auto build = [](std::string_view mapID) {
    CharManager::ClearAllEnemys();
    BgManager::ClearObj();
    // The second call finds nothing to clear and must do no harm.
    BgManager::ClearObj();
    EXPECT_EQ(SolidObstacles(), 0);
    for (const Object* const node : BgManager::Node()->Children())
      EXPECT_TRUE(node->Children().empty()) << node->Name();
    Map().LoadMap(MapData::Load(mapID));
    return std::array{Map().BgObjs.size(), Map().AllCols.size(), static_cast<size_t>(SolidObstacles())};
  };
  const auto first = build(Weir);
  // A weak pointer doesn't keep the collection loaded, so it shows whether anything else still
  // does.
  const std::weak_ptr ground = SpriteCollectionManager::Inst().Find("GroundMeadow");
  EXPECT_EQ(build(Weir), first);
  EXPECT_FALSE(ground.expired()) << "what both maps show isn't loaded twice";
  // The earlier rebuild of the same map came within one frame and kept the collection. Here
  // another map is built and a frame passes, after which it must be gone.
  build(Mill);
  Game.Frames(1);
  EXPECT_TRUE(ground.expired()) << "nothing in the pool holds on to it";
  EXPECT_EQ(build(Weir), first);
}

TEST_F(MapBuild, AStepwiseBuildTakesAFrameForEachReport) {
  Enter(Mill, {});
  MapData field = Field(1, 1);
  field.Obj_G.assign(40, Item("glow", {}));
  // The same 40 items take about 20 frames at the high setting and 10 at the low one, where fewer
  // reports are made.
  for (const auto& [spec, reports] : {std::pair{eSpec::HIGH, 20}, {eSpec::LOW, 10}}) {
    USER::Option().Spec = spec;
    BgManager::ClearObj();
    const RoutineHandle build = Map().StartRoutine(Map().LoadMap_(std::make_shared<MapData>(field)));
    int frames = 0;
    for (; build.Running(); ++frames) Game.Frames(1);
    EXPECT_NEAR(frames, reports, 1);
    // After the build the camera has to show some layers again.
    EXPECT_NE(Layers::Mask(CameraUtil::Main()->Sees), 0u);
  }
}

TEST_F(MapBuild, OnlyWhatIsNearIsActiveAndAScreenshotShowsAll) {
  Run("taught");
  Game.Enter(HullField, {-50, 0});
  const auto expectCulled = [] {
    int wrong = 0;
    for (const BgItem* const item : Map().BgObjs) {
      const float distance = (item->Trans().Position() - Map().MinimapCamRect.Center()).Length();
      // Active things may be up to 25 away and inactive ones no nearer than 24. What lies between
      // may be either, which leaves room for movement since the last update.
      wrong += item->Trans().Active() ? distance > 25 : distance < 24;
    }
    EXPECT_EQ(wrong, 0);
  };
  expectCulled();
  for (const BaseChar* const character : CharManager::Inst().CharList)
    EXPECT_EQ(character->Trans().Active(), Map().MinimapCamRect.Contains(character->Trans().Position()));

  CharManager::ClearAllEnemys();
  Game.Stick({1, 0});
  Game.Pass(2);
  expectCulled();
  Game.Stick({});

  Map().MakeScreenShot(true, {});
  EXPECT_TRUE(std::ranges::all_of(Map().BgObjs, [](const BgItem* item) { return item->Trans().Active(); }));
  EXPECT_EQ(Map().ScreenShotCam->TargetSize(), Vec2(2048, 810));
  // Culling returns over several frames after the picture, so the test lets FrameMax of them pass
  // and one more.
  Game.Frames(1 + Map().FrameMax());
  expectCulled();
}

TEST_F(MapBuild, WhomAWideScreenShowsIsThereThoughTheMinimapEndsBefore) {
  Build(Field(3, 1));
  Screen::Size(2400, 720);
  Run("at -26,0");
  CameraFollow::ForceUpdate();
  // AddFoe takes a place relative to the arena's middle, so subtracting the middle gives a place
  // on the map.
  BaseChar& foe = Arena::AddFoe(BurrID, Vec2(-5, 0) - Arena::Middle, false);
  Game.Frames(2);
  ASSERT_TRUE(CameraUtil::MainRect().Contains(foe.Trans().Position()));
  Map().CheckCameraMob(&foe);
  EXPECT_TRUE(foe.Trans().Active());
  foe.SetPos({20, 0});
  Map().CheckCameraMob(&foe);
  EXPECT_FALSE(foe.Trans().Active());
}

TEST_F(MapBuild, PlacesAreFoundOutsideObstaclesEvenWhereTheViewCoversEveryTile) {
  Enter(Mill, {});
  MapData field = Field(1, 1);
  // The block covers the field from x = 1 to its right edge. With a radius of 0.5 the nearest free
  // place to 2,0 is therefore x = 1 - 0.5 = 0.5.
  field.Blocks = {Block({1, -8, 8, 16})};
  Map().PathFinderNodeSize = 1;
  Build(field);
  EXPECT_FALSE(Map().PointIsValid({2, 0}));
  EXPECT_EQ(Map().GetValidPoint({2, 0}, 0.5f), Vec2(0.5f, 0));
  Vec3 nearest;
  EXPECT_TRUE(Map().GetNearest({2.5f, 0}, 0.5f, nearest));
  EXPECT_EQ(nearest, Vec3(0, 0));
  // The places are random, so one try would prove little. The second call must stay in the first
  // area, x from -8 to -2, but out of the second, which begins at -4.
  for (int i = 0; i < 50; ++i) {
    EXPECT_LT(Map().GetRandTilePos().x, 0.3f);
    EXPECT_LE(Map().GetRandPos({-8, -1, 6, 2}, {-4, -5, 10, 10}).x, -4);
  }
}

TEST_F(MapBuild, MonstersComeOutOfSightAndComeBackAsTheyWereLeft) {
  Enter(Mill, {});
  MapData field = Field(3, 3);
  // This first build moves the squad and the camera to the middle, so that the view can be
  // measured before the group is placed by it.
  Build(field);
  // The view covers all of the area but a strip, which the first monster fills.
  const Rect view = CameraUtil::MainRect();
  ZoneMobSpawnData& group = field.SpawnMobs.emplace_back();
  group.Place(view.Max() - Vec2(1.5f, 3), {4, 4});
  group.Objs = {{std::string(BurrID), 6}};
  Build(field);
  std::vector<BaseChar*> foes = CharManager::Inst().Find<BaseChar>(view.Max(), 7);
  // The search covers all characters, the leader included.
  std::erase(foes, &Leader());
  ASSERT_EQ(foes.size(), 6u);
  for (const BaseChar* const foe : foes) EXPECT_FALSE(view.Contains(foe->Trans().Position()));

  const auto record = [](int index) { return USER::Data().World.GetMob("Field", 0, 0, index, {}, {}, true); };
  CharManager::ClearAllEnemys();
  // Five of the six records die and the first keeps its changed health and place. The next build
  // reads these records, so just one monster returns, as it was left.
  for (int index = 1; index < 6; ++index) record(index)->OnDie();
  record(0)->HP = 37;
  record(0)->SetPos({9, 4});
  Build(field);
  const std::vector<EnemyChar*> back = CharManager::Inst().Find<EnemyChar>({}, 99);
  ASSERT_EQ(back.size(), 1u);
  EXPECT_EQ(back[0]->HP, 37);
  EXPECT_EQ(back[0]->Trans().Position(), Vec3(9, 4));
}

}  // namespace

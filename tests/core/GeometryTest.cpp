/*
 * Checks the helpers for angles, directions, areas, curves and meshes with values that can be
 * worked out by hand. Much of it pins down conventions that callers rely on: which way angles
 * turn, whether an edge belongs to an area, and what happens to degenerate input. The scene clock
 * is used just for the speed helpers, which read the length of the current frame.
 */
#include <gtest/gtest.h>

#include "core/math/Geometry.h"
#include "core/math/Mesh.h"
#include "engine/scene/Object.h"
#include "engine/scene/Time.h"

namespace {

void ExpectNear(Vec2 a, Vec2 b) {
  EXPECT_NEAR(a.x, b.x, 1e-4);
  EXPECT_NEAR(a.y, b.y, 1e-4);
}

template <class A, class B, class C>
concept Comparable = requires(A a, B b, C c) { Util::Compare(a, b, c); };
static_assert(Comparable<int, int, int> && Comparable<float, float, float> && !Comparable<float, int, int>);

TEST(Geometry, RangesOfIndexesAreOpenAndThoseOfFractionsClosed) {
  EXPECT_FALSE(Util::Compare(3, 0, 3));
  EXPECT_TRUE(Util::Compare(3.f, 0.f, 3.f));
  EXPECT_EQ(Util::AddCount(4, 6, 1), 5);
  // The sum wraps at the count: 5 + 1 reaches 6 and starts again at 0.
  EXPECT_EQ(Util::AddCount(5, 6, 1), 0);
}

TEST(Geometry, DirectionsTurnCounterClockwise) {
  EXPECT_FLOAT_EQ(Util::GetAngle({1, 0}, {0, 2}), 90);
  EXPECT_EQ(Util::GetAngle({-1, -1}, {}), 0);
  EXPECT_FLOAT_EQ(Util::GetAngle({0, 1}, {1, 0}), -90);
  EXPECT_FLOAT_EQ(Util::GetAngle({1, 0}, {-1, 0}), 180);
  // A half turn is +180 in either order, not -180.
  EXPECT_FLOAT_EQ(Util::GetAngle({-1, 0}, {1, 0}), 180);
  ExpectNear(Util::GetDir(-450), Util::GetDir(-90));
  // Angle 0 points up and grows counterclockwise, so 90 is left.
  ExpectNear(Util::GetDir(90), {-1, 0});
  // ContAngle runs the other way and stays positive: right to down is 90 here, while GetAngle
  // would give -90.
  EXPECT_FLOAT_EQ(Util::ContAngle({1, 0}, {0, -1}), 90);
  EXPECT_FLOAT_EQ(Util::ContAngle({0, 0, 1}, {-1, 0, 0}), 270);
  // Only the side along x counts. An x this close to zero gives no direction at all.
  EXPECT_EQ(Extension::NormalizeLR({0.000001f, 5, 5}), Vec3());
  EXPECT_EQ(Extension::NormalizeLR({-3, 5, 5}), Vec3(-1, 0));
}

TEST(Geometry, OffsetsKeepTheirUpwardSideWhenFacingLeft) {
  const Vec2 muzzle{2, 0.5f};
  ExpectNear(Extension::Rotate(muzzle, Vec2(1, 0)), {2, 0.5f});
  // A plain half turn would give (-2, -0.5), with the muzzle below the hand. Facing left mirrors
  // the offset instead, so its height stays 0.5.
  ExpectNear(Extension::Rotate(muzzle, Vec2(-1, 0)), {-2, 0.5f});
  ExpectNear(Extension::Rotate(muzzle, Vec2(0, 3)), {-0.5f, 2});
  ExpectNear(Extension::Rotate(muzzle, 90.f), {-0.5f, 2});

  Object& shot = Object::Create("shot");
  Extension::SetDir(shot, {0, 1}, {-1, 0}, false);
  // The third argument is the local direction that has to end up along the second one.
  ExpectNear(shot.World().Direction({-1, 0}), {0, 1});
  Extension::SetDir(shot, {0, 1}, {-1, 0}, true);
  ExpectNear(shot.World().Direction({-1, 0}), {0, 1});
  // The last argument mirrors the object, which shows as a negative determinant, without changing
  // where it points.
  EXPECT_LT(shot.World().Determinant(), 0);
  // This test has no scene fixture, so it destroys its object itself.
  shot.DestroyNow();
}

TEST(Geometry, StretchesMeetWithTheirEndsIncluded) {
  using Util::GetIntersectPoint;
  EXPECT_EQ(GetIntersectPoint({0, 0}, {2, 2}, {0, 2}, {2, 0}), Vec3(1, 1));
  EXPECT_EQ(GetIntersectPoint({0, 0}, {1, 0}, {1, 0}, {1, 5}), Vec3(1, 0));
  // Stretches on the same line overlap in more than one point, so there is no single answer.
  EXPECT_FALSE(GetIntersectPoint({0, 0}, {2, 0}, {1, 0}, {3, 0}));
  EXPECT_FALSE(GetIntersectPoint({0, 0}, {2, 0}, {0, 0}, {0, 2}));
  EXPECT_FALSE(GetIntersectPoint({0, 0}, {2, 0}, {3, -1}, {3, 1}));
  // CrossPoint extends both lines past their ends: the first stops at x 2 but is met at x 3. Only
  // parallel lines have no crossing.
  EXPECT_EQ(Util::CrossPoint({0, 0}, {2, 0}, {3, -1}, {3, 1}), Vec2(3, 0));
  EXPECT_FALSE(Util::CrossPoint({0, 0}, {2, 0}, {0, 1}, {2, 1}));
}

TEST(Geometry, AreasHoldWhatIsInside) {
  const Rect area{0, 0, 10, 5};
  EXPECT_EQ(Util::AdjustPos({3, 4, 7}, area, true), Vec3(3, 4, 7));
  // With the flag set, y 5 on the upper edge counts as outside. Clamping leaves x and y as they
  // are, but z drops from 7 to 0. Without the flag z is kept.
  EXPECT_EQ(Util::AdjustPos({3, 5, 7}, area, true), Vec3(3, 5, 0));
  EXPECT_EQ(Util::AdjustPos({-3, 9, 7}, area, false), Vec3(0, 5, 7));
  EXPECT_TRUE(Extension::Include(area, area));
  // Areas that merely touch don't intersect, although IsInRect below counts the corner as inside.
  EXPECT_FALSE(Extension::Intersect(area, {10, 0, 5, 5}));
  EXPECT_TRUE(Util::IsInRect(area, {10, 5}));
  EXPECT_TRUE(Util::IsInArc({}, {0, 2}, {0, 1}, 3, 20));
  // The distance of 2.83 is within 3, but the point lies 45 degrees off the direction. The next
  // one fails because a distance equal to the radius is already outside.
  EXPECT_FALSE(Util::IsInArc({}, {2, 2}, {0, 1}, 3, 20));
  EXPECT_FALSE(Util::IsInArc({}, {0, 3}, {0, 1}, 3, 20));

  EXPECT_EQ(Extension::GetRect(std::vector<Vec2>{{0.5f, 0.5f}}), (Rect{0.5f, 0.5f, 0, 0}));
  EXPECT_EQ(Extension::GetRect(std::vector<Vec2>{{2, 2}}), (Rect{1, 1, 1, 1}));

  const std::vector<Bounds> boxes{Rect{0, 0, 2, 2}, Rect{4, -1, 1, 1}};
  EXPECT_EQ(Util::SumBounds(boxes).Flat(), (Rect{0, -1, 5, 3}));
  EXPECT_EQ(Util::SumBounds({}), Bounds());
  EXPECT_TRUE(Util::IsInBounds(boxes, {5, 0}));
  // The point lies within the sum of the boxes but in neither of them.
  EXPECT_FALSE(Util::IsInBounds(boxes, {3, 0}));
}

TEST(Geometry, ValuesMoveAlongTheirCurves) {
  // At t = 0.25 the three curves are 3t² - 2t³, 1 - (1 - t)² and t².
  EXPECT_FLOAT_EQ(Util::Curve.At(0.25f), 0.15625f);
  EXPECT_FLOAT_EQ(Util::UpCurve.At(0.25f), 0.4375f);
  EXPECT_FLOAT_EQ(Util::UnderCurve.At(0.25f), 0.0625f);
  EXPECT_EQ(Util::BezierCurve(0.5f, {0, 0}, {2, 4}, {4, 0}), Vec3(2, 2));
  EXPECT_EQ(Util::BezierCurve(0.5f, {0, 0}, {0, 4}, {4, 4}, {4, 0}), Vec3(2, 3));
  EXPECT_EQ(Util::Lerp(0, 100, 0.5), 50);
  EXPECT_EQ(Util::Lerp(0, 100, 1.5), 100);
  // Whole numbers lose their fraction: 1.5 becomes 1.
  EXPECT_EQ(Util::Lerp(0, 3, 0.5), 1);

  Time::Reset();
  Time::Advance(0.1);
  EXPECT_FLOAT_EQ(Util::IncrementSpeed(0, 1, 4), 0.4f);
  // A step of 20 * 0.1 = 2 would overshoot, so it stops at the target.
  EXPECT_EQ(Util::IncrementTowards(0, 1, 20), 1);
  EXPECT_EQ(Util::IncrementTowards(0, -1, 20), -1);
}

TEST(Geometry, MeshesAreMappedAndTurnedInsideOut) {
  Mesh mesh{{{0, 0, 1}}, {{{{0.2f, 0.2f}, {0.6f, 0.4f}}}}, {{0, 1, 2, 2, 1, 3}}};
  Extension::SetUVs(mesh, 0, {0.5f, 0, 0.5f, 1});
  // The box around the old points, 0.2 to 0.6 by 0.2 to 0.4, is stretched over the given rect.
  EXPECT_EQ(mesh.Uvs[0], (std::vector<Vec2>{{0.5f, 0}, {1, 1}}));
  Extension::ReverseNormals(mesh);
  EXPECT_EQ(mesh.Normals[0], Vec3(0, 0, -1));
  // Swapping the first two indexes of each triangle reverses its winding, which has to match the
  // negated normals.
  EXPECT_EQ(mesh.Triangles[0], (std::vector{1, 0, 2, 1, 2, 3}));
}

}  // namespace

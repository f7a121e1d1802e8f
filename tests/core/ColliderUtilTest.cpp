/*
 * Checks how points are carried to the surface of a collider, how sprites pass their measures to
 * colliders and to the log, and how long an animation lasts. The tests share one host object, on
 * which each builds the components it needs. Obstacles and triggers go through the same function
 * but follow different rules for margins and for the shapes they support.
 */
#include <gmock/gmock.h>

#include <numbers>

#include "core/physics/ColliderUtil.h"
#include "core/physics/SpriteColliders.h"
#include "core/view/SpriteAnimator.h"
#include "engine/draw/Atlas.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

class ColliderUtilTest : public SceneTest {
 protected:
  Object& Host = Object::Create("host");
};

TEST_F(ColliderUtilTest, CarriesPointsOutOfObstacles) {
  constexpr float Diagonal = std::numbers::sqrt2_v<float> / 2;
  Host.Position(Vec2(10, 5));
  Obstacle& shape = Host.Add<Obstacle>();
  // The size is captured by value because the inner lambda runs later, in the loop, when the
  // parameter is gone.
  const auto box = [&](Vec2 size) { return [&shape, size] { shape.Box({}, size); }; };
  const auto circle = [&] { shape.Circle({}, 1); };
  const auto triangle = [&] { shape.Polygon({1, 0}, {{-1, -1}, {1, -1}, {1, 1}}); };
  // This changes the host's own angle and scale, which nothing sets back, so it has to be the last
  // case. The corners become (0, 0), (0, 4) and (-2, 4), and the point (-0.4, 3) is nearest to the
  // side at x 0.
  const auto turned = [&] {
    shape.Polygon({}, {{0, 0}, {2, 0}, {2, 1}});
    Host.LocalAngle(90);
    Host.LocalScale(2);
  };
  // To and Closest are offsets from the host at (10, 5). Far is how much further to go past the
  // surface in the direction of travel: with radius 1 and Far 0.5, a point inside the circle ends
  // at 1.5 and one outside ends at 0.5. Boxes add another 0.05 outward, so the same distances give
  // 1.55 and 0.55.
  const struct {
    const char* Name;
    std::function<void()> Shape;
    Vec2 To;
    float Far;
    Vec2 Closest;
  } cases[] = {
      {"middle of a flat box", box({2, 1}), {0, 0}, 0, {0, 0.55f}},
      {"middle of a square", box({2, 2}), {0, 0}, 0.5f, {0, 1.55f}},
      {"in a box, nearer to the left", box({2, 2}), {-0.8f, 0.5f}, 0, {-1.05f, 0.5f}},
      {"outside a box", box({2, 2}), {3, 0}, 0.5f, {0.55f, 0}},
      {"outside a circle", circle, {0, 3}, 0.5f, {0, 0.5f}},
      {"in a circle", circle, {0.5f, 0}, 0.5f, {1.5f, 0}},
      {"middle of a circle", circle, {0, 0}, 0, {0, 1}},
      {"in a triangle", triangle, {1.2f, 0}, 0, {1.1f, 0.1f}},
      {"outside a triangle", triangle, {0, 1}, 0.1f, {1 + 0.1f * Diagonal, -0.1f * Diagonal}},
      {"in a turned and larger one", turned, {-0.4f, 3}, 0, {0, 3}},
  };
  for (const auto& c : cases) {
    c.Shape();
    const auto closest = ColliderUtil::ClosestPointOnSurface(&shape, Vec2(10, 5) + c.To, c.Far);
    ASSERT_TRUE(closest);
    EXPECT_LT((*closest - Vec3(10, 5) - Vec3(c.Closest)).Length(), 1e-4f)
        << c.Name << ": " << closest->x - 10 << ", " << closest->y - 5;
  }
  shape.Capsule({}, 1, 2);
  // An obstacle that is a capsule has no answer, and neither has a null collider.
  EXPECT_FALSE(ColliderUtil::ClosestPointOnSurface(&shape, {}, 0));
  EXPECT_FALSE(ColliderUtil::ClosestPointOnSurface(static_cast<Obstacle*>(nullptr), {}, 0));
}

TEST_F(ColliderUtilTest, FindsTheOutlineOfTriggers) {
  Trigger& area = Host.Add<Trigger>();
  area.Box({1, 0}, {2, 1});
  // The box reaches from y -0.5 to 0.5. Triggers get no extra 0.05, so the point lands on the edge
  // itself.
  EXPECT_EQ(ColliderUtil::ClosestPointOnSurface(&area, {1.1f, 0.2f}, 0), Vec3(1.1f, 0.5f));
  area.Capsule({}, 1, 4);
  EXPECT_EQ(ColliderUtil::ClosestPointOnSurface(&area, {0.5f, 0.5f}, 0), Vec3(1, 0.5f));
  // Radius 1 and full height 4 put the tip at y 2.
  EXPECT_EQ(ColliderUtil::ClosestPointOnSurface(&area, {0, 9}, 0), Vec3(0, 2));
  area.Polygon({}, {{0, 0}, {1, 0}, {1, 1}});
  // The expected error has to be announced before the call that raises it.
  ExpectError("host has no ClosestPointOnSurface");
  EXPECT_FALSE(ColliderUtil::ClosestPointOnSurface(&area, {}, 0));
}

TEST_F(ColliderUtilTest, SpritesGiveTheirMeasures) {
  const auto atlas = Atlas::Add("Props@desktop", {{.Name = "crate", .Size = {180, 90}, .Pivot = {0, 0.5f}}});
  SpriteRenderer& sprite = Host.Add<SpriteRenderer>();
  sprite.Sprite = atlas->Find("crate");
  sprite.FlipX = true;
  Trigger& area = Host.Add<Trigger>();
  Util::UpdateSpriteBoxCollider(&sprite, &area);
  // 180 by 90 pixels are 2 by 1 units. The pivot on the left edge puts the centre at x 1, and
  // FlipX mirrors it to -1.
  EXPECT_EQ(area.Offset(), Vec2(-1, 0));
  EXPECT_EQ(area.Size(), Vec2(2, 1));
  EXPECT_EQ(Util::GetSpriteSize(&sprite), Vec3(2, 1));
  EXPECT_EQ(Util::GetSpriteSize(nullptr), Vec3());

  ConvertSpriteColliderData& convert = Host.Add<ConvertSpriteColliderData>();
  convert.Convert();
  EXPECT_THAT(Logged(), testing::HasSubstr("Collider == null"));
  Object& below = Object::Create("shape", &Host);
  below.Add<Obstacle>().Box({0.5f, 0}, {1, 0.254f});
  convert.Convert();
  // The sheet is logged without its "@desktop" ending, and 0.254 is cut to two decimals.
  EXPECT_THAT(Logged(), testing::HasSubstr("\ncrate\tProps\t(0.5, 0)&(1, 0.25)\n"));
  below.Add<Obstacle>().Polygon({}, {{0, 0}, {1.5f, 0}, {1, 1}});
  convert.Convert();
  // Once there is a polygon its corners are logged, even though the box is still there.
  EXPECT_THAT(Logged(), testing::HasSubstr("\ncrate\tProps\t(0.00, 0.00)&(1.50, 0.00)&(1.00, 1.00)\n"));
}

TEST_F(ColliderUtilTest, AnimatorsShowTheirClip) {
  const auto atlas = Atlas::Add("Frames", {{.Name = "a"}, {.Name = "b"}});
  SpriteRenderer& sprite = Host.Add<SpriteRenderer>();
  SpriteAnimator& anim = Host.Add<SpriteAnimator>();
  anim.Library = {{"blink", {atlas->Find("a"), atlas->Find("b")}, 10}};
  EXPECT_EQ(Util::GetSpriteAnimLength(&anim), 0);
  anim.Play("blink");
  // Two pictures at 10 per second last 0.2 seconds. Before Play there is no clip and the length is
  // 0.
  EXPECT_FLOAT_EQ(Util::GetSpriteAnimLength(&anim), 0.2f);
  Frames(2, 0.1);
  EXPECT_EQ(sprite.Sprite->Name, "b");
  Frames(2, 0.1);
  EXPECT_EQ(anim.CurrentClip(), nullptr);
}

}  // namespace

/*
 * Checks trails, lines, particles, tile maps and camera effects by what they show and by the
 * counts and bounds they report. Most tests set up an object, let frames pass or advance it by
 * hand, and look at single pixels. The view spans 10 units over 100 pixels, so a look at (50, 20)
 * sees the world at (5, 2). Where time matters, the object must be moved before the frame that is
 * to notice it.
 */
#include "engine/draw/Line.h"
#include "engine/draw/Particles.h"
#include "engine/draw/TileMap.h"
#include "engine/draw/Trail.h"
#include "tests/engine/draw/WorldFixture.h"

namespace {

using EffectsTest = WorldTest;

TEST_F(EffectsTest, TrailsBeginWhereTheirObjectIsFirstDrawn) {
  Object& object = Object::Create("shot");
  object.Position({1, 1});
  Trail& trail = object.Add<Trail>();
  trail.Life = 1;
  trail.StartWidth = trail.EndWidth = 1;
  trail.EndColor = {};
  object.Position({3, 5});  // as a pooled one is moved after it appeared
  Frames(1);
  object.Position({7, 5});
  Frames(1);
  EXPECT_EQ(Look(50, 50), "FFFFFF");
  // The middle of the way from (1, 1) to (3, 5), which a trail begun at the first place would
  // cross.
  EXPECT_EQ(Look(20, 30), "000000") << "no streak from where it was";
  Frames(12);
  EXPECT_EQ(Look(50, 50), "000000") << "its time is up";
  object.Position({7, 1});
  // Without this the move from (7, 5) would leave a streak through (7, 3), where the next look
  // falls.
  trail.StartAt({7, 1});
  Frames(1);
  EXPECT_EQ(Look(70, 30), "000000");
}

TEST_F(EffectsTest, LinesFollowTheirObjectOrStayInTheWorld) {
  Object& object = Object::Create("line");
  object.Position({0, 2});
  Line& line = object.Add<Line>();
  line.StartWidth = line.EndWidth = 1;
  line.StartColor = line.EndColor = Color::Hex(0x00FF00);
  line.Points = {{2, 0}, {8, 0}};
  EXPECT_EQ(Look(50, 20), "00FF00");
  Frames(1);
  line.InWorld = true;
  Frames(1);
  EXPECT_EQ(Look(50, 20), "000000");
  // In the world the same points lie at y = 0, and the width of 1 reaches up to 0.5, just over
  // this pixel at 0.2.
  EXPECT_EQ(Look(50, 2), "00FF00");
}

// The packer trims what is clear, and a shadow may hang over the picture's size.
TEST_F(EffectsTest, ALinePaintsWhatItsPictureKeeps) {
  Line& line = Object::Create("line").Add<Line>();
  line.StartWidth = line.EndWidth = 2;
  line.Points = {{0, 5}, {10, 5}};
  // The line runs over the whole view, and the sprite of size 8 is spread along it. When the left
  // half is kept, x from 0 to 5 is painted, so 3 is green and 7 is not.
  const auto paint = [&](const Rect& kept) {
    Sprite sprite = Block(Pixel(0x00FF00), 8);
    sprite.Kept = kept;
    line.Sprite = std::make_shared<const Sprite>(sprite);
    return Look(30, 50) + " " + Look(70, 50);
  };
  EXPECT_EQ(paint({0, 0, 4, 8}), "00FF00 000000");
  EXPECT_EQ(paint({4, 0, 4, 8}), "000000 00FF00");
  EXPECT_EQ(paint({-1, -1, 10, 10}), "00FF00 00FF00");
}

// Emission is thinned by the pool before an effect is first seen, and weather begins long before that.
TEST_F(EffectsTest, ParticlesCanBeSetAndAdvancedAtAnyTime) {
  Object& object = Object::Create("weather");
  // Inactive while it is set up, so that nothing is emitted before the halved numbers are in
  // place.
  object.Active(false);
  Particles& rain = object.Add<Particles>();
  Particles& below = Object::Create("splash", &object).Add<Particles>();
  for (Particles* const particles : {&rain, &below}) {
    particles->Rate = 40;
    particles->Life = {2, 2};
    particles->Bursts = {{0, 6}};
    particles->Duration = 1000;
  }
  rain.Rate /= 2;
  rain.Bursts[0].Count /= 2;
  object.Active(true);
  rain.Advance(1);
  // One second at a rate of 20 and a burst of 3 make 23. The child keeps its full 40 and 6, and
  // was advanced along with its parent.
  EXPECT_NEAR(static_cast<double>(rain.Count()), 23, 1);
  EXPECT_NEAR(static_cast<double>(below.Count()), 46, 1);
  rain.Advance(10);
  // With a life of 2, the rate of 20 holds 40 at a time; the burst is long gone.
  EXPECT_NEAR(static_cast<double>(rain.Count()), 40, 1) << "as many come as go";

  Time::Scale(0);
  Frames(5);
  EXPECT_NEAR(static_cast<double>(rain.Count()), 40, 1);
  Time::Scale(1);
  // Stopping ends the emission, also that of the child, and what is in the air lives out its time.
  rain.Stop();
  Frames(25);
  EXPECT_EQ(below.Count(), 0u);
  EXPECT_FALSE(rain.Playing());
  rain.Play();
  below.Advance(0.5f);
  // Clearing takes the particles away but does not stop the effect.
  below.Clear();
  EXPECT_EQ(below.Count(), 0u);
  EXPECT_TRUE(below.Playing());
}

TEST_F(EffectsTest, ParticlesLieWhereTheyFallAndWeatherFollowsTheView) {
  Particles& scraps = Object::Create("scraps").Add<Particles>();
  scraps.Rate = 0;
  scraps.Bursts = {{0, 3}};
  scraps.Life = {90, 90};
  scraps.Gravity = {0, -10};
  scraps.Falls = {0.5f, 0.5f};
  scraps.Advance(4);
  // Falls is a distance: all come to rest 0.5 below their start, though four seconds of this
  // gravity would carry them 80 units from rest.
  EXPECT_NEAR(scraps.Bounds().Center().y, -0.5f, 1e-5);
  EXPECT_NEAR(scraps.Bounds().height, 0, 1e-5);

  Particles& snow = Object::Create("snow").Add<Particles>();
  snow.Rate = 0;
  snow.Bursts = {{0, 50}};
  snow.Life = {90, 90};
  snow.Shape = eParticleShape::Box;
  snow.ShapeSize = {4, 2};
  snow.InWorld = snow.Wraps = true;
  snow.Advance(1);
  // Particles in the world would stay behind at the origin; wrapping brings them into the box
  // around the new place, 98 to 102 by 49 to 51.
  snow.Host().Position({100, 50});
  snow.Advance(1);
  const Rect seen = snow.Bounds();
  EXPECT_GE(seen.x, 98);
  EXPECT_LE(seen.Max().x, 102);
  EXPECT_GE(seen.y, 49);
  EXPECT_LE(seen.Max().y, 51);
  EXPECT_GT(seen.width, 3) << "as spread as before";
}

TEST_F(EffectsTest, TilesAreFoundByTheCellThatHoldsAPoint) {
  TileMap& map = Object::Create("fog").Add<TileMap>();
  map.CellSize = {2, 2};
  const auto tile = std::make_shared<Tile>();
  tile->Sprite = std::make_shared<const Sprite>(Block(Pixel(0x0000FF), 180));
  const TileCell cells[] = {{0, 0}, {1, 0}, {-3, 4}, {4, 4}};
  map.Set(cells, std::vector(std::size(cells), tile));
  // Cells are rounded down, not towards zero: -0.1 / 2 falls into cell -1. Likewise -4.1 belongs
  // to cell -3, while -4 already begins cell -2.
  EXPECT_EQ(map.CellAt({-0.1f, 3.9f}), (TileCell{-1, 1}));
  EXPECT_TRUE(map.Has(map.CellAt({-4.1f, 8})));
  EXPECT_FALSE(map.Has(map.CellAt({-4, 8})));
  EXPECT_FALSE(map.Has({100, -100}));
  EXPECT_EQ(Look(30, 10), "0000FF");
  EXPECT_EQ(Look(50, 10), "000000");

  // Removing a cell that holds no tile, such as (50, 50), does no harm.
  map.Remove(std::vector<TileCell>{{1, 0}, {50, 50}});
  EXPECT_EQ(Look(30, 10), "000000");
  const auto block = map.GetBlock({-3, 3}, 2, 2);
  // Row by row from the lowest, x first: the third entry is the cell (-3, 4).
  EXPECT_EQ(block, (std::vector<std::shared_ptr<Tile>>{nullptr, nullptr, tile, nullptr}));
  map.Clear();
  EXPECT_FALSE(map.Has({0, 0}));
}

TEST_F(EffectsTest, CamerasBlurAndColourTheirEdges) {
  Put(0xFFFFFF, {5, 5});
  Eye->Vignette = Color::Hex(0xFF0000);
  EXPECT_EQ(Look(50, 50), "FFFFFF");
  EXPECT_EQ(Look(99, 99).substr(2), "0000");
  // Colours compare as text, which works because the digits are of fixed length, capital, and red
  // comes first.
  EXPECT_GT(Look(99, 99), "D00000");
  Eye->Vignette.a = 0;
  EXPECT_EQ(Look(57, 50), "FFFFFF");
  EXPECT_EQ(Look(62, 50), "000000");
  Eye->Blur = true;
  // The block's edge lies between 57 and 62; the blur darkens the inner side and brightens the
  // outer, and does not reach the far corner.
  EXPECT_LT(Look(57, 50), "F00000");
  EXPECT_GT(Look(62, 50), "300000");
  EXPECT_EQ(Look(5, 5), "000000");
}

}  // namespace

/*
 * Checks what the world draws by reading single pixels of a real window. Blocks of plain colour
 * are laid over each other, one setting is changed, and the colour that comes out tells who won.
 * Look draws a new frame before it reads, so a change shows from the next Look on. With ten pixels
 * to a unit and y upwards, Look(65, 52) reads the map at (6.5, 5.2).
 */
#include "engine/draw/Darkness.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteMask.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "engine/ui/UiRoot.h"
#include "tests/engine/draw/WorldFixture.h"

namespace {

TEST_F(WorldTest, SortsByLayerThenOrderThenAge) {
  SpriteRenderer& red = Put(0xFF0000, {5, 5});
  SpriteRenderer& green = Put(0x00FF00, {5, 5});
  EXPECT_EQ(Look(50, 50), "00FF00") << "the younger one covers";
  red.Host().Active(false);
  red.Host().Active(true);
  EXPECT_EQ(Look(50, 50), "00FF00") << "hiding doesn't change the age";
  // Ending the life is what renews the age here, as the same hiding and showing above left it
  // alone. With equal orders red now counts as the younger.
  red.Host().Active(false);
  red.Host().EndLife();
  red.Host().Active(true);
  EXPECT_EQ(Look(50, 50), "FF0000") << "a new life does";
  green.SortingOrder = 1;
  EXPECT_EQ(Look(50, 50), "00FF00");
  red.SortingOrder = -1;
  EXPECT_EQ(Look(50, 50), "00FF00") << "an order below zero comes first";
  green.SortingOrder = -2;
  EXPECT_EQ(Look(50, 50), "FF0000");
  // The layer is compared before the order: red lies 4000000 behind in order and still covers,
  // being one layer up.
  red.SortingLayer = 1;
  green.SortingOrder = 2000000;
  red.SortingOrder = -2000000;
  EXPECT_EQ(Look(50, 50), "FF0000");
}

TEST_F(WorldTest, GroupsSortAsOneAndNest) {
  Object& outer = Object::Create("outer");
  Object& inner = Object::Create("inner", &outer);
  SortingGroup& outerGroup = outer.Add<SortingGroup>();
  SortingGroup& innerGroup = inner.Add<SortingGroup>();
  // Red's 100 counts within inner and green's 5 within outer. Against blue's 1 both stand for
  // outer's own order, which is still 0.
  Put(0xFF0000, {5, 5}, 100, &inner);
  Put(0x00FF00, {5, 5}, 5, &outer);
  SpriteRenderer& blue = Put(0x0000FF, {5, 5}, 1);
  EXPECT_EQ(Look(50, 50), "0000FF") << "orders within a group don't reach out of it";
  outerGroup.SortingOrder = 2;
  EXPECT_EQ(Look(50, 50), "00FF00");
  innerGroup.SortingOrder = 6;
  EXPECT_EQ(Look(50, 50), "FF0000");
  blue.SortingOrder = 4;
  // With outer off, three stand side by side in the world: inner at 6, green at 5, blue at 4. At 3
  // inner falls behind both.
  outerGroup.Enabled(false);
  EXPECT_EQ(Look(50, 50), "FF0000") << "the inner group now stands in the world by itself";
  innerGroup.SortingOrder = 3;
  EXPECT_EQ(Look(50, 50), "00FF00");
}

TEST_F(WorldTest, MasksCutWhatLiesBelowTheirObject) {
  Object& node = Object::Create("node");
  node.Position({5, 5});
  SpriteMask& mask = node.Add<SpriteMask>();
  // Leaves a strip from (3, 4.5) to (7, 5.5). At (6.5, 5.7) green is cut away and blue ends at x =
  // 6, so the background shows.
  mask.Size = {4, 1};
  Object& second = Object::Create("second", &node);
  Put(0xFF0000, {5, 5}, 0, &second);
  Put(0x0000FF, {5, 5}, 1);
  Put(0x00FF00, {6, 5}, 2, &second);
  EXPECT_EQ(Look(65, 52), "00FF00");
  EXPECT_EQ(Look(55, 57), "0000FF") << "the one outside the mask's tree is whole";
  EXPECT_EQ(Look(65, 57), "000000");
  second.Add<SpriteMask>().Hides = true;
  second.Get<SpriteMask>()->Size = {4, 4};
  second.Get<SpriteMask>()->Pivot = {1, 0.5f};  // hides what lies to its left
  // Moves red and green along by 1.5, so red would cover x = 6.3, but the hiding mask reaches from
  // 2.5 to 6.5. At 6.7 both masks let green through.
  second.Position({6.5f, 5});
  EXPECT_EQ(Look(63, 52), "000000");
  EXPECT_EQ(Look(67, 52), "00FF00");
}

TEST_F(WorldTest, CamerasPickByLayerAndTreeAndKeepTheirPlace) {
  Put(0xFF0000, {2, 2});
  SpriteRenderer& green = Put(0x00FF00, {8, 2});
  green.Host().Layer(3);
  Object& child = Object::Create("child", &green.Host());
  child.Layer(3);
  Put(0x0000FF, {8, 8}, 0, &child);

  Object& spot = Object::Create("spot");
  spot.Position({5, 5});
  Camera& camera = spot.Add<Camera>();
  camera.HalfHeight = 5;
  camera.ToTexture = true;
  camera.Background = Color(0, 0, 0, 0);
  Renderer::Draw();  // without a target it draws nowhere
  EXPECT_EQ(Hex(Window::Read().At(20, 79)), "FF0000");
  camera.Target = Texture::Target("map", 200, 200);
  const auto seen = [&](Vec2 at) {
    Renderer::Draw();
    const Vec2 pixel = camera.ToScreen(at);
    // The target has 20 pixels to a unit. ToScreen counts y from below and the picture's rows from
    // above, hence 199 minus y.
    return Hex(camera.Target->Read().At(static_cast<int>(pixel.x), 199 - static_cast<int>(pixel.y)));
  };
  camera.Sees = Layers::Only(3);
  EXPECT_EQ(seen({2, 2}), "00000000");
  EXPECT_EQ(seen({8, 2}), "00FF00");
  camera.Sees = Layers::Every;
  // Green is the parent of child and so outside its tree: the camera sees its layer but leaves it
  // out.
  camera.Only = &child;
  EXPECT_EQ(seen({8, 2}), "00000000");
  EXPECT_EQ(seen({8, 8}), "0000FF");

  child.DestroyNow();
  EXPECT_EQ(seen({8, 8}), "0000FF") << "what it showed is gone: it keeps the last picture";

  spot.Active(false);
  EXPECT_EQ(camera.ToScreen({5, 10}), Vec2(100, 200));
  EXPECT_EQ(camera.ToWorld({200, 100}), Vec2(10, 5));
  EXPECT_EQ(Camera::Main(), Eye);
  EXPECT_EQ(Eye->ToScreen({10, 5}), Vec2(100, 50));
}

TEST_F(WorldTest, DarknessIsThinnerAroundLightsAndEndsWithItsSheet) {
  Eye->Background = Color(1, 1, 1);
  Object& night = Object::Create("night");
  night.Position({5, 5});
  Darkness& darkness = night.Add<Darkness>();
  darkness.Sprite = std::make_shared<const Sprite>(Block(Pixel(0xFFFFFF), 720));
  // Over white, 0.6 of black leaves 0.4 of 255, which is 102 or hex 66.
  darkness.Tint = Color(0, 0, 0, 0.6f);
  EXPECT_EQ(Look(30, 70), "666666");

  darkness.Lights = {{Rect::Around({3, 7}, {3, 3}), 1}};
  EXPECT_EQ(Look(30, 70), "FFFFFF");
  EXPECT_EQ(Look(30, 30), "666666");
  // The sheet of 720 pixels is 8 units wide and ends at x = 9, so 9.5 stays bright without a
  // light.
  EXPECT_EQ(Look(95, 50), "FFFFFF");
}

TEST_F(WorldTest, OnlyWhatLiesBehindAWholeBackgroundIsLeftOut) {
  Put(0xFF0000, {5, 5});
  Object& lower = Object::Create("lower");
  lower.Add<UiRoot>();
  EXPECT_EQ(Look(50, 50), "FF0000");
  const int calls = Renderer::DrawCalls();

  Object& window = Object::Create("window");
  window.Add<UiRoot>().DrawOrder = 1;
  window.Add<UiImage>().Tint = Color::Hex(0x204060);
  EXPECT_EQ(Look(50, 50), "204060");
  // The window adds drawing of its own, yet the total falls, because the block behind it is
  // skipped.
  EXPECT_LT(Renderer::DrawCalls(), calls);
  window.Add<UiGroup>().Alpha = 0;
  EXPECT_EQ(Look(50, 50), "FF0000") << "it has faded";

  window.Get<UiGroup>()->Alpha = 1;
  lower.Add<UiImage>().Tint = Color::Hex(0x00FF00);
  EXPECT_EQ(Look(50, 50), "204060") << "the upper background counts";
  window.Active(false);
  EXPECT_EQ(Look(50, 50), "00FF00");
}

}  // namespace

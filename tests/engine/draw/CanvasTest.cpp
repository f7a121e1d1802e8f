/*
 * Checks the colours and shapes that a Canvas leaves in the window or in a texture. SetUp opens
 * the window and begins a canvas on black; a test adds its pictures, ends the canvas and then
 * reads single pixels. To draw anew within a test, the canvas has to be ended and begun again.
 * Clips and masks nest like brackets, and each narrows what is drawn until it is taken back.
 */
#include "engine/draw/Canvas.h"
#include "tests/Override.h"
#include "tests/engine/draw/Drawn.h"

namespace {

constexpr Color White;

// A canvas over 100 x 100 units, a pixel each.
class CanvasTest : public Drawn {
 protected:
  void SetUp() override {
    Drawn::SetUp();
    sharing_.emplace(Canvas::InSoftware, false);
    Canvas_.Begin({nullptr, {0, 0, 100, 100}, {0, 0, 100, 100}, Color::Hex(0x000000)});
  }
  static Affine To(float x, float y, float degrees = 0) { return Affine::Pose({x, y}, degrees, {1, 1}); }

  Canvas Canvas_;
  std::optional<Override<bool>> sharing_;  // as on a graphics card
};

TEST_F(CanvasTest, BlendsInTheOrderOfItsCallsAcrossManyTextures) {
  // Each Block has a texture of its own, so with the two below there are 14, which at eight a call
  // make two calls. The last of the pile, 11 * 0x100000, is the 0xB00000 seen at its edge.
  for (int i = 0; i < 12; ++i) Canvas_.Picture(Block(Pixel(0x100000u * i)), To(50, 50), 1, White);
  Canvas_.Picture(Block(Pixel(0x0000FF, 128)), To(52, 50), 1, White);
  Canvas_.Picture(Block(Pixel(0xFFFFFF)), To(20, 20), 1, Color::Hex(0xFF8000, 0.5f));
  Canvas_.End();
  EXPECT_EQ(At(46, 50), "B00000");
  // Half-clear blue over 0xB0: 176 * (1 - 128 / 255) is 88, or 0x58, with 0x80 of blue.
  EXPECT_EQ(At(50, 50), "580080");
  EXPECT_EQ(At(20, 20), "804000");
  EXPECT_EQ(At(2, 2), "000000");
  EXPECT_EQ(Canvas_.DrawCalls(), 2) << "eight textures share a call";
}

TEST_F(CanvasTest, EffectsChangeColourButNotShape) {
  const Sprite red = Block(Pixel(0xFF0000)), half = Block(Pixel(0xFF0000, 128));
  Canvas_.Picture(red, To(10, 10), 1, White, {eDrawEffect::Grey});
  Canvas_.Picture(red, To(30, 10), 1, White, {eDrawEffect::Grey, 0.5f});
  Canvas_.Picture(half, To(50, 10), 1, White, {eDrawEffect::Solid, 1, Color::Hex(0x00FF00)});
  Canvas_.Picture(red, To(70, 10), 1, White);
  Canvas_.End();
  // Red weighs 0.299 in the grey, and 0.299 * 255 is 76, or 0x4C; at half strength the result lies
  // midway between this and red.
  EXPECT_EQ(At(10, 10), "4C4C4C");
  EXPECT_EQ(At(30, 10), "A52626");
  // The solid colour keeps the picture's alpha of 128, so over black half of the green is left.
  EXPECT_EQ(At(50, 10), "008000");
  EXPECT_EQ(At(70, 10), "FF0000");
  EXPECT_EQ(Canvas_.DrawCalls(), 1);
}

TEST_F(CanvasTest, ClipsAndMasksNarrowEachOther) {
  const Sprite red = Block(Pixel(0xFF0000), 60), blue = Block(Pixel(0x0000FF), 20), green = Block(Pixel(0x00FF00), 40);
  Canvas_.Clip(To(50, 50, 45), {-20, -20, 40, 40});  // a diamond, 28 high
  Canvas_.Clip(To(0, 0), {0, 50, 100, 50});
  Canvas_.Picture(red, To(50, 50), 1, White);
  Canvas_.Unclip();
  Canvas_.Unclip();
  // The comma ends the canvas first, as the pixels are read from the finished window.
  EXPECT_EQ((Canvas_.End(), At(50, 52)), "FF0000");
  EXPECT_EQ(At(50, 48), "000000");
  EXPECT_EQ(At(36, 52), "FF0000");
  // This point lies in the box around the diamond but not in the diamond: it is 18 and 22 off the
  // centre, together more than the 28 of a corner.
  EXPECT_EQ(At(32, 72), "000000");

  Canvas_.Begin({nullptr, {0, 0, 100, 100}, {0, 0, 100, 100}, Color::Hex(0x000000)});
  Canvas_.Mask(green, To(50, 50), Rect::Around({}, {40, 40}), false);
  // The outer mask spans x from 30 to 70 and this one from 20 to 40, which leaves 30 to 40. The
  // next inner one leaves 60 to 70 in the same way. The masks' own pictures are not shown, so (50,
  // 50) stays black.
  Canvas_.Mask(blue, To(30, 50), Rect::Around({}, {20, 20}), false);
  Canvas_.Picture(red, To(50, 50), 1, White);
  Canvas_.Unmask();
  Canvas_.Mask(blue, To(70, 50), Rect::Around({}, {20, 20}), false);
  Canvas_.Picture(green, To(50, 50), 1, White);
  Canvas_.Unmask();
  Canvas_.Picture(blue, To(50, 30), 1, White);
  Canvas_.Unmask();
  Canvas_.Picture(blue, To(90, 90), 1, White);
  Canvas_.Clip(To(0, 0), {0, 0, 20, 20});
  Canvas_.Mask(blue, To(50, 50), Rect::Around({}, {20, 20}), false);  // nothing of it is left
  Canvas_.Picture(green, To(10, 10), 1, White);
  Canvas_.Unmask();
  Canvas_.Unclip();
  Canvas_.End();
  EXPECT_EQ(At(10, 10), "000000");
  EXPECT_EQ(At(35, 50), "FF0000");
  EXPECT_EQ(At(25, 50), "000000") << "outside the outer mask";
  EXPECT_EQ(At(50, 50), "000000") << "outside both inner masks";
  EXPECT_EQ(At(65, 50), "00FF00");
  EXPECT_EQ(At(50, 35), "0000FF");
  EXPECT_EQ(At(50, 25), "000000");
  EXPECT_EQ(At(90, 90), "0000FF");
}

TEST_F(CanvasTest, SlicesAndTilesKeepTheirPoints) {
  Image image(6, 6, Pixel(0x0000FF));
  for (int i = 0; i < 6; ++i) image.At(0, i) = image.At(i, 0) = Pixel(0xFF0000);  // left and upper edge
  Sprite sprite = Block(0, 6);
  sprite.Picture = Texture::From(image);
  sprite.Left = sprite.Top = 2;
  Canvas_.Sliced(sprite, To(0, 0), {10, 10, 30, 30}, 1, White);
  Canvas_.Tiled(sprite, To(0, 0), {50, 10, 15, 6}, 1, White);
  Canvas_.Stretched(sprite, To(0, 0), {10, 50, 60, 60}, White);
  Canvas_.End();
  // The sliced border keeps its size, so the red edge is one unit wide at 10 and gone at 12. Tiles
  // repeat every 6 units, at 50, 56 and 62, and the last is cut off at 65. Stretching by ten makes
  // the red edge ten units wide.
  const std::pair<Vec2, const char*> points[] = {{{10, 20}, "FF0000"}, {{12, 20}, "0000FF"}, {{20, 39}, "FF0000"},
                                                 {{20, 37}, "0000FF"}, {{39, 10}, "0000FF"}, {{50, 12}, "FF0000"},
                                                 {{56, 12}, "FF0000"}, {{62, 12}, "FF0000"}, {{64, 12}, "0000FF"},
                                                 {{65, 12}, "000000"}, {{14, 60}, "FF0000"}, {{30, 60}, "0000FF"}};
  for (const auto& [at, color] : points)
    EXPECT_EQ(At(static_cast<int>(at.x), static_cast<int>(at.y)), color) << at.x << ", " << at.y;
}

TEST_F(CanvasTest, DrawsIntoTexturesThatReadBackAndDrawUpright) {
  const auto target = Texture::Target("target", 40, 20);
  Canvas_.End();
  Canvas_.Begin({target, {0, 0, 40, 20}, {0, 0, 40, 20}, Color::Hex(0, 0)});
  Canvas_.Picture(Block(Pixel(0xFF8040), 10), To(5, 15), 1, Color().Alpha(0.5f));  // upper left
  Canvas_.End();
  const Image read = target->Read();
  // Rows of an image count from the top, and colours read back at full strength, not darkened by
  // their alpha.
  EXPECT_EQ(Hex(read.At(2, 2)), "FF804080");
  EXPECT_EQ(Hex(read.At(2, 18)), "00000000");
  EXPECT_EQ(Image::FromPng(read.ToPng())->Pixels, read.Pixels);

  Sprite sprite = Block(0, 40);
  sprite.Picture = target;
  Canvas_.Begin({nullptr, {0, 0, 100, 100}, {0, 0, 100, 100}, Color::Hex(0x0000FF)});
  Canvas_.Stretched(sprite, To(0, 0), {0, 0, 40, 20}, White);
  Canvas_.End();
  // Half of FF8040 is 80, 40 and 20; the blue behind adds 7F to the last, which makes 9F.
  EXPECT_EQ(At(2, 17), "80409F");
  EXPECT_EQ(At(2, 2), "0000FF");
}

}  // namespace

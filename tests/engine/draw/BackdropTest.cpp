/*
 * Checks that a Backdrop, which takes over other drawables and draws them in their place, looks
 * the same as they would alone. The fixture fills the world with blocks, and Journey takes
 * pictures along a fixed path of the camera. One journey before and one after the takeover give
 * pictures that can be compared one by one.
 */
#include "engine/draw/Backdrop.h"
#include "engine/draw/DrawList.h"
#include "tests/engine/draw/WorldFixture.h"

namespace {

class BackdropTest : public WorldTest {
 protected:
  // Overlapping blocks, some of them see-through, far beyond the view on all sides.
  void SetUp() override {
    WorldTest::SetUp();
    for (int i = 0; i < 400; ++i) {
      // Steps of 37 and 53 scatter the blocks without chance: x runs from -20 to 19.9 and y from
      // -15 to 14.9. Block 1, for example, lies at (-16.3, -9.7).
      const Vec2 at{static_cast<float>(i * 37 % 400) / 10 - 20, static_cast<float>(i * 53 % 300) / 10 - 15};
      // The remainder stays below 0xC0C0C0, so the sum is at most 0xE0F0FF and fits in 24 bits.
      SpriteRenderer& block = Put(0x203040u + static_cast<uint32_t>(i) * 0x050301u % 0xC0C0C0u, at, i % 7);
      block.Tint.a = i % 3 ? 1 : 0.5f;
    }
    Ground = &Object::Create("ground").Add<Backdrop>();
    Ground->PieceSize = 16;
  }

  void TakeOverAll() const {
    for (Drawable* const drawable : DrawList::AllInOrder())
      if (drawable != Ground) Ground->TakeOver(*drawable);
  }

  // The camera walks, jumps, zooms and comes back.
  std::vector<Image> Journey() const {
    std::vector<Image> pictures;
    const auto look = [&](Vec2 at, float halfHeight) {
      Eye->Host().Position(at);
      Eye->HalfHeight = halfHeight;
      Renderer::Draw();
      pictures.push_back(Window::Read());
    };
    for (int step = 0; step < 30; ++step) look(Vec2(12, 8) - Vec2(0.83f, 0.51f) * static_cast<float>(step), 5);
    // Views that repeat catch a picture that changes although the camera rests.
    for (const float halfHeight : {5.f, 10.f, 2.5f, 2.5f, 2.5f, 5.f, 5.f}) look({7.3f, -6.1f}, halfHeight);
    return pictures;
  }

  // A channel may be rounded once more.
  static int DifferentPixels(const Image& a, const Image& b) {
    int count = 0;
    // A pixel counts once, however many of its channels differ by more than 2; alpha is not
    // compared.
    for (size_t i = 0; i < a.Pixels.size(); ++i)
      count += std::ranges::any_of(std::array{0, 8, 16}, [&](int shift) {
        return std::abs(static_cast<int>(a.Pixels[i] >> shift & 255) - static_cast<int>(b.Pixels[i] >> shift & 255)) >
               2;
      });
    return count;
  }

  Backdrop* Ground = nullptr;
};

TEST_F(BackdropTest, ShowsWhatItTookOverWhereverTheCameraGoes) {
  const std::vector<Image> direct = Journey();
  TakeOverAll();
  const std::vector<Image> cached = Journey();
  for (size_t i = 0; i < direct.size(); ++i) EXPECT_EQ(DifferentPixels(direct[i], cached[i]), 0) << "picture " << i;
}

TEST_F(BackdropTest, KeepsWhatIsCulledAndGivesItBackWhenCleared) {
  SpriteRenderer& block = Put(0xFF0000, {5, 5}, 100);
  TakeOverAll();
  EXPECT_FALSE(block.Enabled());
  // The block is hidden at its own object, yet the ground goes on showing it.
  block.Host().Active(false);
  EXPECT_EQ(Look(50, 50), "FF0000");

  Ground->Clear();
  // Its flag is back, but its object is still inactive, so the red is gone.
  EXPECT_TRUE(block.Enabled());
  EXPECT_NE(Look(50, 50), "FF0000");
  Ground->TakeOver(Put(0x00FF00, {5, 5}));
  // What was taken over now sorts with the ground, so at 100 the green lies above the blocks,
  // whose orders end at 6.
  Ground->SortingOrder = 100;
  EXPECT_EQ(Look(50, 50), "00FF00");
}

}  // namespace

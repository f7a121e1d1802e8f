/*
 * Checks that a label looks the same after the shared pages of drawn letters were emptied and its
 * own letters had to be made again.
 */
#include "engine/draw/Window.h"
#include "engine/text/Face.h"
#include "engine/text/Font.h"
#include "engine/text/GlyphPages.h"
#include "engine/ui/Label.h"
#include "tests/engine/ui/UiFixture.h"

namespace {

class TextDrawTest : public UiTest {
 protected:
  void SetUp() override { ASSERT_TRUE(Window::Open("test", 1280, 720, false)); }
  void TearDown() override { Window::Close(); }

  static std::vector<uint32_t> Shown() {
    Frames(1);
    return Window::Read().Pixels;
  }
};

TEST_F(TextDrawTest, LettersStayWhenTheirPagesAreEmptied) {
  Label& label = Object::Create("label", &Root).Add<Label>();
  label.Text = "Field rifle";
  label.Outline = 1;
  const auto before = Shown();
  // Makes sure there are letters at all, as two empty pictures would be equal too.
  EXPECT_GT(std::ranges::count(before, ~0u), 50);

  const int revision = GlyphPages::Revision();
  const Face& face = Font::Find("Sans").FaceOf('M');
  const uint32_t letter = face.GlyphOf('M');
  // Each new size takes up more room until the pages are emptied and the revision changes.
  for (float size = 100; GlyphPages::Revision() == revision; size += 0.25f) {
    ASSERT_LT(size, 400);
    GlyphPages::Find(face, letter, size, 0, 0);
  }
  EXPECT_EQ(Shown(), before);
}

}  // namespace

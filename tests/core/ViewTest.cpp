/*
 * Checks the helpers between game code and the screen: layout size, camera views, picture sizes,
 * toggles and lists, labels, colours and tweens. Expected numbers follow from a window size set by
 * Window, which also refits the user interface, and from a layout designed for 1280 by 720.
 * Widgets are made under one root, so their rectangles are measured against that layout.
 */
#include "core/Hooks.h"
#include "core/view/Cameras.h"
#include "core/view/Colours.h"
#include "core/view/Labels.h"
#include "core/view/Layout.h"
#include "core/view/Textures.h"
#include "core/view/Tweens.h"
#include "engine/device/Screen.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiRoot.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"

namespace {

// Asks whether GetCameraRect can be called with these argument types. It keeps callers from
// swapping the number and the flag, which C++ would otherwise convert into each other without a
// word.
template <class A, class B>
concept Viewable = requires(const Camera* camera, A a, B b) { Util::GetCameraRect(camera, a, b); };
static_assert(Viewable<float, bool> && !Viewable<bool, float>);

class ViewTest : public SceneTest {
 protected:
  // The member root is built before this body runs, so it is among the roots that get fitted.
  ViewTest() { Window(1280, 720); }
  // The screen size is global and would otherwise leak into later tests.
  ~ViewTest() override { Screen::Size(1280, 720); }

  static void Window(int width, int height) {
    Screen::Size(width, height);
    // The roots take their measure from the screen, so the size has to be set first.
    UiRoot::FitAll();
  }
  template <class T>
  T& Make(Vec2 size = {100, 100}) {
    T& made = Object::Create("", &root).Add<T>();
    made.Area().SizeDelta(size);
    return made;
  }
  Object& root = Object::Create("root").Add<UiRoot>().Host();
};

TEST_F(ViewTest, TheLayoutGrowsOnOneSide) {
  // The layout keeps at least 1280 by 720 and grows along the side with room to spare. For 2400 by
  // 1080 the scale is 1080 / 720 = 1.5, so the width is 2400 / 1.5 = 1600. For 1366 by 768 it is
  // 1280.6, rounded to 1281. Used is the largest 16:9 area inside the window: 768 * 16 / 9 =
  // 1365.33.
  const struct {
    int Width, Height;
    Vec2 Layout, Used;
  } cases[] = {{2400, 1080, {1600, 720}, {1920, 1080}},
               {1024, 768, {1280, 960}, {1024, 576}},
               {1920, 1080, {1280, 720}, {1920, 1080}},
               {1366, 768, {1281, 720}, {1365.3334f, 768}}};
  for (const auto& c : cases) {
    Window(c.Width, c.Height);
    EXPECT_EQ(Util::GetScreenSize(), c.Layout) << c.Width;
    int w, h;
    Util::GetScreenPixel(w, h);
    EXPECT_EQ(Vec2(w, h), c.Layout);
    EXPECT_EQ(Util::GetUsedResolution(), c.Used);
  }
  Window(2400, 1080);
  // Half of what the 16:9 area leaves free: (2400 - 1920) / 2 = 240.
  EXPECT_EQ(Util::GetScreenOffset(), Vec2(240, 0));
  // Each axis is scaled on its own as a share of 1280 by 720: the full width becomes 2400, and
  // half the height 540.
  EXPECT_EQ(Extension::GetSizeByScreen({1280, 360}), Vec3(2400, 540));
  EXPECT_EQ(Util::ToScreenSize({1200, 540}, {1600, 720}), Vec2(800, 360));
}

TEST_F(ViewTest, CamerasTellWhatTheySee) {
  // Without a camera the answers are empty values, not a crash.
  EXPECT_EQ(Util::GetCameraBounds(nullptr, 1, 1), Bounds());
  EXPECT_EQ(Util::GetCameraRect(nullptr), Rect());
  EXPECT_EQ(Util::WorldToScreenPoint({1, 1}), Vec3());

  Camera& camera = Object::Create("camera").Add<Camera>();
  camera.Host().Position({10, 20});
  camera.HalfHeight = 5;
  Window(2000, 1000);
  // The view is 2 * 5 = 10 high and, in a window twice as wide as high, 20 wide. The factors 1.5
  // and 2 make that 30 by 20 around the camera.
  EXPECT_EQ(Util::GetCameraBounds(&camera, 1.5f, 2), Bounds({10, 20}, {30, 20}));
  EXPECT_EQ(Util::GetCameraRect(&camera), Rect(5, 15, 10, 10));
  // With the flag the corner lies a full size from the camera, at 10 - 10 and 20 - 10, instead of
  // half a size.
  EXPECT_EQ(Util::GetCameraRect(&camera, 1, true), Rect(0, 10, 10, 10));
  // The point is 5 above the camera, which is the top edge of the view, in the middle of the
  // width.
  EXPECT_EQ(Util::WorldToScreenPoint({10, 25}), Vec3(1000, 1000));
  EXPECT_EQ(Util::ScreenToWorldPoint(Vec3(0, 500)), Vec3(0, 20));

  const RawImage& map = Make<RawImage>({200, 100});
  // Image points count from the centre of the picture, so the top middle of a 200 by 100 map is
  // (0, 50).
  EXPECT_EQ(Extension::WorldToImagePoint(map, &camera, {10, 25}, {2000, 1000}), Vec2(0, 50));
  Util::SetCameraBlur(true);
  EXPECT_TRUE(Util::IsCameraBlur());
}

TEST_F(ViewTest, PicturesKeepTheirProportions) {
  UiImage& image = Make<UiImage>();
  const auto draw = [&](Vec2 size) { image.Sprite = SpriteRef(std::make_shared<const Sprite>(Sprite{.Size = size})); };
  draw({100, 50});
  // The longer side is brought to 40 and the other follows, whichever of the two it is.
  Extension::ClampSize(&image, 40, 40);
  EXPECT_EQ(image.Area().Size(), Vec2(40, 20));
  draw({50, 100});
  Extension::ClampSize(&image, 40, 40);
  EXPECT_EQ(image.Area().Size(), Vec2(20, 40));
  image.Area().Size({200, 100});
  // The proportions come from the rectangle, 200 by 100, and not from the 50 by 100 sprite. The
  // height sets the factor here, 80 / 100, so the width becomes 160 although 100 was given.
  Util::SetSpriteSize(&image, 100, 80);
  EXPECT_EQ(image.Area().Size(), Vec2(160, 80));

  // A stretched rectangle measures more than its graphic's own size.
  image.Area().Anchors({{0, 0}, {1, 0}});
  // The anchors span the width of the root, so -80 is a margin: 1280 - 80 = 1200 is the real
  // width.
  image.Area().SizeDelta({-80, 30});
  EXPECT_EQ(Extension::GetWidth(image.Area()), 1200);
  EXPECT_EQ(Extension::GetWidth(image), -80);
  Extension::SetHeight(image, 40);
  EXPECT_EQ(image.Area().SizeDelta(), Vec2(-80, 40));
  Extension::SetFlipX(image, true);
  // A second call must leave the scale at -1: the flip is set, not toggled.
  Extension::SetFlipX(image, true);
  EXPECT_EQ(image.Host().LocalScale().x, -1);
}

TEST_F(ViewTest, TogglesAndListsAnswerByIndex) {
  std::vector<Ref<Toggle>> toggles;
  for (int i = 0; i < 3; ++i) toggles.emplace_back(&Object::Create("", &root).Add<Toggle>());
  // Index 0 also stands for no toggle being on; Selected tells the two cases apart, as it gives
  // null.
  EXPECT_EQ(Extension::SelectedIndex(toggles), 0);
  EXPECT_EQ(Extension::Selected(toggles), nullptr);
  Extension::SetOn(toggles, 2);
  // There is no toggle 3, so the choice of 2 has to stay.
  Extension::SetOn(toggles, 3);
  EXPECT_EQ(Extension::SelectedIndex(toggles), 2);

  Object& list = Object::Create("", &root);
  list.Add<UiRect>().SizeDelta({100, 100});
  Object& content = Object::Create("", &list);
  content.Add<UiRect>().SizeDelta({100, 300});
  ScrollView& view = list.Add<ScrollView>();
  view.Content = content.Get<UiRect>();
  // The amount counts from the top, while the view's position is 1 at the top: 1 - 0.25 = 0.75.
  // The content is higher than the list, so there is something to scroll. Amounts above 1 stop at
  // the bottom.
  Extension::SetAmount(view, 0.25f);
  EXPECT_FLOAT_EQ(view.VerticalPosition(), 0.75f);
  Extension::SetAmount(view, 1.5f);
  EXPECT_FLOAT_EQ(view.VerticalPosition(), 0);
}

TEST_F(ViewTest, LabelsTakeTheRoomOfTheirText) {
  Label& label = Make<Label>({20, 20});
  label.Text = "one two three";
  Util::UpdateResizeFreelyLabel(&label, 1000, true);
  EXPECT_FLOAT_EQ(label.Area().Size().x, label.PreferredWidth());
  EXPECT_EQ(Util::GetLabelLine(&label), 1);
  const float line = label.Area().Size().y;
  // Room for 60% of the line forces a break, so the label gets two lines and about twice the
  // height.
  Util::UpdateResizeFreelyLabel(&label, label.PreferredWidth() * 0.6f, true);
  EXPECT_EQ(Extension::GetLineStrings(label).size(), 2u);
  EXPECT_NEAR(label.Area().Size().y, 2 * line, 1);
  EXPECT_EQ(Util::GetLabelLine(nullptr), 1);
}

TEST_F(ViewTest, TextsWrapByWordOrLetter) {
  const Label& label = Make<Label>();
  const auto width = [&](std::string_view text) { return static_cast<float>(Extension::GetTextWidth(label, text)); };
  // The 2 is slack, so that measuring and wrapping do not disagree on a text that just fits.
  const float room = width("one two") + 2;
  using Parts = std::array<std::string, 2>;
  // The last argument limits the lines of the first part, and what is left goes to the second
  // part; 0 sets no limit. Each word comes back with a space after it.
  EXPECT_EQ(Util::WrapText(label, "one two three", room, 0), (Parts{"one two \nthree ", ""}));
  EXPECT_EQ(Util::WrapText(label, "one two three", room, 1), (Parts{"one two ", "three "}));
  EXPECT_EQ(Util::WrapText(label, "one\ntwo", 1000, 1), (Parts{"one ", "two "}));
  // A word wider than the room is not split; it moves to a new line, even when it is the first.
  EXPECT_EQ(Util::WrapText(label, "one", 1, 0), (Parts{"\none ", ""}));

  const Override thai(Hooks::Language, [] { return eLanguage::THA; });
  // Thai wraps between letters. A tag in brackets stays whole and takes no room, so "ab[tag]" fits
  // the width of "ab", and the bracket that is never closed is dropped with its text.
  EXPECT_EQ(Util::WrapText(label, "ab[tag]cd[x", width("ab") + 1, 0), (Parts{"ab[tag]\ncd", ""}));
}

TEST_F(ViewTest, ColoursAndLooksChangeByName) {
  UiImage& image = Make<UiImage>();
  Graphic& graphic = image;
  // The overload is chosen by the pointer's static type: as a Graphic the picture keeps its alpha,
  // as a UiImage it changes.
  Util::SetAlpha(&graphic, 0);
  EXPECT_EQ(image.Tint.a, 1);
  Util::SetAlpha(&image, 0);
  EXPECT_EQ(image.Tint.a, 0);
  Util::SetGrayScale(&image, 0.5f);
  EXPECT_EQ(image.Effect.Kind, eDrawEffect::Grey);
  EXPECT_EQ(image.Effect.Amount, 0.5f);
  // The image wears the grey look, so an amount set under another look's name leaves it at 0.5.
  Util::SetGrayScale("UI/OnlyColor", &image, 0.7f);
  EXPECT_EQ(image.Effect.Amount, 0.5f);
  Util::SetOnlyColor(&image, Util::ConvertColor(255, 0, 0, 255));
  EXPECT_EQ(image.Effect.Paint, Color(1, 0, 0, 1));
  // 768 * 512 pixels of 4 bytes are 1572864 bytes, which is 1.5 times 1024 * 1024.
  EXPECT_EQ(Extension::GetMB(*Util::CreateTexture(768, 512, 0, eWrapMode::Clamp, eFilterMode::Point)), 1.5f);
}

TEST_F(ViewTest, TweensStartAtOnceAndTellTheirEnd) {
  UiImage& image = Make<UiImage>();
  bool ended = false;
  // Game time stands still, yet the tween below runs to its end, as its flag makes it independent
  // of the time scale.
  Time::Scale(0);
  Util::PlayTweenAlpha(&image, 0, 0.5f, 0.2f, 0.1f, true, [&] { ended = true; });
  // The start value is applied by the call itself, without waiting for the delay or a frame.
  EXPECT_EQ(image.Tint.a, 0);
  Frames(5);
  EXPECT_EQ(image.Tint.a, 0.5f);
  EXPECT_TRUE(ended);

  // The next tween has no such flag and needs game time to run again.
  Time::Scale(1);
  Util::PlayTweenScale(&image.Host(), {}, {1, 1, 1}, 0.4f, 0, eEase::InQuint);
  Frames(2);
  EXPECT_NEAR(image.Host().LocalScale().x, 0.5f, 0.01f);
  EXPECT_FALSE(Util::PlayUITweenPosition(nullptr, {}, {1, 1}, 1, false, eEase::Linear).Running());
}

}  // namespace

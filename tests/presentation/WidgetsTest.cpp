/*
 * Tests the small building blocks of windows: fill buttons, timers, the fade over the screen,
 * number texts, dots, sliders, item counts and pictures that depend on the language. Make parses a
 * piece of markup into a widget under the UI root; the test then sets it going, steps frames where
 * time matters and reads labels, tints and activity. What widgets ask of the game, such as the
 * language or an item's count, is answered by hook overrides held for the length of the test.
 */
#include <gmock/gmock.h>

#include "presentation/Hooks.h"
#include "presentation/windows/UIButtons.h"
#include "presentation/windows/UICountText.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIGauges.h"
#include "presentation/windows/UIItemCountText.h"
#include "presentation/windows/UITexts.h"
#include "presentation/windows/UITimers.h"
#include "save/Hooks.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/ui/UiFixture.h"
#include "tools/play/GameContent.h"

using testing::ElementsAre;

namespace {

class WidgetsTest : public UiTest {
 protected:
  template <class T>
  T& Make(const std::string& markup) {
    // Bad markup shows up as a message here, ahead of the failures it would cause later. The
    // object is made under Root, so the returned reference does not depend on the parsed template.
    std::string error;
    const auto made = Template::Parse(markup, error);
    EXPECT_EQ(error, "");
    return *made->Make(&Root).Get<T>();
  }
};

TEST_F(WidgetsTest, AFillEndsOnceAndGivesTheButtonBack) {
  auto& button = Make<UIControlFillButton>(R"(
    <UIControlFillButton activeTimer="true">
      <UiImage name="imgFill"/><UiImage TargetGraphic.disableColor="#00000080"/><Label name="label"/>
    </UIControlFillButton>)");
  const UiImage& target = *button.Host().GetBelow<TargetGraphic>()->Get<UiImage>();
  std::vector<std::string> told;
  button.SetAction(2.5f, [&] { told.push_back("action"); });
  button.StartFill(10, [&] { told.push_back("end"); });
  EXPECT_EQ(button.ImgFill->FillAmount, 1);
  // The disabled colour #00000080 has an alpha of 0x80, which is 128 of 255.
  EXPECT_EQ(target.Tint, Color(0, 0, 0, 128 / 255.f));
  Frames(24);
  EXPECT_THAT(told, ElementsAre());
  Frames(54);
  // The list is compared as a whole, so a callback that ran twice would fail as surely as one that
  // did not run.
  EXPECT_THAT(told, ElementsAre("action"));
  EXPECT_EQ(button.Label->Text, "3");
  Frames(40);
  EXPECT_THAT(told, ElementsAre("action", "end"));
  EXPECT_EQ(button.Label->Text, "");
  EXPECT_EQ(target.Tint, Color());

  // 3 of 10 are already over, so 7 remain and the picture, which empties from 1, stands at 0.7.
  button.StartFill(3, 10);
  EXPECT_FLOAT_EQ(button.ImgFill->FillAmount, 0.7f);
  EXPECT_FLOAT_EQ(button.RemainTime(), 7);
  // A length of 0 calls back within StartFill itself and leaves nothing running.
  button.StartFill(0, [&] { told.push_back("at once"); });
  EXPECT_EQ(told.back(), "at once");
  EXPECT_FALSE(button.IsFilling());
}

TEST_F(WidgetsTest, CountsDownToAMomentOfTheServer) {
  Time::FixUtc(0);
  auto& timer = Make<UIItemTimer>(R"(<UIItemTimer active="false"><Label name="timer"/></UIItemTimer>)");
  int ends = 0;
  // 3661 s are one hour, one minute and one second. The second Set replaces this countdown, so in
  // the end only one callback may have raised ends.
  timer.Set(Hooks::UtcNow().AddSeconds(3661), [&] { ++ends; });
  EXPECT_EQ(timer.Timer->Text, "01:01:01");
  timer.Set(Hooks::UtcNow().AddSeconds(1.5), [&] { ++ends; });
  Frames(5);
  EXPECT_EQ(timer.Timer->Text, "00:00:01");
  EXPECT_EQ(ends, 0);
  Frames(20);
  EXPECT_EQ(ends, 1);
}

TEST_F(WidgetsTest, TheCoverKeepsFingersOffUntilItIsOpen) {
  const GameContent content;
  // The game's time stands still, and the cover has to fade nonetheless.
  Time::Scale(0);
  std::vector<bool> blocked;
  // Notes at the end of a fade whether the cover takes touches: true once it has closed, false
  // once it is open.
  const auto note = [&] { blocked.push_back(UIFade::Inst().Screen->Touchable); };
  UIFade::Set(eFadeType::Out, 1, note);
  EXPECT_TRUE(UIFade::Inst().Screen->Touchable);
  Frames(11);
  UIFade::SetResource("Good night", "");
  Frames(5);
  UIFade::Set(eFadeType::In, 1, note);
  Frames(12);
  EXPECT_EQ(blocked.size(), 1u) << "the text goes first";
  Frames(3);
  EXPECT_THAT(blocked, ElementsAre(true, false));
  EXPECT_FALSE(UIFade::Playing());
}

TEST_F(WidgetsTest, NumbersCountInWholeSteps) {
  auto& text = Make<UICountText>(R"(<UICountText format="{0}"><Label name="value"/></UICountText>)");
  text.Init(0, "{0}").Set(10, 1);
  std::vector<std::string> shown;
  // Counting to 10 in 1 s, a frame of 0.09 s adds 0.9, less than one, so no whole number may be
  // skipped; 14 frames make 1.26 s, enough to arrive. The list keeps a text only when it differs
  // from the last.
  for (int i = 0; i < 14; ++i) {
    if (shown.empty() || shown.back() != text.Value->Text) shown.push_back(text.Value->Text);
    Frames(1, 0.09);
  }
  EXPECT_THAT(shown, ElementsAre("0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "10"));
  using Type = UICountText::Type;
  // Symbols begin at a thousand and keep one decimal: 999 stays as it is, 1234 becomes 1.2K.
  const std::tuple<Type, float, const char*> written[] = {{Type::Timer, 125, "02:05"},
                                                          {Type::Symbol, 999, "999"},
                                                          {Type::Symbol, 1234, "1.2K"},
                                                          {Type::Symbol, 1.5e6f, "1.5M"},
                                                          {Type::Symbol, 2.5e9f, "2.5B"}};
  for (const auto& [type, number, expected] : written)
    EXPECT_EQ(text.SetType(type).Init(number, "{0}").GetCurValue(), expected);
  // An inactive widget does not count up step by step; it has the new number at once.
  text.Host().Active(false);
  text.Set(3, 1);
  EXPECT_EQ(text.Cur(), 3);
}

TEST_F(WidgetsTest, DotsAndSlidersShowAnAmount) {
  auto& dots = Make<UIDotProgress>(R"(<UIDotProgress>
      <UiImage name="progress"/><UiImage name="progress"/><UiImage name="progress"/><UiImage name="progress"/>
      <UiImage name="progress"/></UIDotProgress>)");
  // Five dots stand for 0.2 each: 0.5 is 2.5 dots, floored to 2; 0.51 is 2.55, shown as 3 without
  // flooring; 0.6 gives just 3; and 1.3 is capped at 5.
  for (const auto& [value, floor, shown] :
       {std::tuple{0.5f, true, 2}, {0.51f, false, 3}, {0.6f, false, 3}, {0.6001f, true, 3}, {1.3f, true, 5}}) {
    dots.IsFloor = floor;
    dots.Value(value);
    EXPECT_EQ(std::ranges::count_if(dots.Progress, [](UiImage* dot) { return dot->Host().Active(); }), shown) << value;
  }
  auto& slider = Make<UICountSlider>(
      R"(<UICountSlider><Slider name="slider" disabledLook="#808080"/><Label name="count"/></UICountSlider>)");
  slider.Set(1, 10, 4);
  EXPECT_EQ(slider.Count->Text, "4/10");
  // With 0 as the third number the label drops the 10 as well, and the slider cannot be moved.
  slider.Set(1, 10, 0);
  EXPECT_EQ(slider.Count->Text, "0/0");
  EXPECT_FALSE(slider.Slider->Interactable());
}

TEST_F(WidgetsTest, ItemCountsFollowTheInventory) {
  const Tables tables{{"ItemInfo", {"ItemID=101"}}};
  static int count;
  // Set apart from the declaration, because the initialiser of a static runs just once, even when
  // the test is repeated in one process.
  count = 3;
  const Override total(Hooks::TotalCount, [](std::string_view) { return count; });
  auto& text = Make<UIItemCountText>(R"(<UIItemCountText itemID="101" format="x{0}" Label.text=""/>)");
  Frames(1);
  EXPECT_EQ(text.Get<Label>()->Text, "x3");
  count = 4;
  // The count has already changed, but news of another item must not make this text read it again.
  Hooks::RefreshItemCount("102");
  EXPECT_EQ(text.Get<Label>()->Text, "x3");
  Hooks::RefreshItemCount("101");
  EXPECT_EQ(text.Get<Label>()->Text, "x4");
}

TEST_F(WidgetsTest, PicturesWithWritingFollowTheLanguage) {
  // With DEU chosen, sign has a picture of its own, sign_deu, while logo has none and falls back
  // to logo_eng.
  const Tables tables{{"SpriteInfo", {"Id=logo_eng|Atlas=a", "Id=sign_deu|Atlas=a", "Id=sign_eng|Atlas=a"}}};
  const Override language(Hooks::Language, [] { return eLanguage::DEU; });
  static std::vector<std::string> loaded;
  loaded.clear();
  const Override<decltype(Hooks::LoadSprite)> load(Hooks::LoadSprite, [](std::string_view, std::string_view sprite) {
    loaded.emplace_back(sprite);
    return std::make_shared<const Sprite>();
  });
  for (const char* key : {"sign", "logo"})
    Make<UILanguageSprite>("<UILanguageSprite key='" + std::string(key) + "' UiImage.tint='#FFFFFF'/>");
  EXPECT_THAT(loaded, ElementsAre("sign_deu", "logo_eng"));
}

TEST_F(WidgetsTest, ButtonsAndTogglesHaveMoreToShow) {
  auto& button = Make<ButtonCustom>(R"(<ButtonCustom disabledLook="#808080" UiImage.tint="#FFFFFF">
      <Label name="addedGraphics"/></ButtonCustom>)");
  button.Interactable(false);
  // The disabled look is passed on to the graphics named addedGraphics.
  EXPECT_EQ(button.AddedGraphics[0]->Filter, Color::Hex(0x808080));
  auto& toggle =
      Make<ToggleCustom>(R"(<ToggleCustom><UiImage name="mark"/><UiImage name="activeGraphic"/></ToggleCustom>)");
  // The two pictures are opposites: activeGraphic shows while the toggle is off, mark while it is
  // on.
  EXPECT_TRUE(toggle.ActiveGraphic->Host().Active() && !toggle.Mark->Active());
  toggle.On(true);
  Frames(1);
  EXPECT_TRUE(!toggle.ActiveGraphic->Host().Active() && toggle.Mark->Active());
}

}  // namespace

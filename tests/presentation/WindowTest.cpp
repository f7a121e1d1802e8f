/*
 * Drives the window manager through short scripts and checks which windows can be seen and whether
 * the game is paused. The fixture writes a template for each kind of window, and `Do` and `Seen`
 * turn steps and results into short strings that tests can compare. The fixture's pause hook and
 * `Seen` share two globals, which the constructor resets for each test. Looking a window up also
 * makes it, so the tests needn't create one before they show it.
 */
#include <gmock/gmock.h>

#include "core/view/Cameras.h"
#include "engine/device/Audio.h"
#include "engine/device/Input.h"
#include "engine/ui/Button.h"
#include "presentation/Hooks.h"
#include "presentation/windows/SingletoneWindow.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/Content.h"
#include "tests/Logged.h"
#include "tests/Override.h"
#include "tests/engine/ui/UiFixture.h"

using testing::HasSubstr;

namespace {

// A window of each kind, by a letter: what belongs to the game's own screen, what stays there under any popup, popups,
// those that let others be seen, and one that the back key can't close.
struct Kind {
  char Letter;
  std::string Name, Flags;
};
// `Seen` goes through the kinds in this order, so an expected text has its letters in this order
// too, whatever order the windows were shown in.
const std::vector<Kind> kinds{{'h', "UIWindowWorldHud", ""},
                              {'s', "UIWindowNotice", "isStatic='true'"},
                              {'A', "UIWindowPause", "isPopup='true'"},
                              {'B', "UIWindowHelp", "isPopup='true'"},
                              {'O', "UIWindowMessage", "isPopup='true' isOverlay='true'"},
                              {'P', "UIWindowWaiting", "isPopup='true' isOverlay='true'"},
                              {'L', "UIWindowDialogue", "isPopup='true' isLockEsc='true'"}};

bool paused = false;
int pauses = 0;

class WindowTest : public UiTest {
 protected:
  WindowTest() {
    // The globals outlive the fixture, and a test may end with a popup still open.
    paused = false, pauses = 0;
    // The button is what `Tap({640, 360})` hits in the click test, and its click calls `Close` on
    // the window.
    for (const Kind& kind : kinds)
      content_.Write("UI/Windows/" + kind.Name + ".xml",
                     "<UIWindow " + kind.Flags +
                         " UiRoot.drawOrder='0'>"
                         "<Button click='Close' UiImage.tint='#FFFFFF' UiRect.size='100, 100'/></UIWindow>");
    content_.Write("Prefab/UIWindowManager.xml",
                   "<UIWindowManager><Object name='uINode'/><Object name='uIDialog'/></UIWindowManager>");
  }

  // The letter has to be one of the kinds, as the search result is dereferenced unchecked. A
  // window that isn't there yet, or was destroyed, is made anew and starts hidden.
  static UIWindow& Window(char letter) {
    return *UIWindowManager::Find(std::ranges::find(kinds, letter, &Kind::Letter)->Name);
  }

  // "A" shows that window, "-A" closes it, "!A" destroys it, "esc" is the back key.
  static void Do(const std::string& step) {
    // This has to be tested first, or the "e" would be taken for the letter of a window.
    if (step == "esc") {
      Input::Press(Key::Back);
      Input::Release(Key::Back);
      Frames(2);
    } else if (step[0] == '-') {
      Window(step[1]).Close();
    } else if (step[0] == '!') {
      Window(step[1]).Host().DestroyNow();
    } else {
      Window(step[0]).Show();
    }
  }

  // The windows that can be seen, and a star while the game is paused.
  static std::string Seen() {
    // Asking for all the kinds makes the ones that are missing, but these are hidden and add no
    // letter. With "A" over "h" the result is "A*", since the popup hides the HUD and pauses the
    // game.
    std::string seen;
    for (const Kind& kind : kinds)
      if (Window(kind.Letter).IsShow()) seen += kind.Letter;
    return seen + (paused ? "*" : "");
  }

  Content content_;
  // The hook may be called only when the state changes. With "B" shown over "A" there is one pause
  // for both, and one resume after the last of them closes.
  Override<decltype(Hooks::SetPause)> pause_{Hooks::SetPause, [](bool pause) {
                                               EXPECT_NE(pause, paused) << "paused or resumed twice";
                                               paused = pause;
                                               ++pauses;
                                             }};
};

// Each step is paired with what has to be seen right after it. A popup hides what is under it,
// save static windows and whatever an overlay covers. Closing works on a visible popup even below
// the top, as "-A" under "O" shows, but does nothing to a hidden one, as "-A" under "B" shows.
// Showing a hidden popup again moves it to the top and adds no second entry.
TEST_F(WindowTest, PopupsFormAStack) {
  using Steps = std::vector<std::pair<std::string, std::string>>;
  // The map runs the sequences by the order of their names, not as listed, so none may build on
  // another.
  const std::map<std::string, Steps> sequences{
      {"one popup", {{"h", "h"}, {"s", "hs"}, {"A", "sA*"}, {"-A", "hs"}}},
      {"one over the other", {{"h", "h"}, {"A", "A*"}, {"B", "B*"}, {"-B", "A*"}, {"-A", "h"}}},
      {"an overlay hides nothing", {{"h", "h"}, {"O", "hO*"}, {"-O", "h"}, {"A", "A*"}, {"O", "AO*"}, {"-O", "A*"}}},
      {"closed from below", {{"h", "h"}, {"A", "A*"}, {"O", "AO*"}, {"-A", "O*"}, {"-O", "h"}}},
      {"closed from the middle", {{"A", "A*"}, {"B", "B*"}, {"O", "BO*"}, {"-B", "O*"}, {"-O", "A*"}, {"-A", ""}}},
      {"what is hidden isn't closed", {{"A", "A*"}, {"B", "B*"}, {"-A", "B*"}, {"-B", "A*"}, {"-A", ""}}},
      {"a hidden one comes to the top", {{"A", "A*"}, {"B", "B*"}, {"A", "A*"}, {"-A", "B*"}, {"-B", ""}}},
      {"shown twice", {{"A", "A*"}, {"A", "A*"}, {"-A", ""}, {"-A", ""}}},
      {"destroyed at the top", {{"h", "h"}, {"A", "A*"}, {"B", "B*"}, {"!B", "A*"}, {"!A", "h"}}},
      {"destroyed below", {{"A", "A*"}, {"B", "B*"}, {"O", "BO*"}, {"!B", "O*"}, {"-O", "A*"}, {"esc", ""}}},
      {"the back key",
       {{"A", "A*"}, {"O", "AO*"}, {"esc", "A*"}, {"L", "L*"}, {"esc", "L*"}, {"-L", "A*"}, {"esc", ""}}},
      {"two overlays", {{"h", "h"}, {"O", "hO*"}, {"P", "hOP*"}, {"-O", "hP*"}, {"-P", "h"}}}};
  for (const auto& [name, steps] : sequences) {
    for (const auto& [step, seen] : steps) {
      Do(step);
      // A wrong step ends the whole test, because the steps after it start from the state it
      // leaves.
      ASSERT_EQ(Seen(), seen) << name << ", after " << step;
    }
    // Some sequences leave windows open, so the next one needs this to start from nothing. The
    // empty text also proves that the game has been resumed.
    UIWindowManager::Inst().ClearWindow();
    EXPECT_EQ(Seen(), "") << name;
    EXPECT_EQ(UIWindow::TopWindow(), nullptr);
  }
}

// The stack is A, B, O from the bottom. "A" is hidden by "B" but keeps its place, so it is still
// the first window, with none before it.
TEST_F(WindowTest, KnowsWhatLiesUnderAPopup) {
  for (const char letter : {'A', 'B', 'O'}) Window(letter).Show();
  EXPECT_EQ(UIWindow::TopWindow(), &Window('O'));
  EXPECT_EQ(Window('O').PreWindow(), &Window('B'));
  EXPECT_EQ(Window('O').FirstWindow(), &Window('A'));
  EXPECT_EQ(Window('A').PreWindow(), nullptr);

  // A second manager must not reset the stack of the first, even after it has lived for a frame.
  Object::Create("one manager too many").Add<UIWindowManager>();
  Frames(1);
  EXPECT_EQ(UIWindow::TopWindow(), &Window('O'));
}

TEST_F(WindowTest, PausesAllThatStandsStillUnderAPopup) {
  // This stands in for the fixture's recorder, so `paused` and `pauses` don't change here and the
  // real effects can be looked at.
  const Override real(Hooks::SetPause, [](bool pause) { ::Pause().Set(pause); });
  Object::Create("Camera").Add<Camera>();
  UIWindowManager& manager = UIWindowManager::Inst();
  Window('A').Show();
  EXPECT_EQ(Time::Scale(), 0);
  EXPECT_TRUE(Audio::Paused() && Util::IsCameraBlur() && !manager.EnabledUI());
  Window('A').Close();
  EXPECT_EQ(Time::Scale(), 1);
  EXPECT_FALSE(Audio::Paused() || Util::IsCameraBlur() || !manager.EnabledUI());

  // Nobody closes a popup here, so the blur has to be noticed and ended by the frames themselves.
  Util::SetCameraBlur(true);
  Frames(30);
  EXPECT_FALSE(Util::IsCameraBlur()) << "left on without a popup";
}

TEST_F(WindowTest, RunsTheCloseActionOnce) {
  int closed = 0;
  UIWindow& window = Window('A');
  window.Show();
  // The action runs when the window is already hidden, and it may show the window again and set a
  // new action. That new one has to survive until the next close instead of being cleared after
  // this call.
  window.CloseAction = [&] {
    ++closed;
    EXPECT_FALSE(window.IsShow());
    window.Show();
    window.CloseAction = [&] { closed += 10; };
  };
  Window('h').Show();
  window.Close();
  EXPECT_TRUE(window.IsShow()) << "shown again by its own close action";
  Window('B').Show();
  EXPECT_FALSE(window.IsShow());
  Window('B').Close();
  window.Close();
  // The window is closed already, so no action runs: 1 from the first close and 10 from the second
  // make 11, not 21.
  window.Close();
  EXPECT_EQ(closed, 11);
}

TEST_F(WindowTest, AClickMayCloseOrDestroyItsWindow) {
  Window('A').Show();
  Tap({640, 360});
  EXPECT_EQ(Seen(), "");
  Window('A').Show();
  // The tap now meets both the template's `Close` and this handler, which clears the windows while
  // the button is still handling its click.
  Window('A').Host().GetBelow<Button>()->Click.Add([] { UIWindowManager::Inst().ClearUI(); });
  Tap({640, 360});
  EXPECT_EQ(Seen(), "");
  // Resumes count as well: two shows and two taps make 4, however many ways one tap had to close
  // the window.
  EXPECT_EQ(pauses, 4);
}

TEST_F(WindowTest, TheBackKeyMayBeBlockedOrDoSomethingElse) {
  int escaped = 0;
  bool blocks = true;
  // The first function tells whether the back key is blocked. The second runs only when no popup
  // is left to close, so the press that closes "A" doesn't count as an escape.
  UIWindowManager::Inst().SetEscFunc([&] { return blocks; }, [&] { ++escaped; });
  Window('A').Show();
  Do("esc");
  EXPECT_EQ(Seen(), "A*");
  blocks = false;
  Do("esc");
  EXPECT_EQ(Seen(), "");
  EXPECT_EQ(escaped, 0);
  Do("esc");
  EXPECT_EQ(escaped, 1);
}

// "B" shows itself again from its close action, so going once through the stack isn't enough. The
// action is used up by then, and the second close of "B" is final. The HUD is no popup and stays.
TEST_F(WindowTest, ClosesAllPopupsOneByOne) {
  for (const char letter : {'h', 'A', 'B', 'O'}) Window(letter).Show();
  Window('B').CloseAction = [] { Window('B').Show(); };  // So does the card of an item, to show the one before it.
  bool done = false;
  UIWindowManager::CloseAllPopupWin([&] { done = true; });
  Frames(3);
  EXPECT_TRUE(done);
  EXPECT_EQ(Seen(), "h");
}

TEST_F(WindowTest, MakesWindowsWhenAsked) {
  EXPECT_EQ(UIWindowManager::Find("UIWindowNowhere"), nullptr);
  EXPECT_THAT(Logged(), HasSubstr("not found window data [type=UIWindowNowhere]"));
  // This name is in the registry, but the fixture writes no template for it, so the lookup fails
  // at a later point than the one above.
  EXPECT_EQ(UIWindowManager::Find("UIWindowSkill"), nullptr) << "it has no template";
  UIWindow* const window = UIWindowManager::Find("UIWindowPause");
  EXPECT_FALSE(window->IsShow());
  EXPECT_EQ(UIWindowManager::Find("UIWindowPause"), window);
  EXPECT_EQ(UIWindowManager::Inst().DataList.size(), 55u);
}

// The one name in the registry without a class of the game's own.
struct UIWindowShopResult : SingletoneWindow<UIWindowShopResult> {};
COMPONENT(UIWindowShopResult);

TEST_F(WindowTest, AWindowMayBeReachedByItsClass) {
  // The root tag is the name of the class registered above, so the template makes that class and
  // not a plain `UIWindow`.
  content_.Write("UI/Windows/UIWindowShopResult.xml", "<UIWindowShopResult/>");
  EXPECT_EQ(UIWindowShopResult::This(), nullptr);
  UIWindowShopResult* const window = UIWindowManager::Show<UIWindowShopResult>();
  EXPECT_TRUE(window && UIWindowShopResult::This() == window);
  UIWindowManager::Clear<UIWindowShopResult>();
  // This has to come before `IsShow`, which makes the window again just by asking.
  EXPECT_EQ(UIWindowShopResult::This(), nullptr);
  EXPECT_FALSE(UIWindowManager::IsShow<UIWindowShopResult>());
  EXPECT_NE(UIWindowShopResult::This(), nullptr) << "asking makes it anew";
}

}  // namespace

/*
 * Opens the game's own windows over the World scene and checks what their buttons change, and that
 * their texts fit in each language. Choices that need a new scene go through the message box: the
 * scene changes only once that box is closed. AppWindowsTest loads the world and clears the user
 * afterwards, as the options are shared by all tests. TextsFit runs on top of it, once for each
 * language, and measures every label after a fresh layout.
 */
#include <gtest/gtest.h>

#include "core/text/STRING.h"
#include "data/GameLayers.h"
#include "data/story/DialogueInfo.h"
#include "engine/device/Input.h"
#include "engine/device/Screen.h"
#include "engine/text/Font.h"
#include "flow/info/UIWindowAbout.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/messages/UIWindowMessage.h"
#include "flow/settings/UIWindowLanguage.h"
#include "flow/settings/UIWindowSpec.h"
#include "flow/settings/UIWindowUserInfo.h"
#include "flow/start/UIWindowLoadingMain.h"
#include "flow/story/UIWindowDialogue.h"
#include "presentation/sprites/FontManager.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "save/facade/USER.h"
#include "tests/engine/SceneFixture.h"
#include "tools/play/GameContent.h"

namespace {

// Counts both the buttons in the language window and the runs of TextsFit, so a new language has
// to raise it.
constexpr int Languages = 14;

// The game's own windows over its world.
class AppWindowsTest : public SceneTest {
 protected:
  AppWindowsTest() {
    GameLayers::Init();
    Screen::Size(1280, 720);
    Enter("World");
    Pool_World::Create();
  }
  ~AppWindowsTest() override { User::PerfactClear(); }

  static void Enter(std::string_view scene) {
    Scene::Load(scene);
    Frames(2);
  }
  // The box has to be in the loaded scene, since the pointer isn't checked.
  static UIWindowMessage& Box() { return *UIWindowManager::Find<UIWindowMessage>(); }

  GameContent content_;
};

TEST_F(AppWindowsTest, EveryLanguageHasItsButton) {
  const UIWindowLanguage& window = *UIWindowManager::Show<UIWindowLanguage>();
  ASSERT_EQ(window.Items.size(), Languages);
  for (size_t i = 0; i < window.Items.size(); ++i) {
    window.Items[i]->Check(false);
    // Calls the click handlers directly, without a touch. The button's index has to be the
    // language's value in eLanguage.
    window.Items[i]->Btn->Click(*window.Items[i]->Btn);
    EXPECT_EQ(USER::Option().Language, static_cast<eLanguage>(i));
    EXPECT_EQ(window.Items[i]->Value->Text, USER::Option().CurLanguageString());
    EXPECT_FALSE(Scene::Changing()) << "the player hasn't answered";
  }
  Box().Close();
  EXPECT_TRUE(Scene::Changing());
}

TEST_F(AppWindowsTest, GraphicsChangeOnceThePlayerHasAnswered) {
  USER::Option().ChooseSpec = true;
  UIWindowSpec& window = *UIWindowManager::Show<UIWindowSpec>();
  EXPECT_FALSE(window.Chosen[0]->Active() || window.Chosen[1]->Active());
  EXPECT_TRUE(window.Chosen[2]->Active());
  // The new choice is held back: the option keeps its old value until the box is closed, and then
  // option and scene change together.
  window.OnLow();
  EXPECT_EQ(USER::Option().Spec, eSpec::VERYHIGH);
  EXPECT_FALSE(Scene::Changing());
  Box().Close();
  EXPECT_EQ(USER::Option().Spec, eSpec::LOW);
  EXPECT_TRUE(Scene::Changing());
}

TEST_F(AppWindowsTest, ANewPlayerCantGoPastTheGraphics) {
  Enter("Spec");
  UIWindowSpec& window = *UIWindowManager::Find<UIWindowSpec>();
  Input::Press(Key::Back);
  Input::Release(Key::Back);
  Frames(2);
  // Neither the key nor a direct Close may shut the window here, and its close button is hidden.
  window.Close();
  EXPECT_TRUE(window.IsShow());
  EXPECT_FALSE(window.CloseBtn->Host().Active());
}

TEST_F(AppWindowsTest, HelpOpensOnThePageThatIsAskedFor) {
  UIWindowHelp& window = *UIWindowManager::Find<UIWindowHelp>();
  // The chosen page is the one whose button can't be pressed. A list is returned, so that none or
  // several would show too.
  const auto chosen = [&] {
    std::vector<std::string> pages;
    for (const LayoutItemHelp* const row : window.LayoutItemList)
      if (!row->Btn->Interactable()) pages.push_back(row->Data->HelpID());
    return pages;
  };
  using Pages = std::vector<std::string>;
  window.Show("HELP007");
  EXPECT_EQ(chosen(), Pages{"HELP007"});
  EXPECT_EQ(window.Desc->Text, STRING::Get("HELP007_TEXT"));
  window.LayoutItemList[2]->Btn->Click(*window.LayoutItemList[2]->Btn);
  EXPECT_EQ(chosen(), Pages{"HELP005"});
  window.Close();
  window.Show();
  EXPECT_EQ(chosen(), Pages{"HELP005"}) << "it keeps the page";
  // An unknown page leaves nothing chosen, instead of keeping the last one.
  window.Show("HELP999");
  EXPECT_EQ(chosen(), Pages{});
}

TEST_F(AppWindowsTest, LoadingShowsATipAndHowFarItIs) {
  Scene::Clear();  // the world has shown it already
  // Both calls come before there is a window, and must do nothing rather than create one.
  UIWindowLoadingMain::SetProgress(0.5f);
  UIWindowLoadingMain::Stop();
  EXPECT_FALSE(UIWindowLoadingMain::Inst);
  // Played many times to see many of the tips. A text that still starts with "TXT_" is a key that
  // found no translation.
  for (int i = 0; i < 200; ++i) {
    UIWindowLoadingMain::Play();
    ASSERT_FALSE(UIWindowLoadingMain::Inst->LoadingText->Text.starts_with("TXT_"));
  }
  UIWindowLoadingMain::SetProgress(0.5f);
  EXPECT_EQ(UIWindowLoadingMain::Inst->LoadingBar->FillAmount, 0.5f);
  UIWindowLoadingMain::Stop();
  // Stop only hides the window; Inst stays and can be read.
  EXPECT_FALSE(UIWindowLoadingMain::Inst->IsShow());
}

// Whatever the language, no text needs more lines than its place has.
class TextsFit : public AppWindowsTest, public testing::WithParamInterface<int> {
 protected:
  TextsFit() {
    // The option comes first, and then the font is set to the language of the current font.
    USER::Option().Language = eLanguage(GetParam());
    Font::Language(Font::Find(FontManager::CurFont()).Language());
  }
  // The font's language outlives the test, so it is put back for the ones that follow.
  ~TextsFit() override { Font::Language("en"); }

  static void Check(UIWindow& window) {
    // Lines break by the label's width, so the layout has to be up to date before they are
    // counted.
    window.RebuildLayoutGroups();
    for (const Label* const label : window.Host().GetAllBelow<Label>(false)) {
      // A single line passes even if it is taller than its place. With more lines the height may
      // go over by 0.5 for rounding: 60.4 fits into 60, and 60.6 doesn't.
      const bool fits = label->Lines().Lines.size() == 1 || label->PreferredHeight() <= label->Area().Size().y + 0.5f;
      EXPECT_TRUE(fits) << label->Text;
    }
  }
};

TEST_P(TextsFit, InAllWindows) {
  Check(*UIWindowManager::Show<UIWindowLanguage>());
  Check(*UIWindowManager::Show<UIWindowSpec>());
  Check(*UIWindowManager::Show<UIWindowAbout>());
  UIWindowUserInfo& account = *UIWindowManager::Show<UIWindowUserInfo>();
  Check(account);
  // Showing this button may change the room the others have, so the window is checked both ways.
  account.BtnLoad->Host().Active(true);
  Check(account);
  UIWindowHelp& help = *UIWindowManager::Show<UIWindowHelp>();
  for (size_t page = 0; page < help.DataList.size(); ++page) {
    help.SelectItem(static_cast<int>(page));
    Check(help);
  }
  UIWindowLoadingMain::Play();
  for (int tip = 1; tip <= 31; ++tip) {
    // The number is padded to two digits, so tip 1 is TXT_LOADINGHELP_01.
    UIWindowLoadingMain::Inst->LoadingText->Text = STRING::Get(Format("TXT_LOADINGHELP_{0:00}", tip));
    Check(*UIWindowLoadingMain::Inst);
  }
  for (const eMessageType type : {eMessageType::AdsCancel, eMessageType::AdsRepair, eMessageType::Trash}) {
    MESSAGE::Show(type, "The box grows with this");
    Check(Box());
  }
}

// A letter may take more room at the end of a line than before the next one.
TEST_P(TextsFit, OnThePagesOfEachTalk) {
  // Play takes one page after another until none is left, and Complete jumps to its end, so the
  // lines are counted with the whole page showing.
  UIWindowDialogue& window = *UIWindowManager::Find<UIWindowDialogue>();
  for (const DialogueInfo& row : DIALOGUE_INFO::Rows()) {
    window.Pages.Set(*window.Contents, STRING::Get(row.Lines()));
    while (window.Pages.HasPage()) {
      window.Pages.Play(*window.Contents, 0.01f).Complete();
      EXPECT_LE(window.Contents->Lines().Lines.size(), window.Pages.MaxLine) << window.Contents->Text;
    }
  }
}

// Range leaves out its end, so the runs go from 0 to 13. Each is named after its language, and
// these names have to differ.
INSTANTIATE_TEST_SUITE_P(Every, TextsFit, testing::Range(0, Languages),
                         [](const auto& language) { return std::string(NameOf(eLanguage(language.param))); });

}  // namespace

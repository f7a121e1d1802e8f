/*
 * Opens the game's windows in every language of the suite and checks that their texts can be read.
 * EveryLanguage starts a game in the language of its parameter, brings up windows by script or by
 * direct calls, and lets a Reader walk through their objects. The Reader computes where each line
 * of a label lands on the screen and reports text that outgrows its box, is cut off at the side or
 * runs into another label. Windows are closed after each reading, so the next one starts from an
 * empty screen. Letters are also paged through, to check where their pages end.
 */
#include <gtest/gtest.h>

#include "combat/rules/Squad.h"
#include "core/text/STRING.h"
#include "data/story/DialogueInfo.h"
#include "engine/device/Screen.h"
#include "engine/text/Font.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiRoot.h"
#include "flow/story/UIWindowDialogue.h"
#include "hud/missions/UIWindowChallenge.h"
#include "hud/missions/UIWindowWorldMission.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/squad/UIWindowFormationChange.h"
#include "tools/play/Script.h"

namespace {

// A `Reader` sees the texts of all open windows, and complains about those that a player couldn't read.
class Reader {
 public:
  void ReadWindows() {
    for (const UIWindowData& data : UIWindowManager::Inst().DataList) {
      // Overlaps count only within one window, since an open window may well lie over the texts of
      // another.
      seen_.clear();
      if (data.Instance) Look(*data.Instance, Rect::Between({}, Screen::Size()));
    }
  }

 private:
  struct Line {
    const Label* Of;
    Rect Body;  // from the baseline to the height of a capital, in window pixels
  };

  // `seen` is passed by value, so a mask narrows it for the object's own descendants and leaves
  // its siblings alone. An object that isn't live, or whose group is fully transparent, hides its
  // whole subtree.
  void Look(const Object& object, Rect seen) {
    const UiRect* const rect = UiRect::Of(object);
    if (!object.Live() || (rect && rect->Group && rect->Group->Alpha <= 0)) return;
    const auto* const label = object.Get<Label>();
    if (label && label->Running() && !label->Text.empty() && label->Tint.a > 0) Read(*label, seen);
    if (rect && rect->Mask) {
      // The visible part is the overlap of both areas: if 0 to 100 was visible and the mask spans
      // 40 to 160, then 40 to 100 remains.
      const Rect mask = BoundsOf(object.World(), rect->Area());
      const Vec2 lower{std::max(seen.x, mask.x), std::max(seen.y, mask.y)};
      seen = Rect::Between(lower, {std::min(seen.Max().x, mask.Max().x), std::min(seen.Max().y, mask.Max().y)});
    }
    for (const Object* const child : object.Children()) Look(*child, seen);
  }

  void Read(const Label& label, const Rect& seen) {
    constexpr float slack = 1, capital = 0.7f;
    const TextLayout& text = label.Lines();
    const Rect room = label.Area().Area();
    const auto count = static_cast<float>(text.Lines.size());
    // A single line may be taller than its box; height matters only once the text wraps.
    const bool isTooHigh = count > 1 && text.Height > room.height + slack;
    const bool isTooLarge = label.SmallestSize > 0 && (isTooHigh || text.Width > room.width + slack);
    EXPECT_FALSE(isTooLarge || text.CutsWord) << "no room for \"" << label.Text << '"';

    const float height = Font::Ascent + Font::Descent;
    // Solves the layout's height for the font size actually used. With a font height of 1.2, two
    // lines and a spacing of 1, a text 48 high has size 48 / (1.2 * 2) = 20.
    const float size = text.Height / (height * (1 + label.Style.LineSpacing * (count - 1)));
    const Vec2 share = ShareOf(label.Align);
    for (const TextLayout::Line& line : text.Lines) {
      const Vec2 from{room.x + (room.width - line.Width) * share.x,
                      room.y + (room.height - text.Height) * share.y + text.Height + line.Baseline};
      const Rect body = BoundsOf(label.Host().World(), {from.x, from.y, line.Width, size * capital});
      // A line wholly out of view, such as one scrolled away, is no fault and can't collide with
      // anything.
      if (line.Width <= 0 || !body.Overlaps(seen)) continue;
      // Only the sides are checked, so a line may be cut at the upper or lower edge.
      EXPECT_TRUE(body.x >= seen.x - slack && body.Max().x <= seen.Max().x + slack)
          << "cut off is \"" << label.Text << '"';
      // Lines of the same label may touch each other. Comparing with the earlier lines alone still
      // covers each pair once.
      for (const Line& other : seen_)
        EXPECT_TRUE(other.Of == &label || !other.Body.Overlaps(body))
            << '"' << label.Text << "\" runs into \"" << other.Of->Text << '"';
      seen_.push_back({&label, body});
    }
  }

  std::vector<Line> seen_;  // in the window that is being read
};

class EveryLanguage : public testing::TestWithParam<int> {
 protected:
  void ReadAfter(std::string_view steps) {
    SCOPED_TRACE(steps);
    Script(Game).Run(steps);
    ReadAll();
  }
  // Gives windows 0.3 to settle before they are read, then closes them all, so that the next
  // caller finds none open.
  void ReadAll() {
    Game.Pass(0.3);
    Reader().ReadWindows();
    while (UIWindow* const top = UIWindow::TopWindow()) top->Close();
    Game.Frames(1);
  }

  Play Game{{.Language = eLanguage(GetParam())}};
};

TEST_P(EveryLanguage, HasRoomInTheWindows) {
  Script(Game).Run(
      "taught; done M0000 M0001 M0002 M0004 M0007 M0011 M0014 M2002 Join_4001 Join_4002 Found_10002 Found_10003;"
      "done Found_10004; join 10002 10003 10004; level 20; give 50001 90; give 50002 90; give 43001 5;"
      "facility 2001; facility 2002; facility 2003; facility 2004");
  USER::Inventory().Equip(USER::AddItem("18007", 1, 3)->Key(), "10002", 0);
  Game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  // ReadAll has closed the inventory by the time `key Back` runs, so that key is pressed with no
  // window open.
  for (const std::string_view steps : {"key Inventory", "key Back", "tap btnGoal", "tap btnFormation", "tap btnSkillUp",
                                       "tap btnProduct", "use 2001", "use 2002", "use 2003", "use 2004", "use 4002"})
    ReadAfter(steps);
  for (const std::string_view item : {"11009", "18007", "22005", "50013"}) {
    UIWindowManager::Find<UIWindowItemInfo>()->Show(item, 1, 1, 3);
    ReadAll();
  }
  UIWindowManager::Show<UIWindowChallenge>();
  ReadAll();
  UIWindowManager::Show<UIWindowWorldMission>();
  ReadAll();
  UIWindowManager::Find<UIWindowWorldMissionA>()->Show(1);
  ReadAll();
  for (const std::string_view newcomer : {"10005", "10006", "10007"}) {
    GameUtil::UnlockChar(newcomer);
    UIWindowManager::Find<UIWindowFormationChange>()->ShowChangeMember(newcomer, {});
    ReadAll();
  }
  MESSAGE::Show(eMessageType::AdsRepair, "", "", "100/100", {});
  ReadAll();
  for (const std::string_view map : {"1", "2", "3", "4"}) {
    UIWindowManager::Find<UIWindowWorldMap>()->Show(map, false, false);
    ReadAll();
  }
}

TEST_P(EveryLanguage, EndsEachPageOfALetterWithASentence) {
  constexpr std::array marks{".", "!", "?", "。", "！", "？"};
  Game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  auto& window = *UIWindowManager::Find<UIWindowDialogue>();
  for (int n = 1; n <= 40; ++n) {
    window.ShowSimple(Format("{0}-02", 7000 + n), false);
    ASSERT_TRUE(window.IsShow());
    const std::string text = STRING::Get(window.Data->Lines());
    const auto pages = std::ranges::count(text, '\n') + 1;
    // The first page is on show already, so Lines holds MaxLine entries for each page still to
    // come: two line breaks make three pages and leave 2 * MaxLine. A paragraph that spills over
    // onto another page raises the number.
    EXPECT_EQ(std::ssize(window.Pages.Lines), (pages - 1) * Captions::MaxLine) << "a paragraph is too long: " << text;
    // Each line break ends a page. Thai is exempt, as it is written without a mark at the end of a
    // sentence.
    for (size_t end = text.find('\n'); end != text.npos; end = text.find('\n', end + 1)) {
      const auto isLast = [&](std::string_view mark) { return text.substr(0, end).ends_with(mark); };
      EXPECT_TRUE(std::ranges::any_of(marks, isLast) || eLanguage(GetParam()) == eLanguage::THA) << text;
    }
    // Completing the typing puts the whole page into the label before it is read. The loop stops
    // at the last page, which ReadAll reads before it closes the window.
    for (; window.Pages.HasPage(); window.PlayContents()) {
      window.Pages.TypeWritter.Complete();
      Reader().ReadWindows();
    }
    window.Pages.TypeWritter.Complete();
    ReadAll();
  }
}

// Range excludes its end, so the languages 0 to 13 are tested; another language needs a higher end
// here.
INSTANTIATE_TEST_SUITE_P(Texts, EveryLanguage, testing::Range(0, 14),
                         [](const auto& language) { return std::string(NameOf(eLanguage(language.param))); });

}  // namespace

/*
 * Checks where rectangles, layout groups and texts end up, mostly by comparing a printed place
 * with a literal. Make turns markup into objects below the fixture's Root, a test changes a size,
 * parent, window or text, and Place reads the result back as "x,y WxH" from the parent's lower
 * left corner. Objects made inactive get their groups arranged by an explicit RebuildLayout, while
 * showing ones are also arranged by the frames that pass. Anchors and pivots need neither: a place
 * is right as soon as it is read.
 */
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/ui/UiFixture.h"

namespace {

using LayoutTest = UiTest;

std::string Text(Rect r) {
  // %g drops trailing zeros, so whole numbers compare as plain literals such as "90,40 40x20".
  // Four such numbers and their separators fit well within 80 characters.
  char text[80];
  std::snprintf(text, sizeof text, "%g,%g %gx%g", r.x, r.y, r.width, r.height);
  return text;
}

// Where an object lies, from its parent's lower left corner.
std::string Place(const Object& object) {
  // The object and its parent both need a UiRect, as neither pointer is checked.
  const UiRect &rect = *UiRect::Of(object), &parent = *rect.Parent();
  Rect area = rect.Area();
  // The local position runs from the parent's pivot to the object's pivot, and each Area().Min()
  // from a pivot to its own lower left corner. For a 40x20 child at 10,0 in a 200x100 parent, x is
  // 10 - 20 + 100 = 90 and y is 0 - 10 + 50 = 40.
  const Vec2 corner = Vec2(object.LocalPosition()) + area.Min() - parent.Area().Min();
  return Text({corner.x, corner.y, area.width, area.height});
}

// A parse error fails the test with its text. With active false the object stays hidden, so a test
// can look at it before a frame has arranged anything.
Object& Make(const std::string& markup, Object& parent, bool active = true) {
  std::string error;
  const auto made = Template::Parse(markup, error);
  EXPECT_TRUE(made) << error;
  return made->Make(&parent, active);
}

TEST_F(LayoutTest, AnchorsHoldOrStretchWhileTheParentChanges) {
  // With both anchors in one point, size is the size itself; with anchors apart, it is added to
  // the stretch between them. In the third row 200 - 20 gives 180 wide, and in the fourth half of
  // 200 plus 0 gives 100.
  const struct {
    const char *Rect, *At, *In200x100, *In300x200;
  } cases[] = {
      {R"(UiRect.size="40, 20")", "10, 0", "90,40 40x20", "140,90 40x20"},
      {R"(UiRect.anchors="1, 1" UiRect.pivot="1, 1" UiRect.size="40, 20")", "-5, -5", "155,75 40x20", "255,175 40x20"},
      {R"(UiRect.anchors="0, 0, 1, 1" UiRect.size="-20, -10")", "0, 0", "10,5 180x90", "10,5 280x190"},
      {R"(UiRect.anchors="0, 0, 0.5, 0" UiRect.pivot="0, 0" UiRect.size="0, 30")", "0, 8", "0,8 100x30", "0,8 150x30"},
  };
  for (const auto& [rect, at, before, after] : cases) {
    SCOPED_TRACE(rect);
    // Hidden objects have to follow their parent just as showing ones do.
    for (const bool active : {true, false}) {
      const std::string child = std::string("<UiRect name='child' at='") + at + "' " + rect + "/>";
      Object& box = Make("<UiRect size='200, 100'>" + child + "</UiRect>", Root, active);
      EXPECT_EQ(Place(*box.Find("child")), before);
      UiRect::Of(box)->Size({300, 200});
      EXPECT_EQ(Place(*box.Find("child")), after);
      // Place counts from the corner, not from the pivot, so a new pivot of the parent must leave
      // the result as it was.
      UiRect::Of(box)->Pivot({0, 1});
      EXPECT_EQ(Place(*box.Find("child")), after);
    }
  }
}

TEST_F(LayoutTest, LocalAndAnchoredPositionAreOne) {
  Object& box = Box("box", Root, {0, 0}, {40, 20});
  UiRect& rect = *UiRect::Of(box);
  // The anchors go from the middle to the lower left corner, and the anchored position stays 0,0,
  // so it is the box that moves.
  rect.Anchors({{0, 0}, {0, 0}});
  EXPECT_EQ(rect.AnchoredPosition(), Vec2(0, 0));
  // Root is 1280x720 with its pivot in the middle, so its lower left corner is at -640,-360, and
  // -600,-300 lies 40,60 from there.
  box.LocalPosition({-600, -300});
  EXPECT_EQ(rect.AnchoredPosition(), Vec2(40, 60));
  rect.AnchoredPosition({50, 60});
  EXPECT_EQ(Vec2(box.LocalPosition()), Vec2(-590, -300));
  rect.OffsetMax({100, 100});  // the upper right corner moves, the lower left one stays
  EXPECT_EQ(Place(box), "30,50 70x50");
  EXPECT_EQ(rect.OffsetMin(), Vec2(30, 50));
}

TEST_F(LayoutTest, ANewParentCountsAtOnce) {
  Object& large = Make("<UiRect size='400, 200'/>", Root, false);
  Object& row = Make("<UiRect anchors='0, 0.5, 1, 0.5' size='0, 40'><UiRect anchors='1, 0.5' size='20, 20'/></UiRect>",
                     Root, false);
  // No frame and no rebuild comes between the new parent and the check. The row stretches to 400
  // at once, and its child, anchored to the right edge, moves along to 400 - 10 = 390.
  row.Parent(&large, false);
  row.LocalPosition({});
  EXPECT_EQ(Place(row), "0,80 400x40");
  EXPECT_EQ(Place(*row.Children()[0]), "390,10 20x20");
  row.Parent(&Root);
  EXPECT_EQ(Place(row), "0,340 1280x40");
}

// The scale is the smaller of width / 1280 and height / 720. For 2400x1080 it is 1.5, so Root has
// 1600x720 units and the corner lies at 2400 - 15, 1080 - 30. For 1024x768 it is 0.8, and Root
// grows in height to 960.
TEST_F(LayoutTest, WorldPositionsAreWindowPixels) {
  Object& corner = Make(R"(<UiRect anchors="1, 1" at="-10, -20"/>)", Root);
  const struct {
    Vec2 Window, Units, Corner;
  } cases[] = {{{1280, 720}, {1280, 720}, {1270, 700}},
               {{2400, 1080}, {1600, 720}, {2385, 1050}},
               {{1024, 768}, {1280, 960}, {1016, 752}}};
  for (const auto& [window, units, at] : cases) {
    Screen::Size(static_cast<int>(window.x), static_cast<int>(window.y));
    Frames(1);
    EXPECT_EQ(UiRect::Of(Root)->Size(), units);
    EXPECT_NEAR((Vec2(corner.Position()) - at).Length(), 0, 0.01f);
  }
}

TEST_F(LayoutTest, GroupsArrangeWhatIsThere) {
  // Each group holds a 30x20 child, an inactive one and a 50x30 one. The inactive one takes
  // neither room nor spacing: in the first row the last child starts at 5 + 30 + 10 = 45. Rows
  // start at the top unless align says otherwise, and a grid gives its cell size to the children
  // whatever their own. With sharing, two columns split the width: (1280 - 10) / 2 = 635.
  const struct {
    const char *Group, *Places;
  } cases[] = {
      {R"(<HorizontalLayout spacing="10" padding="5, 5, 5, 5" UiRect.size="200, 60")", "5,35 30x20; 45,25 50x30; "},
      {R"(<HorizontalLayout spacing="10" align="LowerRight" UiRect.size="200, 60")", "110,0 30x20; 150,0 50x30; "},
      {R"(<HorizontalLayout spacing="10" fillWidth="true" fillHeight="true" UiRect.size="200, 60")",
       "0,0 95x60; 105,0 95x60; "},
      {R"(<VerticalLayout spacing="5" align="MiddleCenter" UiRect.size="100, 95")", "35,55 30x20; 25,20 50x30; "},
      {R"(<VerticalLayout padding.bottom="8" ContentFitter.width="true" ContentFitter.height="true")",
       "0,38 30x20; 0,8 50x30; "},
      {R"(<GridLayout cellSize="40, 20" spacing="10, 5" UiRect.size="100, 60")", "0,40 40x20; 50,40 40x20; "},
      {R"(<GridLayout cellSize="40, 20" spacing="10, 5" sharing="2, 0" UiRect.size="1280, 60")",
       "0,40 635x20; 645,40 635x20; "},
      {R"(<GridLayout cellSize="40, 20" spacing="10, 5" columns="1" UiRect.size="100, 60")",
       "0,40 40x20; 0,15 40x20; "},
  };
  for (const auto& [group, places] : cases) {
    SCOPED_TRACE(group);
    // The closing tag is cut out of the opening one: the text after "<" up to the first space, so
    // a group needs at least one attribute.
    Object& made =
        Make(std::string(group) + R"(><UiRect size="30, 20"/><UiRect active="false"/><UiRect size="50, 30"/></)" +
                 std::string(group + 1, std::string_view(group).find(' ') - 1) + ">",
             Root, false);
    UiRect::Of(made)->RebuildLayout();
    std::string found;
    for (const Object* child : made.Children())
      if (child->Active()) found += Place(*child) + "; ";
    EXPECT_EQ(found, places);
  }
}

TEST_F(LayoutTest, RowsGrowWithTheirTexts) {
  Object& view = Make(R"xml(
    <ScrollView UiRect.size="200, 100">
      <VerticalLayout name="content" fillWidth="true" ContentFitter.height="true" UiRect.anchors="0, 1, 1, 1"
                      UiRect.pivot="0.5, 1" UiRect.size="0, 0">
        <HorizontalLayout padding="10, 10, 5, 5" fillWidth="true" ContentFitter.height="true">
          <Label size="20" ContentFitter.height="true"/>
        </HorizontalLayout>
        <UiRect size="0, 40"/>
      </VerticalLayout>
    </ScrollView>)xml",
                      Root, false);
  ScrollView& scroll = *view.Get<ScrollView>();
  Label& label = *view.GetBelow<Label>();
  // The content's height is the text's lines plus 50: 5 + 5 of padding in the row and 40 of the
  // plain rectangle. One line at size 20 is 27.24, which makes 77.24.
  const float line = label.Style.Size * 1.362f;
  label.Text = "short";
  UiRect::Of(view)->RebuildLayout();
  EXPECT_NEAR(scroll.Content->Size().y, line + 50, 0.01f);

  label.Text = "A text that takes several lines of its row";
  // The width has to come down to the label before its line breaks are known, and only then can
  // the heights go back up through row and content.
  UiRect::Of(view)->RebuildLayout();
  const auto lines = label.LineTexts();
  EXPECT_GT(lines.size(), 2u);
  EXPECT_NEAR(scroll.Content->Size().y, line * static_cast<float>(lines.size()) + 50, 0.01f);

  // The same happens by itself each frame, once the window shows.
  view.Active(true);
  label.Text = "short";
  Frames(1);
  EXPECT_NEAR(scroll.Content->Size().y, line + 50, 0.01f);
}

TEST_F(LayoutTest, AChildTakesTheRestAndItsTextShrinksIntoIt) {
  // Backwards puts the first child at the right end. The label gets 200 - 90 - 10 = 100 on the
  // left, so its middle lies at 50 - 100 = -50 from the row's middle. Its text shrinks to that
  // width instead of breaking into a second line.
  Object& row = Make(R"(
    <HorizontalLayout backwards="true" spacing="10" UiRect.size="200, 30">
      <UiRect size="90, 30"/>
      <Label text="Werkbank" size="30" smallestSize="10" UiRect.takesRest="true" UiRect.size="0, 30"/>
    </HorizontalLayout>)",
                     Root);
  UiRect::Of(row)->RebuildLayout();
  Label& label = *row.GetBelow<Label>();
  EXPECT_EQ(label.Area().Size().x, 100);
  EXPECT_EQ(label.Host().LocalPosition().x, -50);
  EXPECT_EQ(label.LineTexts().size(), 1u);
  EXPECT_NEAR(label.Lines().Width, 95, 5);

  row.Children()[0]->Active(false);
  UiRect::Of(row)->RebuildLayout();
  EXPECT_EQ(label.Lines().Width, label.PreferredWidth()) << "it grows back";
}

}  // namespace

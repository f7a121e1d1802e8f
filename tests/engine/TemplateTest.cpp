/*
 * Checks how markup becomes objects: Template::Parse reads the text once, and Make builds the tree
 * from it. Knob and Panel declare which fields and operations markup may name, so one text can set
 * values, fill references by element name and tie clicks to the panel's methods. Faulty markup
 * must give no template, but an error with its line.
 */
#include "engine/scene/Template.h"
#include "tests/engine/SceneFixture.h"

namespace {

class Knob : public Component {
 public:
  Action Click;
  float Size = 1;
  // What isn't listed can't be set from markup: "colour" is refused in the last test for this
  // reason.
  FIELDS(Click, Size)
};
COMPONENT(Knob);

// A group inside a component. The element name "hands.right" reaches its second field through the
// dot.
struct Hands {
  Ref<Knob> left, right;
  FIELDS(left, right)
};

class Panel : public Component {
 public:
  std::string Title;
  Ref<Knob> close;
  Ref<Object> frame;
  Hands hands;
  // Each element of this name adds an entry, in the order of the markup.
  std::vector<Ref<Knob>> rows;
  FIELDS(Title, close, frame, hands, rows)
  OPERATIONS(OnClose, OnPick, OnKnob)

  std::string Told;
  bool Bound = false;

 protected:
  // Notes whether the references were filled at this moment. Filling them after waking would leave
  // false for good.
  void OnWake() override { Bound = close && frame && rows.size() == 2; }

 private:
  // The three kinds of operation: one without an argument, one that takes the text given in the
  // markup, and one that takes the knob clicked.
  void OnClose() { Told += "close "; }
  void OnPick(const std::string& what) { Told += what + " "; }
  void OnKnob(Knob& knob) { Told += knob.Host().Name() + " "; }
};
COMPONENT(Panel);

using TemplateTest = SceneTest;

TEST_F(TemplateTest, MakesTheTreeAsWritten) {
  std::string error;
  const auto made = Template::Parse(R"xml(
    <Panel name="Window" title="Hello" at="1, 2" scale="2">
      <Object name="frame" active="false">
        <Knob name="close" size="3" click="OnClose"/>
        <Knob name="hands.right" click="OnKnob"/>
      </Object>
      <Object name="plain" Knob.size="5" Knob.click="OnPick('38002')"/>
      <Knob name="rows"/>
      <Knob name="rows"/>
    </Panel>)xml",
                                    error);
  ASSERT_TRUE(made) << error;
  Object& window = made->Make();
  Panel& panel = *window.Get<Panel>();
  EXPECT_TRUE(panel.Bound);  // before it woke
  EXPECT_EQ(panel.Title, "Hello");
  EXPECT_EQ(panel.close->Size, 3);
  // The object keeps just the part of its name after the dot.
  EXPECT_EQ(panel.hands.right->Host().Name(), "right");
  EXPECT_FALSE(panel.frame->Active());
  // The children are frame, plain and two rows, so index 3 is the second row.
  EXPECT_EQ(panel.rows[1], window.Children()[3]->Get<Knob>());
  EXPECT_EQ(window.LocalPosition(), Vec3(1, 2));

  // The knob on "plain" belongs to no field of the panel and is looked up by name, yet its click
  // reaches the panel above it.
  for (Knob* knob : {panel.close.Get(), panel.hands.right.Get(), window.Find("plain")->Get<Knob>()}) knob->Click(*knob);
  EXPECT_EQ(panel.Told, "close right 38002 ");
  // The template itself can be asked for its values, apart from the window made from it.
  EXPECT_EQ(made->Get<Panel>()->Title, "Hello");
}

TEST_F(TemplateTest, BadMarkupIsRefusedWithItsLine) {
  const struct {
    const char *Markup, *Error;
  } cases[] = {
      {"<Panel>\n<Knop/></Panel>", "line 2: no class Knop"},
      {"<Panel>\n\n<Knob size=\"big\"/></Panel>", "line 3: Knob: size can't be \"big\""},
      {"<Knob colour=\"1\"/>", "line 1: Knob: colour can't be \"1\""},
      {"<Panel>\n<Knob></Panel>", "line 2: "},
  };
  for (const auto& c : cases) {
    std::string error;
    EXPECT_EQ(Template::Parse(c.Markup, error), nullptr);
    // Compares the beginning only, so the last case pins down the line and leaves the parser's own
    // words open.
    EXPECT_EQ(error.substr(0, std::string_view(c.Error).size()), c.Error);
  }
}

}  // namespace

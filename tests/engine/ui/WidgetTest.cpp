/*
 * Drives buttons, toggles, sliders and scroll views with fingers, a hovering pointer, the wheel
 * and a key, and checks what they tell and which state they show. Most tests build markup below a
 * Listener, whose operations the widgets call by name; it appends each call to one text, so that
 * the order of calls is checked too. Tests usually take that text out when they read it, and the
 * next check then sees only what came since. The touch helpers let a frame pass after each step.
 * Where code sets a value, the call is expected at once, without a frame.
 */
#include <SDL2/SDL_events.h>

#include "engine/device/Input.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiTouches.h"
#include "tests/engine/ui/UiFixture.h"

namespace {

constexpr Vec2 Middle{640, 360};

// Tells in one text what the widgets below it call.
class Listener : public Component {
 public:
  // These are the names that markup can give to an event, as in change='OnTab' or
  // click="OnClick('ok')".
  OPERATIONS(OnClick, OnHeld, OnTab, OnSlide)
  std::string Heard;

 private:
  void OnClick(const std::string& what) { Heard += what + " "; }
  void OnHeld(bool held) { Heard += held ? "down " : "up "; }
  void OnTab(Toggle& tab) { Heard += tab.Host().Name() + (tab.On() ? "+ " : "- "); }
  // The cast cuts off fractions, so a 7 heard for 6.55 shows that the slider itself has rounded.
  void OnSlide(Slider& slider) { Heard += std::to_string(static_cast<int>(slider.Value())) + " "; }
};
COMPONENT(Listener);

class WidgetTest : public UiTest {
 protected:
  // The listener fills the whole window, so a child's "at" counts from Middle, and a child without
  // one lies right under it.
  Listener& Make(const std::string& children) {
    std::string error;
    const auto made = Template::Parse("<Listener UiRect.size='1280, 720'>" + children + "</Listener>", error);
    EXPECT_TRUE(made) << error;
    return *made->Make(&Root).Get<Listener>();
  }
};

TEST_F(WidgetTest, AButtonTellsPressReleaseAndClick) {
  Listener& listener =
      Make("<Button name='key' click=\"OnClick('click')\" press='OnHeld' release='OnHeld' UiImage.touchable='true'/>");
  Button& key = *listener.Host().GetBelow<Button>();
  // Reading also empties the text, so calls never leak from one check into the next.
  const auto heard = [&] { return std::exchange(listener.Heard, {}); };

  Touch::Hover(Middle);
  Frames(1);
  EXPECT_EQ(key.State(), eWidgetState::Highlighted);
  Touch::Hover({});
  Tap(Middle);
  // The release is told before the click.
  EXPECT_EQ(heard(), "down up click ");
  Press(Middle);
  EXPECT_EQ(key.State(), eWidgetState::Pressed);
  Press(Middle, 2);  // a second finger changes nothing
  Lift(2);
  // The finger has left the button when it lifts, which makes a release but no click.
  Move({10, 10});
  Lift();
  EXPECT_EQ(heard(), "down up ") << "let go beside it";

  // A button that is switched off or hidden while held is let go all the same, and not clicked.
  UiGroup& group = listener.Host().Add<UiGroup>();
  // Each pair switches the button off and on again: by itself, by hiding its window, or through
  // the group above it. The group's flag is a plain field, so the change shows only when the next
  // frame looks at it.
  const std::pair<std::function<void()>, std::function<void()>> ways[] = {
      {[&] { key.Interactable(false); }, [&] { key.Interactable(true); }},
      {[&] { listener.Host().Active(false); }, [&] { listener.Host().Active(true); }},
      {[&] { group.Interactable = false; }, [&] { group.Interactable = true; }}};
  for (const auto& [off, on] : ways) {
    Press(Middle);
    off();
    Frames(1);
    // The release comes from the switching off, while the finger is still down.
    EXPECT_EQ(heard(), "down up ");
    Lift();
    Tap(Middle);
    // Covers both the late lift of the held finger and a fresh tap on the unusable button.
    EXPECT_EQ(heard(), "");
    EXPECT_FALSE(key.Usable());
    on();
    Frames(1);
    EXPECT_EQ(key.State(), eWidgetState::Normal);
  }

  // Out of the pool it comes back as another one.
  Press(Middle);
  // All three steps happen within one frame with the finger down. The old press must still be let
  // go, and the later lift must not count as a click on the button that came back.
  key.Host().Active(false);
  key.Host().EndLife();
  key.Host().Active(true);
  Frames(1);
  Lift();
  EXPECT_EQ(heard(), "down up ");
}

// With the time scale at zero, touches still have to get through. The handler destroys the window
// while the button is still going through its click handlers.
TEST_F(WidgetTest, AClickMayDestroyItsWindowAtTimeScaleZero) {
  Time::Scale(0);
  Listener& window = Make("<Button UiImage.touchable='true'/><Button at='200, 0' UiImage.touchable='true'/>");
  const Ref<Listener> seen = &window;
  int closed = 0;
  Button& close = *window.Host().GetBelow<Button>();
  // The handler goes on using what it captured after its own button is gone, so the function has
  // to stay alive until it returns.
  close.Click.Add([&] {
    window.Host().DestroyNow();
    ++closed;
    Object::Create("after", &Root);
  });
  // This handler has the window as its owner, and must be skipped because the owner died before
  // its turn came.
  close.Click.Add(&window, [&](Listener&) { ADD_FAILURE() << "its owner is gone"; });
  // That finger's button goes away with the window, and lifting the finger later must not reach
  // it.
  Press(Middle + Vec2(200, 0), 2);  // another finger holds another button of it
  Tap(Middle);
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(seen);
  Lift(2);
  Tap(Middle);
  EXPECT_EQ(closed, 1);
}

TEST_F(WidgetTest, TogglesOfAGroupSwitchEachOtherOff) {
  Listener& listener = Make(
      "<ToggleGroup><Toggle name='a' change='OnTab' on='true' UiImage.touchable='true'><Object name='mark'/></Toggle>"
      "<Toggle name='b' change='OnTab' at='200, 0' UiImage.touchable='true'/></ToggleGroup>"
      "<Toggle name='alone' change='OnTab' at='-200, 0' UiImage.touchable='true'/>");
  const auto tabs = listener.Host().GetAllBelow<Toggle>();
  Toggle &a = *tabs[0], &b = *tabs[1], &alone = *tabs[2];
  const auto heard = [&] { return std::exchange(listener.Heard, {}); };
  EXPECT_EQ(heard(), "") << "showing a window tells nothing";
  EXPECT_TRUE(a.Mark->Active());

  Tap(Middle + Vec2(200, 0));
  // The old one goes off before the new one comes on, so a listener doesn't hear of two being on.
  EXPECT_EQ(heard(), "a- b+ ");
  EXPECT_FALSE(a.Mark->Active());
  EXPECT_EQ(b.State(), eWidgetState::Selected);
  Tap(Middle + Vec2(200, 0));
  EXPECT_EQ(heard(), "") << "a tap leaves it on";
  // It is on already, and an unchanged value is not told.
  b.On(true);
  EXPECT_EQ(heard(), "");
  b.On(false);
  EXPECT_EQ(heard(), "b- ") << "code may switch the last one off";
  // No frame passes before the check, so the change is told from within On itself.
  a.On(true);
  EXPECT_EQ(heard(), "a+ ") << "inside the call";

  // Without a group, each tap switches it over, on and then off.
  Tap(Middle - Vec2(200, 0));
  Tap(Middle - Vec2(200, 0));
  EXPECT_EQ(heard(), "alone+ alone- ");
  // Here a is still on, so switching alone on must switch a off first.
  alone.Group(a.Group());
  alone.On(true);
  EXPECT_EQ(heard(), "a- alone+ ") << "it joined at run time";
}

TEST_F(WidgetTest, ASliderTellsNewValuesOnly) {
  Listener& listener = Make(
      "<Slider change='OnSlide' whole='true' min='0' max='10' UiRect.size='200, 40' UiImage.touchable='true'>"
      "<UiRect name='handle'/></Slider>");
  Slider& slider = *listener.Host().GetBelow<Slider>();
  // 200 pixels carry the values 0 to 10, so a step is 20 pixels. The middle gives 5, and 5 pixels
  // more give 5.25, which rounds back to 5 and isn't told. 31 pixels give 6.55, thus 7, however
  // far up the finger is. At 900 the value stops at 10, with the handle at the right end.
  Press(Middle);
  Move(Middle + Vec2(5, 0));
  Move(Middle + Vec2(31, 300));
  Move(Middle + Vec2(900, 0));
  Lift();
  EXPECT_EQ(std::exchange(listener.Heard, {}), "5 7 10 ");
  EXPECT_EQ(Vec2(slider.Handle->Host().Position()), Middle + Vec2(100, 0));
  // Set changes the value silently, unlike Value below.
  slider.Set(0, 4, 9);
  EXPECT_EQ(slider.Value(), 4);
  EXPECT_EQ(listener.Heard, "");
  slider.Value(1.4f);
  EXPECT_EQ(listener.Heard, "1 ");
}

TEST_F(WidgetTest, AScrollViewTakesTheFingerFromItsRows) {
  Listener& listener = Make(
      "<ScrollView UiRect.size='200, 100'><VerticalLayout name='content' fillWidth='true' ContentFitter.height='true' "
      "UiRect.anchors='0, 1, 1, 1' UiRect.pivot='0.5, 1' UiRect.size='0, 0'>"
      "<Button click=\"OnClick('1')\" UiImage.touchable='true'/><Button click=\"OnClick('2')\" "
      "UiImage.touchable='true'/>"
      "<Button click=\"OnClick('3')\" UiImage.touchable='true'/></VerticalLayout></ScrollView>");
  ScrollView& scroll = *listener.Host().GetBelow<ScrollView>();
  Frames(1);
  EXPECT_EQ(scroll.VerticalPosition(), 1);
  Tap(Middle);
  // The view reaches only 50 pixels up from Middle.
  Tap(Middle + Vec2(0, 60));  // above the view
  EXPECT_EQ(std::exchange(listener.Heard, {}), "1 ");

  Press(Middle);
  // The first move only takes the finger from the button. The next 100 pixels scroll, and as the
  // content is 200 taller than the view, the position goes from 1 to 0.5.
  Move(Middle + Vec2(0, 30));
  Move(Middle + Vec2(0, 130));
  EXPECT_NEAR(scroll.VerticalPosition(), 0.5f, 0.01f);
  // Moving on freely for 770 pixels would give 0.5 - 3.85 = -3.35, so the pull beyond the end is
  // strongly held back.
  Move(Middle + Vec2(0, 900));
  EXPECT_LT(scroll.VerticalPosition(), 0) << "beyond the end";
  EXPECT_GT(scroll.VerticalPosition(), -0.5f) << "but not far";
  Lift();
  // Once let go, the content needs some frames to come back to its end.
  Frames(30);
  EXPECT_NEAR(scroll.VerticalPosition(), 0, 0.001f);
  Tap(Middle);
  EXPECT_EQ(std::exchange(listener.Heard, {}), "3 ") << "a drag is no click";

  Touch::Hover(Middle);
  // The wheel acts on the view under the pointer. From 0, one notch moves 0.36 of the 200, which
  // is 72 units, and nine more stop at 1 instead of running beyond it.
  for (const auto& [notches, position] : {std::pair(1.f, 0.36f), {9, 1}}) {
    Input::Take({.wheel = {.type = SDL_MOUSEWHEEL, .preciseY = notches}});
    Frames(1);
    EXPECT_NEAR(scroll.VerticalPosition(), position, 0.001f);
  }
  Touch::Hover({});

  // Code may set a place beyond the ends, and it is read back unchanged before a frame corrects
  // it.
  scroll.VerticalPosition(1.5f);
  EXPECT_NEAR(scroll.VerticalPosition(), 1.5f, 0.001f);
  scroll.Content->Host().Children()[0]->Active(false);
  scroll.Content->Host().Children()[1]->Active(false);
  // The content is now 40 high in a view of 100, so there is nothing to scroll. Its pivot is on
  // its top edge, which comes to rest at the view's top, 50 above Middle.
  scroll.Content->Host().Children()[2]->Get<UiImage>()->Area().Size({200, 40});
  Frames(60);
  EXPECT_EQ(scroll.VerticalPosition(), 1);
  EXPECT_EQ(Vec2(scroll.Content->Host().Position()), Middle + Vec2(0, 50))
      << "what is smaller lies where its pivot says";
}

TEST_F(WidgetTest, HitsFollowOrderGroupsAndMasks) {
  Object& back = Box("back", Root, {0, 0}, {400, 400});
  Object& panel = Box("panel", back, {0, 0}, {100, 100});
  Object& wide = Box("wide", panel, {0, 0}, {300, 20});
  Object& front = Box("front", Root, {0, 0}, {40, 40});
  front.Layer(5);
  // Joins the names of what is hit, topmost first. Children come before their parents, and the
  // higher layer puts front before them all.
  const auto names = [](Vec2 at) {
    std::string all;
    for (const Object* hit : UiRoot::Hits(at)) all += hit->Name() + " ";
    return all;
  };
  EXPECT_EQ(names(Middle), "front wide panel back ");
  EXPECT_EQ(UiRoot::Hits(Middle)[0]->Layer(), 5);
  // 120 to the right is outside panel, which reaches 50, but inside wide, which reaches 150. The
  // mask below then cuts wide off at panel's edge.
  EXPECT_EQ(names(Middle + Vec2(120, 0)), "wide back ");
  panel.Add<UiMask>();
  EXPECT_EQ(names(Middle + Vec2(120, 0)), "back ");
  wide.Get<UiImage>()->Touchable = false;
  EXPECT_EQ(names(Middle), "front panel back ");
  // The group takes panel and what is below it out of the hits.
  panel.Add<UiGroup>().BlocksTouches = false;
  EXPECT_EQ(names(Middle), "front back ");
  front.LocalScale(0);
  EXPECT_EQ(names(Middle), "back ");
  // Turned by 45 degrees, the square reaches 200 * 1.414 = 283 along the axes but only 200 along
  // the diagonals. So 270,0 is inside, while 190,190, about 269 away, is outside.
  back.LocalAngle(45);
  EXPECT_EQ(names(Middle + Vec2(190, 190)), "");
  EXPECT_EQ(names(Middle + Vec2(270, 0)), "back ");

  Press(Middle, 3);
  EXPECT_TRUE(UiTouches::OnInterface(3));
  // The answer follows where the finger is now, not where it landed.
  Move({5, 5}, 3);
  EXPECT_FALSE(UiTouches::OnInterface(3));
  Lift(3);
}

TEST_F(WidgetTest, AKeyPressesOnlyWhatAFingerCould) {
  Listener& listener = Make(
      "<Button click=\"OnClick('ok')\" press='OnHeld' release='OnHeld' Shortcut.keys='Confirm' "
      "UiImage.touchable='true'/>");
  // The key is held for two frames before meanwhile runs, so that changes something about a press
  // under way.
  const auto tap = [&](const std::function<void()>& meanwhile) {
    Input::Press(Key::Confirm);
    Frames(2);
    meanwhile();
    Input::Release(Key::Confirm);
    Frames(2);
    return std::exchange(listener.Heard, {});
  };
  EXPECT_EQ(tap([] {}), "down up ok ");
  // The cover lies over the middle of the button, where a finger would land, so the key doesn't
  // press it either.
  Object& cover = Box("cover", Root, {}, {50, 50});
  EXPECT_EQ(tap([&] { cover.DestroyNow(); }), "") << "a key that was down before counts for nothing";
  // Switched off while the key holds it, the button is let go without a click, as with a finger.
  EXPECT_EQ(tap([&] { listener.Host().GetBelow<Button>()->Interactable(false); }), "down up ");
}

}  // namespace

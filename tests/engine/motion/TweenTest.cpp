/*
 * Runs tweens in frames of fixed length and compares where their targets stand after each one. Way
 * turns a whole run into a line of text, so a case is a way to set up the tween and the line it
 * must give. The other tests look at who may end a tween and when: a target that dies, a callback
 * that starts, stops or destroys something, and animations that are written in a template.
 */
#include "engine/motion/Tween.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/scene/Template.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

class TweenTest : public SceneTest {
 protected:
  // What the x of an object goes through, from 0 to 100 in 0.4 s, in frames of 0.1 s.
  static std::string Way(const std::function<void(Tween&)>& prepare, int frames) {
    Object& object = Object::Create("object");
    object.LocalPosition({50, 0});
    Tween tween = Tween::Position(&object, {}, {100, 0}, 0.4f).Ease(eEase::Linear);
    // The object stood at 50, so a leading 0 proves that the tween sets its start when it is made,
    // before a frame has passed.
    std::string way = std::to_string(RoundToInt(object.LocalPosition().x)), ended;
    // The callback writes to a local of this call, so a tween must either end within the given
    // frames or not run on to its end in a later case.
    prepare(tween.OnEnd([&ended] { ended += "!"; }));
    for (int i = 0; i < frames; ++i) {
      Frames(1, 0.1);
      // Taking the mark out as it is written puts the \"!\" behind the frame that saw the end, and
      // a second end would show as another one.
      way += " " + std::to_string(RoundToInt(object.LocalPosition().x)) + std::exchange(ended, "");
    }
    return way;
  }
};

TEST_F(TweenTest, GoesItsWay) {
  struct Case {
    std::string What;
    std::function<void(Tween&)> Prepare;
    std::string Way;
  };
  // A frame is a quarter of the way, 25. InQuad squares the share: 0.25 gives 6, 0.5 gives 25,
  // 0.75 gives 56. A pass that starts over shows 0 where the last one would have reached 100.
  // Completing does nothing to an endless tween, and four passes back and forth end at 0.
  const std::vector<Case> cases = {
      {"plainly", [](Tween&) {}, "0 25 50 75 100! 100"},
      {"with its start before the delay", [](Tween& t) { t.Delay(0.2f); }, "0 0 0 25 50 75 100!"},
      {"speeding up", [](Tween& t) { t.Ease(eEase::InQuad); }, "0 6 25 56 100!"},
      {"along a curve that leaves its ends",
       [](Tween& t) {
         // The curve's times from 0 to 2 are spread over the 0.4 s. Frame 2 meets the middle key,
         // 1.2, so x is 120; frames 1 and 3 fall halfway between keys, at 60 and 110.
         Curve curve;
         ASSERT_TRUE(Curve::FromText("0 0 0 0, 1 1.2 0 0, 2 1 0 0", curve));
         t.Ease(curve);
       },
       "0 60 120 110 100!"},
      {"again and again", [](Tween& t) { t.Loops(2); }, "0 25 50 75 0 25 50 75 100!"},
      {"back and forth", [](Tween& t) { t.Loops(2, eTweenLoop::BackAndForth); }, "0 25 50 75 100 75 50 25 0!"},
      {"for ever", [](Tween& t) { t.Loops(0), t.Complete(); }, "0 25 50 75 0 25"},
      {"stopped", [](Tween& t) { t.Stop(); }, "0 0 0"},
      {"completed at the end of all loops", [](Tween& t) { t.Loops(4, eTweenLoop::BackAndForth), t.Complete(); },
       "0 0! 0"},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.What);
    // The first number is read before any frame, so there are as many frames as spaces.
    const auto frames = std::ranges::count(c.Way, ' ');
    EXPECT_EQ(Way(c.Prepare, static_cast<int>(frames)), c.Way);
  }
  Time::Scale(0);
  EXPECT_EQ(Way([](Tween&) {}, 2), "0 0 0");
  EXPECT_EQ(Way([](Tween& t) { t.RealTime(); }, 2), "0 25 50");
}

TEST_F(TweenTest, EndsSilentlyWithItsTarget) {
  Object &dead = Object::Create("dead"), &pooled = Object::Create("pooled"), &stopped = Object::Create("stopped");
  int ends = 0, steps = 0;
  // Two tweens for each object, so that ending just one of them would be noticed: three objects
  // make 6 steps in a frame.
  const auto count = [&](Object& object) {
    for (int i = 0; i < 2; ++i)
      Tween::Scale(&object, {1, 1, 1}, {2, 2, 2}, 0.3f).OnEnd([&] { ++ends; }).OnStep([&] { ++steps; });
  };
  count(dead), count(pooled), count(stopped);
  Frames(1);
  EXPECT_EQ(steps, 6);
  dead.DestroyNow();
  pooled.EndLife();
  Tween::StopAll(&stopped);
  // Long enough for 0.3 s to run out, so an end that was still to come would be counted.
  Frames(5);
  EXPECT_EQ(steps, 6);
  EXPECT_EQ(ends, 0);
  EXPECT_FALSE(Tween::Angle(nullptr, 0, 1, 1).Running());
}

TEST_F(TweenTest, CallbacksMayStartStopAndDestroy) {
  Object &a = Object::Create("a"), &b = Object::Create("b"), &c = Object::Create("c");
  Tween second;
  // The second tween must not move in the frame that starts it: the angle is still 90 after that
  // frame and needs two more to reach 0.
  Tween first = Tween::Angle(&a, 0, 90, 0.1f).OnEnd([&] { second = Tween::Angle(&a, 90, 0, 0.2f); });
  // Destroying b ends its tween from within its own step, and that isn't an end to be told of.
  Tween::Angle(&b, 0, 90, 1).OnStep([&b] { b.DestroyNow(); }).OnEnd([] { FAIL(); });
  Tween::Angle(&c, 0, 90, 1).OnStep([] { throw std::runtime_error("no way"); });
  ExpectError("no way");
  Frames(1);
  EXPECT_FALSE(first.Running());
  EXPECT_TRUE(second.Running());
  EXPECT_EQ(a.LocalAngle(), 90);
  Frames(2);
  EXPECT_EQ(a.LocalAngle(), 0);
}

TEST_F(TweenTest, AShakeComesBackToWhereItBegan) {
  Object& object = Object::Create("object");
  object.LocalAngle(30);
  Tween::Shake(&object, 10, 3, 0.5f, false);
  float least = 30, most = 30;
  // 0.6 s in all, past the end of the shake, in steps small enough to meet both peaks, 30 - 10 and
  // 30 + 10, within 0.2.
  for (int i = 0; i < 60; ++i) {
    Frames(1, 0.01);
    least = std::min(least, object.LocalAngle());
    most = std::max(most, object.LocalAngle());
  }
  EXPECT_NEAR(least, 20, 0.2f);
  EXPECT_NEAR(most, 40, 0.2f);
  EXPECT_EQ(object.LocalAngle(), 30);
}

TEST_F(TweenTest, TemplatesMoveThingsWithoutCode) {
  std::string error;
  const auto drop = Template::Parse(R"(<Object at="5, 5">
    <Object name="pin" at="1, 2" TweenAnimation.what="position" TweenAnimation.from="0, 8" TweenAnimation.duration="0.2"/>
    <TweenAnimation name="other" what="TweenAnimation.Delay" to="4" duration="0.2" ease="Linear" autoPlay="false"/>
  </Object>)",
                                    error);
  ASSERT_TRUE(drop) << error;
  Object& made = drop->Make();
  Object& pin = *made.Find("pin");
  // `from` counts from where the pin stands: (1, 2) and (0, 8) make (1, 10).
  EXPECT_EQ(pin.LocalPosition(), Vec3(1, 10));
  // The animation adds to the place instead of setting it, so these 10 units stay, through the
  // restart below too.
  pin.LocalPosition({11, 10});
  Frames(2);
  EXPECT_EQ(pin.LocalPosition(), Vec3(11, 2)) << "it may be moved meanwhile";
  auto& animation = *pin.Get<TweenAnimation>();
  animation.Restart();
  EXPECT_EQ(pin.LocalPosition(), Vec3(11, 10));
  animation.Hide();
  Frames(1);
  EXPECT_EQ(pin.LocalPosition(), Vec3(11, 10));
  animation.Show();
  animation.Complete();
  EXPECT_EQ(pin.LocalPosition(), Vec3(11, 2));
  ExpectError("can't go to 5, no");
  animation.From = "5, no";
  // A start that can't be read is logged, and the pin stays where it is.
  animation.Restart();
  EXPECT_EQ(pin.LocalPosition(), Vec3(11, 2));

  auto& other = *made.Find("other")->Get<TweenAnimation>();
  other.Restart();
  Frames(1);
  // Half of 0.2 s has passed on the way from 0 to 4.
  EXPECT_FLOAT_EQ(other.Delay, 2);
}

TEST_F(TweenTest, MayStartAnotherAndCompleteItselfFromItsCalls) {
  Object& object = Object::Create("object");
  // Declared before the outer one, whose setter uses it. The check for Running keeps each step
  // from starting one more.
  Tween inner;
  int ends = 0;
  Tween outer = Tween::Play(&object, 0.f, 1.f, 1, [&](Object&, float) {
    if (!inner.Running()) inner = Tween::Position(&object, {}, {1, 0}, 9);
  });
  // Completing from within a step must still tell of the end once, not once for the step and once
  // for the call.
  outer.OnStep([&] { outer.Complete(); }).OnEnd([&] { ++ends; });
  ASSERT_TRUE(outer.Running());
  Frames(2);
  EXPECT_EQ(ends, 1);
  EXPECT_TRUE(inner.Running());
}

}  // namespace

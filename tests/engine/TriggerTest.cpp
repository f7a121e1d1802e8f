/*
 * Tests when triggers tell each other that they meet and part. Every Watcher appends to the one
 * string `told`, so the order across objects can be compared as text, such as "a+s s+a ". Step
 * returns what a step of TriggerWorld tells, and Told what a change tells inside its own call.
 * SweepTest adds a fast shot that must meet what lies between two of its positions.
 */
#include <array>

#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "engine/physics/TriggerWorld.h"
#include "tests/engine/SceneFixture.h"

namespace {

// Outside the objects, so it keeps what they told after they are destroyed.
std::string told;

// Notes who came (+) and left (-), and does what a test gives it to do when somebody comes.
class Watcher : public Component {
 public:
  std::function<void(Object& other)> OnCome;

  void OnTriggerEnter(Trigger&, Trigger& other) override {
    // Written before the action runs, so what the action causes comes later in the text.
    Tell("+", other);
    if (OnCome) OnCome(other.Host());
  }
  void OnTriggerExit(Trigger&, Trigger& other) override { Tell("-", other); }

 private:
  void Tell(std::string_view what, const Trigger& other) {
    told += Host().Name() + std::string(what) + other.Host().Name() + " ";
  }
};

class TriggerTest : public SceneTest {
 protected:
  // The meetings refer to the layers by name, so the names are set first. Only bodies and shots
  // meet, not bodies among themselves.
  TriggerTest() {
    told.clear();
    Layers::Names({"Default", "Body", "Shot"});
    TriggerWorld::Meetings({{"Body", "Shot"}});
  }
  // The meetings belong to no scene and would reach into the next test.
  ~TriggerTest() override { TriggerWorld::Meetings({}); }

  static Object& Make(std::string_view name, std::string_view category, Vec2 at, Vec2 size = {1, 1}) {
    Object& object = Object::Create(name);
    object.LocalPosition(at);
    object.Add<Trigger>().Box({}, size);
    object.Get<Trigger>()->Category(category);
    object.Add<Watcher>();
    return object;
  }
  static Object& Body(std::string_view name, float x) { return Make(name, "Body", {x, 0}); }
  static Object& Shot(float x) { return Make("s", "Shot", {x, 0}); }
  static void WhenComes(Object& to, std::function<void(Object&)> act) { to.Get<Watcher>()->OnCome = std::move(act); }

  // What the next step tells, or what a change tells inside its own call.
  static std::string Step() {
    TriggerWorld::Step();
    return std::exchange(told, {});
  }
  template <class Change>
  static std::string Told(Change change) {
    // No step runs here, so whatever comes back was told during the change itself.
    change();
    return std::exchange(told, {});
  }
};

TEST_F(TriggerTest, TellsBothSidesOfEachContactOnce) {
  Object& a = Body("a", 0);
  Object& s = Shot(0.5f);
  Body("far", 9);
  Object& other = Make("other", "Default", {});
  Make("friend", "Body", {});
  // The shot covers x from 0 to 1 and touches both bodies near the origin. These two overlap as
  // well but share a category, and "other" is in one that meets nobody.
  EXPECT_EQ(Step(), "a+s s+a s+friend friend+s ");
  EXPECT_EQ(Step(), "");
  s.LocalPosition(Vec2(0.7f, 0));
  // At 0.7 they still overlap, and a contact that goes on isn't told again.
  EXPECT_EQ(Step(), "");
  a.LocalPosition(Vec2(-5, 0));
  EXPECT_EQ(Step(), "a-s s-a ");
  // Around -5 the longer box reaches from -15 to 5 and so back to the shot, though nothing has
  // moved.
  a.Get<Trigger>()->Box({}, {20, 1});
  EXPECT_EQ(Step(), "a+s s+a ");

  other.Get<Trigger>()->Category("Body");
  EXPECT_EQ(Step(), "s+other other+s ");

  std::array<Collider*, 8> room;
  EXPECT_EQ(Trigger::All().Find(Shape::Point({0.3f, 0}), Layers::Only({"Body", "Shot"}), room).size(), 4u);
}

TEST_F(TriggerTest, WhoIsSwitchedOffLeavesAtOnce) {
  const struct {
    const char* Name;
    std::function<void(Object& shot)> Off, On;
  } ways[] = {
      {"trigger", [](Object& s) { s.Get<Trigger>()->Enabled(false); },
       [](Object& s) { s.Get<Trigger>()->Enabled(true); }},
      {"object", [](Object& s) { s.Active(false); }, [](Object& s) { s.Active(true); }},
      {"above", [](Object& s) { s.Parent()->Active(false); }, [](Object& s) { s.Parent()->Active(true); }},
      {"destroyed", [](Object& s) { s.DestroyNow(); }, nullptr},
  };
  for (const auto& way : ways) {
    SCOPED_TRACE(way.Name);
    Object& a = Body("a", 0);
    Object& s = Shot(0);
    s.Parent(&Object::Create("above"));
    EXPECT_EQ(Step(), "a+s s+a ");
    // Leaving doesn't wait for a step, and the one switched off hears of it first.
    EXPECT_EQ(Told([&] { way.Off(s); }), "s-a a-s ");
    EXPECT_EQ(Step(), "");
    if (way.On) {
      // Coming back does wait: the contact is told by the step after it.
      EXPECT_EQ(Told([&] { way.On(s); }), "");
      EXPECT_EQ(Step(), "a+s s+a ");
      // Off and on again between two steps is a new visit.
      EXPECT_EQ(Told([&] { way.Off(s), way.On(s); }), "s-a a-s ");
      EXPECT_EQ(Step(), "a+s s+a ");
    }
    a.DestroyNow();
    s.DestroyNow();
    // Removing the objects can tell of partings, which mustn't show up in the next round.
    told.clear();
  }
}

// Two bodies are about to meet the shot in one step, and the first does something to it.
TEST_F(TriggerTest, WhatNoLongerHoldsIsNeverTold) {
  // Now and Next are what two steps in a row tell. If the shot is gone after "a+s", it doesn't
  // hear of a, but a still hears that it left, and b hears nothing. A teleported shot still
  // exists, so it gets its half of the meeting, and the parting follows in the next step.
  const struct {
    const char* Name;
    std::function<void(Object& shot)> Act;
    const char *Now, *Next;
  } cases[] = {
      {"nothing", [](Object&) {}, "a+s s+a b+s s+b ", ""},
      {"destroyed", [](Object& s) { s.DestroyNow(); }, "a+s a-s ", ""},
      {"switched off", [](Object& s) { s.Active(false); }, "a+s a-s ", ""},
      {"used again elsewhere", [](Object& s) { s.Active(false), s.LocalPosition(Vec2(9, 0)), s.Active(true); },
       "a+s a-s ", "c+s s+c "},
      {"teleported", [](Object& s) { s.LocalPosition(Vec2(9, 0)); }, "a+s s+a ", "a-s s-a c+s s+c "},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.Name);
    Object& a = Body("a", 0);
    Body("b", 0);
    Body("c", 9);
    Shot(0);
    WhenComes(a, c.Act);
    EXPECT_EQ(Step(), c.Now);
    EXPECT_EQ(Step(), c.Next);
    Scene::Clear();
    told.clear();
  }
}

class SweepTest : public TriggerTest {
 protected:
  // A shot below the object that flies, with two thin walls on its way, the farther one made first.
  SweepTest() : Far(Make("far", "Body", {8, 0}, {0.1f, 2})), Near(Make("near", "Body", {4, 0}, {0.1f, 2})) {
    // Sweep is still off while the flight is put into place. The step at the origin then tells
    // nothing and leaves the start from which the way to x = 10 is swept.
    Flight.LocalPosition(Vec2(-50, 0));
    Shot.Parent(&Flight, false);
    Shot.Get<Trigger>()->Sweep = true;
    Shot.Get<Trigger>()->Mover = &Flight;
    Flight.LocalPosition(Vec2());
    for (Object* wall : {&Far, &Near})
      WhenComes(*wall, [this](Object&) { At.push_back(std::round(Flight.Position().x * 100) / 100); });
    EXPECT_EQ(Step(), "");
    Flight.LocalPosition(Vec2(10, 0));
  }

  Object &Far, &Near;
  Object& Flight = Object::Create("flight");
  Object& Shot = Make("s", "Shot", {}, {0.2f, 0.2f});
  // Where the flight stood as each wall was met. The wall at 4 is 0.05 thick to each side and the
  // shot reaches 0.1, so they touch at 3.85.
  std::vector<float> At;
};

TEST_F(SweepTest, MeetsWhatLiesOnItsWayInOrderAndFliesOn) {
  // Order goes by distance, though the far wall was made first. The partings come after both
  // meetings, when the shot has flown on to its end.
  EXPECT_EQ(Step(), "near+s s+near far+s s+far s-near near-s s-far far-s ");
  EXPECT_EQ(At, (std::vector{3.85f, 7.85f}));
  EXPECT_EQ(Flight.Position(), Vec3(10, 0));
  // In use again, it doesn't cross what lies between its two lives.
  Flight.Active(false);
  // Off and on forgets the old position, so going from 10 to 5 doesn't cross the wall at 8.
  Flight.Active(true);
  Flight.LocalPosition(Vec2(5, 0));
  EXPECT_EQ(Step(), "");
  // Fired close to a wall, it is past it before the first step.
  Flight.Active(false);
  Flight.Active(true);
  // Names the start by hand, since a new life has none: from 3 to 5 the way crosses the wall at 4.
  Shot.Get<Trigger>()->SweepFrom(Vec2(3, 0));
  EXPECT_EQ(Step(), "near+s s+near s-near near-s ");
}

TEST_F(SweepTest, StopsWhereItIsRemoved) {
  WhenComes(Near, [this](Object&) { Flight.Active(false); });
  EXPECT_EQ(Step(), "near+s near-s ");
  // The flight stays where it was switched off and isn't carried on to x = 10.
  EXPECT_NEAR(Flight.Position().x, 3.85f, 1e-3);
  EXPECT_TRUE(At.empty());
}

TEST_F(SweepTest, PassesWhatAnEarlierHitHasRemoved) {
  // Both walls lie on the way when the step begins, so the second has to be checked again after
  // the first was told.
  WhenComes(Near, [this](Object&) { Far.Active(false); });
  EXPECT_EQ(Step(), "near+s s+near s-near near-s ");
}

TEST_F(TriggerTest, TheFirstStepOfAFlightIsSwept) {
  struct Flight : Component {
    void OnStep() override { Host().Position(Host().Position() + Vec3(0.8f, 0)); }
  };
  Make("thin", "Body", {0.4f, 0}, {0.1f, 2});
  // No step has run for this shot yet. It goes from 0 to 0.8 past a wall at 0.4 and overlaps it at
  // neither end, so the sweep must begin where the shot was made.
  Object& shot = Make("s", "Shot", {}, {0.1f, 0.1f});
  shot.Get<Trigger>()->Sweep = true;
  shot.Add<Flight>();
  Frames(1, 0.021);
  EXPECT_EQ(told, "thin+s s+thin s-thin thin-s ");
}

}  // namespace

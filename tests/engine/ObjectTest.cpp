/*
 * Takes objects and components through their lives and checks the order of hooks, destruction,
 * references, poses and time. Teller adds each of its hooks to the shared text "told" and then
 * runs an action supplied by the test, so that a hook can change the tree from inside. Told hands
 * over that text and empties it, so a check covers only what happened since the last one.
 * Activating, disabling and DestroyNow run their hooks before they return, while the first, frame
 * and late hooks wait for Frames.
 */
#include "engine/base/Log.h"
#include "engine/scene/Object.h"
#include "engine/scene/StepBlend.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

std::string told;

// Tells its hooks, and does in each of them what a test gives it to do.
class Teller : public Component {
 public:
  std::string Name = "a";
  std::function<void(Teller&, std::string_view)> Act;

  void OnWake() override { Tell("wake"); }
  void OnEnable() override { Tell("on"); }
  void OnFirstFrame() override { Tell("first"); }
  void OnFrame() override { Tell("frame"); }
  void OnLateFrame() override { Tell("late"); }
  void OnDisable() override { Tell("off"); }
  void OnDestroy() override { Tell("gone"); }

 private:
  void Tell(std::string_view hook) {
    // Noted before the action runs, so that hooks set off by the action appear after the one that
    // caused them.
    told += Name + "." + std::string(hook) + " ";
    if (Act) Act(*this, hook);
  }
};

std::string Told() { return std::exchange(told, {}); }

class ObjectTest : public SceneTest {
 protected:
  ObjectTest() { told.clear(); }

  // Built inactive, so that a test can prepare it before it wakes.
  static Teller& Make(std::string_view name, Object* parent = nullptr, decltype(Teller::Act) act = {}) {
    Object& object = Object::Create(name, parent);
    object.Active(false);
    Teller& teller = object.Add<Teller>();
    teller.Name = name;
    teller.Act = std::move(act);
    return teller;
  }
};

TEST_F(ObjectTest, HooksComeInOrderAndInsideTheCall) {
  Teller& a = Make("a");
  Teller& b = Make("b", &a.Host());
  b.Host().Active(true);
  // Active on its own is not enough: b stays asleep as long as its parent is inactive.
  EXPECT_EQ(Told(), "");
  a.Host().Active(true);
  EXPECT_EQ(Told(), "a.wake a.on b.wake b.on ");
  Frames(1, 0.01);
  // All first hooks run before any frame hook, and all frame hooks before any late one, parents
  // ahead of children.
  EXPECT_EQ(Told(), "a.first b.first a.frame b.frame a.late b.late ");
  b.Enabled(false);
  a.Host().Active(false);
  EXPECT_EQ(Told(), "b.off a.off ");
  a.Host().Active(true);
  Frames(1);
  // Waking and the first frame happen once in a life, and b stays silent because it is still
  // disabled.
  EXPECT_EQ(Told(), "a.on a.frame a.late ");
  a.Host().DestroyNow();
  // Only a goes off here, since b was off already, but both are told of their end.
  EXPECT_EQ(Told(), "a.off a.gone b.gone ");
  Frames(1);
  EXPECT_EQ(Told(), "");
}

TEST_F(ObjectTest, HooksMayTurnTheTreeOver) {
  // Waking, it deactivates itself; its child never wakes.
  Teller& shy = Make("shy", nullptr, [](Teller& t, std::string_view hook) {
    if (hook == "wake") t.Host().Active(false);
  });
  Make("child", &shy.Host()).Host().Active(true);
  shy.Host().Active(true);
  EXPECT_EQ(Told(), "shy.wake ");

  // Enabled, it makes another and wakes that inside its own call.
  Make("maker", nullptr,
       [](Teller&, std::string_view hook) {
         if (hook == "on") Make("made").Host().Active(true);
       })
      .Host()
      .Active(true);
  EXPECT_EQ(Told(), "maker.wake maker.on made.wake made.on ");

  // Destroyed, it moves a child out, which lives on.
  Teller& giver = Make("giver");
  Ref<Object> saved = &Make("saved", &giver.Host()).Host();
  Ref<Object> lost = &Make("lost", &giver.Host()).Host();
  saved->Active(true);
  lost->Active(true);
  // Set only now because the action needs the references taken above.
  giver.Act = [&](Teller&, std::string_view hook) {
    if (hook == "gone") saved->Parent(nullptr);
  };
  giver.Host().Active(true);
  Told();
  giver.Host().DestroyNow();
  // The whole tree goes off before anyone is told of the end. Once moved out, saved stands under
  // no inactive parent and comes on again, without a second wake.
  EXPECT_EQ(Told(), "giver.off saved.off lost.off giver.gone saved.on lost.gone ");
  EXPECT_TRUE(saved);
  EXPECT_FALSE(lost);
}

TEST_F(ObjectTest, WhatIsDestroyedIsAbsentAtOnceAndMayFinish) {
  Teller* const raw = &Make("a", nullptr, [](Teller& t, std::string_view hook) {
    if (hook != "frame") return;
    t.Host().DestroyNow();
    t.Name = "still here";  // its memory stays until the frame is over
    EXPECT_EQ(Scene::Find<Teller>(), nullptr);
  });
  const Ref<Teller> ref = raw;
  raw->Host().Active(true);
  Frames(1);
  EXPECT_FALSE(ref);
  // Using a reference to something destroyed throws, so the mistake is caught before the old
  // memory is touched.
  EXPECT_THROW(ref->Name = "b", std::logic_error);

  const Ref<Object> later = &Object::Create("later");
  // Destroy, unlike DestroyNow, only takes effect with the next frame.
  later->Destroy();
  EXPECT_TRUE(later);
  Frames(1);
  EXPECT_FALSE(later);
}

TEST_F(ObjectTest, ARemovedComponentIsAbsentAtOnceAndLeavesTheOthersAlone) {
  Object& host = Make("a").Host();
  const Ref<Teller> first = host.Get<Teller>();
  first->Act = [](Teller& self, std::string_view hook) {
    if (hook == "on") self.Host().Remove(self);
    if (hook != "gone") return;
    self.Enabled(false);
    self.Enabled(true);  // too late, and so is a routine
    self.StartRoutine([]() -> Routine { co_await NextFrame(); }());
  };
  host.Add<Teller>().Name = "b";
  host.Add<Teller>().Name = "c";
  host.Active(true);
  // The component is removed in the middle of waking its host, and b and c must still get their
  // turn. Enabling it again in its last hook tells nothing more.
  EXPECT_EQ(Told(), "a.wake a.on a.off a.gone b.wake b.on c.wake c.on ");
  EXPECT_FALSE(first);
  EXPECT_EQ(host.Get<Teller>()->Name, "b");
  Frames(1);
  EXPECT_EQ(Told(), "b.first c.first b.frame c.frame b.late c.late ");
}

TEST_F(ObjectTest, ManagersThatAskForEachOtherAsTheyEndDoNotKeepTheSceneAlive) {
  static int made;
  made = 0;
  struct Asker {
    static void Ask(Teller&, std::string_view hook) {
      // Ask passes itself on, so each one that ends makes another. The limit only keeps a failing
      // test from running forever.
      if (hook == "gone" && ++made < 1000) Make("next", nullptr, Ask).Host().Active(true);
    }
  };
  Make("first", nullptr, Asker::Ask).Host().Active(true);
  Scene::Clear();
  // Two ends are told, that of the first and that of the one it made; what the second makes ends
  // without its hook.
  EXPECT_EQ(made, 2);
}

TEST_F(ObjectTest, AThrowingHookIsLoggedAndTheGameGoesOn) {
  Make("bad", nullptr,
       [](Teller&, std::string_view hook) {
         if (hook == "frame") throw std::runtime_error("no bread");
       })
      .Host()
      .Active(true);
  Make("good").Host().Active(true);
  Told();
  // The error must be announced before the frame that causes it.
  ExpectError("Teller: OnFrame: no bread");
  Frames(1, 0.01);
  // The throw costs bad nothing but the rest of that hook: good still gets its frame, and bad its
  // late hook.
  EXPECT_EQ(Told(), "bad.first good.first bad.frame good.frame bad.late good.late ");
}

TEST_F(ObjectTest, APooledObjectSeenThroughOldReferences) {
  Object& object = Object::Create("shot");
  const Ref<Object> ref = &object;
  const LifeRef<Object> life = &object;
  const LifeRef<Teller> part = &object.Add<Teller>();
  // EndLife leaves the object in memory for use again, so a Ref still holds. A LifeRef is bound to
  // one life and lets go, even when it points to a component; one taken afterwards belongs to the
  // new life.
  object.EndLife();
  EXPECT_TRUE(ref);
  EXPECT_FALSE(life);
  EXPECT_FALSE(part);
  EXPECT_TRUE(LifeRef<Object>(&object));
}

TEST_F(ObjectTest, PosesFollowTheirParents) {
  Object& parent = Object::Create("parent");
  Object& child = Object::Create("child", &parent);
  child.LocalPosition({2, 0});
  parent.LocalPosition({10, 5});
  parent.LocalAngle(90);
  // Turned by 90 degrees, (2, 0) becomes (0, 2), and the parent's 5 makes 7. Mirrored in x it
  // becomes (0, -2), which gives the 3 below.
  EXPECT_NEAR(child.Position().y, 7, 1e-5);
  EXPECT_NEAR(child.Angle(), 90, 1e-4);
  parent.LocalScale({-1, 1, 1});  // mirrored
  EXPECT_NEAR(child.Position().y, 3, 1e-5);
  child.Angle(30);
  EXPECT_NEAR(child.Angle(), 30, 1e-4);

  const Affine before = child.World();
  child.Parent(nullptr);
  // Leaving the parent must not move the child in the world. The origin and one point on each axis
  // are enough to fix a whole affine map.
  for (const Vec2 p : {Vec2{0, 0}, Vec2{1, 0}, Vec2{0, 1}}) EXPECT_LT((child.ToWorld(p) - before * p).Length(), 1e-5f);
  child.Position({1, 1, 5});
  // The depth passed in is not taken over.
  EXPECT_EQ(child.Position(), Vec3(1, 1, 0));
}

TEST_F(ObjectTest, StepsAreDrawnBetweenButNotBetweenTwoLives) {
  Object& shot = Object::Create("shot");
  shot.MovesInSteps(true);
  StepBlend::Remember();
  shot.LocalPosition({4, 0});
  Time::Advance(0.015);
  StepBlend::Begin();
  // The remembered place is 0 and the new one 4, and 0.015 seconds bring the drawing three
  // quarters of the way. End puts the true position back, so game code never works with the
  // blended one.
  EXPECT_NEAR(shot.Position().x, 3, 1e-5);
  StepBlend::End();
  EXPECT_EQ(shot.Position().x, 4);

  shot.Active(false);
  // With a new life the old place is forgotten; otherwise the shot would be drawn sweeping from 4
  // to 100.
  shot.EndLife();
  shot.Active(true);
  shot.LocalPosition({100, 0});
  StepBlend::Begin();
  EXPECT_EQ(shot.Position().x, 100);
  StepBlend::End();
}

TEST_F(ObjectTest, GameTimeIsCapped) {
  Frames(1, 3.0);
  // One frame of 3 seconds moves game time by just 0.1, while real time counts in full.
  EXPECT_NEAR(Time::Now(), 0.1, 1e-6);
  EXPECT_NEAR(Time::RealNow(), 3, 1e-6);
  Time::Scale(0);
  const int64_t frame = Time::Frame();
  Frames(2);
  EXPECT_NEAR(Time::Now(), 0.1, 1e-6);
  // At scale 0 game time stands still, but frames are still counted.
  EXPECT_EQ(Time::Frame(), frame + 2);
}

}  // namespace

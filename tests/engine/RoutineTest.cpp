/*
 * Checks when routines run, wait, end and get stopped. Worker's coroutines add a word to Done at
 * each stage, and Take hands over what has gathered since the last call, so a string shows both
 * which steps ran and in what order. Frames moves the clock by 0.1 seconds a frame unless told
 * otherwise. Later tests stop a routine from within its own call, its condition or a routine that
 * it waits for.
 */
#include "engine/scene/Routine.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

class Worker : public Component {
 public:
  std::string Done;

  // The name comes by value because the coroutine outlives the call; a reference would dangle
  // after the first wait.
  Routine Count(std::string name, int steps, double wait) {
    for (int i = 1; i <= steps; ++i) {
      Done += name + std::to_string(i) + " ";
      // A wait of 0 still lasts until the next frame.
      co_await Seconds(wait);
    }
    Done += name + "! ";
  }
  Routine Nested() {
    Done += "in ";
    co_await Count("n", 1, 0);
    Done += "out ";
  }
  Routine After(RoutineHandle other) {
    co_await other;
    Done += "after ";
  }
  // Calls something that may stop this very routine. The code then runs on to the next wait, so
  // "words" is still said but "never" isn't.
  Routine Ending(std::function<void()> end) {
    co_await NextFrame();
    Done += "last ";
    end();
    Done += "words ";
    co_await NextFrame();
    Done += "never ";
  }
  Routine When(std::function<bool()> condition) {
    co_await Until(condition);
    Done += "met ";
  }
  Routine Real() {
    co_await RealSeconds(0.15);
    Done += "real ";
  }
  Routine AtEnd() {
    co_await EndOfFrame();
    Done += "end ";
  }
  Routine Throwing() {
    co_await NextFrame();
    throw std::runtime_error("out of soup");
  }
  // Lets the exception pass through a waiting routine before anyone reports it.
  Routine Outer() { co_await Throwing(); }

  std::string Take() { return std::exchange(Done, {}); }
};

class RoutineTest : public SceneTest {
 protected:
  Object& host_ = Object::Create("worker");
  Worker& w_ = host_.Add<Worker>();
};

TEST_F(RoutineTest, StartsInsideTheCallAndWaitsAtLeastAFrame) {
  const RoutineHandle short_ = w_.StartRoutine(w_.Count("a", 2, 0));
  w_.StartRoutine(w_.Count("b", 2, 0.25));
  w_.StartRoutine(w_.Nested());
  EXPECT_EQ(w_.Take(), "a1 b1 in n1 ");
  Frames(1);
  EXPECT_EQ(w_.Take(), "a2 n! out ");
  // The second step is done, but the wait after it isn't, so the routine is still running.
  EXPECT_TRUE(short_.Running());
  Frames(1);
  EXPECT_EQ(w_.Take(), "a! ");
  EXPECT_FALSE(short_.Running());
  Frames(1);
  // The third frame brings the clock to 0.3, the first value past the wait of 0.25.
  EXPECT_EQ(w_.Take(), "b2 ");
}

TEST_F(RoutineTest, ClocksAndConditions) {
  bool open = false;
  w_.StartRoutine(w_.When([&] { return open; }));
  w_.StartRoutine(w_.After(w_.StartRoutine(w_.Count("c", 1, 0.05))));
  w_.StartRoutine(w_.Real());
  w_.StartRoutine(w_.AtEnd());
  w_.Take();
  Time::Scale(0);
  // At scale 0 the game's clock stands still, so "c" keeps waiting. Real time passes 0.15 in the
  // second frame, after the end of the first has come.
  Frames(2);
  EXPECT_EQ(w_.Take(), "end real ");
  Time::Scale(1);
  open = true;
  Frames(1);
  // The routine that waits for "c" goes on in the same frame in which "c" ends.
  EXPECT_EQ(w_.Take(), "met c! after ");
}

TEST_F(RoutineTest, OneThatEndsItsHostRunsToItsNextWait) {
  const struct {
    const char* Name;
    std::function<void(Worker&)> End;
    bool HostLives;
  } cases[] = {
      {"stops all", [](Worker& w) { w.StopRoutines(); }, true},
      {"deactivates", [](Worker& w) { w.Host().Active(false); }, true},
      {"destroys", [](Worker& w) { w.Host().DestroyNow(); }, false},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.Name);
    Worker& w = Object::Create("w").Add<Worker>();
    const Ref<Worker> ref = &w;
    std::string said;
    // Declared ahead of the start because the lambda reads it. Ending waits a frame first, so the
    // handle is assigned by then.
    RoutineHandle handle;
    handle = w.StartRoutine(w.Ending([&] {
      EXPECT_TRUE(handle.Running());
      c.End(w);
      EXPECT_FALSE(handle.Running());
      said = w.Done;
    }));
    Frames(1);
    EXPECT_EQ(said, "last ");
    EXPECT_EQ(ref.Get() != nullptr, c.HostLives);
    if (!c.HostLives) continue;
    // Waking the host again must not bring the stopped routine back, which the three frames would
    // show.
    w.Host().Active(true);
    Frames(3);
    EXPECT_EQ(w.Done, "last words ");
  }
}

TEST_F(RoutineTest, AskingForItsConditionMayEndIt) {
  // The captured text is too long for the string's own buffer. Reading it after StopRoutines shows
  // whether the condition outlives the routine's end for the length of its call.
  const auto end = [this, text = std::string("long enough to lie in memory of its own")] {
    w_.StopRoutines();
    return !text.empty();
  };
  w_.StartRoutine(w_.When(end));
  Frames(2);
  // The condition returned true, but its routine was stopped by then, so "met" isn't said.
  EXPECT_EQ(w_.Take(), "");
}

TEST_F(RoutineTest, NoneStartsOnAnInactiveObjectAndErrorsAreLogged) {
  host_.Active(false);
  EXPECT_FALSE(w_.StartRoutine(w_.Count("x", 1, 1)).Running());
  // Empty, because a refused routine doesn't even run up to its first wait.
  EXPECT_EQ(w_.Take(), "");
  host_.Active(true);
  ExpectError("Worker: routine: out of soup");
  const RoutineHandle handle = w_.StartRoutine(w_.Outer());
  Frames(1);
  EXPECT_FALSE(handle.Running());
}

struct Looper : Component {
  int Rounds = 0;
  // Switches off the host that Loop runs on too, then ends without waiting.
  Routine Leave() {
    Host().Active(false);
    co_return;
  }
  // Waits for a routine that has already ended, which alone would let it go on at once. As Leave
  // has stopped it, it must rest in round 1; the limit of 5 keeps a failure from looping forever.
  Routine Loop() {
    while (++Rounds < 5) co_await StartRoutine(Leave());
  }
};

TEST_F(SceneTest, AStoppedRoutineRestsEvenForOneThatHasEnded) {
  Looper& looper = Object::Create("looper").Add<Looper>();
  looper.StartRoutine(looper.Loop());
  EXPECT_EQ(looper.Rounds, 1);
}

TEST_F(SceneTest, AParentThatWakesCanStartTheRoutineOfAChild) {
  struct Parent : Component {
    void OnWake() override {
      Looper& child = *Host().GetBelow<Looper>();
      child.StartRoutine(child.Loop());
    }
  };
  Object& parent = Object::Create("parent");
  // Off while the tree is built, so that OnWake runs inside the later Active(true), when there is
  // a child to find.
  parent.Active(false);
  parent.Add<Parent>();
  const Looper& child = Object::Create("child", &parent).Add<Looper>();
  parent.Active(true);
  // A start refused because the child counts as inactive would leave 0 here.
  EXPECT_EQ(child.Rounds, 1);
}

}  // namespace

/*
 * Shakes a scene with random operations to check that hooks stay in order whatever other hooks do
 * meanwhile. Act picks an object and destroys, moves, toggles or extends it; the hooks and
 * routines of Restless call Act again, so one operation can nest inside another. The shared count
 * `left` bounds this: each Act takes one from it, and the test refills it before every frame. Once
 * it is set to zero the tree holds still and can be compared with its flags.
 */
#include "engine/base/Random.h"
#include "tests/engine/SceneFixture.h"

namespace {

std::vector<Ref<Object>> objects;
int left = 0;  // of what may still happen in this frame

void Act();

// Does something to the tree in each of its hooks, and minds that they come in order.
class Restless : public Component {
 public:
  bool On() const { return state_ == On_; }

  Routine Work(int waits) {
    // Forty characters are too long for the usual in-place buffer of a string, so they lie on the
    // heap, where a sanitizer notices if the frame is used after its end.
    const std::string owned(40, 'x');
    const auto sometimes = [owned] {
      Act();
      return Random::Below(2) == 0;
    };
    for (; waits > 0; --waits) {
      if (Random::Below(2))
        co_await Seconds(0);
      else
        co_await Until(sometimes);
      Act();
    }
    EXPECT_EQ(owned.back(), 'x');
  }

 protected:
  void OnWake() override { Go(Made, Off); }
  void OnEnable() override { Go(Off, On_); }
  void OnDisable() override { Go(On_, Off); }
  void OnDestroy() override { Go(Off, Gone_); }

 private:
  enum State { Made, Off, On_, Gone_ };

  void OnFrame() override { Go(On_, On_); }

  void Go(State from, State to) {
    EXPECT_EQ(state_, from);
    EXPECT_FALSE(Gone());
    // Set before Act, which may run further hooks of this same component: they must find the new
    // state.
    state_ = to;
    Act();
  }

  State state_ = Made;
};

void Make(Object* parent) {
  if (objects.size() > 200) return;
  Object& made = Object::Create("", parent);
  // Listed before it gets its components, so that their hooks can already pick it.
  objects.emplace_back(&made);
  made.Add<Restless>();
  if (Random::Below(2)) made.Add<Restless>();
}

void Act() {
  if (--left < 0) return;
  const auto any = [] { return objects[static_cast<size_t>(Random::Below(static_cast<int>(objects.size())))].Get(); };
  Object* const object = any();
  // The list starts with one null entry, so it is never empty and new roots can always come.
  if (!object) return Make(nullptr);
  Restless* const restless = object->Get<Restless>();
  switch (Random::Below(14)) {
    case 0:
      return object->DestroyNow();
    case 1:
      return object->Destroy();
    case 2:
    case 3:
      return object->Active(!object->Active());
    case 4:
    case 5:
      return object->Parent(any());
    case 6:
      return object->Index(Random::Below(3));
    case 7:
      return restless ? object->Remove(*restless) : void();
    case 8:
      return restless ? restless->Enabled(!restless->Enabled()) : void();
    case 9:
      return restless ? static_cast<void>(restless->StartRoutine(restless->Work(3))) : void();
    case 10:
      return restless ? restless->StopRoutines() : void();
    default:
      return Make(object);
  }
}

void ExpectAllInOrder() {
  for (const Object* object : objects) {
    if (!object) continue;
    EXPECT_EQ(object->Live(), object->Active() && (!object->Parent() || object->Parent()->Live()));
    for (const Component* c : object->Components()) {
      EXPECT_EQ(c->Running(), c->Enabled() && object->Live());
      const auto* const restless = dynamic_cast<const Restless*>(c);
      EXPECT_TRUE(!restless || restless->On() == c->Running());
    }
  }
}

class UpheavalTest : public SceneTest {};

// Whatever hooks do to each other's objects, each hears its own in order, and in the end everything is as its flags
// say. Under the sanitizers this also finds who outlives his memory.
TEST_F(UpheavalTest, HooksMayDoAnythingToTheTree) {
  for (int seed = 0; seed < 100 && !HasFailure(); ++seed) {
    SCOPED_TRACE(seed);
    Random::Seed(static_cast<uint64_t>(seed));
    objects.assign(1, nullptr);
    for (int frame = 0; frame < 30; ++frame) {
      left = 100;
      for (int i = 0; i < 10; ++i) Act();
      Frames(1, 0.02);
      left = 0;
      ExpectAllInOrder();
    }
    // Hooks that run during the clearing may still act, up to 300 times.
    left = 300;
    Scene::Clear();
  }
}

}  // namespace

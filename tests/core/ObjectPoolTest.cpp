/*
 * Checks the object pool and the base class of the objects it hands out. The fixture writes a
 * prefab, lets a pool prepare two instances, and the tests then spawn and remove them. Removed
 * instances join the end of a queue and are handed out again from its front, so many checks depend
 * on the exact order of calls. The last test covers place, scale and activity of a single object.
 */
#include "core/Hooks.h"
#include "core/object/BaseObject.h"
#include "core/object/ObjectPool.h"
#include "engine/draw/Particles.h"
#include "tests/Content.h"
#include "tests/Logged.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"

namespace {

// Counts how often it wakes, to show that reuse doesn't wake an instance again.
class Crate : public BaseObject {
 public:
  int Woken = 0;

 protected:
  void OnAwake() override {
    ++Woken;
    BaseObject::OnAwake();
  }
};
COMPONENT(Crate);

class ObjectPoolTest : public SceneTest {
 protected:
  ObjectPoolTest() {
    content.Write("Prefab/Crate.xml", "<Crate at='3, 4' angle='90' turned='true' scale='2'/>");
    ObjectPool& pool = Object::Create("pool").Add<ObjectPool>();
    // The text asks for two prepared crates and for a prefab that doesn't exist, which must not
    // stop the pool from loading.
    EXPECT_TRUE(ValueFromText(TypeOf<std::vector<ObjectPoolData>>(), "Prefab/Crate 2, Prefab/Missing", &pool.DataList));
    pool.Load();
  }
  // Members are initialized before the constructor's body runs, so the content is ready there
  // although it is declared below.
  const Content content;
};

TEST_F(ObjectPoolTest, InstancesAreReusedInTheOrderTheyCameBack) {
  Crate* const a = ObjectPool::Spawn<Crate>();
  Crate* const b = ObjectPool::Spawn<Crate>({1, 2});
  Crate* const c = ObjectPool::Spawn<Crate>("Crate", &b->Host());
  EXPECT_EQ(b->Host().Position(), Vec3(1, 2));
  // Spawn sets the scale to 1, not to the 2 of the prefab; SpawnOriginal below keeps the prefab's
  // whole placement.
  EXPECT_EQ(b->Host().LocalScale(), Vec3(1, 1, 1));
  // The last argument makes the position a world one, so the parent at (1, 2) adds nothing.
  EXPECT_EQ(ObjectPool::Spawn<Crate>({5, 5}, &b->Host(), true)->Host().Position(), Vec3(5, 5));

  b->Remove();
  a->Remove();
  // A second removal must not queue the instance again, or two callers would get the same object.
  // The check for a different instance below would fail then.
  a->Remove();
  EXPECT_FALSE(a->Host().Active());
  // b was removed first, so it is handed out first.
  EXPECT_EQ(ObjectPool::SpawnOriginal<Crate>(nullptr), b);
  EXPECT_EQ(b->Host().Position(), Vec3(3, 4));
  EXPECT_EQ(b->Host().LocalAngle(), 90);
  EXPECT_TRUE(b->Host().Turned());
  EXPECT_EQ(ObjectPool::Spawn<Crate>(), a);
  EXPECT_NE(ObjectPool::Spawn<Crate>(), a);
  EXPECT_EQ(a->Woken, 1);
  EXPECT_NE(c, a);
}

TEST_F(ObjectPoolTest, WhatItDidntGiveOutStaysAsItIs) {
  Crate* const own = ObjectPool::SpawnInstantiate<Crate>({1, 1});
  own->Remove();
  // The pool didn't hand this one out, so Remove leaves it active and in its place.
  EXPECT_TRUE(own->Host().Active());
  EXPECT_EQ(own->Host().Position(), Vec3(1, 1));
  EXPECT_EQ(ObjectPool::SpawnInstantiate("Crate")->World(), Affine());
  EXPECT_EQ(ObjectPool::Spawn("Missing"), nullptr);
  EXPECT_EQ(Logged(), "not found: Missing\n");

  ObjectPool::ClearPool();
  EXPECT_FALSE(ObjectPool::IsValid());
  EXPECT_EQ(ObjectPool::Spawn<Crate>(), nullptr);
  const Ref<Crate> left(own);
  own->Remove();
  Frames(1);
  // With the pool gone, Remove destroys the object instead, and the reference is empty after a
  // frame.
  EXPECT_FALSE(left);
}

TEST_F(ObjectPoolTest, NothingOfAnEarlierLifeTouchesTheNext) {
  Crate* const crate = ObjectPool::Spawn<Crate>();
  const LifeRef<Crate> seen(crate);
  // Two delayed removals are pending when Remove ends this life at once. Neither may strike the
  // next one.
  ObjectPool::Despawn(&crate->Host(), 0.5f);
  crate->DelayRemove(0.5f);
  EXPECT_FALSE(crate->IsValid());
  crate->Remove();
  EXPECT_FALSE(seen);

  ObjectPool::Spawn<Crate>();
  // The other prepared instance is ahead in the queue, so the second spawn returns the crate.
  ASSERT_EQ(ObjectPool::Spawn<Crate>(), crate);
  crate->Init();
  // Ten frames of 0.1 seconds go well past both delays of 0.5.
  Frames(10);
  EXPECT_TRUE(crate->IsValid());
  EXPECT_TRUE(crate->Host().Active());
  // The object lives again, but a LifeRef belongs to one life and stays empty.
  EXPECT_FALSE(seen);
}

TEST_F(ObjectPoolTest, RemovalCanWaitButNotOnAnInactiveObject) {
  Crate* const crate = ObjectPool::Spawn<Crate>();
  crate->DelayRemove(0.95f);
  // At 0.1 seconds a frame, 0.95 is reached in the tenth frame, not in the ninth.
  Frames(9);
  EXPECT_FALSE(crate->Removed);
  Frames(1);
  EXPECT_TRUE(crate->Removed);
  EXPECT_FALSE(crate->Host().Active());

  Crate* const hidden = ObjectPool::Spawn<Crate>();
  hidden->SetActive(false);
  hidden->DelayRemove(1);
  // An inactive object can't wait, so the removal happens at once.
  EXPECT_TRUE(hidden->Removed);
  ObjectPool::Spawn<Crate>();
  EXPECT_EQ(ObjectPool::Spawn<Crate>(), hidden);
}

TEST_F(ObjectPoolTest, WeakDevicesGetHalfTheParticles) {
  content.Write("Prefab/Smoke.xml", "<Object><Particles rate='9' bursts='0 3, 0 2, 0 1'/></Object>");
  content.Write("Prefab/Flash.xml", "<Object tag='keep'><Particles rate='9'/></Object>");
  const Override low(ObjectPool::LowSpec, true);
  const Override some(Hooks::UseLowSpec, [](const Object& effect) { return effect.Tag() != "keep"; });
  ObjectPool& pool = Object::Create("effects").Add<ObjectPool>();
  pool.DataList = {{"Prefab/Smoke"}, {"Prefab/Flash"}};
  pool.Load();

  const Particles& smoke = *ObjectPool::Spawn("Smoke")->GetBelow<Particles>();
  EXPECT_EQ(smoke.Rate, 4.5f);
  // Halves are rounded down but stay at 1 or more: bursts of 3, 2 and 1 all become 1, while the
  // rate keeps its fraction.
  EXPECT_EQ(smoke.Bursts[0].Count, 1);
  EXPECT_EQ(smoke.Bursts[1].Count, 1);
  EXPECT_EQ(smoke.Bursts[2].Count, 1);
  // The hook exempts objects tagged "keep", so this rate isn't halved.
  EXPECT_EQ(ObjectPool::Spawn("Flash")->GetBelow<Particles>()->Rate, 9);
}

TEST_F(ObjectPoolTest, ReloadingKeepsWhatIsOut) {
  Crate* const out = ObjectPool::Spawn<Crate>();
  ObjectPool& pool = *Scene::Find<ObjectPool>();
  pool.Reload();
  Frames(1);
  // These are the two instances the data asks for. The one that is out isn't below the pool and
  // joins as the third when it is removed.
  EXPECT_EQ(pool.Host().Children().size(), 2u);
  out->Remove();
  EXPECT_EQ(pool.Host().Children().size(), 3u);
}

TEST_F(ObjectPoolTest, WorldObjectsKnowTheirPlaceAndState) {
  Crate* const crate = ObjectPool::Spawn<Crate>();
  crate->SetPos({3, 4, 5});
  EXPECT_EQ(crate->Host().Position(), Vec3(3, 4));
  crate->Rect = {-0.5f, 0, 1, 2};
  // The rect is relative to the position: at (3, 4) it covers x 2.5 to 3.5 and y 4 to 6, so its
  // centre is (3, 5).
  EXPECT_EQ(crate->Bounds(), Bounds({3, 5}, {1, 2}));
  crate->LocalTop = {0, 2};
  EXPECT_EQ(crate->Top(), Vec3(3, 6));

  crate->SetScale(2);
  EXPECT_EQ(crate->GetScale(), 2);
  crate->Host().LocalScale({-1, 1, 3});
  EXPECT_EQ(crate->GetScale(), 3);

  crate->Host().Active(false);
  // SetActive goes by the state it last set itself, not by the host's flag. The crate still counts
  // as active, so nothing happens until it has been switched off this way.
  EXPECT_FALSE(crate->SetActive(true));
  EXPECT_FALSE(crate->Host().Active());
  EXPECT_TRUE(crate->SetActive(false));
  EXPECT_TRUE(crate->SetActive(true));
  EXPECT_TRUE(crate->Host().Active());

  crate->SetPos({});
  crate->SetRot(90);
  crate->Translate({1, 1, 5}, eSpace::Self);
  // Turned by 90 degrees, (1, 1) becomes (-1, 1). Neither z nor the mirrored scale left from above
  // plays a part.
  EXPECT_NEAR((crate->Host().Position() - Vec3(-1, 1)).Length(), 0, 1e-5);
  crate->Translate({1, 1, 5});
  EXPECT_NEAR((crate->Host().Position() - Vec3(0, 2)).Length(), 0, 1e-5);
}

}  // namespace

/*
 * Tests pooled effects and floating texts: how long they play, what they follow, how they are
 * sorted and that nothing of an earlier use is left when they come back. The fixture writes small
 * prefabs, loads a pool from them and replaces the hooks that name the parent object and the
 * sorting order. A test then creates an effect, runs frames and often creates another, which may
 * be the same object from the pool.
 */
#include "core/Hooks.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/GameLayers.h"
#include "data/Hooks.h"
#include "data/SortingLayerUtil.h"
#include "presentation/Hooks.h"
#include "presentation/effects/EffectCtrl.h"
#include "presentation/effects/EffectUtil.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/effects/TM_TextEffect.h"
#include "presentation/effects/TextEffect.h"
#include "tests/Content.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"

namespace {

class Walker : public BaseObject {};

// The order in the constructor matters: the prefabs must be written before MakePool loads them.
class EffectTest : public SceneTest {
 protected:
  EffectTest() {
    GameLayers::Init();
    content.Write("Prefab/PlayEffect.xml", "<PlayEffect SortingGroup.sortingOrder='0'/>");
    // The numbers are chosen for the tests: 0.45 s ends in the fifth frame, and the odd burst of 9
    // shows how halving rounds.
    content.Write(
        "Prefab/Blast.xml",
        "<EffectUtil playTime='0.45' isUpdateDir='false'><Particles rate='8' bursts='0 9' life='9'/></EffectUtil>");
    // This one has two sorting groups of its own, one in the Object layer and one in BG, to show
    // which of them gets a new order.
    content.Write(
        "Prefab/Flash.xml",
        "<EffectUtil followFireBone='BoneGun1' useLowSpec='false'><Particles rate='8'/>"
        "<SortingGroup sortingLayer='Object'/><SortingGroup sortingLayer='BG' sortingOrder='7'/></EffectUtil>");
    const std::string label = " SortingGroup.sortingOrder='0' upCurve='0 0, 1 1'><WorldText name='Label'/></";
    content.Write("Prefab/TM_TextEffect.xml", "<TM_TextEffect textRatio='2'" + label + "TM_TextEffect>");
    content.Write("Prefab/TextEffect.xml", "<TextEffect" + label + "TextEffect>");
    MakePool();
    world = &Object::Create("world");
  }
  // This is separate from the constructor so that a test can build the pool again under other
  // settings.
  static void MakePool() {
    ObjectPool& pool = Object::Create("pool").Add<ObjectPool>();
    for (const char* name : {"PlayEffect", "Blast", "Flash", "TM_TextEffect", "TextEffect"})
      pool.DataList.push_back({std::string("Prefab/") + name});
    pool.Load();
  }

  // It is static so that the hook below can read it without a capture. The constructor points it
  // at a new object for each test.
  inline static Ref<Object> world;
  const Content content;
  const Override<decltype(Hooks::WorldNode)> node{Hooks::WorldNode, [] { return world.Get(); }};
  // Lower things get higher orders and are drawn in front: y 1 gives -100, y -1 gives 100.
  const Override<decltype(Hooks::SortingOrder)> order{Hooks::SortingOrder,
                                                      [](Vec3 at) { return RoundToInt(-100 * at.y); }};
};

TEST_F(EffectTest, PlaysItsTimeAndComesBackClean) {
  Object& target = Object::Create("target");
  PlayEffect* const blast = PlayEffect::Create("Blast", world, false);
  Object* const loaded = blast->Eff;
  // Scale, speed, sorter and target are all changed from their defaults, so that the second use
  // can show whether each was reset.
  blast->SetScale(3)->SetSpeed(0.5f)->SetSorter(&target)->SetFollow(&target, {1, 0}, nullptr, nullptr, eFireBone::None);
  Frames(4);
  EXPECT_TRUE(blast->Host().Active());
  // Half speed slows the particles but not the effect's own clock, which still ends after 0.45 s.
  EXPECT_EQ(blast->Particles.front()->SimulationSpeed, 0.5f);
  Frames(1);
  EXPECT_FALSE(loaded->Active());
  EXPECT_FALSE(blast->Host().Active());

  // The old target moves after the effect has gone back. If the effect still followed it, the
  // reused one would not stand at the origin.
  target.Position({5, 5});
  PlayEffect* const again = PlayEffect::Create("Blast", world, true);
  ASSERT_EQ(again, blast);
  // Created with true, it plays on far beyond its 0.45 s.
  Frames(20);
  EXPECT_EQ(again->Eff, loaded);
  EXPECT_EQ(again->Host().Position(), Vec3());
  EXPECT_EQ(again->Host().LocalScale(), Vec3(1, 1, 1));
  EXPECT_EQ(again->Particles.front()->SimulationSpeed, 1);
  EXPECT_EQ(again->SG->SortingOrder, 1);

  // An empty name gives no effect, but an unknown one gives an effect without content that lasts
  // the 0.15 s asked for and so ends within two frames. At y 1 its order is -100 + 1 = -99.
  EXPECT_EQ(PlayEffect::Create("", world, false), nullptr);
  PlayEffect* const empty = PlayEffect::Create("Missing", 0.15f, {2, 1}, 2);
  ASSERT_TRUE(empty);
  EXPECT_EQ(empty->PlayTime, 10);
  EXPECT_EQ(empty->SG->SortingOrder, -99);
  Frames(2);
  EXPECT_FALSE(empty->Host().Active());
}

// Hidden time counts: the ten frames outlast the 0.45 s, so the first frame after showing the
// world again is enough to end the effect.
TEST_F(EffectTest, HiddenWithItsOwnerItStillEnds) {
  PlayEffect* const blast = PlayEffect::Create("Blast", world, false);
  world->Active(false);
  Frames(10);
  world->Active(true);
  Frames(1);
  EXPECT_FALSE(blast->Host().Active());
}

TEST_F(EffectTest, FollowsACharacterUntilThatIsGone) {
  static Ref<Object> gun;
  static Vec3 aim;
  // Only BoneGun1, the bone named in the Flash prefab, has a point: the gun with an offset of
  // (0.5, 0.1). The gun and the aim are static so that the hooks can read them without captures.
  const Override point(Hooks::GetPoint, [](BaseObject&, eFireBone bone) {
    return bone == eFireBone::BoneGun1 ? std::pair<Object*, Vec3>(gun, {0.5f, 0.1f}) : std::pair<Object*, Vec3>();
  });
  const Override dir(Hooks::GetCurDir, [](BaseObject&, eFireBone) { return aim; });
  const Override flip(Hooks::GetCurFlip, [](BaseObject&) { return aim.x > 0; });
  Walker& walker = Object::Create("walker").Add<Walker>();
  gun = &Object::Create("gun", &walker.Host());
  gun->Position({2, 1});

  aim = {1, 0};
  PlayEffect* const flash = PlayEffect::Create("Flash", world, true)->SetFollow(&walker, true, true);
  const auto expectAt = [&](Vec2 at, float angle, bool turned) {
    EXPECT_NEAR((flash->Host().Position() - at).Length(), 0, 1e-5);
    EXPECT_NEAR(flash->Host().LocalAngle(), angle, 1e-4);
    EXPECT_EQ(flash->Host().Turned(), turned);
  };
  // The gun's (2, 1) plus the offset gives (2.5, 1.1), already before the first frame.
  expectAt({2.5f, 1.1f}, 0, true);
  Frames(1);
  const auto group = [&](int index) { return flash->Host().GetAllBelow<SortingGroup>()[index]; };
  // The effect's own group is off because the prefab brings its own. The one in the Object layer
  // follows the gun's height, -100 + 2 = -98, and the one in BG keeps its 7.
  EXPECT_FALSE(flash->SG->Enabled());
  EXPECT_EQ(group(1)->SortingOrder, -98);
  EXPECT_EQ(group(2)->SortingOrder, 7);

  // Aiming left mirrors the offset's x but not its y: 2 - 0.5 = 1.5 and -1 + 0.1 = -0.9. The angle
  // stays 0, as the effect is turned round instead of rotated.
  aim = {-1, 0};
  gun->Position({2, -1});
  Frames(1);
  expectAt({1.5f, -0.9f}, 0, false);
  EXPECT_EQ(group(1)->SortingOrder, 102);

  // The gun lies below the walker and goes with it. The effect must keep its last place, ignore
  // the new aim and stay active until it is removed.
  aim = {0, 1};
  walker.Host().DestroyNow();
  Frames(3);
  expectAt({1.5f, -0.9f}, 0, false);
  EXPECT_TRUE(flash->Host().Active());
  flash->Remove();
  // Blast has isUpdateDir off, so a direction doesn't rotate it.
  EXPECT_EQ(PlayEffect::Create("Blast", world, true)->SetDir({0, 1}, true)->Host().LocalAngle(), 0);
}

TEST_F(EffectTest, WeakDevicesThinOutWhatAllowsIt) {
  // The pool is emptied and loaded again with LowSpec already on, so that the prefabs are loaded
  // under it. The rate of 8 becomes 4 and the burst of 9 also 4, rounded down, while Flash opts
  // out with useLowSpec and keeps 8.
  ObjectPool::ClearPool();
  const Override low(ObjectPool::LowSpec, true);
  MakePool();
  EXPECT_EQ(PlayEffect::Create("Blast", world, true)->Particles.front()->Rate, 4);
  EXPECT_EQ(PlayEffect::Create("Blast", world, true)->Particles.front()->Bursts[0].Count, 4);
  EXPECT_EQ(PlayEffect::Create("Flash", world, true)->Particles.front()->Rate, 8);
}

TEST_F(EffectTest, TextsTellWhatHappened) {
  Walker& owner = Object::Create("owner").Add<Walker>();
  // Place, centre and top are all different, so the expected places tell which one a text uses:
  // (3, 2) for healing is the centre, (3, 3) for experience is the top.
  owner.SetPos({3, 1});
  owner.LocalCenter = {0, 1};
  owner.LocalTop = {0, 2};
  const auto damage = [&](int amount, eHitType part) { EffectCtrl::Damage(owner, {4, 2}, {1, 0}, amount, 100, part); };
  // The text and its size are compared as one string, so "46 12" is the text 46 at size 12. A heal
  // of -1 reads MAX.
  const struct {
    std::function<void()> Call;
    std::string Text;  // with its size
    Color Paint;
    Vec3 At;
    bool Always = false;  // also for players who want no numbers
  } cases[] = {
      {[&] { damage(46, eHitType::Head); }, "46 12", GameColor::DmgHead, {4, 2}},
      {[&] { damage(46, eHitType::BodyT); }, "46 9", GameColor::Dmg, {4, 2}},
      {[&] { damage(46, eHitType::BodyB); }, "46 7", GameColor::Dmg, {4, 2}},
      {[&] { EffectCtrl::Block(owner, {3.5f, 2}); }, "Block! 6", GameColor::Block, {3.5f, 2}},
      {[&] { EffectCtrl::Heal(owner, 25); }, "25 8", GameColor::Heal, {3, 2}},
      {[&] { EffectCtrl::Heal(owner, -1); }, "MAX 8", GameColor::Heal, {3, 2}},
      {[&] { EffectCtrl::AddExp(&owner, 12); }, "EXP +12 4", {}, {3, 3}},
      {[&] { EffectCtrl::MoveUp(owner, {0, 1}, "7", 4, GameColor::Dmg); }, "7 8", GameColor::Dmg, {3, 2}},
      {[&] { EffectCtrl::Stamp(owner, {1, 1}, "Hey", 1, {}); }, "Hey 2", {}, {4, 2}, true},
      {[&] { EffectCtrl::DamageUp(owner, 1, 1000, {}); }, "1 24", {}, {3, 2}, true},
      {[&] { EffectCtrl::DamageUp(owner, 10, 100, {}); }, "10 30", {}, {3, 2}, true},
      {[&] { EffectCtrl::DamageUp(owner, 50, 100, {}); }, "50 34", {}, {3, 2}, true},
  };
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.Text);
    expected.Call();
    auto* const text = world->GetBelow<FloatingText>();
    ASSERT_TRUE(text);
    EXPECT_EQ(Format("{0} {1}", text->Label->Text, text->Label->Style.Size), expected.Text);
    EXPECT_EQ(text->GetColor(), expected.Paint);
    EXPECT_EQ(text->Host().Position(), expected.At);
    text->Remove();
    // The override ends with the loop's pass, so the next case starts with numbers shown again.
    // The first text was removed before, which makes the child count speak for the second call
    // alone.
    const Override off(Hooks::IsDmgDisplay, [] { return false; });
    expected.Call();
    EXPECT_EQ(world->Children().size(), expected.Always ? 1u : 0u);
    if (expected.Always) world->GetBelow<FloatingText>()->Remove();
  }
  // Without an owner nothing is shown, and the call must not fail.
  EffectCtrl::AddExp(nullptr, 12);
  EXPECT_TRUE(world->Children().empty());
  for (const float x : {0.f, 0.5f, 5.f}) EffectCtrl::Stamp(owner, {x, 0}, "Hey", 1, {});
  EXPECT_EQ(world->Children().size(), 3u) << "no text takes the place of another";
}

TEST_F(EffectTest, AStampTiltsStaysAndFades) {
  // The order comes from the y of (1, 1), -100 + 1 = -99; the y of (1, 2) would give -199.
  auto* const stamp = TM_TextEffect::Create({1, 2}, {1, 1}, "Block!", 3, {}, TM_TextEffect::eStyle::Stamp);
  EXPECT_EQ(stamp->SG->SortingLayer, SortingLayerUtil::ObjectOver_ID());
  EXPECT_EQ(stamp->SG->SortingOrder, -99);
  EXPECT_EQ(stamp->Host().LocalScale().x, 2);
  const float tilt = stamp->Host().LocalAngle();
  EXPECT_NE(tilt, 0);
  // Frames of 0.0625 s add up without rounding in binary: 18 of them make 1.125 s, when the text
  // has shrunk from 2 to 1 but has not begun to fade.
  Frames(18, 0.0625);
  EXPECT_EQ(stamp->Host().LocalScale().x, 1);
  EXPECT_EQ(stamp->GetColor().a, 1);
  // Twenty paused frames must not use up the fade. The next running frame takes 0.0625 / 0.2 =
  // 0.3125 off, which leaves 0.6875, and three more pass the end of the 0.2 s.
  Time::Scale(0);
  Frames(20);
  Time::Scale(1);
  Frames(1, 0.0625);
  EXPECT_NEAR(stamp->GetColor().a, 0.6875f, 1e-4);
  EXPECT_EQ(stamp->Host().LocalAngle(), tilt);
  Frames(3, 0.0625);
  EXPECT_TRUE(stamp->Removed);

  // The pool hands out the very same object, so the tilt and the faded colour of the stamp must
  // have been undone.
  auto* const next = TM_TextEffect::Create({}, {}, "1", 3, {}, TM_TextEffect::eStyle::Up);
  ASSERT_EQ(next, stamp);
  EXPECT_EQ(next->Host().LocalAngle(), 0);
  EXPECT_EQ(next->GetColor().a, 1);
  Frames(5);
  EXPECT_NEAR(next->Host().Position().y, 0.185f, 1e-4);
}

// The carrier goes back to the pool with an effect lying on it. When the same carrier is used
// again, the old effect must be gone from it, or it would show up on an unrelated text.
TEST_F(EffectTest, EndsWithTheLifeOfWhatItLiesOn) {
  Object* const carrier = ObjectPool::Spawn("TextEffect", world);
  PlayEffect* const effect = PlayEffect::Create("Blast", carrier, true);
  const LifeRef<PlayEffect> below(effect);
  ObjectPool::Despawn(carrier);
  EXPECT_FALSE(below) << "a reference to what lay below ends with it";
  ASSERT_EQ(ObjectPool::Spawn("TextEffect", world), carrier);
  Frames(1);
  EXPECT_EQ(carrier->GetBelow<PlayEffect>(), nullptr);
  // The effect has also given up the object it had loaded, so nothing stays below its host.
  EXPECT_TRUE(effect->Host().Children().empty());
}

}  // namespace

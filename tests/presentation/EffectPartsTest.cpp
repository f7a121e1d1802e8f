/*
 * Tests the smaller parts that effects are made of: pooled effects, weather, typed text, shared
 * skeleton data, shaking and rings. One test goes through the game's real pool, while the others
 * use objects built on the spot or small prefabs written as test content. Frames are run with
 * chosen lengths, so results can be compared with times and rates worked out beforehand.
 */
#include "data/GameLayers.h"
#include "engine/draw/Particles.h"
#include "engine/skeleton/Skeleton.h"
#include "presentation/effects/EffectUtil.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/effects/Rings.h"
#include "presentation/effects/TextTypewriter.h"
#include "presentation/effects/UIEffects.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/sprites/ObjectShaker.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/sprites/SkeletonManager.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "tests/Content.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"
#include "tools/play/GameContent.h"

namespace {

class EffectPartsTest : public SceneTest {};

// This goes by the prefab paths in the real pool data, so a new entry under Effects/ is checked
// without a change here.
TEST_F(EffectPartsTest, EveryEffectOfTheGameShowsSomethingAndEnds) {
  const GameContent content;
  GameLayers::Init();
  Object& world = Object::Create("world");
  for (const ObjectPoolData& data : Pool_World::Inst().Pool->DataList) {
    if (!data.Prefab.starts_with("Effects/")) continue;
    SCOPED_TRACE(data.Name);
    PlayEffect* const effect = PlayEffect::Create(data.Name, &world, false);
    ASSERT_TRUE(effect && effect->Eff);
    EXPECT_TRUE(effect->Util);
    EXPECT_TRUE(effect->Eff->GetBelow<Drawable>());
  }
  // This guards against a loop that skipped everything, which would let the last check pass on an
  // empty world.
  EXPECT_GT(world.Children().size(), 50u);
  Frames(125);
  EXPECT_TRUE(world.Children().empty());
}

// The pool is cleared and the scene replaced between the two calls, so the second Create has to
// build a new pool instead of relying on the first.
TEST_F(EffectPartsTest, EachSceneGetsAPoolOfItsOwn) {
  const Content content;
  content.Write("Prefab/Pool_World.xml", "<Pool_World><ObjectPool name='Pool'/></Pool_World>");
  content.Write("Scenes/Next.xml", "<Object/>");
  Pool_World::Create();
  ObjectPool::ClearPool();
  Scene::Load("Next");
  Frames(1);
  Pool_World::Create();
  EXPECT_TRUE(ObjectPool::IsValid());
}

TEST_F(EffectPartsTest, OneWeatherShowsFullyGrownAndOutdoorsOnly) {
  const Content content;
  content.Write("Prefab/WeatherEffects.xml",
                "<WeatherEffects><Object name='RainObj'><Particles rate='10' life='2' duration='99'/></Object>"
                "<Object name='SnowObj'/></WeatherEffects>");
  WeatherEffects& weather = WeatherEffects::Inst();
  Object &rain = *weather.RainObj, &snow = *weather.SnowObj;
  EXPECT_FALSE(rain.Active() || snow.Active());
  weather.Set(eWeather::Rain, true);
  EXPECT_TRUE(rain.Active());
  // Ten particles a second that live 2 s settle at 20. No frame has run yet, so the count shows
  // that the rain starts fully grown.
  EXPECT_NEAR(static_cast<double>(rain.GetBelow<Particles>()->Count()), 20, 2);
  weather.Set(eWeather::Rain, false);
  EXPECT_FALSE(rain.Active());
  weather.Set(eWeather::Snow, true);
  EXPECT_TRUE(snow.Active());
  // While Enabled is false, Set changes nothing: the snow stays although None is asked for. The
  // override puts the old value back at the end of the test.
  const Override weak(WeatherEffects::Enabled, false);
  weather.Set(eWeather::None, true);
  EXPECT_TRUE(snow.Active());
  WeatherEffects::Enabled = true;
  weather.Set(eWeather::None, true);
  EXPECT_FALSE(rain.Active() || snow.Active());
}

TEST_F(EffectPartsTest, TypesColouredLettersOneByOneEvenInAPause) {
  Object& object = Object::Create("text");
  Label& label = object.Add<Label>();
  TextTypewriter& typewriter = object.Add<TextTypewriter>();
  // A speed of 10 is a letter every 0.1 s, and frames of 0.101 s stay just past each step. The
  // delay of 0.15 s leaves the first frame empty, and the second shows the a.
  typewriter.Speed = 10;
  int ended = 0;
  typewriter.Init([&] { ++ended; });
  Time::Scale(0);
  typewriter.Play("aé<color=#FF0000>bc</color>", 0.15f);
  std::string seen;
  for (int i = 0; i < 6; ++i) {
    Frames(1, 0.101);
    seen += label.Text + "|";
  }
  // A half-typed colour still gets its closing tag, and é counts as one letter though it takes two
  // bytes.
  const std::string b = "aé<color=#FF0000>b</color>", c = b + "<color=#FF0000>c</color>";
  EXPECT_EQ(seen, "|a|aé|" + b + "|" + c + "|" + c + "|");
  EXPECT_EQ(ended, 1);
  // The end is reported for ForceDone and also for an empty text, which is over at once: 1 + 1 + 1
  // = 3.
  typewriter.Play("again", 9);
  typewriter.ForceDone();
  EXPECT_EQ(label.Text, "again");
  typewriter.Play("");
  EXPECT_FALSE(typewriter.IsTyping());
  EXPECT_EQ(ended, 3);
}

// Data is kept by figure and atlas, under keys like Burr-WilderB, while the last argument of Find
// tells the figures themselves apart. Two figures with the same key therefore share their data.
TEST_F(EffectPartsTest, FiguresShareTheirDataUntilTheCollectionGoes) {
  const Content content;
  content.Write("Anims/Burr.txt", R"({"bones": [["root","",0,0,0]], "slots": [], "skins": {}, "clips": {}})");
  for (const auto name : {"WilderA", "WilderB"}) Atlas::Add(name, {});
  SkeletonManager& figures = SkeletonManager::Inst();
  Skeleton *const one = figures.Find("Burr", "WilderA", 1), *const two = figures.Find("Burr", "WilderA", 2);
  ASSERT_TRUE(one && two);
  EXPECT_NE(one, two);
  EXPECT_EQ(one->Data(), two->Data());
  EXPECT_FALSE(one->Host().Active());
  EXPECT_NE(figures.Find("Burr", "WilderB", 1)->Data(), one->Data());
  EXPECT_EQ(figures.Find("Nobody", "WilderA", 1), nullptr);
  // Unloading an atlas drops the data made with it and leaves the entry of the other one.
  SpriteCollectionManager::Inst().Unload("WilderA");
  EXPECT_EQ(figures.Datas.size(), 1u);
  EXPECT_TRUE(figures.Datas.contains("Burr-WilderB"));
}

TEST_F(EffectPartsTest, ShakesWithinBoundsAndStandsStillInAPause) {
  Object& object = Object::Create("box");
  object.LocalPosition({3, 0});
  ObjectShaker& shaker = object.Add<ObjectShaker>();
  Frames(1);
  // The range is lopsided: up to 0.5 to either side and down, but up to 1.5 upwards. The 0.45 s
  // are not yet over after the four frames below.
  shaker.Play(0.45f, 5, 0, 1);
  for (int i = 0; i < 4; ++i) {
    Frames(1);
    const Vec3 moved = object.LocalPosition() - Vec3(3, 0);
    EXPECT_LE(std::abs(moved.x), 0.5f);
    EXPECT_GE(moved.y, -0.5f);
    EXPECT_LE(moved.y, 1.5f);
    EXPECT_NE(moved, Vec3());
  }
  // A pause doesn't freeze the object in mid-shake: it goes back to its resting place and the
  // shake ends.
  Time::Scale(0);
  Frames(1);
  EXPECT_EQ(object.LocalPosition(), Vec3(3, 0));
  EXPECT_FALSE(shaker.Playing);
}

TEST_F(EffectPartsTest, RingsEndWhereTheyBegin) {
  // Turned by 90 degrees, the radius of 2 points up, so the ring begins at (5, 7). Four segments
  // need five points, as the first is repeated to close the ring.
  const auto ring = Ellipse::CreateEllipse(2, 1, {5, 5}, 90, 4);
  const Vec2 expected[] = {{5, 7}, {4, 5}, {5, 3}, {6, 5}, {5, 7}};
  ASSERT_EQ(ring.size(), std::size(expected));
  for (size_t i = 0; i < ring.size(); ++i) EXPECT_NEAR((ring[i] - expected[i]).Length(), 0, 1e-5);
}

}  // namespace

/*
 * Tests where sprites come from and what they bring with them: atlases and sprite collections that
 * are loaded by name and unloaded by parts of a name, walls whose picture also decides what they
 * block, and a renderer that swaps its picture for one found through a table. Sprites are made in
 * memory and put into atlases with Atlas::Add, so the tests write no files. A missing atlas or
 * collection is reported as an error, which a test announces with ExpectError and then compares
 * with the log.
 */
#include "data/Hooks.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/ui/UiImage.h"
#include "presentation/sprites/AlphaHitImage.h"
#include "presentation/sprites/AtlasManager.h"
#include "presentation/sprites/FontManager.h"
#include "presentation/sprites/KeyedSpriteRenderer.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "tests/Logged.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

class SpritesTest : public SceneTest {
 protected:
  static Sprite Named(std::string_view name) {
    Sprite sprite;
    sprite.Name = name;
    // 90 pixels are one unit in the world, as the attach point below shows: (45, 90) becomes (0.5,
    // 1).
    sprite.Size = {90, 90};
    return sprite;
  }
  static std::string Loaded() {
    std::string names;
    for (const auto& [name, data] : SpriteCollectionManager::Inst().Datas) names += name + " ";
    return names;
  }
};

TEST_F(SpritesTest, AtlasesStayUntilTheirNameIsUnloaded) {
  for (const auto name : {"UIShop", "GameUI", "Opening"}) Atlas::Add(name, {Named("coin")});
  AtlasManager& atlases = AtlasManager::Inst();
  const auto coin = Hooks::LoadSprite("UIShop", "coin");
  ASSERT_TRUE(coin);
  EXPECT_EQ(Hooks::LoadSprite("UIShop", "coin"), coin);
  int calls = 0;
  atlases.LoadAtlases({"GameUI", "Opening"}, [&] { ++calls; });
  // The callback comes once for the whole list and not within the call, so a caller has to wait
  // for it.
  EXPECT_EQ(calls, 0);
  Frames(2);
  EXPECT_EQ(calls, 1);

  // The text may stand anywhere in a name: UI takes both UIShop and GameUI, and None matches
  // nothing.
  atlases.Unload({"UI", "None"});
  EXPECT_FALSE(atlases.HasAtlas("UIShop"));
  EXPECT_FALSE(atlases.HasAtlas("GameUI"));
  EXPECT_TRUE(atlases.HasAtlas("Opening"));
  EXPECT_EQ(coin->Name, "coin");  // whoever shows it keeps it

  ExpectError("no atlas UIShop");
  EXPECT_EQ(Hooks::LoadSprite("UIShop", "coin"), nullptr);
  // The second miss is silent; the log has a single line for both.
  EXPECT_EQ(Hooks::LoadSprite("UIShop", "coin"), nullptr);
  EXPECT_EQ(Logged(), "no atlas UIShop\n");
  atlases.UnloadAll();
  EXPECT_TRUE(atlases.Infos.empty());
}

TEST_F(SpritesTest, CollectionsGoWithTheirMap) {
  SpriteCollectionManager& collections = SpriteCollectionManager::Inst();
  for (const auto name : {"SC1", "MSC2", "MAP", "Squad"}) Atlas::Add(name, {Named("wall")});
  collections.Preload({"SC1", "MSC2", "MAP"});
  const auto shared = collections.Find("Squad");
  EXPECT_TRUE(collections.Contains("SC1", "wall"));
  EXPECT_FALSE(collections.Contains("SC1", "door"));

  std::string gone;
  const int id = SpriteCollectionManager::Unloaded().Add([&](std::string_view name) { gone += name; });
  // Unloads names that contain SC but spares those that contain M: SC1 goes, MSC2 stays, and MAP
  // is no match to begin with.
  collections.UnloadKey("SC", {"M"});
  EXPECT_EQ(Loaded(), "MAP MSC2 Squad ");
  collections.UnloadKey({"AP", "SC"});
  EXPECT_EQ(Loaded(), "Squad ");
  EXPECT_EQ(gone, "SC1MAPMSC2");
  // The listener writes into the local gone, so it has to be removed before the test ends.
  SpriteCollectionManager::Unloaded().Remove(id);
  // Here the list names what to keep, the opposite of the one given to UnloadKey just before.
  collections.UnloadAll({"Squad"});
  EXPECT_EQ(Loaded(), "Squad ");
  collections.UnloadAll();
  EXPECT_EQ(collections.Find("Squad"), shared);

  ExpectError("no sprite collection SC1");
  SpriteRenderer& renderer = Object::Create("wall").Add<SpriteRenderer>();
  EXPECT_FALSE(collections.Contains("SC1", "wall"));
  EXPECT_FALSE(SpriteCollectionExtension::SetSprite(&renderer, "SC1", "wall"));
  EXPECT_EQ(Logged(), "no sprite collection SC1\n");
}

TEST_F(SpritesTest, AWallBlocksWhereItsPictureDoes) {
  Sprite wall = Named("wall"), corner = Named("corner");
  // The wall blocks only its lower half: 45 of 90 pixels, so y 10 to 10.5 once it stands at (10,
  // 10).
  wall.Shapes = {{{0, 0}, {90, 0}, {90, 45}, {0, 45}}};
  wall.IsBox = true;
  wall.Points = {{"Roof", {45, 90}}};
  corner.Shapes = {{{0, 0}, {90, 0}, {0, 90}}, {{-90, -90}, {0, -90}, {0, 0}}};
  Atlas::Add("ObjField", {wall, corner});
  SpriteRenderer& sprite = Object::Create("wall").Add<SpriteRenderer>();
  sprite.Host().Position(Vec2(10, 10));
  const auto blocks = [](Vec2 at) { return Obstacle::All().Any(Shape::Point(at), Layers::Every); };

  EXPECT_TRUE(SpriteCollectionExtension::SetSprite(&sprite, "ObjField", "wall"));
  EXPECT_TRUE(blocks({10.9f, 10.4f}));
  EXPECT_FALSE(blocks({10.9f, 10.6f}));
  EXPECT_EQ(SpriteCollectionExtension::FindAttachPoint(&sprite, "Roof"), Vec3(0.5f, 1));
  EXPECT_EQ(SpriteCollectionExtension::FindAttachPoint(&sprite, "Door"), Vec3());

  sprite.FlipX = true;
  EXPECT_TRUE(SpriteCollectionExtension::SetSprite(&sprite, "ObjField", "corner"));
  // Flipping mirrors the triangles left to right, so (9.5, 10.4), which is (-0.5, 0.4) from the
  // host, falls into the first, and (10.4, 9.2), which is (0.4, -0.8), into the second. At (10.9,
  // 10.4) the wall set before must no longer block.
  EXPECT_TRUE(blocks({9.5f, 10.4f}));
  EXPECT_TRUE(blocks({10.4f, 9.2f}));
  EXPECT_FALSE(blocks({10.9f, 10.4f}));
  // An unknown sprite is refused and leaves the current picture in place.
  EXPECT_FALSE(SpriteCollectionExtension::SetSprite(&sprite, "ObjField", "door"));
  EXPECT_EQ(sprite.Sprite->Name, "corner");

  // Reset removes what the picture brought, its blocking included, but not an obstacle the object
  // was given by itself.
  Obstacle& own = sprite.Host().Add<Obstacle>();
  own.Box({5, 5}, {1, 1});
  SpriteCollectionExtension::Reset(&sprite);
  EXPECT_FALSE(sprite.Sprite);
  EXPECT_EQ(sprite.Get<Obstacle>(), &own);
  EXPECT_FALSE(blocks({9.5f, 10.4f}));
}

TEST_F(SpritesTest, TemplatesGetTheirRealSpritesAndTouchAreas) {
  const Tables tables{{"SpriteInfo", {"Id=lamp|Atlas=Props"}}};
  Atlas::Add("StandIns", {Named("lamp")});
  const auto real = Atlas::Add("Props", {Named("lamp")})->Find("lamp");
  Object& lamp = Object::Create("lamp");
  lamp.Add<SpriteRenderer>().Sprite = Atlas::Load("StandIns")->Find("lamp");
  // Adding the component swaps the picture through SpriteInfo, which leads from lamp to Props.
  // Both sprites are called lamp, so the test compares pointers instead of names.
  lamp.Add<KeyedSpriteRenderer>();
  EXPECT_EQ(lamp.Get<SpriteRenderer>()->Sprite.Get(), real.get());

  UiImage& image = Object::Create("image").Add<UiImage>();
  image.Host().Add<AlphaHitImage>();
  Frames(1);
  EXPECT_EQ(image.TouchAlpha, 0.1f);

  FontManager& fonts = FontManager::Inst();
  fonts.Font_Kor = "Sans ko";
  // ENG takes the font given in Font_Kor, while VNM stays with Sans.
  EXPECT_EQ(fonts.GetFont(eLanguage::ENG), "Sans ko");
  EXPECT_EQ(fonts.GetFont(eLanguage::VNM), "Sans");
}

}  // namespace

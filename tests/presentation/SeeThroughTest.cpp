/*
 * Tests buildings that turn translucent while the leader stands behind them, and touches that
 * report the tagged object they meet. The first test places a house and a leader, steps short
 * frames and reads the alpha that the fade passes to its callback. The second lands and lifts a
 * finger and collects the reports as words in one string, so a touch that reports nothing leaves
 * no trace there.
 */
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/ui/UiImage.h"
#include "engine/ui/UiRoot.h"
#include "presentation/camera/CameraAlphaChecker.h"
#include "presentation/camera/CameraAlphaObj.h"
#include "presentation/camera/TouchCtrl.h"
#include "tests/engine/SceneFixture.h"

namespace {

class SeeThroughTest : public SceneTest {
 protected:
  SeeThroughTest() { Layers::Names({"Default", "UI", "CameraAlphaObj"}); }
  // The layer names are shared beyond this fixture, so they are cleared again for the next test.
  ~SeeThroughTest() override { Layers::Names({}); }
};

TEST_F(SeeThroughTest, ABuildingFadesWhileTheLeaderIsBehindIt) {
  Object& house = Object::Create("house");
  house.Position(Vec2(10, 10));
  house.Layer(Layers::Find("CameraAlphaObj"));
  SpriteRenderer& body = house.Add<SpriteRenderer>();
  Sprite picture;
  picture.Size = {90, 90};
  body.Sprite = std::make_shared<const Sprite>(picture);
  body.Size = {4, 6};
  body.Pivot = {0.5f, 0};
  house.Add<Obstacle>();
  CameraAlphaObj& object = house.Add<CameraAlphaObj>();
  object.Init({&body}, [&](float alpha) { body.Tint.a = alpha; });
  const auto hides = [&](Vec2 feet) { return object.Collider->Contains(feet); };
  // The picture is 4 by 6 with its pivot at the bottom centre, so at (10, 10) it spans x 8 to 12
  // and y 10 to 16. The area that hides is smaller by 0.2 at the sides and 0.5 at the top: x 8.2
  // to 11.8, y 10 to 15.5.
  EXPECT_TRUE(hides({8.21f, 10.01f}) && hides({11.79f, 15.49f}));
  EXPECT_FALSE(hides({8.19f, 13}) || hides({10, 9.99f}) || hides({10, 15.51f}));

  Object& leader = Object::Create("leader");
  leader.Position(Vec2(10, 13));
  CameraAlphaChecker& checker = CameraAlphaChecker::Inst();
  Frames(20, 0.01);
  EXPECT_EQ(body.Tint.a, 1);
  // Until a player is set nobody can be behind the house, so the 20 frames before this left it
  // opaque.
  checker.SetPlayer(&leader);
  Frames(20, 0.01);
  EXPECT_LT(body.Tint.a, 0.7f);
  Frames(20, 0.01);
  EXPECT_EQ(body.Tint.a, 0.2f);

  leader.Position(Vec2(10, 9.9f));
  Frames(15, 0.01);
  EXPECT_GT(body.Tint.a, 0.2f);
  Frames(20, 0.01);
  EXPECT_EQ(body.Tint.a, 1);

  leader.Position(Vec2(10, 13));
  Frames(40, 0.01);
  // Switching the house off and on makes it opaque at once; the leader has not moved, so the fade
  // then starts over.
  house.Active(false);
  house.Active(true);
  EXPECT_EQ(body.Tint.a, 1);
  Frames(40, 0.01);
  EXPECT_EQ(body.Tint.a, 0.2f);

  leader.Active(false);
  Frames(40, 0.01);
  EXPECT_EQ(body.Tint.a, 1);
  leader.Active(true);

  object.ResetObj();
  object.Play();
  house.Active(false);  // in the frame of the hit
  house.Active(true);
  Frames(40, 0.01);
  EXPECT_EQ(body.Tint.a, 0.2f);

  // Taking 0.5 off the top of a picture 0.4 high leaves nothing, so the collider is switched off.
  body.Size = {4, 0.4f};
  object.Init({&body}, {});
  EXPECT_FALSE(object.Collider->Enabled());
  // Without a picture the collider is on again, as a small box around the host: (9.51, 9.51) is
  // inside, (10, 10.6) is not.
  object.Init({}, {});
  EXPECT_TRUE(object.Collider->Enabled() && hides({9.51f, 9.51f}) && !hides({10, 10.6f}));
}

TEST_F(SeeThroughTest, ATouchTellsWhatItMeetsUnlessTheInterfaceTakesIt) {
  Object::Create("camera").Add<Camera>();
  const auto place = [](std::string_view name, std::string_view tag) {
    Object& object = Object::Create(name);
    object.Tag(tag);
    object.Add<Trigger>();
    return &object;
  };
  const Object* const box = place("box", "Pick");
  place("wall", "Wall");
  std::string told;
  TouchCtrl& touch = Object::Create("touch").Add<TouchCtrl>();
  touch.Init("Pick", [&](const std::vector<Object*>* touched) {
    // A null list means the touch met nothing. Box and wall lie at the same place, so the word box
    // also proves that the tag kept the wall out of the list.
    told += !touched ? "none " : *touched == std::vector{const_cast<Object*>(box)} ? "box " : "other ";
  });
  const auto tap = [](Vec2 at) {
    Touch::Land(0, at);
    Frames(1);
    Touch::Lift(0);
    Frames(1);
  };
  const Vec2 middle = Screen::Size() / 2;
  tap(middle);
  tap({1, 1});
  Object& button = Object::Create("ui");
  button.Add<UiRoot>();
  button.Add<UiImage>();
  // An image off the UI layer does not keep the box from being reported, but the tap beside the
  // box now reports nothing, not even none; so four taps give three words.
  tap(middle);
  tap({1, 1});
  EXPECT_EQ(told, "box none box ");
  button.Layer(Layers::Find("UI"));
  tap(middle);
  touch.SetUpdate(false);
  button.DestroyNow();
  // The button is gone by now, so only SetUpdate(false) can account for this tap's silence.
  tap(middle);
  EXPECT_EQ(told, "box none box ");
}

}  // namespace

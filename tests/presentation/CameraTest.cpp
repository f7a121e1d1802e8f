/*
 * Checks how the camera follows the leader, zooms, shakes and is dragged by a finger, and how new
 * touches are found. Most tests build a bare camera by hand, change the screen, time scale or
 * touches, run frames and compare the camera's place or half height with worked-out numbers. The
 * last test starts the real game instead, to see that its own camera is put together in the same
 * spirit.
 */
#include "engine/device/Audio.h"
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "presentation/Hooks.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraTouchMove.h"
#include "presentation/camera/CameraUtil.h"
#include "presentation/camera/CameraZoom.h"
#include "presentation/camera/TouchUtil.h"
#include "presentation/windows/UIWindow.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"
#include "tools/play/Play.h"

namespace {

// Follow, zoom and effector sit on the same object as the camera, so object_ shows the place that
// all of them work on. The wide bounds set here keep the map's edge out of tests that don't set
// their own.
class CameraTest : public SceneTest {
 protected:
  CameraTest() : object_(Object::Create("Main Camera")), camera_(object_.Add<Camera>()) {
    object_.Add<CameraFollow>();
    object_.Add<CameraZoom>();
    object_.Add<CameraEffector>();
    Follow().UpdateMinMax({-100, -100, 200, 200});
    Frames(1);
  }
  // Screen size, time scale and touches are static and outlive a test, so they are put back for
  // the next one.
  ~CameraTest() override {
    Screen::Size(static_cast<int>(screen_.x), static_cast<int>(screen_.y));
    Time::Scale(1);
    Touch::CancelAll();
    Touch::NextFrame();
    Touch::NextFrame();
  }

  CameraFollow& Follow() { return CameraFollow::Inst(); }
  CameraZoom& Zoom() { return CameraZoom::Inst(); }
  // The leader is handed to the follower at once, and the camera is at the leader's place without
  // a frame in between.
  Object& Leader(Vec2 at) {
    Object& leader = Object::Create("leader");
    leader.Position(at);
    Follow().SetPlayer(&leader, true);
    return leader;
  }

  Object& object_;
  Camera& camera_;

 private:
  // This is read before the constructor's body and the test run, so it holds the size from before
  // any change.
  const Vec2 screen_ = Screen::Size();
};

// The expected half height is the size for the range times the ratio for the screen: range 625 at
// 1024 x 768 gives 5.15 * 4 / 3 = 6.87.
TEST_F(CameraTest, TheViewFitsTheSearchRangeAndStaysOnTheMapOnEveryScreen) {
  const struct {
    int Width, Height;
    float Ratio;
  } screens[] = {{1024, 768, 4.f / 3}, {1280, 720, 1}, {1440, 720, 1}, {500, 1000, 4.f / 3}};
  // Sizes stay at 4 up to 450 and at 6.3 from 800, with a straight line between: 625 is midway,
  // and so is 5.15.
  const struct {
    float Range, Size;
  } ranges[] = {{300, 4}, {450, 4}, {625, 5.15f}, {800, 6.3f}, {1000, 6.3f}};
  const Rect map{-20, -10, 50, 40};
  Object& leader = Leader({});

  for (const auto& screen : screens) {
    Screen::Size(screen.Width, screen.Height);
    Follow().UpdateMinMax(map);
    for (const auto& range : ranges) {
      SCOPED_TRACE(testing::Message() << screen.Width << " x " << screen.Height << ", range " << range.Range);
      Zoom().Play(range.Range, false);
      EXPECT_NEAR(camera_.HalfHeight, range.Size * screen.Ratio, 0.0001f);

      // With the leader in a corner of the map, the view's edges must lie on the map's edges
      // instead of the leader being in the middle. Sixty frames give the smooth following time to
      // arrive.
      for (const Vec2 corner : {map.Min(), map.Max()}) {
        leader.Position(corner);
        Frames(60);
        const Rect view = camera_.View();
        EXPECT_NEAR(corner == map.Min() ? view.x : view.Max().x, corner.x, 0.001f);
        EXPECT_NEAR(corner == map.Min() ? view.y : view.Max().y, corner.y, 0.001f);
        Zoom().Play(range.Range, false);  // the first frame on a screen shows what the squad searches
      }
    }
  }

  // The screen is still 500 x 1000 with a half height of 8.4, so the view is 8.4 wide and can't
  // fit into a map 5 wide. Its height of 16.8 fits into 40, which lets y follow the leader
  // exactly.
  Follow().UpdateMinMax({0, 0, 5, 40});
  leader.Position(Vec2(4, 20));
  Frames(60);
  EXPECT_FLOAT_EQ(object_.Position().x, 0.1f);
  EXPECT_FLOAT_EQ(object_.Position().y, 20);
}

TEST_F(CameraTest, TheLeaderIsFollowedSmoothly) {
  Object& leader = Leader({2, 0});
  EXPECT_EQ(object_.Position(), Vec3(2, 0));
  leader.Position(Vec2(3, -1));
  // A frame covers five times its length of the way that is left: 0.02 s covers a tenth, from 2 to
  // 2.1.
  Frames(1, 0.02);
  EXPECT_NEAR(object_.Position().x, 2.1f, 0.0001f);
  EXPECT_NEAR(object_.Position().y, -0.1f, 0.0001f);
  // Taken as 0.1 s, this frame covers half of the remaining 0.9, which gives 2.1 + 0.45 = 2.55.
  Frames(1, 0.5);
  EXPECT_NEAR(object_.Position().x, 2.55f, 0.0001f);  // a frame takes 0.1 s at most

  // A place that is not a number must not reach the camera, since it would spoil every later step
  // computed from it.
  const Vec3 before = object_.Position();
  leader.Position(Vec2(NAN, 0));
  Frames(1);
  EXPECT_EQ(object_.Position(), before);

  // After ResetCamera the camera keeps the given place and ignores the leader until Init takes up
  // the following again.
  Follow().ResetCamera({7, 7});
  leader.Position(Vec2(0, 0));
  Frames(3);
  EXPECT_EQ(object_.Position(), Vec3(7, 7));
  Follow().Init();
  Frames(60);
  EXPECT_NEAR(object_.Position().x, 0, 0.001f);
}

// The whole way from 450 to 800 takes 50 frames of 0.01 s. Half the way takes half the time in
// either direction, and no way takes none.
TEST_F(CameraTest, ZoomingTakesHalfASecondForTheWholeWay) {
  Screen::Size(1280, 720);
  Frames(1);
  const struct {
    float From, To;
    int Frames;
  } ways[] = {{450, 800, 50}, {450, 625, 25}, {800, 625, 25}, {625, 625, 0}};
  for (const auto& way : ways) {
    Zoom().Play(way.From, false);
    Zoom().Play(way.To, true);
    int frames = 0;
    // The limit of 100 ends the loop even if the zoom never stops.
    for (; Zoom().Actor.Running() && frames < 100; ++frames) Frames(1, 0.01);
    EXPECT_NEAR(frames, way.Frames, 1) << way.From << " to " << way.To;
  }

  // No Play is called here: the changed screen alone makes the zoom read the radius again. The
  // result is the largest size on a 4:3 screen, 6.3 * 4 / 3 = 8.4.
  const Override radius(Hooks::SearchRadius, [] { return 8.f; });
  Screen::Size(1024, 768);
  Frames(1);
  EXPECT_NEAR(camera_.HalfHeight, 8.4f, 0.0001f);
}

TEST_F(CameraTest, AShakeStaysNearTheLeaderAndWaitsWhileTheGameDoes) {
  CameraEffector& effector = CameraEffector::Inst();
  EXPECT_FALSE(effector.Enabled());
  Object& leader = Leader({5, 5});

  // Ten frames at time scale 0 neither move the camera nor use up the shake's 0.25 s, as the next
  // three frames still shake.
  Time::Scale(0);
  CameraEffector::Play(eCameraEffectType::Shake, 50, 0.25f);
  Frames(10);
  EXPECT_EQ(object_.Position(), Vec3(5, 5));
  Time::Scale(1);
  for (int i = 0; i < 3; ++i) {
    Frames(1);
    EXPECT_NE(object_.Position(), Vec3(5, 5));
    EXPECT_LE((object_.Position() - Vec3(5, 5)).Length(), 1);
  }
  Frames(2);
  EXPECT_FALSE(effector.Enabled());
  Frames(60);
  EXPECT_NEAR(object_.Position().x, 5, 0.001f);

  // Without a leader there is nothing to shake around, so the camera stays put and the effector
  // turns itself off.
  leader.DestroyNow();
  CameraEffector::Play(eCameraEffectType::Shake, 50, 0.25f);
  const Vec3 place = object_.Position();
  Frames(5);
  EXPECT_EQ(object_.Position(), place);
  EXPECT_FALSE(effector.Enabled());
  // A shake of 10 s would outlast the one frame that follows, so it is Stop that ends it.
  CameraEffector::Play(eCameraEffectType::Shake, 50, 10);
  CameraEffector::Stop();
  Frames(1);
  EXPECT_FALSE(effector.Enabled());
}

TEST_F(CameraTest, AFingerDragsThePicture) {
  // Following and zooming are off, because they would work on the same place and size as the
  // finger.
  Follow().Enabled(false);
  Zoom().Enabled(false);
  // Beyond 2:1 the height shrinks to keep the width of 2:1: at 2200 x 1000 the half height is 3.27
  // and the half width 3.27 * 2.2 = 7.2, the same as 3.6 * 2.
  const struct {
    int Width, Height;
    float Size;
  } screens[] = {{2200, 1000, 2 / 2.2f * 3.6f}, {1024, 768, 4}, {1280, 720, 3.6f}};
  for (const auto& screen : screens) {
    Screen::Size(screen.Width, screen.Height);
    CameraUtil::MainOrthographicSize(3.6f);
    object_.GetOrAdd<CameraTouchMove>().ResetCamera();
    EXPECT_NEAR(camera_.HalfHeight, screen.Size, 0.0001f) << screen.Width;
  }

  const Vec2 middle = Screen::Size() / 2;
  Touch::Land(0, middle);
  Frames(1);
  // At 1280 x 720 and half height 3.6 a pixel is 0.01 units. Ten pixels to the left ask for 0.1 to
  // the right, and the first frame covers half of it.
  Touch::Move(0, middle - Vec2(10, 0));
  Frames(1);
  EXPECT_NEAR(object_.Position().x, 0.05f, 0.0001f);
  // 600 pixels would ask for 6 units, but the view stops with its edges at 7.5 and 4.
  Touch::Move(0, middle - Vec2(600, 600));
  Frames(60);
  const Rect view = camera_.View();
  EXPECT_NEAR(view.Max().x, 7.5f, 0.001f);
  EXPECT_NEAR(view.Max().y, 4, 0.001f);

  Touch::Lift(0);
  Frames(1);
  // The popup is inactive until IsPopup is set and Show is called. While it is open, a landing
  // finger must not start a drag.
  Object& popup = Object::Create("Popup");
  popup.Active(false);
  popup.Add<UIWindow>().IsPopup = true;
  popup.Get<UIWindow>()->Show();
  Touch::Land(0, middle);
  Frames(1);
  EXPECT_FALSE(CameraTouchMove::Inst().IsTouch);
}

TEST_F(CameraTest, NewTouchesAreFoundByPlace) {
  Vec2 at;
  int finger = 7;
  // With no finger down, the old 7 in finger is overwritten with 0.
  EXPECT_FALSE(TouchUtil::GetCur(at, finger));
  EXPECT_EQ(finger, 0);
  EXPECT_EQ(TouchUtil::GetTouchPos(0), Vec2(Infinity, Infinity));

  // Finger 4 has been down since an earlier frame and finger 5 has just landed, so GetCur reports
  // 5. The area holds finger 4, which is not new, and misses finger 5, so nothing is found there.
  Touch::Land(4, {10, 10});
  Touch::NextFrame();
  Touch::Move(4, {20, 10});
  Touch::Land(5, {300, 200});
  Touch::NextFrame();
  EXPECT_TRUE(TouchUtil::GetCur(at, finger));
  EXPECT_EQ(finger, 5);
  EXPECT_EQ(at, Vec2(300, 200));
  EXPECT_FALSE(TouchUtil::GetCur({0, 0, 100, 100}, at, finger));
  // GetTouchPos counts places in the list, not finger numbers: place 0 is finger 4, and place 2 is
  // past the end and gives Infinity.
  EXPECT_EQ(TouchUtil::GetTouchPos(0), Vec2(20, 10));
  EXPECT_EQ(TouchUtil::GetTouchPos(2), Vec2(Infinity, Infinity));
}

TEST(WorldCamera, SeesAndHearsFromWhereTheLeaderIs) {
  Play game;
  game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  game.Pass(1);
  const Object& follower = CameraEffector::Inst().Host();
  EXPECT_NEAR((follower.Position() - Vec3(7.8f, 5.3f)).Length(), 0, 1);
  EXPECT_EQ(AudioListener::Place(), Vec2(follower.Position()));
  EXPECT_TRUE(CameraUtil::Main()->Host().IsBelow(follower)) << "it has to shake along";
}

}  // namespace

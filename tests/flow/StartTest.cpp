/*
 * Plays the start of the game frame by frame and checks which scenes and windows come up, in which
 * order, and what ends up in the stored save. StartTest hooks a recorder onto the end of each
 * frame; a test presses labels with TapOn, which also lets time pass, and compares the record with
 * Seen, which empties it for the next step. The later tests cover pausing, the comparison of
 * version numbers, the fetching of the version document from a web server and the holding back of
 * a loaded scene. Version data and time scale are static, so they have to be put back for the
 * tests that follow.
 */
#include <gmock/gmock.h>

#include <map>
#include <set>

#include "core/object/ObjectPool.h"
#include "core/text/STRING.h"
#include "engine/base/Json.h"
#include "engine/device/Files.h"
#include "engine/device/Screen.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Texture.h"
#include "flow/start/GameCtrl.h"
#include "flow/start/LoadingUtil.h"
#include "flow/start/TitleBG.h"
#include "flow/start/VersionChecker.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "tests/Content.h"
#include "tests/engine/WebServer.h"
#include "tests/save/SaveFixture.h"
#include "tools/play/OwnServices.h"
#include "tools/play/Play.h"

using testing::ElementsAre;
using testing::StartsWith;

namespace {

// The whole game as it is played, from its start on.
class StartTest : public testing::Test {
 protected:
  // The first Watch notes the scene that is there before any frame has run; from then on the hook
  // does it after each frame. The closing Pass lets the first window open, so a test begins with a
  // record that already has entries.
  StartTest() {
    Watch();
    play_.AfterFrame.Add([this] { Watch(); });
    Pass();
  }
  // The data is static: a newer version left in it would bring up an offer in the next test.
  ~StartTest() override { VersionChecker::Data.reset(); }

  // Another run of the program.
  void Begin() {
    play_.Kill();
    Pass();
  }
  // With frames of 0.05 seconds this makes 40 frames.
  void Pass() { play_.Pass(2); }  // nothing of the start takes longer
  void TapOn(std::string_view key) {
    play_.Tap(key);
    Pass();
  }

  // Each scene that begins and each window that opens is remembered.
  void Watch() {
    // The argument stores the new name and appends it in one go. A scene is recorded before the
    // windows found in the same frame, which the expected lists rely on.
    if (Scene::Name() != scene_) seen_.emplace_back(scene_ = Scene::Name());
    // Windows of the world are left out, so a list can end with "World" whatever opens there.
    if (!UIWindowManager::IsValid() || scene_ == "World") return;
    // A window that stays open is recorded once, since the second insert fails. One found closed
    // is forgotten, so its next opening is recorded again, as with UIWindowIntroMain after a
    // reload.
    for (const auto& [name, window] : UIWindowManager::Inst().DataList) {
      if (!window || !window->Live())
        open_.erase(name);
      else if (open_.insert(name).second)
        seen_.push_back(name);
    }
  }
  std::vector<std::string> Seen() { return std::exchange(seen_, {}); }

  // Reads the stored save, not the live USER data, so a change shows here only once it was
  // written. A save that can't be read fails the test but doesn't end it.
  static UserOption Saved() {
    UserData data;
    EXPECT_TRUE(Json::Read(SaveTest::Stored(), data));
    return data.Option;
  }

  Play play_{{.NewPlayer = true, .FrameTime = 0.05}};
  std::string scene_;
  std::set<std::string> open_;
  std::vector<std::string> seen_;
};

TEST_F(StartTest, ANewPlayerChoosesOnceAndTouchesToStart) {
  EXPECT_THAT(Seen(), ElementsAre("Spec", "UIWindowSpec"));
  // A save is stored before any choice is made; otherwise the read itself would fail here.
  EXPECT_FALSE(Saved().ChooseSpec);
  TapOn("TXT_UI_HIGH");
  EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowIntroMain"));
  EXPECT_TRUE(Saved().ChooseSpec);
  EXPECT_EQ(Saved().Spec, eSpec::HIGH);
  TapOn("TXT_TOUCH_TO_START");
  EXPECT_THAT(Seen(), ElementsAre("UIWindowOpening"));
  USER::SAVE(true);  // as when the game goes to the background

  // The second run asks for no graphics quality and goes to the world without UIWindowOpening, so
  // both steps were remembered by the save above.
  Begin();
  TapOn("TXT_TOUCH_TO_START");
  EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowIntroMain", "World"));
}

TEST_F(StartTest, LanguageAndGraphicsChangeWithoutLoss) {
  TapOn("TXT_UI_VERYHIGH");
  // Loads the atlas anew at each call, so the width follows the quality in force at that moment.
  const auto width = [] { return Atlas::Load("Title")->Find("country")->Picture->Width(); };
  const int fine = width();
  EXPECT_EQ(Time::FrameRate(), 60);
  // A value unlike that of a fresh save: it shows below that neither the change of language nor
  // the reload has replaced the player's data.
  USER::Data().TotalPlayCount = 7;
  // With the opening marked as seen, the touch further down leads straight to the world.
  USER::Tutorial().Opening = true;
  Seen();

  TapOn("TXT_ENG");
  TapOn("TXT_DEU");
  EXPECT_THAT(Seen(), ElementsAre("UIWindowLanguage", "Load", "Intro", "UIWindowIntroMain"));
  EXPECT_EQ(STRING::Get("TXT_CANCEL"), "Abbrechen");

  // The quality is changed and saved first, then the load scene is run again within the same run
  // of the program; the new frame rate, pool setting and picture size are checked after that.
  USER::Option().Spec = eSpec::LOW;
  USER::SAVE(true);
  LoadingUtil::NowLoading("Load");
  Pass();
  TapOn("TXT_TOUCH_TO_START");
  EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowIntroMain", "World"));
  EXPECT_EQ(Time::FrameRate(), 30);
  EXPECT_TRUE(ObjectPool::LowSpec);
  // At low quality the picture is half as wide as it was at the highest one.
  EXPECT_EQ(width() * 2, fine);
  EXPECT_EQ(USER::Data().TotalPlayCount, 8) << "the start of the world has counted";
}

TEST_F(StartTest, AnUnreadableSaveIsKeptUntilThePlayerBeginsAnew) {
  // The file is replaced behind the running game's back, so it is the next start that finds it
  // unreadable.
  Files::Write("preferences/UserData", "not a save");
  Seen();
  Begin();
  EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowIntroMain", "UIWindowMessage"));
  TapOn("TXT_CANCEL");
  TapOn("TXT_ENG");
  TapOn("TXT_DEU");
  TapOn("TXT_CANCEL");
  // The language outlasts this second start although the save file is still the broken one, so it
  // can't have been kept in that file.
  Begin();
  TapOn("TXT_CANCEL");
  EXPECT_EQ(STRING::Get("TXT_CANCEL"), "Abbrechen") << "chosen before the save is given up";
  // Touching to start asks again, and a refusal leaves the player at the title with the broken
  // file as it was.
  TapOn("TXT_TOUCH_TO_START");
  TapOn("TXT_CANCEL");
  EXPECT_EQ(Scene::Name(), "Intro");
  EXPECT_EQ(Files::Read("preferences/UserData"), "not a save");

  // Consent writes a fresh save, with no quality chosen yet but with the language already picked,
  // and puts the old file aside under a longer name.
  TapOn("TXT_TOUCH_TO_START");
  TapOn("TXT_OK");
  EXPECT_FALSE(Saved().ChooseSpec);
  EXPECT_EQ(Saved().Language, eLanguage::DEU);
  const auto files = Files::List("preferences");
  // Asserted, because the next line needs a second entry.
  ASSERT_THAT(files, ElementsAre("UserData", StartsWith("UserData-")));
  EXPECT_EQ(Files::Read("preferences/" + files[1]), "not a save");
  TapOn("TXT_TOUCH_TO_START");
  // The record has grown since the first check, so just its end is compared.
  EXPECT_EQ(Seen().back(), "UIWindowOpening");
}

TEST_F(StartTest, AnUnreadableSaveGivesWayToItsCopy) {
  TapOn("TXT_UI_HIGH");
  USER::Tutorial().Opening = true;
  USER::SAVE(true);
  // The copy has to be made while the stored save can still be read, that is before the next line
  // spoils it.
  User::KeepEarlierSaves();
  Files::Write("preferences/UserData", "not a save");
  Begin();
  Seen();
  TapOn("TXT_OK");
  // The quality isn't asked for again and the world follows without the opening: both facts come
  // from the copy.
  EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowIntroMain"));
  TapOn("TXT_TOUCH_TO_START");
  EXPECT_EQ(Scene::Name(), "World");

  User::KeepEarlierSaves();
  Files::Write("preferences/UserData", "not a save");
  Begin();
  // The first answer turns down the copy, the second agrees to a new game. ChooseSpec would be
  // true had the copy been used after all.
  TapOn("TXT_CANCEL");
  TapOn("TXT_OK");
  EXPECT_FALSE(Saved().ChooseSpec) << "he'd rather begin anew";
}

TEST_F(StartTest, ANewerVersionIsOfferedAtEachStart) {
  TapOn("TXT_UI_HIGH");
  USER::Tutorial().Opening = true;
  USER::SAVE(true);
  Seen();
  // Set by hand in place of a server's answer, with a number above the game's own.
  VersionChecker::Data = {"99.1", ""};
  // Either answer must lead on to the world. The second round starts from there, which shows that
  // one answer doesn't silence the offer at the next start.
  for (const char* const answer : {"TXT_OK", "TXT_CANCEL"}) {
    LoadingUtil::NowLoading("Load");
    Pass();
    TapOn(answer);
    TapOn("TXT_TOUCH_TO_START");
    EXPECT_THAT(Seen(), ElementsAre("Load", "Intro", "UIWindowMessage", "UIWindowIntroMain", "World"));
  }
}

TEST_F(StartTest, TheTitleFitsEveryScreenAndNeverStands) {
  TapOn("TXT_UI_HIGH");
  const struct {
    int Width, Height;
    // 2400 by 1080 is 1.25 times as wide for its height as 1280 by 720, so the picture grows by
    // 1.25. At 720 high, 1024 by 768 would be 960 wide, 160 short of 1280 on each side; there the
    // scale stays 1 and the parts shift by 1.6.
    float Scale, Shift;
  } cases[] = {{1280, 720, 1, 0}, {2400, 1080, 1.25f, 0}, {1024, 768, 1, 1.6f}};
  for (const auto& [width, height, scale, shift] : cases) {
    Screen::Size(width, height);
    Pass();
    const TitleBG& title = *Scene::Find<TitleBG>();
    EXPECT_FLOAT_EQ(title.Anim->Host().LocalScale().x, scale);
    EXPECT_NEAR(title.Pan->LocalPosition().x, shift, 1e-5);
    // Pan and Walker move by the same amount in opposite directions.
    EXPECT_NEAR(title.Walker->LocalPosition().x, -shift, 1e-5);
  }
  // The pause stops the game's time, yet the title's animation must gain a full second in the
  // second that passes.
  GameCtrl::SetPause(true);
  SkeletonTracks& tracks = Scene::Find<TitleBG>()->Anim->Tracks;
  const double before = tracks.Current(0)->TrackTime;
  play_.Pass(1);
  EXPECT_NEAR(tracks.Current(0)->TrackTime, before + 1, 1e-3);
}

// The pause has to bring back the earlier scale, 0.6, and not simply 1. The scale is global, so
// the last line resets it for other tests.
TEST(GameCtrl, ComesBackFromAPauseToItsPace) {
  GameCtrl::SetTimeScale(0.6f);
  GameCtrl::SetPause(true);
  EXPECT_TRUE(GameCtrl::IsPause());
  GameCtrl::SetPause(false);
  EXPECT_EQ(Time::Scale(), 0.6f);
  GameCtrl::SetTimeScale(1);
}

class VersionTest : public SceneTest {
 protected:
  // Both values are static, so they are cleared before a test as well as after it.
  VersionTest() { Forget(); }
  ~VersionTest() override { Forget(); }
  static void Forget() {
    VersionChecker::Data.reset();
    VersionChecker::VersionChecked = false;
  }
  OwnServices online_;
};

TEST_F(VersionTest, ComparesNumbers) {
  // Parts are compared as numbers from the left: 10 beats a single digit, though as text it would
  // sort lower, and a 99 in third place can't make up for a smaller second part. A further part
  // behind the game's own number doesn't count as newer, nor does a part that is no number.
  for (const auto& [stored, newer] : std::map<std::string, bool>{{"0.10.0", true},
                                                                 {"1", true},
                                                                 {"0.1", false},
                                                                 {GAME_VERSION ".9", false},
                                                                 {"0.0.99", false},
                                                                 {"0.x", false},
                                                                 {"", false}}) {
    // The second string is high on purpose: if the check looked at it, the rows expecting false
    // would fail.
    VersionChecker::Data = {stored, "99"};
    EXPECT_EQ(VersionChecker::CheckVersion(), newer) << stored;
  }
}

TEST_F(VersionTest, AnythingButADocumentCountsAsNone) {
  const std::vector<std::pair<std::string, bool>> documents{
      {R"({"aos":"1.4.12","ios":"2"})", true}, {R"({"aos":5})", false}, {"<html>", false}, {"", false}};
  for (const auto& [document, known] : documents) {
    const WebServer web({WebServer::Ok(document)});
    const Content content;
    content.Write("Prefab/VersionChecker.xml", "<VersionChecker versionURI='" + web.Url() + "'/>");
    // Without this the flag of the round before would end the wait at once and its data would be
    // judged again.
    Forget();
    VersionChecker::Clear();
    VersionChecker::Create();
    // The answer comes over a real connection, so real time must pass between frames: up to 300
    // waits of 10 milliseconds, about three seconds.
    for (int i = 0; i < 300 && !VersionChecker::VersionChecked; ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
      Frames(1);
    }
    // Tells an answer that was read and rejected from one that never came; both leave the data
    // empty.
    EXPECT_TRUE(VersionChecker::VersionChecked);
    EXPECT_EQ(VersionChecker::Data.has_value(), known) << document;
  }
}

TEST_F(SceneTest, ASceneWaitsUntilTheWayToItIsShown) {
  const Content content;
  content.Write("Scenes/World.xml", "<Object/>");
  LoadingUtil& loading = Object::Create("Loader").Add<LoadingUtil>();
  std::vector<float> fills;
  bool ready = false;
  // The 1 is the time in seconds that the bar takes to fill, however soon the small scene is
  // loaded.
  loading.LoadSceneAsync("World", 1, [&](float fill) { fills.push_back(fill); }, [&] { ready = true; });
  Frames(3, 0.25);
  // Three frames of 0.25 seconds bring the bar to 0.75, so the scene is not yet reported as ready.
  EXPECT_THAT(fills, ElementsAre(0, 0, 0.25, 0.5, 0.75));
  EXPECT_FALSE(ready);
  Frames(4, 0.25);
  EXPECT_TRUE(ready && loading.IsDone());
  EXPECT_EQ(fills.back(), 1);
  EXPECT_NE(Scene::Name(), "World");
  // Being ready doesn't change the scene. End lets it in, and the change shows after the next
  // frame.
  loading.End();
  Frames(1);
  EXPECT_EQ(Scene::Name(), "World");
}

}  // namespace

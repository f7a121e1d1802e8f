/*
 * Drives the pause menu as a player would, by tapping its keys, and checks what remains
 * afterwards: saved options, notices, the leader's place and posted scores. The fixture's helpers
 * open the menu, confirm the escape and ask the score service for an answer. Time matters in
 * several tests, as both the escape and the posting of scores have a waiting time.
 */
#include <filesystem>

#include "core/text/STRING.h"
#include "data/zones/ZoneInfo.h"
#include "engine/device/App.h"
#include "engine/device/Files.h"
#include "engine/scene/Time.h"
#include "flow/messages/UIWindowMessage.h"
#include "flow/services/SocialServiceManager.h"
#include "hud/menu/UIWindowPause.h"
#include "save/map/MapData.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"
#include "world/fog/FogManager.h"
#include "world/gates/Gate.h"
#include "world/gates/GateManager.h"

namespace {

class PauseMenu : public WorldFixture {
 protected:
  static UIWindowPause& Menu() { return *UIWindowManager::Find<UIWindowPause>(); }
  // The short wait lets the menu come up before a test taps anything in it.
  void Open() {
    Game.Tap("pause");
    Game.Pass(0.3);
  }
  void Escape() {
    Open();
    Game.Tap("btnEscape");
    Game.Tap("TXT_OK");
  }
  // Returns the first score of the board, or -1 if it has none. The answer comes through a
  // callback that writes to a local variable, so the frames must pass before the return.
  int64_t Posted(const std::string& board) {
    int64_t best = -1;
    SocialServiceManager::Inst().LoadScores(board, [&](const std::vector<Score>& scores) {
      if (!scores.empty()) best = scores.front().Value;
    });
    Game.Frames(4);
    return best;
  }
};

TEST_F(PauseMenu, SettingsCountAtOnceAndAreKeptByTheSaveKey) {
  Begin(Camp);
  Open();
  for (const char* const key :
       {"labelJoystick", "labelVibration", "labelDmgDisplay", "labelHelmetDisplay", "sliderMusic"})
    Game.Tap(key);
  EXPECT_EQ(Menu().LabelJoystick->Text, STRING::Get("TXT_JOYSTICK_FIX"));
  EXPECT_EQ(Menu().LabelHelmetDisplay->Text, STRING::Get("TXT_OFF"));
  Game.Tap("TXT_PAUSE_SAVE");
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_SAVE_COMPLETE"));

  Game.Kill();
  const UserOption& option = USER::Option();
  EXPECT_TRUE(option.IsFixJoystick);
  EXPECT_FALSE(option.IsVibration || option.IsDmgDisplay || option.IsHelmetDisplay);
  // One tap on the slider leaves the music at half. The sound was not touched and so must still be
  // 1.
  EXPECT_NEAR(option.MusicScale, 0.5f, 0.01f);
  EXPECT_EQ(option.SoundScale, 1);
}

TEST_F(PauseMenu, ASaveThatFailsIsNotCalledSavedAndQuittingAsksAgain) {
  const bool hasEnded = App::Ended();  // In an earlier test, random fingers may have quit.
  Begin(Camp);
  Open();
  // A directory now holds this name, so no file can be opened for writing there and the save
  // fails.
  std::filesystem::create_directory(std::filesystem::path(Files::Folder()) / "preferences/UserData.new");
  Game.Tap("TXT_PAUSE_SAVE");
  EXPECT_THAT(LastNotice(), testing::HasSubstr(STRING::Get("TXT_SAVE_FAILED")));
  Game.Tap("TXT_PAUSE_QUIT");
  Game.Tap("TXT_OK");
  EXPECT_EQ(App::Ended(), hasEnded);
  EXPECT_TRUE(Play::Find("TXT_EXIT_UNSAVED"));
}

TEST_F(PauseMenu, TheEscapeLeadsToAGateThatWasSeenAndThenRestsForFiveMinutesOfPause) {
  Begin(Camp, "done M0003");
  // The place is noted while the leader is still at the gate, since he walks away from it before
  // the escape.
  const Vec2 seenGate = Map().Gates.front()->LinkPos();
  Game.Pass(1);
  Run("at -13,0");
  // A loading of 5 s is under way when the escape is used, and the escape must break it off.
  GateManager::Inst().Loading(5, &Leader().Trans(), "", false, {});
  Escape();
  EXPECT_FALSE(GateManager::Inst().IsLoading());
  EXPECT_LT(DistanceTo(seenGate), 0.5f);
  EXPECT_FALSE(Play::Find("btnEscape"));
  // Of the 300 s, 100 have gone and 200 are left. After those the key is back.
  Game.Pass(100);
  EXPECT_EQ(Menu().LabelEscapeCooltime->Text, "Again in 200 s");
  Game.Pass(200);
  EXPECT_TRUE(Play::Find("btnEscape"));
}

TEST_F(PauseMenu, AfterTheCrashTheEscapeLeadsToTheStartAndInAWorldMissionToThePad) {
  Game.Enter(HullField, Vec2(-40, 0));
  // The escape must work even while the characters are locked. The flag is set again for the
  // second half, after the game was left.
  BaseChar::Locked = true;
  Escape();
  EXPECT_LT(DistanceTo(Place::Read(MapCommonData::Load()->StartPos)), 0.5f);

  Game.Quit();
  Run("taught; world Zone_W1_ColdStore -19,0");
  BaseChar::Locked = true;
  Escape();
  EXPECT_LT(DistanceTo(Map().ZoneData->WMEscapeLocation), 0.5f);
}

TEST_F(PauseMenu, ScoresArePostedAtMostOnceAMinuteAndNeverAZero) {
  Begin(Camp);
  ASSERT_TRUE(SocialServiceManager::IsLogin());
  // Only whole numbers are posted, so 7.9 counts as 7. Nothing was gathered, and that board must
  // stay empty instead of getting a zero.
  USER::Data().Goal.AddCount(eGoalType::Kill_Wilder, 7.9);
  Open();
  EXPECT_EQ(Posted("rank_Briars"), 7);
  EXPECT_EQ(Posted("rank_Gathering"), -1);

  USER::Data().Goal.AddCount(eGoalType::Kill_Wilder, 2);
  // The count is now 9.9. The menu is reopened after 1 s, when the old 7 must still stand, and
  // again 60 s later, when 9 is posted.
  for (const auto& [wait, score] : {std::pair(1, 7), {60, 9}}) {
    Game.Pass(wait);
    Game.Tap(Key::Back);
    Open();
    EXPECT_EQ(Posted("rank_Briars"), score);
  }
  Game.Tap("TXT_LEADERBOARDS");
  EXPECT_TRUE(UIWindowManager::IsShow<UIWindowMessage>());
}

}  // namespace

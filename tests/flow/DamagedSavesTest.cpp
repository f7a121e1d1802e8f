/*
 * Damages saves and service files at random and plays on with them, to show that the game gets
 * through whatever it still agrees to read. Spoilt derives its seed from the round and gtest's
 * random_seed, so a failing round can be repeated, and TakeLog hands its damage to the trace. One
 * test feeds the spoilt save in from the device or the cloud and lets LookAround walk and open
 * windows. The other spoils the files of the account and the cloud between restarts.
 */
#include <fstream>

#include "combat/rules/Interaction.h"
#include "combat/rules/Inventory.h"
#include "engine/device/Files.h"
#include "engine/scene/Scene.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/BackendManager.h"
#include "flow/services/Services.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/settings/UIWindowUserInfo.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "save/facade/USER.h"
#include "tests/TestFile.h"
#include "tests/save/Damage.h"
#include "tools/autoplay/body/See.h"
#include "tools/play/Play.h"

namespace {

// A file that cannot be opened gives an empty text, not an error.
std::string Read(std::string_view name) {
  std::ifstream file(TestFile("flow/saves/" + std::string(name) + ".json"));
  return {std::istreambuf_iterator<char>(file), {}};
}

// What any player does within a minute: he walks, and looks into everything.
void LookAround(Play& game) {
  game.Pass(0.5);
  if (!Autoplay::See::CanAct()) return game.Pass(3);  // a scene that the save had noted as seen plays again
  // Right, then up or down, then the empty tilt that lets go of the stick, so that he stands still
  // for the windows.
  for (const Vec2 tilt : {Vec2(1, 0), Vec2(0, -1), Vec2()}) {
    game.Stick(tilt);
    game.Pass(0.5);
  }
  // Closes from the top until nothing is open, so a window that another one opens while closing
  // goes as well. The time before it lets the window come up and draw what the damaged save holds.
  const auto close = [&] {
    game.Pass(0.15);
    while (UIWindow* const top = UIWindow::TopWindow()) top->Close();
    game.Frames(1);
  };
  for (const char* const window :
       {"UIWindowInventory", "UIWindowSkill", "UIWindowFormation", "UIWindowGoal", "UIWindowShop", "UIWindowMap",
        "UIWindowWorldMap", "UIWindowPause", "UIWindowChallenge", "UIWindowWorldMission"}) {
    UIWindowManager::Find(window)->Show();
    close();
  }
  for (const auto& [function, npc] :
       {std::pair{eFunction::BC_Campfire, "2002"}, {eFunction::BC_Storage, "2003"}, {eFunction::BC_Work, "2004"}}) {
    GameUtil::OnFunction(function, npc);
    close();
  }
  // Runs over a copy of the list, so that the loop stays valid should looking at an item change
  // the inventory.
  for (const auto& item : std::vector(USER::Inventory().Datas)) {
    GameUtil::ShowItemInfo(item);
    if (UIWindow* const top = UIWindow::TopWindow()) top->Close();
  }
}

class DamagedSaves : public testing::Test {
 protected:
  // Rounds take turns by three saves and two ways in, so the first six already cover each pairing:
  // Early from the device in round 0 and from the cloud in round 3.
  static constexpr uint32_t Rounds = 9;

  // Another seed does other damage. One beyond 0 is for looking on, so it tells what it does.
  std::string Spoilt(std::string_view json, uint32_t round) {
    // Neighbouring flags share no seeds: 0 gives seeds 0 to 8, 1 gives 9 to 17.
    const auto seed = static_cast<uint32_t>(GTEST_FLAG_GET(random_seed)) * Rounds + round;
    Damage damage(seed);
    // The damage grows with the round, from 2 in round 0 to 26 in round 8, so slight and heavy
    // cases both occur.
    const std::string spoilt = damage.Done(json, 2 + 3 * static_cast<int>(round));
    if (seed >= Rounds) std::fprintf(stderr, "%u: %s\n", seed, damage.Log.c_str());
    done_ += damage.Log;
    return spoilt;
  }
  // Empties the log as it hands it over. Called once a round after the spoiling, it keeps the
  // damage of earlier rounds out of the trace.
  std::string TakeLog() { return std::exchange(done_, {}); }

 private:
  std::string done_;
};

TEST_F(DamagedSaves, CanBePlayedWhetherFromTheDeviceOrFromTheCloud) {
  uint32_t played = 0;
  for (uint32_t round = 0; round < Rounds; ++round) {
    const std::string save = Read(std::array{"Early", "Middle", "Late"}[round % 3]), spoilt = Spoilt(save, round);
    SCOPED_TRACE(TakeLog());
    const bool isFromCloud = round % 2;
    // For the cloud the game starts from the sound save, and the spoilt one replaces it while
    // running, by the same steps as an accepted download.
    Play game({.OldSave = isFromCloud ? save : spoilt, .FrameTime = 1 / 20.0, .Sounds = false});
    if (isFromCloud) {
      BackendManager::LoadedData = spoilt;
      BackendManager::AcceptLoadedData();
      LoadingUtil::NowLoading("Load");
      game.Pass(2);
    }
    // A save may be refused as a whole. Such rounds are not played, and the count at the end sees
    // to it that they stay the lesser part.
    if (User::Inst().IsUnreadable()) continue;
    ++played;
    if (Scene::Name() == "Spec") {
      game.Pass(1);
      game.Tap("TXT_UI_HIGH");
      game.Pass(2);
    }
    game.Enter();
    LookAround(game);
    EXPECT_TRUE(USER::SAVE(true));
    // The game has just written its own save out of the damaged one. After the restart that new
    // save has to be readable.
    game.Kill();
    EXPECT_FALSE(User::Inst().IsUnreadable());
  }
  // 9 / 4 is 2 in whole numbers, so at least three rounds must have been played.
  EXPECT_GT(played, Rounds / 4) << "hardly any of them is read any more";
}

TEST_F(DamagedSaves, NeitherAccountNorCloudStopTheGame) {
  Play game({.FrameTime = 1 / 20.0, .Sounds = false});
  game.Pass(1);  // by then he is signed in
  // Progress, scores and a save are put in first, so that both files hold something worth
  // damaging.
  for (const char* const id : {"A", "B"}) {
    Services::Account->ReportProgress(id, 40, [](bool) {});
    Services::Account->ReportScore(id, 40, [](bool) {});
  }
  BackendManager::Inst().SetAsync(Read("Early"), [](bool success) { EXPECT_TRUE(success); });
  game.Pass(1);
  // Read once, and each round spoils these originals. Otherwise the damage would pile up from
  // round to round.
  const auto account = Files::Read("account.json", Services::Folder()),
             cloud = Files::Read("cloud.json", Services::Folder());
  ASSERT_TRUE(account && cloud);
  for (uint32_t round = 0; round < Rounds; ++round) {
    Files::Write("account.json", Spoilt(*account, round), Services::Folder());
    Files::Write("cloud.json", Spoilt(*cloud, round), Services::Folder());
    SCOPED_TRACE(TakeLog());
    // The restart makes the services read the files that were just spoilt.
    game.Kill();
    SocialServiceManager::Inst().ShowAchievementsUI();
    SocialServiceManager::Inst().ShowLeaderboardUI();
    auto& window = *UIWindowManager::Show<UIWindowUserInfo>();
    game.Pass(0.3);
    window.OnDataLoad();
    game.Pass(1);
    window.SaveData();
    game.Pass(1);
    // Loading and saving may both fail on such files, but neither may leave the player before a
    // waiting window.
    EXPECT_FALSE(UIWindowWaiting::IsWaiting());
  }
}

}  // namespace

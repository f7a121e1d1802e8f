#pragma once

#include "core/object/PersistentSingleton.h"
#include "flow/services/AccountProvider.h"
#include "flow/services/CloudDataManager.h"

// `SocialServiceManager` is the game's way to the player's account: signing in, which also opens the cloud,
// achievements and leaderboards. Without an account, calls that need one return false.
class SocialServiceManager : public PersistentSingleton<SocialServiceManager> {
 public:
  using Callback = std::function<void(bool success)>;

  bool IsInit = false;
  std::vector<std::string> CompleteAchievements;
  bool IsLoadedAchievements = false;

  static bool IsLogin();
  void Login(Callback callback = Ignore);
  void GetServerAuthCode(std::function<void(const std::string& code)> callback);

  bool ShowAchievementsUI();
  bool LoadAchievements(std::function<void(const std::vector<Achievement>&)> callback);
  bool IsCompleteAchievements(std::string_view id) const;
  // `progress` is in percent. A complete achievement isn't reported again, and `callback` is then never called.
  bool ReportProgress(const std::string& id, double progress, Callback callback = Ignore);

  bool ShowLeaderboardUI();
  bool ReportScore(const std::string& leaderboardID, int64_t score, Callback callback = Ignore);
  bool LoadScores(const std::string& leaderboardID, std::function<void(const std::vector<Score>&)> callback);

  CloudDataManager& CDManager();
  static bool IsProcessing_CD() { return Inst().CDManager().isProcessing; }
  static bool IsSuccess_CD() { return Inst().CDManager().isSuccess; }
  static const std::string& LoadedData_CD() { return Inst().CDManager().loadedData; }
  bool LoadFromCloud(std::function<void(const std::string& data)> afterLoad);
  bool SaveToCloud(const std::string& data, std::function<void(bool success)> afterSave);

 protected:
  void OnAwake() override { IsInit = true; }

 private:
  static void Ignore(bool) {}

  void OnLogin();

  Ref<CloudDataManager> mCDManager;
};

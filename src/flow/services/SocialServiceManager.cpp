/*
 * Passes the game's requests on to the account provider and the cloud data manager, after checking
 * that the player is signed in. A successful `Login` sets off two more requests: a code for
 * `BackendManager`, and the list of achievements. Completed ones are remembered in
 * `CompleteAchievements`, which `ReportProgress` searches before it reports.
 */
#include "flow/services/SocialServiceManager.h"

#include <algorithm>

#include "engine/scene/Event.h"
#include "flow/services/BackendManager.h"
#include "flow/services/Services.h"

bool SocialServiceManager::IsLogin() { return Services::Account->IsSignedIn(); }

void SocialServiceManager::Login(Callback callback) {
  Services::Account->SignIn(Bind(this, [callback = std::move(callback)](SocialServiceManager& self, bool success) {
    // The caller hears of the success before `OnLogin` asks for the code, so the backend may not
    // know the player yet.
    callback(success);
    if (success) self.OnLogin();
  }));
}

// Nobody waits for these.
void SocialServiceManager::OnLogin() {
  GetServerAuthCode([](const std::string& code) { BackendManager::Inst().SetupAuth(code); });
  // Later logins skip the list once it has come. The flag is set in the answer, so a list that
  // never came is asked for again.
  if (IsLoadedAchievements) return;
  LoadAchievements(Bind(this, [](SocialServiceManager& self, const std::vector<Achievement>& achievements) {
    for (const Achievement& achievement : achievements)
      if (achievement.Progress >= 100) self.CompleteAchievements.push_back(achievement.Id);
    self.IsLoadedAchievements = true;
  }));
}

void SocialServiceManager::GetServerAuthCode(std::function<void(const std::string&)> callback) {
  Services::Account->GetServerAuthCode(true, std::move(callback));
}

bool SocialServiceManager::ShowAchievementsUI() {
  if (IsLogin()) Services::Account->ShowAchievements();
  return IsLogin();
}

bool SocialServiceManager::LoadAchievements(std::function<void(const std::vector<Achievement>&)> callback) {
  // When signed out, `callback` is dropped, and the returned false is the one sign of it.
  if (IsLogin()) Services::Account->LoadAchievements(std::move(callback));
  return IsLogin();
}

bool SocialServiceManager::IsCompleteAchievements(std::string_view id) const {
  // An id may stand here twice, once reported and once loaded, which doesn't matter to a search.
  return std::ranges::find(CompleteAchievements, id) != CompleteAchievements.end();
}

bool SocialServiceManager::ReportProgress(const std::string& id, double progress, Callback callback) {
  if (!IsLogin()) {
    callback(false);
    return false;
  }
  if (IsCompleteAchievements(id)) return true;
  Services::Account->ReportProgress(id, progress, std::move(callback));
  if (progress == 100) CompleteAchievements.push_back(id);
  return true;
}

bool SocialServiceManager::ShowLeaderboardUI() {
  if (IsLogin()) Services::Account->ShowLeaderboards();
  return IsLogin();
}

bool SocialServiceManager::ReportScore(const std::string& leaderboardID, int64_t score, Callback callback) {
  if (IsLogin())
    Services::Account->ReportScore(leaderboardID, score, std::move(callback));
  else
    callback(false);
  return IsLogin();
}

bool SocialServiceManager::LoadScores(const std::string& leaderboardID,
                                      std::function<void(const std::vector<Score>&)> callback) {
  if (IsLogin()) Services::Account->LoadScores(leaderboardID, std::move(callback));
  return IsLogin();
}

CloudDataManager& SocialServiceManager::CDManager() {
  // The manager is found or added on the host object at the first call and kept from then on.
  if (!mCDManager) mCDManager = &Host().GetOrAdd<CloudDataManager>();
  return *mCDManager;
}

bool SocialServiceManager::LoadFromCloud(std::function<void(const std::string&)> afterLoad) {
  return IsLogin() && CDManager().LoadFromCloud(std::move(afterLoad));
}

bool SocialServiceManager::SaveToCloud(const std::string& data, std::function<void(bool)> afterSave) {
  return IsLogin() && CDManager().SaveToCloud(data, std::move(afterSave));
}

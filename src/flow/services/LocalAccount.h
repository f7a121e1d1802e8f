#pragma once

#include <optional>

#include "flow/services/AccountProvider.h"

// `LocalAccount` is an account without a service behind it. All who play with the same folder share the account.
class LocalAccount : public AccountProvider {
 public:
  struct Profile {
    std::string Id, Name;
    std::vector<Achievement> Achievements;
    std::vector<Score> Scores;  // Only the best score of each leaderboard is kept.
    FIELDS(Id, Name, Achievements, Scores)
  };
  static std::optional<Profile> Stored();

  void SignIn(Done answer) override;
  bool IsSignedIn() const override { return profile_.has_value(); }
  void GetServerAuthCode(bool forceRefresh, std::function<void(const std::string&)> answer) override;

  void LoadAchievements(std::function<void(const std::vector<Achievement>&)> answer) override;
  void ReportProgress(const std::string& achievement, double progress, Done answer) override;
  void ShowAchievements() override;

  void LoadScores(const std::string& leaderboard, std::function<void(const std::vector<Score>&)> answer) override;
  void ReportScore(const std::string& leaderboard, int64_t score, Done answer) override;
  void ShowLeaderboards() override;

 private:
  void Store(Done answer);
  void AddStored();

  std::optional<Profile> profile_;
  std::vector<Done> unstored_;  // These callers wait for the profile to be stored.
};

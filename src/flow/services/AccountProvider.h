#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/FieldList.h"

struct Achievement {
  std::string Id;
  double Progress = 0;  // An achievement is complete at 100.
  FIELDS(Id, Progress)
};

struct Score {
  std::string Leaderboard, UserName;
  int64_t Value = 0;
  FIELDS(Leaderboard, UserName, Value)
};

// An `AccountProvider` is what the game needs of the player's account with a games service. Each question is answered
// exactly once, on the main thread and not before the next frame.
class AccountProvider {
 public:
  using Done = std::function<void(bool success)>;

  virtual ~AccountProvider() = default;

  virtual void SignIn(Done answer) = 0;
  virtual bool IsSignedIn() const = 0;
  // The cloud recognises the player by this code, which is empty if there is none.
  virtual void GetServerAuthCode(bool forceRefresh, std::function<void(const std::string& code)> answer) = 0;

  virtual void LoadAchievements(std::function<void(const std::vector<Achievement>&)> answer) = 0;
  virtual void ReportProgress(const std::string& achievement, double progress, Done answer) = 0;
  virtual void ShowAchievements() = 0;

  virtual void LoadScores(const std::string& leaderboard, std::function<void(const std::vector<Score>&)> answer) = 0;
  virtual void ReportScore(const std::string& leaderboard, int64_t score, Done answer) = 0;
  virtual void ShowLeaderboards() = 0;
};

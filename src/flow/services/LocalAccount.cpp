#include "flow/services/LocalAccount.h"

#include <algorithm>
#include <random>
#include <utility>

#include "core/text/STRING.h"
#include "data/missions/GoalInfo.h"
#include "engine/base/Json.h"
#include "engine/device/Files.h"
#include "flow/services/Services.h"
#include "presentation/windows/MESSAGE.h"

namespace {

constexpr std::string_view File = "account.json", Digits = "0123456789ABCDEF";
constexpr size_t IdLength = 16;

// Not from the game's own chance: that one gives the same again.
std::string NewId() {
  std::random_device chance;
  std::string id;
  while (id.size() < IdLength) id += Digits[chance() % Digits.size()];
  return id;
}

// The id is part of a path in the cloud. Another one could lead to the copies of other players.
bool IsId(std::string_view text) { return text.size() == IdLength && text.find_first_not_of(Digits) == text.npos; }

bool Write(const LocalAccount::Profile& profile) {
  return Files::Write(File, Json::Write(profile), Services::Folder());
}

// Only the best of each counts.
template <class T, class Value>
void Raise(std::vector<T>& known, const T& reached, std::string T::* id, Value T::* value) {
  const auto at = std::ranges::find(known, reached.*id, id);
  if (at == known.end())
    known.push_back(reached);
  else
    (*at).*value = std::max((*at).*value, reached.*value);
}

void Add(const Achievement& reached, LocalAccount::Profile& to) {
  Raise(to.Achievements, reached, &Achievement::Id, &Achievement::Progress);
}

void Add(const Score& reached, LocalAccount::Profile& to) {
  Raise(to.Scores, reached, &Score::Leaderboard, &Score::Value);
}

// What the service would show on a screen of its own: how each goal stands that it knows.
void ShowGoals(std::string_view title, const std::function<std::string(const GoalInfo&)>& standing) {
  std::string text;
  for (const GoalInfo& goal : GOAL_INFO::Rows())
    if (const std::string stands = standing(goal); !stands.empty())
      text += Format("{0}{1}: {2}", text.empty() ? "" : "\n", STRING::Get(goal.GoalName()), stands);
  MESSAGE::Show(eMessageType::OK, STRING::Get(title), text.empty() ? "-" : text, {});
}

}  // namespace

std::optional<LocalAccount::Profile> LocalAccount::Stored() {
  const auto text = Files::Read(File, Services::Folder());
  Profile profile;
  if (!text || !Json::Read(*text, profile) || !IsId(profile.Id)) return std::nullopt;
  return profile;
}

// One that can't be read is left alone: under a new id the player would lose the copy in the cloud.
void LocalAccount::SignIn(Done answer) {
  Services::Change([this, answer = std::move(answer)](bool isFree) {
    auto profile = Stored();
    if (isFree && !Files::Exists(File, Services::Folder())) {
      profile = Profile{NewId(), "Player", {}, {}};
      if (!Write(*profile)) profile.reset();
    }
    Services::Answer([this, profile, answer] {
      profile_ = profile;
      answer(IsSignedIn());
    });
  });
}

void LocalAccount::GetServerAuthCode(bool, std::function<void(const std::string&)> answer) {
  Services::Answer(std::move(answer), profile_ ? profile_->Id : std::string());
}

void LocalAccount::LoadAchievements(std::function<void(const std::vector<Achievement>&)> answer) {
  Services::Answer(std::move(answer), profile_ ? profile_->Achievements : std::vector<Achievement>());
}

void LocalAccount::ReportProgress(const std::string& achievement, double progress, Done answer) {
  if (profile_) Add(Achievement{achievement, progress}, *profile_);
  Store(std::move(answer));
}

void LocalAccount::LoadScores(const std::string& leaderboard, std::function<void(const std::vector<Score>&)> answer) {
  std::vector<Score> scores;
  if (profile_)
    std::ranges::copy_if(profile_->Scores, std::back_inserter(scores),
                         [&](const Score& score) { return score.Leaderboard == leaderboard; });
  Services::Answer(std::move(answer), scores);
}

void LocalAccount::ReportScore(const std::string& leaderboard, int64_t score, Done answer) {
  if (profile_) Add(Score{leaderboard, profile_->Name, score}, *profile_);
  Store(std::move(answer));
}

// The game reports many things at once, and each writing waits for the disk.
void LocalAccount::Store(Done answer) {
  unstored_.push_back(std::move(answer));
  if (unstored_.size() > 1) return;
  Services::Answer([this] {
    Services::Change([this](bool isFree) {
      if (profile_) AddStored();
      const bool stored = isFree && profile_ && Write(*profile_);
      for (const Done& each : std::exchange(unstored_, {})) each(stored);
    });
  });
}

// Another machine may have reported to the same account meanwhile.
void LocalAccount::AddStored() {
  const auto stored = Stored();
  if (!stored || stored->Id != profile_->Id) return;
  for (const Achievement& each : stored->Achievements) Add(each, *profile_);
  for (const Score& each : stored->Scores) Add(each, *profile_);
}

void LocalAccount::ShowAchievements() {
  ShowGoals("TXT_ACHIEVEMENTS", [this](const GoalInfo& goal) {
    int count = 0, done = 0;
    for (const std::string& id : {goal.LinkID(), goal.LinkID2()}) {
      const auto known = std::ranges::find(profile_->Achievements, id, &Achievement::Id);
      count += !id.empty();
      done += known != profile_->Achievements.end() && known->Progress >= 100;
    }
    return count ? Format("{0}/{1}", done, count) : "";
  });
}

void LocalAccount::ShowLeaderboards() {
  ShowGoals("TXT_LEADERBOARDS", [this](const GoalInfo& goal) {
    const auto best = std::ranges::find(profile_->Scores, goal.LinkRankID(), &Score::Leaderboard);
    return best == profile_->Scores.end() ? "" : std::to_string(best->Value);
  });
}

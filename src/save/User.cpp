#include "save/User.h"

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "engine/device/App.h"
#include "engine/device/Preferences.h"
#include "save/Hooks.h"

namespace {

constexpr std::string_view Stored = "UserData", StoredOption = "UserOption";

std::string StoredDocument() {
  const auto text = Preferences::Get(Stored);
  return Util::DecryptString(text.value_or(""), DataSecurity::Save.Key, DataSecurity::Save.IV).value_or("");
}

UserData NewGame() {
  UserData data;
  data.Option.Awake();
  return data;
}

// Reading has a limit on the memory it takes, which only a document far beyond any real save can reach.
bool ReadsBack(const std::string& json) {
  constexpr size_t surelyFits = 4 << 20;
  return json.size() < surelyFits || User::Read(json);
}

}  // namespace

void User::OnAwake() {
  Inst();  // the records ask for it while they are made ready
  LoadJson();
  if (!startGameTime_) startGameTime_ = Data.TotalPlayTime;
  App::Paused().Add(this, [](User& user, bool paused) {
    if (paused) user.SaveOnLeaving();
  });
  App::Quitting().Add(this, &User::SaveOnLeaving);
}

void User::OnFrame() { Data.Shop.Update(); }

bool User::LoadJson() {
  Data = NewGame();
  unreadable_ = Preferences::Has(Stored);  // until it is read: whatever happens on the way, nothing replaces it
  const bool isRead = unreadable_ && LoadJson(StoredDocument());
  if (isRead) unreadable_ = false;
  if (unreadable_) LoadOption();
  const bool isFromCloud = LoadCloud();
  Data.Init();
  SaveJson(true, true);
  return isRead || isFromCloud;
}

void User::LoadOption() {
  UserOption option = Data.Option;
  if (Json::Read(Preferences::Get(StoredOption).value_or(""), option)) Data.Option = std::move(option);
}

bool User::LoadCloud() {
  const std::string json = Hooks::TakeLoadedData();
  if (json.empty() || !LoadJson(json)) return false;
  Data.ServerLoadedTime = Hooks::ServerMs();
  Hooks::SetUserData("userDatas", "ServerLoadedTime", std::to_string(Data.ServerLoadedTime));
  if (unreadable_) SetAside();
  return true;
}

// A document without a game in it would begin a new one over the old.
std::optional<UserData> User::Read(std::string_view json) {
  constexpr size_t mostCharacters = 1000;  // each grows when the game makes it ready
  UserData read = NewGame();
  std::string error = "there is no game in it";
  const bool isRead = !json.empty() && Json::Read(json, read, error);
  if (isRead && (read.Initialized || !read.CharList.empty()) && read.CharList.size() <= mostCharacters) return read;
  Log::Warning("can't read the player's progress: " + error);
  return std::nullopt;
}

bool User::LoadJson(const std::string& value) {
  auto read = Read(value);
  if (read) Data = std::move(*read);
  return read.has_value();
}

void User::KeepEarlierSaves() {
  const std::string last = std::string(Stored) + ".1", before = std::string(Stored) + ".2";
  const auto now = Preferences::Get(Stored), then = Preferences::Get(last);
  if (!now || now == then) return;
  if (then) Preferences::Set(before, *then);
  if (Preferences::Flush()) Preferences::Set(last, *now);
  if (!Preferences::Flush()) Preferences::Forget();
}

std::string User::SaveJson(bool isLocal, bool force) {
  if (unreadable_) {
    if (isLocal) SaveOption();
    return {};
  }
  std::string json = Json::Write(Data);
  if (!ReadsBack(json)) {
    saved_ = false;
    return {};
  }
  if (!isLocal) return json;
  Preferences::Set(Stored, Util::EncryptString(json, DataSecurity::Save.Key, DataSecurity::Save.IV));
  if (force) saved_ = Preferences::Flush();
  return {};
}

void User::SaveOption() {
  Preferences::Set(StoredOption, Json::Write(Data.Option));
  saved_ = Preferences::Flush();
}

void User::SaveOnLeaving() {
  Data.TotalPlayTime = startGameTime_.value_or(0) + static_cast<float>(Time::RealNow());
  SaveJson(true, true);
}

bool User::StartAnew() {
  if (unreadable_ && SetAside()) SaveJson(true, true);
  return !unreadable_;
}

bool User::SetAside() {
  unreadable_ = !Preferences::SetAside(Stored, std::string(Stored) + "-" + std::to_string(Time::UtcMs()));
  if (!unreadable_) Preferences::Remove(StoredOption);
  return !unreadable_;
}

#include "save/User.h"

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "engine/device/App.h"
#include "engine/device/Preferences.h"
#include "save/Hooks.h"

namespace {

constexpr std::string_view Stored = "UserData";

// All of the document or nothing. One that says nothing at all is no progress either: it would begin a new game.
bool Read(const std::string& json, UserData& to, std::string_view from) {
  std::string error = "there is nothing in it";
  const std::string before = Json::Write(to);
  if (Json::Read(json, to, error) && Json::Write(to) != before) return true;
  Log::Warning("can't read the progress " + std::string(from) + ": " + error);
  return false;
}

UserData NewGame() {
  UserData data;
  data.Option.Awake();
  return data;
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

void User::LoadJson() {
  Data = NewGame();
  unreadable_ = !LoadLocal();
  LoadCloud();
  Data.Init();
  SaveJson(true, true);
}

bool User::LoadLocal() {
  if (!Preferences::Has(Stored)) return true;
  const auto text = Preferences::Get(Stored);
  const auto json = Util::DecryptString(text.value_or(""), DataSecurity::Save.Key, DataSecurity::Save.IV);
  return Read(json.value_or(""), Data, "on the device");
}

void User::LoadCloud() {
  const std::string json = Hooks::TakeLoadedData();
  UserData data = NewGame();
  if (json.empty() || !Read(json, data, "from the cloud")) return;
  Data = std::move(data);
  Data.ServerLoadedTime = Hooks::ServerMs();
  Hooks::SetUserData("userDatas", "ServerLoadedTime", std::to_string(Data.ServerLoadedTime));
  if (unreadable_) SetAside();
}

std::string User::SaveJson(bool isLocal, bool force) {
  if (unreadable_) return {};
  std::string json = Json::Write(Data);
  if (!isLocal) return json;
  Preferences::Set(Stored, Util::EncryptString(json, DataSecurity::Save.Key, DataSecurity::Save.IV));
  if (force) Preferences::Flush();
  return {};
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
  return !unreadable_;
}

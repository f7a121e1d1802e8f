#include "save/User.h"

#include <algorithm>
#include <span>

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "engine/base/Json.h"
#include "engine/device/App.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "save/Hooks.h"

namespace {

const std::string Stored = "UserData", StoredOption = "UserOption";
const std::string Copies[] = {"UserData.1", "UserData.2"};  // the newest first

// Whatever else a document has, this much can be told of it.
struct Header {
  int DataVersion = 0;
  FIELDS(DataVersion)
};

std::string DocumentAt(std::string_view key) {
  const auto text = Preferences::Get(key);
  return Util::DecryptString(text.value_or(""), DataSecurity::Save.Key, DataSecurity::Save.IV).value_or("");
}

std::optional<UserData> GameAt(std::string_view key) {
  return Preferences::Has(key) ? User::Read(DocumentAt(key)) : std::nullopt;
}

std::optional<std::string> NewestCopy() {
  for (const std::string& copy : Copies)
    if (GameAt(copy)) return copy;
  return std::nullopt;
}

bool Copy(const std::string& from, const std::string& to) {
  Preferences::Set(to, *Preferences::Get(from));
  if (Preferences::Flush()) return true;
  Preferences::Forget();
  return false;
}

// A copy moves, since a full disk may have no room for another. But a save that is a link has stayed, and takes the
// text.
bool PutInPlace(const std::string& copy) {
  return Preferences::Has(Stored) ? Copy(copy, Stored) : Preferences::SetAside(copy, Stored);
}

// The clock of the game counts, since the time of a run that was killed never reached `TotalPlayTime`. A game from the
// cloud may be behind the one that it has replaced.
bool IsPlayedSince(const UserData& now, const UserData& copy) {
  return now.GameTime.TotalTime > copy.GameTime.TotalTime || now.ServerLoadedTime != copy.ServerLoadedTime;
}

// A full disk has to hold the save before its copies, of which the older goes first. One that went for nothing comes
// back, at the latest with the next save that has room.
bool Flush(std::span<const std::string> copies = Copies) {
  if (Preferences::Flush()) return true;
  if (!Files::IsFull() || copies.empty()) return false;
  const std::string& oldest = copies.back();
  const auto text = Preferences::Get(oldest);
  Preferences::Remove(oldest);
  if (Flush(copies.first(copies.size() - 1))) return true;
  if (text) Preferences::Set(oldest, *text);
  return Preferences::Flush();
}

// Sums of larger numbers would leave the range of their type. No game comes near these.
void Limit(const ValueType& type, void* value) {
  const auto limit = [value]<class T>(T most) {
    T& number = *static_cast<T*>(value);
    number = std::clamp(number, -most, most);
  };
  switch (type.Kind) {
    case ValueKind::Int:
      return limit(1'000'000'000);
    case ValueKind::Long:
      return limit(int64_t{1} << 53);
    case ValueKind::Float:
      return limit(1e9f);
    case ValueKind::Double:
      return limit(1e15);
    case ValueKind::Record:
      for (const Field& field : type.Fields) Limit(field.Type(), field.In(value));
      return;
    case ValueKind::List:
      for (size_t i = 0; i < type.Count(value); ++i) Limit(type.Item(), type.At(value, i));
      return;
    default:
      return;
  }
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
  const bool isStored = Preferences::Has(Stored);
  // Until it is read: whatever happens on the way, nothing replaces it. One that is gone has left its copies.
  unreadable_ = isStored || std::ranges::any_of(Copies, Preferences::Has);
  const std::string stored = DocumentAt(isStored ? Stored : Copies[0]);
  const bool isRead = isStored && LoadJson(stored);
  if (isRead) unreadable_ = false;
  newer_ = unreadable_ && IsNewer(stored);
  if (unreadable_) LoadOption();
  const bool isFromCloud = LoadCloud();
  unknown_.TakeFrom(Data);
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
  KeepEarlierSaves();
  Data.ServerLoadedTime = Hooks::ServerMs();
  Hooks::SetUserData("userDatas", "ServerLoadedTime", std::to_string(Data.ServerLoadedTime));
  if (unreadable_) unreadable_ = SetAside().empty();
  return true;
}

bool User::IsNewer(std::string_view json) {
  Header header;
  return Json::Read(json, header) && header.DataVersion > UserData::Version;
}

// A document without a game in it would begin a new one over the old.
std::optional<UserData> User::Read(std::string_view json) {
  constexpr size_t mostCharacters = 1000;  // each grows when the game makes it ready
  constexpr size_t longest = 20 << 20;     // Beyond it, the encrypted text couldn't be read again.
  UserData read = NewGame();
  std::string error = "there is no game in it";
  if (json.size() > longest) {
    error = "it is too long";
  } else if (IsNewer(json)) {
    error = "a newer version has saved it";
  } else if (!json.empty() && Json::Read(json, read, error) && (read.Initialized || !read.CharList.empty()) &&
             read.CharList.size() <= mostCharacters) {
    Limit(TypeOf<UserData>(), &read);
    read.GameTime.Init();  // Copies are compared by their clocks.
    return read;
  }
  Log::Warning("can't read the player's progress: " + error);
  return std::nullopt;
}

bool User::LoadJson(const std::string& value) {
  auto read = Read(value);
  if (read) Data = std::move(*read);
  return read.has_value();
}

void User::KeepEarlierSaves() {
  const auto now = GameAt(Stored), then = GameAt(Copies[0]);
  if (!now || (then && !IsPlayedSince(*now, *then))) return;
  if (then) {
    Preferences::Remove(Copies[1]);
    Preferences::Flush();
    Preferences::SetAside(Copies[0], Copies[1]);  // This takes no room, as another copy would.
  }
  Copy(Stored, Copies[0]);
}

std::string User::SaveJson(bool isLocal, bool force) {
  if (unreadable_) {
    if (isLocal) SaveOption();
    return {};
  }
  std::string json = unknown_.Write(Data);
  if (!ReadsBack(json)) {
    saved_ = false;
    return {};
  }
  if (!isLocal) return json;
  Preferences::Set(Stored, Util::EncryptString(json, DataSecurity::Save.Key, DataSecurity::Save.IV));
  if (force) saved_ = Flush();
  return {};
}

void User::SaveOption() {
  Preferences::Set(StoredOption, Json::Write(Data.Option));
  saved_ = Preferences::Flush();  // Now more than ever the copies have to stay.
}

void User::SaveOnLeaving() {
  Data.TotalPlayTime = startGameTime_.value_or(0) + static_cast<float>(Time::RealNow());
  SaveJson(true, true);
}

bool User::HasCopy() { return NewestCopy().has_value(); }

// The running game isn't that of the copy, so nothing may be saved before the next start.
bool User::TakeCopy() {
  const auto copy = NewestCopy();
  const std::string aside = copy && unreadable_ ? SetAside() : "";
  if (aside.empty()) return false;
  if (!PutInPlace(*copy)) {
    // What lies behind a link is still there, and its double would only fill the disk.
    if (Preferences::Has(Stored)) {
      Preferences::Remove(Stored + aside);
      Preferences::Flush();
    } else {
      Preferences::SetAside(Stored + aside, Stored);
    }
    return false;
  }
  startGameTime_.reset();  // The next start takes it from the copy.
  return true;
}

bool User::StartAnew() {
  const std::string aside = unreadable_ ? SetAside() : "";
  if (aside.empty()) return !unreadable_;
  // Copies of the old game would keep the new one from having any until that has been played for as long.
  for (const std::string& copy : Copies) Preferences::SetAside(copy, copy + aside);
  unreadable_ = false;
  SaveJson(true, true);
  return true;
}

// The answer is what has been added to the key, or nothing if the text stays where it is.
std::string User::SetAside() {
  const std::string ending = "-" + std::to_string(Time::UtcMs());
  if (Preferences::Has(Stored) && !Preferences::SetAside(Stored, Stored + ending)) return {};
  Preferences::Remove(StoredOption);
  return ending;
}

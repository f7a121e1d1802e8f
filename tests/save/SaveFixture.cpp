/*
 * Gives each test a clean device and the smallest set of maps. Start drops the user in memory and
 * fetches a new one, so only what was saved survives it; Store and Stored reach the same saved
 * text directly, encrypted as the game keeps it.
 */
#include "tests/save/SaveFixture.h"

#include <filesystem>
#include <fstream>

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "data/supports/StatObjectInfo.h"
#include "engine/base/Resources.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "save/User.h"

SaveTest::SaveTest() {
  Preferences::Forget();
  for (const std::string& name : Files::List("preferences")) Files::Remove("preferences/" + name);
  STAT_OBJECT_INFO::IDList(std::nullopt);
  // The tables are a member and so in place before this body runs, which lets Init work with them.
  STAT_OBJECT_INFO::Init();
  const std::filesystem::path maps = std::filesystem::path(Resources::Folder()) / "MapData";
  std::filesystem::create_directory(maps);
  std::ofstream(maps / "#Common.txt") << R"json({"StartMapID":"Zone_1","StartPos":"(1.5, -2)"})json";
  std::ofstream(maps / "Zone_1.txt") << R"({"ID":"Zone_1","SpawnItems":[{"Key":1},{"Key":2}]})";
}

User& SaveTest::Start() {
  User::PerfactClear();
  return User::Inst();
}

std::string SaveTest::Stored(std::string_view key) {
  const auto text = Files::Read("preferences/" + std::string(key));
  // A missing file and one that can't be decrypted both end as an empty text.
  const auto json = text ? Util::DecryptString(*text, DataSecurity::Save.Key, DataSecurity::Save.IV) : std::nullopt;
  return json.value_or("");
}

void SaveTest::Store(const std::string& json) {
  Files::Write("preferences/UserData", Util::EncryptString(json, DataSecurity::Save.Key, DataSecurity::Save.IV));
}

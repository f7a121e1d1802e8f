/*
 * Fills a user's data with a fixed amount of random content and measures the size of its save and
 * the time to write and to read it. The save goes through the real `User` and `Preferences`, but
 * into a temporary folder. `Late` stores it once, and the text found under "UserData" is what the
 * timed parts copy and decrypt. The user, the scene and the folder are put back at the end.
 */
#include <fstream>

#include "benchmarks/Bench.h"
#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "engine/base/Json.h"
#include "engine/base/Random.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/scene/Scene.h"
#include "save/User.h"
#include "tools/play/TemporaryFolder.h"

namespace {

std::string Zone() { return "Zone_KX0" + std::to_string(Random::Below(9)) + "Y0" + std::to_string(Random::Below(9)); }
Vec2 Somewhere() { return {Random::Range(-40.f, 40.f), Random::Range(-20.f, 20.f)}; }

// After a hundred hours: hundreds of items, and every zone with its monsters, chests and boxes.
void Fill(UserData& data) {
  for (int64_t key = 0; key < 900; ++key) {
    // Ids are drawn and may repeat, while `key` counts up and ties an item to its durability and
    // quality.
    const std::string id = std::to_string(30000 + Random::Below(900));
    data.Inventory.Items.Add({key, id, std::to_string(1766736000000 + key), eStorageType::Storage, false});
    data.Inventory.Durabilitys.Add({key, Random::Range(0.f, 100.f)});
    data.Inventory.Qualitys.Add({key, 1});
  }
  for (int i = 0; i < 4000; ++i)
    data.World.Mobs.Add(UserSpawnMob::Create(Zone(), i, 0, 1, "20013", 350, Somewhere(), 70, eMobSpawnType::Respawn));
  for (int i = 0; i < 1500; ++i) {
    data.World.GatheringObjs.Add(UserSpawnGatheringObj::Create(Zone(), i, true, true));
    data.World.Items.Add(UserSpawnItem::Create(Zone(), i, {}, Somewhere(), true));
  }
  for (int i = 0; i < 60; ++i) data.Fogs.Add({Zone(), std::string(1500, 'A'), 80, 60});
  for (int i = 0; i < 600; ++i) data.Story.AddMission("M" + std::to_string(1000 + i), eStoryStepState::End);
}

std::vector<Bench::Line> Late() {
  const std::string outer = Files::Folder();
  const TemporaryFolder folder;
  Files::Folder(folder.Path());
  User& user = User::Inst();
  Fill(user.Data);
  user.SaveJson(true, true);
  const std::string stored = *Preferences::Get("UserData");
  const double write = Median([&] {
    user.SaveJson(true, false);
    // A plain file write of the stored text adds the disk's share to the time, without a sync.
    std::ofstream(folder.Path() + "/copy") << stored;
  });
  const double read = Median([&] {
    UserData data;
    const auto text = Util::DecryptString(stored, DataSecurity::Save.Key, DataSecurity::Save.IV);
    Json::Read(text.value_or(""), data);
  });
  // This is the size of the JSON before encryption, in millions of bytes.
  const double size = static_cast<double>(Json::Write(user.Data).size()) / 1e6;
  User::PerfactClear();
  Scene::Clear();
  Files::Folder(outer);
  return {{"size of a late save", size, "MB", 2},
          {"writing it, without the disk's sync", write, "ms", 15},
          {"reading it", read, "ms", 30}};
}

const Bench late(Late);

}  // namespace

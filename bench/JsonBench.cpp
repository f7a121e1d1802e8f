/*
 * Times how long one generated save takes to be written as JSON and read back, by Json and by
 * nlohmann::json. Both public functions hand a writing and a reading lambda to Measure, which
 * builds the save, writes it once for the readers and takes the median of each direction. The
 * records list their members for both libraries, so the same structs go through either.
 */
#include "bench/JsonBench.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <nlohmann/json.hpp>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Random.h"

namespace {

struct Option {
  std::string ID;
  float Value = 0;
  // A new member has to go into both lists. The nlohmann macro reads each listed key with at(),
  // which throws if the key is missing.
  FIELDS(ID, Value)
  NLOHMANN_DEFINE_TYPE_INTRUSIVE(Option, ID, Value)
};

struct Item {
  int64_t Key = -1;
  std::string ID;
  int Num = 1, Level = 0, Quality = 0;
  bool Locked = false;
  float Wear = 1;
  std::vector<Option> Options;
  FIELDS(Key, ID, Num, Level, Quality, Locked, Wear, Options)
  NLOHMANN_DEFINE_TYPE_INTRUSIVE(Item, Key, ID, Num, Level, Quality, Locked, Wear, Options)
};

struct Place {
  std::string MapID, Pos;
  int64_t Key = 0;
  double Time = 0;
  std::vector<int> Seen;
  FIELDS(MapID, Pos, Key, Time, Seen)
  NLOHMANN_DEFINE_TYPE_INTRUSIVE(Place, MapID, Pos, Key, Time, Seen)
};

struct Save {
  int DataVersion = 5;
  std::vector<Item> Items;
  std::vector<Place> Places;
  FIELDS(DataVersion, Items, Places)
  NLOHMANN_DEFINE_TYPE_INTRUSIVE(Save, DataVersion, Items, Places)
};

Save LateSave() {
  Save save;
  const int64_t start = 1766736000000;
  for (int i = 0; i < 2500; ++i) {
    // The values fill the members in their order of declaration, so moving a member shifts them.
    // Options stays empty until the loop below.
    Item item{start + i, std::to_string(30000 + i), Random::Range(1, 99), Random::Range(0, 60), i % 5, i % 7 == 0};
    item.Wear = Random::Unit();
    for (int o = 0; o < i % 4; ++o) item.Options.push_back({"AttackRate", Random::Range(0, 200) / 100.f});
    save.Items.push_back(std::move(item));
  }
  // For i = 12 this gives "Zone_KX01Y03", "(12.35, -3.12)", a Key of start - 12 and Seen {12, 13,
  // 14, 15}.
  for (int i = 0; i < 3000; ++i)
    save.Places.push_back({"Zone_KX01Y0" + std::to_string(i % 9),
                           "(12.35, -3." + std::to_string(i) + ")",
                           start - i,
                           Random::Unit() * 1e5,
                           {i, i + 1, i + 2, i + 3}});
  return save;
}

template <class Work>
double MedianMs(Work&& work) {
  // An odd count has a true middle: 25 rounds lie on either side of index 25. The check in Measure
  // counts on 51 rounds too.
  std::vector<double> rounds(51);
  for (double& ms : rounds) {
    const auto start = std::chrono::steady_clock::now();
    work();
    ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  }
  // Only the element at index 25 ends up in its sorted place, which is all that a median needs.
  std::ranges::nth_element(rounds, rounds.begin() + 25);
  return rounds[25];
}

template <class Writing, class Reading>
JsonTimes Measure(Writing write, Reading read) {
  const Save save = LateSave();
  // Written outside the timing. Each library reads back its own text.
  const std::string text = write(save);
  size_t bytes = 0, items = 0;
  const JsonTimes times{MedianMs([&] { bytes += write(save).size(); }),
                        MedianMs([&] { items += read(text).Items.size(); })};
  // Each of the 51 rounds must give the full result, so the items have to add up to 51 * 2500 =
  // 127500.
  if (bytes != 51 * text.size() || items != 51 * save.Items.size()) std::abort();
  return times;
}

}  // namespace

JsonTimes MeasureJson() {
  return Measure([](const Save& save) { return Json::Write(save); },
                 [](const std::string& text) {
                   Save save;
                   Json::Read(text, save);
                   return save;
                 });
}

JsonTimes MeasureCommonJson() {
  // Both directions pass through nlohmann's tree of values, and that is part of the time.
  return Measure([](const Save& save) { return nlohmann::json(save).dump(); },
                 [](const std::string& text) { return nlohmann::json::parse(text).get<Save>(); });
}

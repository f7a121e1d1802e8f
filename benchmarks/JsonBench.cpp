/*
 * Sets Json beside nlohmann::json on one generated save, and returns the milliseconds of the first
 * and how many times as long the second takes. Compare builds the save once and passes it to
 * Measure for each library with a pair of lambdas. Measure times both directions and stops the
 * process if a round lost anything.
 */
#include <cstdlib>
#include <nlohmann/json.hpp>
#include <vector>

#include "benchmarks/Bench.h"
#include "engine/base/Json.h"
#include "engine/base/Random.h"

namespace {

struct Option {
  std::string ID;
  float Value = 0;
  // Both lists have to name a member for both libraries to carry it, otherwise the two would do
  // different amounts of work.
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
    // The braces follow the members' order of declaration. For i = 7 the ID is "30007", Quality is
    // 2, Locked is true, and the loop below adds 3 options.
    Item item{start + i,
              std::to_string(30000 + i),
              Random::Range(1, 99),
              Random::Range(0, 60),
              i % 5,
              i % 7 == 0,
              Random::Unit(),
              {}};
    for (int o = 0; o < i % 4; ++o) item.Options.push_back({"AttackRate", Random::Range(0, 200) / 100.f});
    save.Items.push_back(std::move(item));
  }
  // The index makes the records differ: i = 10 gives "Zone_KX01Y01" and "(12.35, -3.10)", with Key
  // counting down from start.
  for (int i = 0; i < 3000; ++i)
    save.Places.push_back({"Zone_KX01Y0" + std::to_string(i % 9),
                           "(12.35, -3." + std::to_string(i) + ")",
                           start - i,
                           Random::Unit() * 1e5,
                           {i, i + 1, i + 2, i + 3}});
  return save;
}

struct Times {
  double WriteMs, ReadMs;
};

template <class Writing, class Reading>
Times Measure(const Save& save, Writing write, Reading read) {
  // Serves as input for the reading and as the length that each later writing has to match.
  const std::string text = write(save);
  size_t bytes = 0, items = 0;
  const Times times{Median([&] { bytes += write(save).size(); }), Median([&] { items += read(text).Items.size(); })};
  // Whole rounds add up to a multiple, whatever number of rounds Median takes. If one of 31 rounds
  // read 2,499 items, the sum of 77,499 would leave a remainder. The abort ends the child process,
  // which Main reports as a failure.
  if (bytes % text.size() || items % save.Items.size()) std::abort();
  return times;
}

// A late save as JSON, beside a common library that fills the same records.
std::vector<Bench::Line> Compare() {
  const Save save = LateSave();
  const Times ours = Measure(
      save, [](const Save& s) { return Json::Write(s); },
      [](const std::string& text) {
        // A new save each time, so that building the records is part of the time, as it is with
        // get<Save>().
        Save s;
        Json::Read(text, s);
        return s;
      });
  // Here a tree of values stands between the records and the text in both directions.
  const Times common = Measure(
      save, [](const Save& s) { return nlohmann::json(s).dump(); },
      [](const std::string& text) { return nlohmann::json::parse(text).get<Save>(); });
  // The ratios divide the common library's time by ours, so more is better and their goals are
  // lower bounds: 10 ms against 2 ms gives 5 and just meets the goal.
  return {{"writing a save of 0.7 MB as JSON", ours.WriteMs, "ms", 2},
          {"... as many times as fast as a common library", common.WriteMs / ours.WriteMs, "x", 5, true},
          {"reading it", ours.ReadMs, "ms", 3},
          {"... as many times as fast as a common library", common.ReadMs / ours.ReadMs, "x", 5, true}};
}

// Registers while statics are initialised, before main walks the list. The default argument takes
// this file's name, which main's filter searches.
const Bench compare(Compare);

}  // namespace

/*
 * Measures the real game on its way through three fields: the time of a move and of frames in
 * `Speed`, and memory in `Memory` and `Growth`. A `Journey` starts in `SecondPost` and offers the
 * two steps that these are made of, `MoveTo` a map and `RunTo` a point. `Speed` plays its journey
 * through `LeastTimes`, which hands back single frames, each with the number of the part it
 * belongs to.
 */
#include <sys/resource.h>
#include <unistd.h>

#include <fstream>

#include "benchmarks/Bench.h"
#include "benchmarks/Watched.h"
#include "combat/registry/CharManager.h"
#include "engine/physics/PathGrid.h"
#include "flow/world/WorldMain.h"
#include "save/records/UserOption.h"
#include "world/map/BgManager.h"

namespace {

constexpr std::string_view HullField = "Zone_X10Y15", SecondPost = "Zone_X11Y15", NettleWeir = "Zone_X12Y15";
constexpr Vec2 Crossroads{0, -1.5f}, LitWindow{52, -2};

class Journey : public Watched {
 public:
  explicit Journey(eSpec spec)
      : Watched("taught; world Zone_X11Y15 0,0",
                "{\"Option\":{\"Spec\":" + std::to_string(static_cast<int>(spec)) + "}}") {}

  // The time ends with the first frame that shows the new map.
  double MoveTo(std::string_view mapID, Vec2 at) {
    return Milliseconds([&] {
      WorldMain::Inst().MoveMap(mapID, Vec3(at), false);
      Game.Until("the squad has arrived", [] { return !WorldMain::Inst().IsLoading; });
      Game.Frames(1);
    });
  }

  // It answers the time of each frame. Fights are measured elsewhere.
  std::vector<double> RunTo(Vec2 goal) {
    CharManager::ClearAllEnemys();
    std::vector<Vec2> corners;
    PathGrid::Now()->Find(CharManager::LeaderPos(), goal, corners);
    return Frames([&] {
      // The count covers the whole run and not each corner, so a run ends after 1200 steps even if
      // something blocks the way. A corner counts as reached within 0.3.
      int steps = 0;
      for (const Vec2 corner : corners)
        for (Vec2 way; (way = corner - CharManager::LeaderPos()).Length() > 0.3f && steps < MostSteps; ++steps)
          Game.Stick(way.Normalized());
      Game.Stick({});
    });
  }

 private:
  static constexpr int MostSteps = 1200;
};

double MostMemory() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  // Linux gives this peak in kilobytes, so 512,000 becomes 500 MB. It doesn't fall when memory is
  // freed.
  return static_cast<double>(usage.ru_maxrss) / 1024;
}

// Each frame counts with the least of three times, so this is what the game takes on an idle machine.
std::vector<Bench::Line> Speed() {
  std::vector<double> parts[3];
  for (const TimedFrame& frame : LeastTimes([] {
         Journey journey(eSpec::VERYHIGH);
         const double move = journey.MoveTo(HullField, Crossroads);
         const std::vector<double> day = journey.RunTo(LitWindow);
         // The frames of this switch are dropped, so only the run itself counts as night.
         journey.Frames("night; weather HeavyRain");
         return std::vector{{move}, day, journey.RunTo(Crossroads)};
       }))
    parts[frame.Part].push_back(frame.Time);
  // The parts come in the order of the vector above, and the first holds a single time, that of
  // the move.
  const auto& [move, day, night] = parts;
  return {{"a move into Hull Field", move[0], "ms", 150},
          {"a frame while running through it", Middle(day), "ms", 16},
          {"  the longest, as new ground comes into view", std::ranges::max(day), "ms", 16},
          {"  by night in heavy rain", Middle(night), "ms", 16}};
}

std::vector<Bench::Line> Memory(eSpec spec, std::string setting, double goal) {
  Journey journey(spec);
  // The journey starts in `SecondPost`, so the first move already changes the map.
  for (const std::string_view mapID : {HullField, SecondPost, NettleWeir, HullField}) journey.MoveTo(mapID, {});
  return {{"most memory on the way over three fields, " + setting, MostMemory(), "MB", goal}};
}

double MemoryNow() {
  size_t all = 0, present = 0;
  std::ifstream("/proc/self/statm") >> all >> present;
  // The second number of this file counts the pages in memory: 25,600 pages of 4096 bytes make 100
  // MB.
  return static_cast<double>(present) * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

// By the twentieth move everything has been seen that these fields show.
std::vector<Bench::Line> Growth() {
  Journey journey(eSpec::VERYHIGH);
  constexpr std::array fields{HullField, SecondPost, NettleWeir};
  double before = 0;
  for (size_t move = 0; move < 200; ++move) {
    // Moves 0 to 19 are done by now, which leaves the 180 that the title names.
    if (move == 20) before = MemoryNow();
    journey.MoveTo(fields[move % fields.size()], {});
  }
  return {{"  what 180 further moves add to it", MemoryNow() - before, "MB", 10}};
}

const Bench speed(Speed);
const Bench lowest([] { return Memory(eSpec::LOW, "lowest", 300); });
const Bench highest([] { return Memory(eSpec::VERYHIGH, "highest", 500); });
const Bench growth(Growth);

}  // namespace

#include "benchmarks/Bench.h"
#include "tools/play/Play.h"

namespace {

// From the first line of the program until a player who has been here before can touch the title.
std::vector<Bench::Line> Start() {
  std::optional<Play> game;
  const double time =
      Milliseconds([&] { game.emplace(Play::Start{.Width = 1920, .Height = 1080, .Drawn = true}).Picture(); });
  return {{"start to title", time, "ms", 1000}};
}

const Bench start(Start);

}  // namespace

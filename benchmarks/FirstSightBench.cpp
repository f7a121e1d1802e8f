#include <span>

#include "benchmarks/Bench.h"
#include "benchmarks/Watched.h"

namespace {

constexpr const char* Windows[] = {"btnProduct", "btnShop", "btnGoal", "btnFormation", "btnSkillUp", "backpack"};
constexpr const char* Foes[] = {"M10001", "M11001", "M12001", "M50001"};
constexpr const char* Effects[] = {"skill 10001", "pod 4,0", "weather HeavyRain"};

// What is seen for the first time has to be made, read and drawn within a frame like any other. Each of the things is
// shown by the steps around its name, and `back` leads to where the next can be.
Bench::Line Slowest(const std::string& measure, std::string_view start, std::span<const char* const> things,
                    const std::string& before, const std::string& after, const std::string& back = "") {
  const std::vector<TimedFrame> frames = LeastTimes([&] {
    Watched game(start);
    std::vector<std::vector<double>> parts;
    for (const char* const thing : things) {
      parts.push_back(game.Frames(before + thing + after));
      game.Frames(back);
    }
    return parts;
  });
  const TimedFrame slowest = std::ranges::max(frames, {}, &TimedFrame::Time);
  return {measure + " (" + things[slowest.Part] + ")", slowest.Time, "ms", 16};
}

std::vector<Bench::Line> Measure() {
  return {Slowest("slowest frame when a window first opens", "taught; give 10001; world Zone_X11Y15 7.8,5.3", Windows,
                  "tap ", "; wait 0.5", "key Back; wait 0.5"),
          Slowest("  when a foe first comes, shoots and falls", "arena", Foes, "foe ", " 4,0; wait 3; peace; wait 0.5"),
          Slowest("  when an effect is first seen", "taught; world Zone_X10Y15 0,-1.5", Effects, "", "; wait 3")};
}

const Bench bench(Measure);

}  // namespace

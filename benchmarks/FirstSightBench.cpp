#include "benchmarks/Bench.h"
#include "benchmarks/Watched.h"

namespace {

constexpr const char* Windows[] = {"btnProduct", "btnShop", "btnGoal", "btnFormation", "btnSkillUp", "backpack"};
constexpr const char* Foes[] = {"M10001", "M11001", "M12001", "M50001"};
constexpr const char* Effects[] = {"skill 10001", "pod 4,0", "weather HeavyRain"};

struct Sight {
  double Milliseconds = 0;
  std::string Of;
};

Bench::Line Line(const std::string& measure, const Sight& slowest) {
  return {measure + " (" + slowest.Of + ")", slowest.Milliseconds, "ms", 16};
}

// What is seen for the first time has to be made, read and drawn within a frame like any other.
std::vector<Bench::Line> Measure() {
  Sight window, foe, effect;
  const auto note = [](Sight& slowest, const std::vector<double>& frames, const char* of) {
    if (const double time = std::ranges::max(frames); time > slowest.Milliseconds) slowest = {time, of};
  };
  {
    Watched game("taught; give 10001; world Zone_X11Y15 7.8,5.3");
    for (const char* const button : Windows) {
      note(window, game.Frames(std::string("tap ") + button + "; wait 0.5"), button);
      game.Frames("key Back; wait 0.5");
    }
  }
  {
    Watched game("arena");
    for (const char* const id : Foes)
      note(foe, game.Frames(std::string("foe ") + id + " 4,0; wait 3; peace; wait 0.5"), id);
  }
  {
    Watched game("taught; world Zone_X10Y15 0,-1.5");
    for (const char* const step : Effects) note(effect, game.Frames(std::string(step) + "; wait 3"), step);
  }
  return {Line("slowest frame when a window first opens", window),
          Line("  when a foe first comes, shoots and falls", foe), Line("  when an effect is first seen", effect)};
}

const Bench bench(Measure);

}  // namespace

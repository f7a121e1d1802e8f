#pragma once

#include <algorithm>
#include <chrono>
#include <functional>
#include <string>
#include <vector>

// A measurement registers itself from its .cpp, and `./bench` prints what it returns beside the goal:
//
//   const Bench json([] { return std::vector<Bench::Line>{{"write 0.7 MB", Median(write), "ms", 15}}; });
class Bench {
 public:
  struct Line {
    std::string Measure;
    double Figure;
    std::string Unit;
    double Goal;
    bool AtLeast = false;  // else the figure should stay below
  };

  explicit Bench(std::function<std::vector<Line>()> measure) { All().push_back(std::move(measure)); }

  static std::vector<std::function<std::vector<Line>()>>& All() {
    static std::vector<std::function<std::vector<Line>()>> all;
    return all;
  }
};

// Milliseconds of the middle one of many rounds.
template <class Work>
double Median(Work&& work, int rounds = 31) {
  std::vector<double> times(static_cast<size_t>(rounds));
  for (double& ms : times) {
    const auto start = std::chrono::steady_clock::now();
    work();
    ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  }
  std::ranges::nth_element(times, times.begin() + rounds / 2);
  return times[static_cast<size_t>(rounds) / 2];
}

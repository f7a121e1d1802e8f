#pragma once

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <string>
#include <string_view>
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

  struct Entry {
    std::string_view File;
    std::function<std::vector<Line>()> Measure;
  };

  explicit Bench(std::function<std::vector<Line>()> measure, const char* file = __builtin_FILE()) {
    All().push_back({file, std::move(measure)});
  }

  static std::vector<Entry>& All() {
    static std::vector<Entry> all;
    return all;
  }
};

// Does the work in a process of its own, so that it finds no memory or caches that another has filled, and answers
// whether it ended well.
inline bool DoApart(const std::function<void()>& work) {
  std::fflush(stdout);
  const pid_t child = fork();
  if (child == 0) {
    work();
    std::exit(EXIT_SUCCESS);
  }
  int status = 0;
  return child > 0 && waitpid(child, &status, 0) == child && status == 0;
}

template <class Work>
double Milliseconds(Work&& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

inline double Middle(std::vector<double> figures) {
  const auto middle = figures.begin() + static_cast<ptrdiff_t>(figures.size() / 2);
  std::ranges::nth_element(figures, middle);
  return *middle;
}

// Milliseconds of the middle one of many rounds.
template <class Work>
double Median(Work&& work, int rounds = 31) {
  std::vector<double> times(static_cast<size_t>(rounds));
  for (double& ms : times) ms = Milliseconds(work);
  return Middle(std::move(times));
}

// How many times as long one takes as the other. They take turns, so that both see the same machine.
template <class One, class Other>
double TimesAsLong(One&& one, Other&& other, int rounds = 51) {
  std::vector<double> ones, others;
  for (int round = 0; round < rounds; ++round) {
    ones.push_back(Milliseconds(one));
    others.push_back(Milliseconds(other));
  }
  return Middle(std::move(ones)) / Middle(std::move(others));
}

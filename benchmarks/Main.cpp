#include <cstdio>

#include "benchmarks/Bench.h"

int main() {
  std::printf("%-56s %12s %14s\n", "measure", "figure", "goal");
  for (const auto& measure : Bench::All())
    for (const Bench::Line& line : measure()) {
      const bool met = line.AtLeast ? line.Figure >= line.Goal : line.Figure <= line.Goal;
      std::printf("%-56s %8.3f %-3s %s %8g %-3s%s\n", line.Measure.c_str(), line.Figure, line.Unit.c_str(),
                  line.AtLeast ? ">=" : "<=", line.Goal, line.Unit.c_str(), met ? "" : "  short");
    }
}

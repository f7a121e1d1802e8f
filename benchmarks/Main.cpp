#include <cstdio>

#include "benchmarks/Bench.h"

// With a word, such as "Fight", only the files whose name has it are measured.
int main(int count, char** arguments) {
  const std::string_view chosen = count > 1 ? arguments[1] : "";
  std::printf("%-56s %12s %14s\n", "measure", "figure", "goal");
  for (const auto& [file, measure] : Bench::All()) {
    if (file.find(chosen) == file.npos) continue;
    for (const Bench::Line& line : measure()) {
      const bool met = line.AtLeast ? line.Figure >= line.Goal : line.Figure <= line.Goal;
      std::printf("%-56s %8.3f %-3s %s %8g %-3s%s\n", line.Measure.c_str(), line.Figure, line.Unit.c_str(),
                  line.AtLeast ? ">=" : "<=", line.Goal, line.Unit.c_str(), met ? "" : "  short");
    }
  }
}

/*
 * Prints a table of each registered measurement's figures beside their goals, running each in a
 * child process so that a crash ends only that one. The exit code tells whether all ran, not
 * whether the goals were met.
 */
#include "benchmarks/Bench.h"
#include "engine/base/Heap.h"

namespace {

void Print(const Bench::Line& line) {
  const bool met = line.AtLeast ? line.Figure >= line.Goal : line.Figure <= line.Goal;
  std::printf("%-56s %8.3f %-3s %s %8g %-3s%s\n", line.Measure.c_str(), line.Figure, line.Unit.c_str(),
              line.AtLeast ? ">=" : "<=", line.Goal, line.Unit.c_str(), met ? "" : "  short");
}

bool Run(const Bench::Entry& bench) {
  const bool ran = DoApart([&] {
    Heap::Reserve();
    for (const Bench::Line& line : bench.Measure()) Print(line);
  });
  if (!ran) std::printf("a measurement of %s failed\n", std::string(bench.File).c_str());
  return ran;
}

}  // namespace

// With a word, such as "Fight", only the files whose name has it are measured.
int main(int count, char** arguments) {
  std::printf("%-56s %12s %14s\n", "measure", "figure", "goal");
  // &= doesn't short-circuit, so the rest still run after a failure.
  bool allRan = true;
  for (const Bench::Entry& bench : Bench::All())
    if (count < 2 || bench.File.find(arguments[1]) != std::string::npos) allRan &= Run(bench);
  return allRan ? EXIT_SUCCESS : EXIT_FAILURE;
}

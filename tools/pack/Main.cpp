// pack CONTENT TARGET SCHEMA: turns the sources into what the game loads, as far as they changed.
#include <chrono>
#include <cstdio>

#include "engine/base/Json.h"
#include "tools/pack/Shelf.h"
#include "tools/pack/Steps.h"

int main(int count, char** arguments) {
  if (count != 4) {
    std::fputs("pack CONTENT TARGET SCHEMA\n", stderr);
    return 2;
  }
  const auto start = std::chrono::steady_clock::now();
  Pack::Packer packer(arguments[1], arguments[2]);
  // The shelf and the schema are set before any step runs, because the steps get nothing but the
  // packer.
  packer.Shelf = Pack::UsualShelf();
  std::string error;
  if (!Json::Read(Pack::ReadFile(arguments[3]), packer.Classes, error)) {
    std::fprintf(stderr, "%s: %s\n", arguments[3], error.c_str());
    return 1;
  }
  using namespace Pack::Steps;
  // The steps run one after another, in the order of `PACK_STEPS`, so each finds the names and
  // results of those before it.
  for (const auto step : {PACK_STEPS}) step(packer);
  const std::vector<std::string> refused = packer.Finish();
  // Postponed reports go to the standard output and leave the exit code alone; only refused ones
  // make it 1.
  for (const std::string& line : packer.Postponed()) std::printf("%s\n", line.c_str());
  for (const std::string& line : refused) std::fprintf(stderr, "%s\n", line.c_str());

  std::string report;
  // A count of zero is left out of the report.
  for (const auto& [what, number] : packer.Counts())
    if (number) report += std::to_string(number) + " " + what + ", ";
  const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
  std::printf("content: %s%.1f s\n", report.c_str(), time.count());
  return refused.empty() ? 0 : 1;
}

/*
 * Collects the log of a test and sets its errors against those that the test announced. Whatever
 * is left over on either side fails the test.
 */
#include "tests/Logged.h"

#include <algorithm>
#include <vector>

#include "engine/base/Log.h"

namespace {

std::string text;
std::vector<std::string> expected;

void Take(Log::Level level, std::string_view line) {
  text.append(line).append("\n");
  if (level != Log::Level::Error) return;
  const auto at = std::ranges::find_if(expected, [&](const std::string& part) { return line.find(part) != line.npos; });
  if (at == expected.end())
    ADD_FAILURE() << "logged: " << line;
  else
    expected.erase(at);
}

}  // namespace

void ExpectError(std::string_view part) { expected.emplace_back(part); }
const std::string& Logged() { return text; }

void LogWatch::OnTestStart(const testing::TestInfo&) {
  // Both are shared by all tests, so each test starts them empty.
  text.clear();
  expected.clear();
  Log::SetSink(Take);
}

void LogWatch::OnTestEnd(const testing::TestInfo&) {
  for (const std::string& part : expected) ADD_FAILURE() << "never logged: " << part;
}

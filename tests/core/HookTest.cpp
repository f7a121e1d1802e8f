#include <gtest/gtest.h>
#include <toml++/toml.h>

#include <set>

#include "core/Hook.h"
#include "tests/TestFile.h"

namespace {

// Without its answer a purchase gives nothing or a buff never ends, and nothing else would tell.
TEST(Hooks, EachHasOneAnswerOrIsExpected) {
  std::set<std::string, std::less<>> expected;
  const toml::table steps = toml::parse_file(TestFile("../content/expected.toml"));
  for (const auto& [step, kinds] : steps)
    if (const toml::array* const names = kinds.at_path("hook").as_array())
      for (const toml::node& name : *names) expected.insert(name.value_or(std::string()));

  for (const AnyHook* const hook : AnyHook::All())
    EXPECT_EQ(hook->Answers(), expected.contains(hook->Name()) ? 0 : 1) << hook->Name();
}

}  // namespace

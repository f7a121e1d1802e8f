#include <gtest/gtest.h>

#include "core/Hook.h"

namespace {

// Without its answer a purchase gives nothing or a buff never ends, and nothing else would tell.
TEST(Hooks, EachHasOneAnswer) {
  for (const AnyHook* const hook : AnyHook::All()) EXPECT_EQ(hook->Answers(), 1) << hook->Name();
}

}  // namespace

#include <gtest/gtest.h>

#include "tests/Logged.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  testing::UnitTest::GetInstance()->listeners().Append(new LogWatch);
  return RUN_ALL_TESTS();
}

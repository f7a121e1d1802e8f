#pragma once

#include <gtest/gtest.h>

#include <string>
#include <string_view>

// An error in the log fails the test that caused it, unless the test announced it.
void ExpectError(std::string_view part);
// Everything logged since the test began, a line each.
const std::string& Logged();

class LogWatch : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override;
  void OnTestEnd(const testing::TestInfo&) override;
};

#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <initializer_list>
#include <string>
#include <vector>

#include "tools/pack/Packer.h"

// Content in a folder of its own; each `Run` is a run of the packer.
class PackFixture : public testing::Test {
 protected:
  PackFixture() {
    std::filesystem::remove_all(root_);
    std::filesystem::create_directories(root_ / "target");
  }
  ~PackFixture() override { std::filesystem::remove_all(root_); }

  void Write(const std::string& file, const std::string& text) { Pack::WriteFile(root_ / "content" / file, text); }
  std::string Packed(const std::string& place) { return Pack::ReadFile(root_ / "target" / place); }
  std::filesystem::file_time_type Touched(const std::string& place) {
    return std::filesystem::last_write_time(root_ / "target" / place);
  }

  virtual void Prepare(Pack::Packer&) {}  // what the packer knows before it starts

  // What was refused, without the folder.
  std::vector<std::string> Run(std::initializer_list<void (*)(Pack::Packer&)> steps) {
    Pack::Packer packer(root_ / "content", root_ / "target");
    Prepare(packer);
    for (const auto step : steps) step(packer);
    std::vector<std::string> refused = packer.Finish();
    for (std::string& line : refused) line = line.substr((root_ / "content").string().size() + 1);
    return refused;
  }

  const std::filesystem::path root_ =
      std::filesystem::temp_directory_path() /
      ("pack" + std::to_string(::getpid()) + testing::UnitTest::GetInstance()->current_test_info()->name());
};

#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

// A `TemporaryFolder` is an empty folder that is removed again with all that was put into it.
class TemporaryFolder {
 public:
  TemporaryFolder() : path_(std::filesystem::temp_directory_path() / "playXXXXXX") { mkdtemp(path_.data()); }
  ~TemporaryFolder() { std::filesystem::remove_all(path_); }
  TemporaryFolder(const TemporaryFolder&) = delete;

  const std::string& Path() const { return path_; }

 private:
  std::string path_;
};

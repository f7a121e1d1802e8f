/*
 * Gives a test an empty temporary folder for its resources, and puts the former folder back when
 * it goes.
 */
#pragma once

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/base/Resources.h"
#include "engine/scene/Template.h"

// Resources that a test writes itself, in place of the game's.
class Content {
 public:
  Content() : before_(Resources::Folder()) {
    std::string name = std::filesystem::temp_directory_path() / "contentXXXXXX";
    // The call writes the real name over the six X, so it needs a string of its own.
    folder_ = mkdtemp(name.data());
    // Templates are forgotten at both switches, so none read from one folder is used with the
    // other.
    Template::Forget();
    Resources::Folder(folder_.native());
  }
  ~Content() {
    Resources::Folder(before_);
    Template::Forget();
    std::filesystem::remove_all(folder_);
  }
  Content(const Content&) = delete;

  void Write(std::string_view path, std::string_view text) const {
    std::filesystem::create_directories((folder_ / path).parent_path());
    std::ofstream(folder_ / path) << text;
  }

 private:
  std::string before_;
  std::filesystem::path folder_;
};

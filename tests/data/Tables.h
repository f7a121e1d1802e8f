#pragma once

#include <filesystem>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Tables for one test, stored as the packer stores them. A row names only the columns that matter; one without its key
// column has its number there.
//
//   const Tables tables{{"ShellInfo", {"ShellID=A|ShellType=ShootDrop|Sound=a&b", "ShellID=B"}}};
class Tables {
 public:
  using Content = std::initializer_list<std::pair<const std::string, std::vector<std::string_view>>>;

  explicit Tables(Content tables);
  // These rows come on top of all that the running game has, from its next start on, and replace any
  // with the same key.
  struct Added {};
  Tables(Added, Content tables);
  ~Tables();

  static std::filesystem::path File(std::string_view rowClass);
  static void Reload();

 private:
  std::string outer_;
};

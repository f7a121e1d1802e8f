#pragma once

#include <filesystem>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace Pack {

// All names that content may refer to, by kind: "sprite", "sound", "template", ... Those that a later step builds are
// listed in `expected.toml`, by step; they count as known until they exist.
class Names {
 public:
  void Add(std::string_view kind, std::string_view name);
  bool Has(std::string_view kind, std::string_view name) const;
  // Those that exist and start so, without that start.
  std::vector<std::string> All(std::string_view kind, std::string_view start) const;

  struct Expected {
    std::string Kind, Name;
    int Line;
  };
  void Expect(std::vector<Expected> names);
  std::vector<Expected> Exist() const;  // those of the list that are no longer awaited
  int Awaited() const;

 private:
  mutable std::mutex mutex_;
  std::map<std::string, std::set<std::string, std::less<>>, std::less<>> known_, awaited_;
  std::vector<Expected> expected_;
};

}  // namespace Pack

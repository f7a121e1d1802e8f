#pragma once

#include <filesystem>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace Pack {

// `Names` holds all names that content may refer to, by kind: "sprite", "sound", "template", ...
class Names {
 public:
  void Add(std::string_view kind, std::string_view name);
  bool Has(std::string_view kind, std::string_view name) const;
  // `All` lists the names that begin with `start`, without that beginning.
  std::vector<std::string> All(std::string_view kind, std::string_view start) const;

 private:
  mutable std::mutex mutex_;
  std::map<std::string, std::set<std::string, std::less<>>, std::less<>> known_;
};

}  // namespace Pack

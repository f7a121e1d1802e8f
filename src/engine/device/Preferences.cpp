#include "engine/device/Preferences.h"

#include <algorithm>
#include <map>

#include "engine/device/Files.h"

namespace Preferences {
namespace {

std::map<std::string, std::optional<std::string>, std::less<>> changes;

constexpr std::string_view Folder = "preferences";

std::string FileOf(std::string_view key) { return std::string(Folder) + "/" + std::string(key); }

}  // namespace

std::optional<std::string> Get(std::string_view key) {
  const auto changed = changes.find(key);
  return changed == changes.end() ? Files::Read(FileOf(key)) : changed->second;
}

bool Has(std::string_view key) {
  const auto changed = changes.find(key);
  return changed == changes.end() ? std::ranges::count(Files::List(Folder), key) > 0 : changed->second.has_value();
}

void Set(std::string_view key, std::string text) { changes.insert_or_assign(std::string(key), std::move(text)); }
void Remove(std::string_view key) { changes.insert_or_assign(std::string(key), std::nullopt); }

bool Flush() {
  std::erase_if(changes, [](const auto& change) {
    const std::string file = FileOf(change.first);
    return change.second ? Files::Write(file, *change.second) : Files::Remove(file);
  });
  return changes.empty();
}

void Forget() { changes.clear(); }

bool SetAside(std::string_view key, std::string_view as) { return Files::Move(FileOf(key), FileOf(as)); }

}  // namespace Preferences

/*
 * Keeps changed texts in memory, on top of one file for each key. `Get` and `Has` ask `changes`
 * first and the files only for keys that aren't in it, until `Flush` stores the changes or
 * `Forget` drops them.
 */
#include "engine/device/Preferences.h"

#include <map>

#include "engine/device/Files.h"

namespace Preferences {
namespace {

// An entry without a text is a removal that is still to be done; a key with no entry is as its
// file says.
std::map<std::string, std::optional<std::string>, std::less<>> changes;

std::string FileOf(std::string_view key) { return "preferences/" + std::string(key); }

}  // namespace

std::optional<std::string> Get(std::string_view key) {
  const auto changed = changes.find(key);
  return changed == changes.end() ? Files::Read(FileOf(key)) : changed->second;
}

bool Has(std::string_view key) {
  const auto changed = changes.find(key);
  return changed == changes.end() ? Files::Exists(FileOf(key)) : changed->second.has_value();
}

void Set(std::string_view key, std::string text) { changes.insert_or_assign(std::string(key), std::move(text)); }
void Remove(std::string_view key) { changes.insert_or_assign(std::string(key), std::nullopt); }

// What is removed makes room for what is written.
bool Flush() {
  // An entry leaves the map only once its file operation succeeds, so the next `Flush` tries the
  // rest again.
  std::erase_if(changes, [](const auto& change) { return !change.second && Files::Remove(FileOf(change.first)); });
  std::erase_if(changes,
                [](const auto& change) { return change.second && Files::Write(FileOf(change.first), *change.second); });
  return changes.empty();
}

void Forget() { changes.clear(); }

bool SetAside(std::string_view key, std::string_view as) { return Files::Move(FileOf(key), FileOf(as)); }

}  // namespace Preferences

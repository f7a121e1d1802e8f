#pragma once

#include <optional>
#include <string>
#include <string_view>

// Texts that the game keeps on the device, by key. Changes are seen at once and last from the next `Flush`.
namespace Preferences {
std::optional<std::string> Get(std::string_view key);
bool Has(std::string_view key);  // also one that can't be read
void Set(std::string_view key, std::string text);
void Remove(std::string_view key);
bool Flush();   // false if something couldn't be stored; what was stored before is then still there
void Forget();  // what wasn't flushed
// Keeps a stored text, readable or not, under a key that is free. Done when it returns, or nothing has changed.
bool SetAside(std::string_view key, std::string_view as);
}  // namespace Preferences

#pragma once

#include <optional>
#include <string>
#include <string_view>

// Preferences are texts that the game keeps on the device, by key. Changes are seen at once, and stored by `Flush`.
namespace Preferences {
std::optional<std::string> Get(std::string_view key);
bool Has(std::string_view key);  // A text that can't be read counts too.
void Set(std::string_view key, std::string text);
void Remove(std::string_view key);
bool Flush();   // `Flush` is false if a text couldn't be stored; the old text is then still there.
void Forget();  // Changes that weren't flushed are dropped.
// `SetAside` moves a stored text, readable or not, to the unused key `as`. It either succeeds at once or changes
// nothing. A text that the player keeps behind a link stays there too, until another is stored in its place.
bool SetAside(std::string_view key, std::string_view as);
}  // namespace Preferences

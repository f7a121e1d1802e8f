#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

// Knows which text each table was packed with. One changed character, and the table is refused.
namespace DataParserChecker {

int32_t HashOf(std::string_view storedText);
bool Confirm(std::string_view key, int32_t code);
bool IsPacked(std::string_view key);

// What the packer writes: from the lines of each table, by row class, the text of each resource, by path. One of them
// lists the hashes, and `Load` reads it.
std::map<std::string, std::string> Pack(const std::map<std::string, std::string>& tables);
void Load();

}  // namespace DataParserChecker

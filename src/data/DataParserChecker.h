#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

// `DataParserChecker` knows the hash that each table was packed with, and refuses a table if even one character
// differs.
namespace DataParserChecker {

int32_t HashOf(std::string_view storedText);
bool Confirm(std::string_view key, int32_t code);
bool IsPacked(std::string_view key);

// `Pack` serves the packer: it takes each table's lines by row class, and gives each resource's text by path. One of
// those resources lists the hashes, and `Load` reads it.
std::map<std::string, std::string> Pack(const std::map<std::string, std::string>& tables);
void Load();

}  // namespace DataParserChecker

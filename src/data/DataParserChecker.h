#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

// Knows which text each table was packed with. One changed character, and the table is refused.
namespace DataParserChecker {

int32_t HashOf(std::string_view storedText);
bool Confirm(std::string_view key, int32_t code);

// The packer writes down the hashes of all tables in one resource, which `Load` reads.
inline constexpr std::string_view Resource = "Data/DataParserChecker";
std::string Write(const std::map<std::string, int32_t>& codes);
void Load();

}  // namespace DataParserChecker

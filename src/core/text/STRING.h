#pragma once

#include <string>
#include <string_view>

#include "core/text/Format.h"
#include "core/text/Language.h"

class TextDataTable;

// `STRING` gives the game's texts by key, in the player's language. A key without a text is shown itself.
namespace STRING {

inline constexpr std::string_view KOR = "kor", ENG = "eng", JPN = "jpn", CHT = "cht", CHS = "chs", IDN = "idn",
                                  FRC = "frc", DEU = "deu", RUS = "rus", THA = "tha", ESP = "esp", PRT = "prt",
                                  VNM = "vnm", POL = "pol", ITA = "ita";

TextDataTable* GetTable();  // The table is null until the tables are loaded.

std::string Get(std::string_view key);
inline std::string ToStringData(std::string_view key) { return Get(key); }

template <class... Values>
std::string GetFormat(std::string_view key, const Values&... args) {
  return Format(Get(key), args...);
}

}  // namespace STRING

namespace Util {
std::string_view GetLanguageFlag(eLanguage type);
}

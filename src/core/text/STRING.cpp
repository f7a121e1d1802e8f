/*
 * Finds texts by key and language through `Hooks`, and language codes by the number of an
 * `eLanguage`.
 */
#include "core/text/STRING.h"

#include <iterator>

#include "core/Hooks.h"

TextDataTable* STRING::GetTable() { return Hooks::TextTable(); }

std::string STRING::Get(std::string_view key) {
  const TextDataTable* const table = key.empty() ? nullptr : GetTable();
  const auto text = table ? Hooks::TextOf(*table, key, Hooks::Language()) : std::nullopt;
  return text ? *text : std::string(key);
}

std::string_view Util::GetLanguageFlag(eLanguage type) {
  using namespace STRING;
  // The order must be that of `eLanguage`, whose number is the index; numbers outside the array,
  // negative ones too, give `ENG`.
  constexpr std::string_view flags[] = {KOR, ENG, JPN, CHT, IDN, FRC, DEU, RUS, THA, ESP, PRT, VNM, POL, ITA};
  const auto index = static_cast<size_t>(type);
  return index < std::size(flags) ? flags[index] : ENG;
}

#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/text/Language.h"

class TextDataTable;

// What the core asks of folders that are built on it. Each of those puts its answer here before the program starts;
// without one the core gets by as if there were nothing to find.
namespace Hooks {

// data
inline TextDataTable* (*TextTable)() = [] { return static_cast<TextDataTable*>(nullptr); };
// Nothing for an unknown key or language.
inline std::optional<std::string> (*TextOf)(const TextDataTable& table, std::string_view key, eLanguage language) =
    [](const TextDataTable&, std::string_view, eLanguage) { return std::optional<std::string>(); };

// save
inline eLanguage (*Language)() = [] { return eLanguage::ENG; };

}  // namespace Hooks

/*
 * Connects the text table to the core through two hooks, one that finds the table and one that
 * reads a text by key and language.
 */
#include "data/texts/TextData.h"

#include <iterator>

#include "core/Hooks.h"

TABLE(TextData);

const std::string* TextData::In(eLanguage language) const {
  // The value of `eLanguage` is the index here, so the order of this list has to follow the enum.
  const std::string* const texts[] = {&Kor, &Eng, &Jpn, &Cht, &Idn, &Frc, &Deu,
                                      &Rus, &Tha, &Esp, &Prt, &Vnm, &Pol, &Ita};
  const auto index = static_cast<size_t>(language);
  return index < std::size(texts) ? texts[index] : nullptr;
}

static const bool hooked = [] {
  Hooks::TextTable = DataManager::Find<TextDataTable>;
  Hooks::TextOf = [](const TextDataTable& table, std::string_view key, eLanguage language) {
    const TextData* const data = table.GetData(key);
    const std::string* const text = data ? data->In(language) : nullptr;
    // An unknown key or language gives no value, whereas an empty cell gives an empty text.
    return text ? std::optional(*text) : std::nullopt;
  };
  return true;
}();

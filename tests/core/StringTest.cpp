#include <gtest/gtest.h>

#include "core/Hooks.h"
#include "core/text/STRING.h"
#include "tests/Override.h"

namespace {

eLanguage language;

TEST(String, TextsFollowTheLanguageAndMissingOnesShowTheirKey) {
  EXPECT_EQ(STRING::Get("TXT_HELLO"), "TXT_HELLO");

  const Override table(Hooks::TextTable, [] { return reinterpret_cast<TextDataTable*>(8); });
  const Override current(Hooks::Language, [] { return language; });
  const Override text(Hooks::TextOf, [](const TextDataTable&, std::string_view key, eLanguage in) {
    if (key != "TXT_HELLO") return std::optional<std::string>();
    return std::optional<std::string>(in == eLanguage::DEU ? "{0} Tage" : in == eLanguage::ENG ? "{0:D2} days" : "");
  });
  language = eLanguage::ENG;
  EXPECT_EQ(STRING::GetFormat("TXT_HELLO", 5), "05 days");
  language = eLanguage::DEU;
  EXPECT_EQ(STRING::GetFormat("TXT_HELLO", 5), "5 Tage");
  language = eLanguage::POL;
  EXPECT_EQ(STRING::Get("TXT_HELLO"), "");
  EXPECT_EQ(STRING::Get("TXT_BYE"), "TXT_BYE");
  EXPECT_EQ(STRING::Get(""), "");
}

TEST(String, LanguagesHaveTheirFlag) {
  EXPECT_EQ(Util::GetLanguageFlag(eLanguage::KOR), "kor");
  EXPECT_EQ(Util::GetLanguageFlag(eLanguage::ITA), "ita");
  EXPECT_EQ(Util::GetLanguageFlag(eLanguage(14)), "eng");
}

}  // namespace

/*
 * Checks that texts are looked up by key in the current language and that a language has its flag
 * name. The language comes through a hook, which the test overrides to read a variable it changes
 * between lookups.
 */
#include <gtest/gtest.h>

#include "core/Hooks.h"
#include "core/text/STRING.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

// Stands outside the test so that the hook's lambda can read it without a capture.
eLanguage language;

TEST(String, TextsFollowTheLanguageAndMissingOnesShowTheirKey) {
  EXPECT_EQ(STRING::Get("TXT_HELLO"), "TXT_HELLO");

  const Tables texts{{"TextData", {"Index=TXT_HELLO|Eng={0:D2} days|Deu={0} Tage"}}};
  const Override current(Hooks::Language, [] { return language; });
  language = eLanguage::ENG;
  EXPECT_EQ(STRING::GetFormat("TXT_HELLO", 5), "05 days");
  language = eLanguage::DEU;
  EXPECT_EQ(STRING::GetFormat("TXT_HELLO", 5), "5 Tage");
  language = eLanguage::POL;
  // The row exists but has no Polish text, which gives an empty string; a key without a row gives
  // the key itself.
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

#pragma once

#include "core/text/Language.h"
#include "data/DataManager.h"

// This table holds everything the game says, in its 14 languages. Code reads it through `STRING`.
struct TextData : Row {
  KEY(Text, Index);
  COLUMNS(Lines, Kor, Eng, Jpn, Cht, Idn, Frc, Deu, Rus, Tha, Esp, Prt, Vnm, Pol, Ita);

  const std::string* In(eLanguage language) const;  // A language that the row doesn't have gives null.
};

class TextDataTable final : public DataParser<TextData> {};

#pragma once

#include "core/text/Language.h"
#include "data/DataManager.h"

// Everything the game says, in its 14 languages. Read through `STRING`.
struct TextData : Row {
  KEY(Text, Index);
  COLUMNS(Lines, Kor, Eng, Jpn, Cht, Idn, Frc, Deu, Rus, Tha, Esp, Prt, Vnm, Pol, Ita);

  const std::string* In(eLanguage language) const;  // null for a language it doesn't have
};

class TextDataTable final : public DataParser<TextData> {};

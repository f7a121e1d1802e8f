#pragma once

#include "core/object/PersistentSingleton.h"
#include "core/text/Language.h"

// `FontManager` names the font for each language.
class FontManager : public PersistentSingleton<FontManager> {
 public:
  std::string Font_Def = "Sans", Font_Kor = "Sans", Font_Chs = "Sans", Font_Cht = "Sans", Font_Jpn = "Sans",
              Font_Tha = "Sans";
  FIELDS(Font_Def, Font_Kor, Font_Chs, Font_Cht, Font_Jpn, Font_Tha)

  const std::string& GetFont(eLanguage language) const;
  static const std::string& CurFont();  // The current font is that of the player's language.
};

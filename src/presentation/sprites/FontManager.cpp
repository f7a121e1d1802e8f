/*
 * Chooses a font name by language, which CurFont takes from Hooks.
 */
#include "presentation/sprites/FontManager.h"

#include "core/Hooks.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(FontManager);

// The result refers to a field of the manager, so it follows later changes of that field and must
// not outlive the manager.
const std::string& FontManager::GetFont(eLanguage language) const {
  switch (language) {
    case eLanguage::KOR:
    case eLanguage::ENG:
      return Font_Kor;
    case eLanguage::JPN:
      return Font_Jpn;
    case eLanguage::CHT:
      return Font_Cht;
    case eLanguage::THA:
      return Font_Tha;
    default:
      return Font_Def;
  }
}

const std::string& FontManager::CurFont() { return Inst().GetFont(Hooks::Language()); }

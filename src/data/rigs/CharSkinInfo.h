#pragma once

#include "data/Accessor.h"
#include "data/enums/Slots.h"

// Each row lists the slots that come with a character skin. The key is the resource of the skin's item.
struct CharSkinInfo : Row {
  KEY(Text, CharSkinResource);
  COLUMNS(std::vector<eSlotType>, UseSlotNames);
};

class CharSkinInfoTable final : public DataParser<CharSkinInfo> {};
class CHAR_SKIN_INFO : public Accessor<CharSkinInfoTable> {};

#pragma once

#include "data/Accessor.h"
#include "data/enums/Animation.h"

// Each row says how a character looks without equipment.
struct CharSubInfo : Row {
  KEY(To<"CharInfo">, CharID);
  COLUMNS(To<"SkeletonInfo">, SkeletonID);
  COLUMNS(Text, SkinHead);
  COLUMNS(eAnimCategory, AnimCategory);
  COLUMNS(Text, Skin, Gloves, Shoes);
};

class CharSubInfoTable final : public DataParser<CharSubInfo> {};
class CHAR_SUB_INFO : public Accessor<CharSubInfoTable> {};

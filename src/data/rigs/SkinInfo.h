#pragma once

#include "data/Accessor.h"
#include "data/enums/Items.h"

// Each row says what a skin makes the head and each kind of equipment look like. The key is the resource of the skin's
// item.
struct SkinInfo : Row {
  KEY(Text, SkinResource);
  COLUMNS(Text, Head);
  COLUMNS(bool, HeadOff);
  COLUMNS(Text, Helmet, Body, Armor, Gloves, Shoes, Backpack);
};

class SkinInfoTable final : public DataParser<SkinInfo> {};

class SKIN_INFO : public Accessor<SkinInfoTable> {
 public:
  // `TryGet` is false if the skin leaves that kind of equipment alone. An empty value is a look, too.
  static bool TryGet(std::string_view resource, eItemType itemType, std::string& value);
  static std::string GetHead(std::string_view resource);
  static bool IsHeadOff(std::string_view resource);
};

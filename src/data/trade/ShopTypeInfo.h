#pragma once

#include <concepts>

#include "data/Accessor.h"
#include "data/enums/Trade.h"

// This table lists the tabs of the shop. A tab that rotates changes its goods every `ResetTime` minutes.
struct ShopTypeInfo : Row {
  KEY(Text, ShopTypeID);
  COLUMNS(To<"text">, Name);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, DECS);
  COLUMNS(eShopState, ShopState);
  COLUMNS(Int, DisplayNum);
  COLUMNS(bool, IsShopBT, IsLimit);
  COLUMNS(Int, LimitedValue);  // One rotation allows this many purchases in all.
  COLUMNS(bool, IsReset);
  COLUMNS(Int, ResetTime);
  COLUMNS(bool, IsPayReset);
  COLUMNS(To<"ItemInfo">, PayItemID);
  COLUMNS(Int, PayItemCount);
};

class ShopTypeInfoTable final : public DataParser<ShopTypeInfo> {};

class SHOP_TYPE_INFO : public Accessor<ShopTypeInfoTable> {
 public:
  using Accessor::Get;
  // The tabs come in the order of display; with `openUI`, only those with a button of their own. The parameter has to
  // be exactly a bool, or a literal id would convert to one.
  static std::vector<const ShopTypeInfo*> Get(std::same_as<bool> auto openUI) { return Tabs(openUI); }

 private:
  static std::vector<const ShopTypeInfo*> Tabs(bool openUI);
};

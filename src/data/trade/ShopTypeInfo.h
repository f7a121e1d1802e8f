#pragma once

#include <concepts>

#include "data/Accessor.h"
#include "data/enums/Trade.h"

// The tabs of the shop. One that rotates changes its goods every `ResetTime` minutes.
struct ShopTypeInfo : Row {
  KEY(Text, ShopTypeID);
  COLUMNS(To<"text">, Name);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, DECS);
  COLUMNS(eShopState, ShopState);
  COLUMNS(Int, DisplayNum);
  COLUMNS(bool, IsShopBT, IsLimit);
  COLUMNS(Int, LimitedValue);  // purchases in one rotation, of whatever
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
  // As they are shown; with `openUI` only those that have a button of their own. Takes nothing but a bool, or a literal
  // id would become one.
  static std::vector<const ShopTypeInfo*> Get(std::same_as<bool> auto openUI) { return Tabs(openUI); }

 private:
  static std::vector<const ShopTypeInfo*> Tabs(bool openUI);
};

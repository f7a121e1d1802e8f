#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/items/ItemCounts.h"

// This table lists the levels to which groups of items can be upgraded: what each adds, needs, and gives back when the
// item is taken apart. A level replaces the one below.
struct ItemUpgradeInfo : Row {
  struct OptionColumns : Row {
    COLUMNS(eOptionType, Type);
    COLUMNS(float, Value, Q1Value, Q2Value);
  };
  struct MaterialColumns : Row {
    COLUMNS(To<"ItemInfo">, ID);
    COLUMNS(Int, Count, DisCount);
  };

  KEY(int, Index);
  COLUMNS(Text, ItemUpgradeID);
  COLUMNS(Int, UpgradeNum);
  NUMBERED(1, 2, OptionColumns, Option);
  NUMBERED(1, 5, MaterialColumns, Material);
};

class ItemUpgradeInfoTable final : public DataParser<ItemUpgradeInfo> {};

class ITEM_UPGRADE_INFO : public Accessor<ItemUpgradeInfoTable> {
 public:
  using List = std::vector<const ItemUpgradeInfo*>;

  static void InitCache() { Table(); }  // Loading the table gathers the levels of each group.

  static const ItemUpgradeInfo* Get(std::string_view id, int upgrade);
  static bool TryGet(std::string_view id, int upgrade, const ItemUpgradeInfo*& data);
  static List Get(std::string_view id);  // The levels run from the lowest to the highest.
  static int GetMax(std::string_view id);

  // At any quality but 1 and 2 the values are those of the plain item.
  static OptionList GetOptions(const ItemUpgradeInfo& data, int quality);
  static OptionDic GetOptionDic(const ItemUpgradeInfo& data, int quality);
  template <class T = float>
  static T GetValue(const ItemUpgradeInfo* data, eOptionType optionType, int quality) {
    return Rounded<T>(Sum(data, optionType, quality));
  }
  static ItemCounts GetMaterials(const ItemUpgradeInfo& data, bool isDisassemble);

 private:
  static float Sum(const ItemUpgradeInfo* data, eOptionType optionType, int quality);
};

#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"

// A drone skin is another look for a drone, which also changes what it can do. Resources and units go by the drone's
// grade.
struct DroneSkinInfo : Row {
  KEY(Text, DroneSkinID);
  COLUMNS(To<"NPCInfo">, DroneID);
  COLUMNS(To<"sprite">, SkinIcon);
  COLUMNS(To<"text">, SkinDECS);
  NUMBERED(1, 2, OptionColumns, Option);
  COLUMNS(float, Scale);
  NUMBERED(1, 7, To<"skin">, Skin, Resource);
  NUMBERED(1, 7, To<"MonsterInfo">, DroneStat, ID);
  COLUMNS(bool, IsSell);
  COLUMNS(To<"ShopItemInfo">, ShopItemID);
};

class DroneSkinInfoTable final : public DataParser<DroneSkinInfo> {};

class DRONE_SKIN_INFO : public Accessor<DroneSkinInfoTable> {
 public:
  static float GetScale(std::string_view skinID);  // The scale is 1 without a skin.
  static std::string GetResource(std::string_view skinID, int grade);
  static std::string GetStat(std::string_view skinID, int grade);

  template <class T>
  static T GetValue(const DroneSkinInfo* data, eOptionType optionType) {
    return Rounded<T>(data ? SumOf(data->Option, optionType) : 0);
  }
};

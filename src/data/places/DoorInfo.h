#pragma once

#include <optional>

#include "data/Accessor.h"
#include "data/RewardItemData.h"
#include "data/enums/Maps.h"
#include "data/items/ItemCounts.h"

// A `DoorOpenData` is one thing that a door may hide. `Index` says which of the survivors or monster groups it is.
struct DoorOpenData {
  eDoorOpenType Type = eDoorOpenType::None;
  float Rate = 0;
  int Index = 0;

  static std::optional<DoorOpenData> Create(eDoorOpenType type, float rate, int index);  // A rate of 0 gives no value.
};

// This table lists the doors of buildings. Behind each waits a survivor, a group of monsters, items or nothing.
struct DoorInfo : Row {
  struct MonsterColumns : Row {
    COLUMNS(To<"MonsterInfo">, ID);
    COLUMNS(Int, Num);
  };
  struct GroupColumns : Row {
    NUMBERED(1, 3, MonsterColumns, Monster);
  };

  KEY(Text, DoorID);
  NUMBERED(1, 5, float, Survivor, Rate);
  NUMBERED(1, 3, float, MonsterG, Rate);
  COLUMNS(float, RewardRate);
  NUMBERED(1, 5, To<"MonsterInfo">, Survivor, ID);
  NUMBERED(1, 3, GroupColumns, G);
  NUMBERED(1, 5, To<"RandItemInfo.RandItemID">, RandItem, ID);
  COLUMNS(float, RandItemBonus);
  NUMBERED(1, 3, ItemColumns, Reward);
};

class DoorInfoTable final : public DataParser<DoorInfo> {};

class DOOR_INFO : public Accessor<DoorInfoTable> {
 public:
  using MonsterGroup = std::vector<std::pair<std::string, int>>;  // A group lists monster ids with their counts.

  static std::vector<DoorOpenData> MakeData(const DoorInfo& data);
  static std::optional<DoorOpenData> Open(const DoorInfo* data);
  static std::string GetSurvivor(const DoorInfo& data, int index) { return data.SurvivorID(index + 1); }
  static MonsterGroup GetMonsterGroup(const DoorInfo& data, int index);
  static RewardList GetRewardItems(const DoorInfo* data);
};

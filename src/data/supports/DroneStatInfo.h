#pragma once

#include <unordered_map>

#include "data/Accessor.h"
#include "data/enums/Squad.h"

// This table says what a drone is at each grade, and what it lets the squad do.
struct DroneStatInfo : Row {
  struct SkillColumns : Row {
    COLUMN(eDroneSkill, Type, "");
    COLUMNS(float, Value);
  };

  KEY(int, Index);
  COLUMNS(To<"NPCInfo">, DroneID);
  COLUMNS(Int, Upgrade);
  COLUMNS(To<"text">, DroneDECS);
  COLUMNS(To<"MonsterInfo">, DroneStatID);
  NUMBERED(1, 7, SkillColumns, DroneSkill);
};

class DroneStatInfoTable final : public DataParser<DroneStatInfo> {};

class DRONE_STAT_INFO : public Accessor<DroneStatInfoTable> {
 public:
  using SkillDic = std::unordered_map<eDroneSkill, float>;

  static const DroneStatInfo* Get(std::string_view droneID, int upgrade);
  // These add to what `skills` already has, so that several drones work together.
  static void GetDroneSkills(const DroneStatInfo* data, SkillDic& skills);
  static void AddDroneSkill(SkillDic& skills, eDroneSkill skill, float value);
};

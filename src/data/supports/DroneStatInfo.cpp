/*
 * Finds a drone's row by its id and upgrade, and adds the row's skills to a map that the caller
 * keeps. A null row adds nothing.
 */
#include "data/supports/DroneStatInfo.h"

TABLE(DroneStatInfo);

static const RowIndex byDrone(&DroneStatInfo::DroneID);

const DroneStatInfo* DRONE_STAT_INFO::Get(std::string_view droneID, int upgrade) {
  return byDrone.First(droneID, [&](const DroneStatInfo& row) { return row.Upgrade() == upgrade; });
}

void DRONE_STAT_INFO::GetDroneSkills(const DroneStatInfo* data, SkillDic& skills) {
  if (!data) return;
  for (const auto& skill : data->DroneSkill) AddDroneSkill(skills, skill.Type, skill.Value);
}

void DRONE_STAT_INFO::AddDroneSkill(SkillDic& skills, eDroneSkill skill, float value) {
  // A skill that is new to the map starts at 0, so two drones with 0.1 each give 0.2. `None` must
  // not become a key.
  if (skill != eDroneSkill::None) skills[skill] += value;
}

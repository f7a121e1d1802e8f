/*
 * Reads a drone skin's scale, and the look and the unit that it has at the drone's grade. An
 * unknown skin gives empty ids.
 */
#include "data/supports/DroneSkinInfo.h"

TABLE(DroneSkinInfo);

float DRONE_SKIN_INFO::GetScale(std::string_view skinID) {
  const DroneSkinInfo* const data = Get(skinID);
  return data ? data->Scale : 1;
}

std::string DRONE_SKIN_INFO::GetResource(std::string_view skinID, int grade) {
  const DroneSkinInfo* const data = Get(skinID);
  // The grade is the number of the column, counted from 1 to 7.
  return data ? data->SkinResource(grade) : "";
}

std::string DRONE_SKIN_INFO::GetStat(std::string_view skinID, int grade) {
  const DroneSkinInfo* const data = Get(skinID);
  return data ? data->DroneStatID(grade) : "";
}

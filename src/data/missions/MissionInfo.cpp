/*
 * Finds the mission that counts a given thing. An index built from the table maps each part of a
 * mission's value to the missions naming it, and `Valid` narrows those by type and stage.
 */
#include "data/missions/MissionInfo.h"

#include "core/text/Cells.h"

TABLE(MissionInfo);

namespace {

using Missions = std::vector<const MissionInfo*>;

// By what they count. Asked at every kill.
FromTables<Dictionary<std::string, Missions>> byValue([] {
  // A mission with the value a&b is entered under both a and b.
  Dictionary<std::string, Missions> missions;
  for (const MissionInfo& data : MISSION_INFO::Rows())
    for (const std::string& value : Extension::ToStringArray(data.MissionValue())) missions[value].push_back(&data);
  return missions;
});

}  // namespace

bool MISSION_INFO::Valid(eMissionType type, std::string_view value, std::string_view wMissionAID,
                         std::string& dataValue) {
  dataValue.clear();
  const auto counting = byValue().find(value);
  if (counting == byValue().end()) return false;
  for (const MissionInfo* const data : counting->second)
    if (data->MissionType == type && data->WMissionAID == wMissionAID) {
      // The caller gets the whole list, such as a&b, even when it asked for b.
      dataValue = data->MissionValue();
      return true;
    }
  return false;
}

std::vector<std::string> MISSION_INFO::GetFocusNPCIDs(const MissionInfo& data) {
  if (data.FocusNPCID.Empty()) return {};
  return Extension::ToStringArray(data.FocusNPCID());
}

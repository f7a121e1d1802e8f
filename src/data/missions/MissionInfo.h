#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// A mission is what the player is asked to do: something is counted until there is enough of it.
struct MissionInfo : Row {
  KEY(Text, MissionID);
  COLUMNS(bool, IsWMissionA);
  COLUMNS(To<"WorldMissionAInfo">, WMissionAID);
  COLUMNS(To<"text">, MissionName);
  COLUMNS(Int, DisplayPriority);
  COLUMNS(float, MsgDelay);
  COLUMNS(eMissionType, MissionType);
  COLUMNS(Text, MissionValue);  // This names what is counted; in a list a&b, any part counts.
  COLUMNS(Int, MIssionCount);
  COLUMNS(bool, IsActiveLocation);
  COLUMNS(To<"ZoneInfo">, MissionZoneID);
  COLUMNS(To<"sprite">, MissionZoneIcon);
  COLUMNS(float, LocationX, LocationY);
  COLUMNS(EachTo<"NPCInfo">, FocusNPCID);
  COLUMNS(Int, RewardEXP);
  COLUMNS(To<"MonologueInfo">, CompleteMonologueID);
  COLUMNS(To<"RadioInfo">, CompleteRadioID);
  COLUMNS(To<"DialogueInfo">, CompleteDialogueID);
  COLUMNS(To<"MissionInfo">, NextMissionID);
  COLUMNS(Text, EndStoryStepID);  // This story step completes the mission by itself.
  COLUMNS(eStoryStepState, StoryStepState);
};

class MissionInfoTable final : public DataParser<MissionInfo> {};

class MISSION_INFO : public Accessor<MissionInfoTable> {
 public:
  using Accessor::Valid;
  // `Valid` tells whether some mission counts `value`. `dataValue` receives that mission's whole `MissionValue`, under
  // which its counter is kept.
  static bool Valid(eMissionType type, std::string_view value, std::string_view wMissionAID, std::string& dataValue);
  static bool UseLocation(const MissionInfo& data) { return data.LocationX != 0 && data.LocationY != 0; }
  static std::vector<std::string> GetFocusNPCIDs(const MissionInfo& data);
};

#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// A monologue is what somebody says to himself while a story step is in the given state.
struct MonologueInfo : Row {
  KEY(Text, MonologueID);
  COLUMNS(Text, StoryStepID);
  COLUMNS(eStoryStepState, StoryStepState);
  COLUMNS(bool, IsLimit, IsAddMission);
  COLUMNS(To<"MissionInfo">, MissionID);
  NUMBERED(1, 3, To<"text">, StringID);
};

class MonologueInfoTable final : public DataParser<MonologueInfo> {};

class MONOLOGUE_INFO : public Accessor<MonologueInfoTable> {
 public:
  static std::vector<std::string> GetStrings(const MonologueInfo& data);
};

#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// What somebody says to himself, while a step of the story is as asked for.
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

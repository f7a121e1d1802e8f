#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// What somebody does when the player turns to them, by how far the story has come and by zone.
struct NPCActionInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"NPCInfo|MonsterInfo">, NPCID);
  COLUMNS(Text, StoryStepID);
  COLUMNS(eStoryStepState, StoryStepState);
  COLUMNS(eClassCase, ClassCase);
  COLUMNS(To<"ZoneInfo">, ZoneID);
  COLUMNS(bool, IsFunction);
  COLUMNS(eFunction, Function);
  COLUMNS(To<"MonologueInfo">, MonologueID);
  COLUMNS(To<"DialogueInfo">, DialogueID);
  COLUMNS(Text, SaveStoryStepID);
  COLUMNS(eStoryStepState, SaveStoryStepState);
};

class NPCActionInfoTable final : public DataParser<NPCActionInfo> {};

class NPC_ACTION_INFO : public Accessor<NPCActionInfoTable> {
 public:
  using Accessor::Get;
  static const NPCActionInfo* Get(std::string_view npcID);  // as things stand
};

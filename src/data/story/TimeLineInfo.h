#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// This table lists the scenes of the story that can be seen again, and what unlocks each.
struct TimeLineInfo : Row {
  KEY(Text, TimeLineID);
  COLUMNS(To<"text">, TimeLineName);
  COLUMNS(Int, DisplayPriority);
  COLUMNS(eTLUnLock, TLUnLock);
  COLUMNS(To<"MonsterInfo">, MonsterID);
  COLUMNS(Text, StoryStepID);
  COLUMNS(eStoryStepState, StoryStepState);
  COLUMNS(bool, IsDialogue);
  COLUMNS(To<"DialogueInfo">, DialogueID);
  COLUMNS(Text, SPDialogueID);
};

class TimeLineInfoTable final : public DataParser<TimeLineInfo> {};
class TIME_LINE_INFO : public Accessor<TimeLineInfoTable> {};

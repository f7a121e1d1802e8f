#pragma once

#include <optional>

#include "data/Accessor.h"
#include "data/RewardItemData.h"
#include "data/enums/Story.h"

// A `DialogueSelectData` is one answer that the player can give.
struct DialogueSelectData {
  eSelectType Type = eSelectType::None;
  std::string Title;
  eFunction Function = eFunction::None;
  std::string DialogueID;

  static std::optional<DialogueSelectData> Create(eSelectType type, std::string_view title, eFunction function,
                                                  std::string_view dialogueID);  // The type `None` gives no value.
};

// This table holds the lines of conversations. Each says what comes after it, and what happens as it is shown.
struct DialogueInfo : Row {
  struct SelectColumns : Row {
    COLUMNS(eSelectType, Type);
    COLUMNS(To<"text">, Title);
    COLUMNS(eFunction, Function);
    COLUMNS(To<"DialogueInfo">, DialogueID);
  };

  KEY(Text, DialogueID);
  COLUMNS(To<"text">, CharName);
  COLUMNS(To<"clip">, CharImg);  // The face that the speaker makes is a clip of the figure "Busts".
  COLUMNS(To<"CharInfo|NPCInfo|MonsterInfo|All">, CharID);
  COLUMNS(eRadio, Radio);
  COLUMNS(To<"text">, Lines);
  COLUMNS(bool, IsAuto);
  COLUMNS(To<"DialogueInfo|End">, NextDialogueID);
  COLUMNS(bool, IsAddMission);
  COLUMNS(To<"MissionInfo">, MissionID);
  COLUMNS(bool, IsMissionUpdate);
  COLUMNS(eMissionType, MissionType);
  NUMBERED(1, 12, SelectColumns, Select);
  COLUMNS(bool, IsRescue);
  COLUMNS(Int, RewardExp);
  COLUMNS(To<"ItemInfo">, RewardItem1ID);
  COLUMNS(Int, RewardItem1Count);
  COLUMNS(To<"RandItemInfo.RandItemID">, RewardRItem1ID);
};

class DialogueInfoTable final : public DataParser<DialogueInfo> {};

class DIALOGUE_INFO : public Accessor<DialogueInfoTable> {
 public:
  static std::vector<DialogueSelectData> GetSelectDatas(const DialogueInfo& data);
  static RewardList GetRewardItems(const DialogueInfo* data);
};

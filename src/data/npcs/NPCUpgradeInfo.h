#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"
#include "data/items/ItemCounts.h"

// Each row says what it takes to bring an NPC from one grade to the next. A repair at that grade takes the same.
struct NPCUpgradeInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"NPCInfo">, NPCID);
  COLUMNS(To<"text">, Name);
  COLUMNS(Int, Grade);
  COLUMNS(To<"text">, UpgradeDECS);
  COLUMNS(Text, EndStoryStepID);
  COLUMNS(To<"text">, StoryFailMSG);
  NUMBERED(1, 5, ItemColumns, Material);
  COLUMNS(Text, SaveStoryStepID);
  COLUMNS(eStoryStepState, SaveStoryStepState);
};

class NPCUpgradeInfoTable final : public DataParser<NPCUpgradeInfo> {};

class NPC_UPGRADE_INFO : public Accessor<NPCUpgradeInfoTable> {
 public:
  static const NPCUpgradeInfo* Get(std::string_view npcID, int grade);
  // For a repair, `ratio` is the share that is damaged.
  static ItemCounts GetMaterials(const NPCUpgradeInfo& data, float ratio = 1);
  static bool ConfirmStory(const NPCUpgradeInfo& data);
};

#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"
#include "data/items/ItemCounts.h"

// This table lists what the squad can search on a map, supply crates among it.
struct GatheringObjInfo : Row {
  KEY(Text, GatheringObjID);
  COLUMNS(Text, GatheringObjName);
  COLUMNS(bool, IsFindMonologue);
  COLUMNS(ListTo<"MonologueInfo">, FindMonologueID);
  COLUMNS(To<"atlas">, SCName);
  // The sprites are this name with "_a" or "_b" after it, and the shape is this name with "GO_" before it.
  COLUMNS(Text, Resource);
  COLUMNS(To<"figure">, Skeleton);  // Only an animated object has a skeleton, whose skin is then `Resource`.
  COLUMNS(To<"sound">, OpenSound);
  COLUMNS(float, Scale, MoveRadius, InteractionRadius, Height, ShadowScale);
  COLUMNS(Text, CharAni);
  COLUMNS(float, GatheringTime);
  NUMBERED(1, 5, ItemColumns, Reward);
  NUMBERED(1, 5, To<"RandItemInfo.RandItemID">, RandItem, ID);
};

class GatheringObjInfoTable final : public DataParser<GatheringObjInfo> {};

class GATHERING_OBJ_INFO : public Accessor<GatheringObjInfoTable> {
 public:
  static RewardList GetItems(std::string_view gatheringObjID);
};

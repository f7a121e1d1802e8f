#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"
#include "data/items/ItemCounts.h"

// What the squad can search on a map, supply crates among it.
struct GatheringObjInfo : Row {
  KEY(Text, GatheringObjID);
  COLUMNS(Text, GatheringObjName);
  COLUMNS(bool, IsFindMonologue);
  COLUMNS(ListTo<"MonologueInfo">, FindMonologueID);
  COLUMNS(To<"atlas">, SCName);
  COLUMNS(Text, Resource);          // its sprites are this and "_a" or "_b", its shape "GO_" and this
  COLUMNS(To<"figure">, Skeleton);  // only of an animated one, whose skin is then `Resource`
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

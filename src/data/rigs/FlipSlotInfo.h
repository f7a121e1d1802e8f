#pragma once

#include "data/Accessor.h"
#include "data/enums/Slots.h"

// Each row names two slots of a character or monster, which shows one or the other by the side that it faces.
struct FlipSlotInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, CharID);
  COLUMNS(eSlotType, Left, Right);
};

class FlipSlotInfoTable final : public DataParser<FlipSlotInfo> {};

class FLIP_SLOT_INFO : public Accessor<FlipSlotInfoTable> {
 public:
  static const std::vector<const FlipSlotInfo*>& Get(std::string_view charID);
};

#pragma once

#include "data/Accessor.h"
#include "data/enums/Slots.h"

// This table lists the slots of a rig and what they show.
struct CharSlotInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, SlotID);
  COLUMNS(bool, Enable, Reset);
  COLUMNS(eSlotType, SlotType);
  COLUMNS(Text, Name, Attachment);
};

class CharSlotInfoTable final : public DataParser<CharSlotInfo> {};

class CHAR_SLOT_INFO : public Accessor<CharSlotInfoTable> {
 public:
  static std::vector<const CharSlotInfo*> Get(const std::vector<std::string>& slotIDs);
};

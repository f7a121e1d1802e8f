/*
 * Collects the rows of several slot IDs through an index, as rows can share an ID.
 */
#include "data/rigs/CharSlotInfo.h"

TABLE(CharSlotInfo);

static const RowIndex bySlotID(&CharSlotInfo::SlotID);

std::vector<const CharSlotInfo*> CHAR_SLOT_INFO::Get(const std::vector<std::string>& slotIDs) {
  return bySlotID.Any(slotIDs);
}

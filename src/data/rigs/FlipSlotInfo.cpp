/*
 * Returns the slot pairs of one character by reference, from an index.
 */
#include "data/rigs/FlipSlotInfo.h"

TABLE(FlipSlotInfo);

static const RowIndex byChar(&FlipSlotInfo::CharID);

const std::vector<const FlipSlotInfo*>& FLIP_SLOT_INFO::Get(std::string_view charID) { return byChar[charID]; }

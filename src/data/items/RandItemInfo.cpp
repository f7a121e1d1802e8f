/*
 * Draws a random row from a pool, using an index of the rows that share a `RandItemID`.
 */
#include "data/items/RandItemInfo.h"

#include "data/Pool.h"

TABLE(RandItemInfo);

static const RowIndex pools(&RandItemInfo::RandItemID);

bool RAND_ITEM_INFO::Valid(std::string_view id) { return !id.empty() && !pools[id].empty(); }

const RandItemInfo* RAND_ITEM_INFO::Get(std::string_view id, float bonus, float max) {
  // An empty or unknown ID gives null without a draw.
  return Valid(id) ? DrawRow(pools[id], max, bonus) : nullptr;
}

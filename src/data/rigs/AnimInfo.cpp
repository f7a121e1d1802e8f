/*
 * Collects the clips of several categories at once through an index by category.
 */
#include "data/rigs/AnimInfo.h"

TABLE(AnimInfo);

static const RowIndex byCategory(&AnimInfo::AnimCategory);

std::vector<const AnimInfo*> ANIM_INFO::Get(const std::vector<eAnimCategory>& categories) {
  return byCategory.Any(categories);
}

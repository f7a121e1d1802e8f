/*
 * Scales a muzzle part's shift from pixels to map units, so 8 becomes 2; without a row it is 0.
 */
#include "data/weapons/MuzzleInfo.h"

TABLE(MuzzleInfo);

float MUZZLE_INFO::GetOffset(std::string_view resource) {
  const MuzzleInfo* const data = Get(resource);
  return data ? data->Offset * 0.25f : 0;
}

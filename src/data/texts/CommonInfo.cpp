/*
 * Reads tuning numbers through a cache, which also keeps the 0 of an unknown name.
 */
#include "data/texts/CommonInfo.h"

TABLE(CommonInfo);

float COMMON_INFO::Value(std::string_view id) {
  const auto known = Cached.find(id);
  if (known != Cached.end()) return known->second;
  const CommonInfo* const data = Get(id);
  return Cached[std::string(id)] = data ? data->Value : 0;
}

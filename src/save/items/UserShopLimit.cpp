/*
 * Counts uses against Max. Valid and CountUp first let UpdateTime clear a daily count whose stored
 * local day is before the server's, so even asking can change the record.
 */
#include "save/items/UserShopLimit.h"

#include "core/text/Times.h"
#include "save/Hooks.h"

void UserShopLimit::UpdateTime() {
  const auto day = [](const DateTime& time) { return time.ToLocal().Date(); };
  const DateTime now = Util::MsToDateTime(Hooks::ServerMs());
  // A stored day later than today also keeps the count.
  if (LimitedType != eLimitedType::Daily || day(Util::TicksToDateTime(LastUpdateTime)) >= day(now)) return;
  Count = 0;
  LastUpdateTime = Util::DateTimeToTicks(now);
}

bool UserShopLimit::Valid() {
  UpdateTime();
  return LimitedType == eLimitedType::None || Count < Max;
}

bool UserShopLimit::CountUp() {
  if (!Valid()) return false;
  ++Count;
  LastUpdateTime = std::to_string(Hooks::ServerMs());
  return true;
}

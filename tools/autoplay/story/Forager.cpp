/*
 * Foes are sought by a `Worth`, a function that gives each kind of foe a number, and `BestGround`
 * weighs the sum of these on a map against the way there. `Gather`, `GatherGear` and `Train` build
 * such a function and go through `Repeat`, which searches zones before it turns to `Hunt`. `Hunt`
 * fights on the spot, travels, or has the squad sleep, whichever comes first in that order.
 */
#include "tools/autoplay/story/Forager.h"

#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/items/RandItemInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "screens/facilities/parts/Offer.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/camp/Crafter.h"
#include "tools/autoplay/field/Explorer.h"
#include "tools/autoplay/field/Traveller.h"
#include "tools/autoplay/story/Logbook.h"

namespace Autoplay {

namespace {

constexpr int LevelsPerZoneLevel = 4;
constexpr float WalkPerMap = 0.15f;  // Each map that is nearer makes one that is farther worth so much less.

// The answer is what such a foe leaves on average of the items that fit.
Forager::Worth YieldOf(const std::function<bool(const ItemInfo&)>& fits) {
  // Each pool gets the average yield of its fitting rows: a `Probability` of 0.5 with 1 to 3
  // pieces adds 0.5 * 4 / 2 = 1.
  std::map<std::string, float> pools;
  for (const RandItemInfo& row : RAND_ITEM_INFO::Rows())
    if (const ItemInfo* const item = ITEM_INFO::Get(row.ItemID()); item && fits(*item))
      pools[row.RandItemID()] += row.Probability * static_cast<float>(row.ItemCountMin() + row.ItemCountMax()) / 2;
  // The sums move into the answer, which therefore no longer needs `fits` or what that refers to.
  return [pools = std::move(pools)](const MonsterInfo& foe) {
    float sum = 0;
    for (const auto& pool : foe.RandItemID)
      if (const auto found = pools.find(pool()); found != pools.end()) sum += found->second;
    return sum;
  };
}

// The first map is divided by 1.15 and the second by 1.3, so a sum of 10 on the first (8.7) beats
// 11 on the second (8.5). Maps that aren't allowed lengthen the way too. The answer is empty if no
// sum is above 0.
std::string BestGround(const Forager::Worth& worth, const Chart::MapTest& isAllowed, bool today) {
  std::string best;
  float most = 0, distance = 1;
  for (const std::string& id : Chart::InReach()) {
    const MapData& map = *MapData::Load(id);
    distance += WalkPerMap;
    // For today the current map counts as 0, since `Hunt` has already tried it.
    const float sum = id == See::MapID() && today ? 0 : isAllowed(map) ? Chart::SumOfFoes(map, worth, today) : 0;
    if (sum / distance > most) best = id, most = sum / distance;
  }
  return best;
}

bool IsSafe(const MapData& map) { return Chart::ZoneOf(map.ID)->ZoneLv() <= Forager::SafeLevel(); }

}  // namespace

// At a highest level of 9 this is 9 / 4 + 1 = 3.
int Forager::SafeLevel() { return USER::GetMaxCharLv() / LevelsPerZoneLevel + 1; }

void Forager::Hunt(const Worth& worth, const ZoneInfo* firstChoice, std::string_view what) {
  if (explorer_.Hunt([&](const MonsterInfo& foe) { return worth(foe) > 0; })) return;
  const auto isChosen = [&](const MapData& map) { return Chart::ZoneOf(map.ID) == firstChoice; };
  if (const std::string ground = BestGround(worth, isChosen, true); !ground.empty()) return traveller_.BeOn(ground);
  // The rest of them may be waiting for somebody to stir up a Seedbed.
  const auto isNest = [](const MonsterInfo& foe) { return foe.MissionCheckID == "M20001"; };
  if (Chart::ZoneOf(See::MapID()) == firstChoice && explorer_.Hunt(isNest)) return;
  if (const std::string ground = BestGround(worth, IsSafe, true); !ground.empty()) return traveller_.BeOn(ground);
  // Asked without `today`, the grounds show whether waiting helps at all. If so, sleeping is the
  // move.
  if (BestGround(worth, IsSafe, false).empty() && BestGround(worth, isChosen, false).empty())
    throw Stuck(Format("no foe in reach gives {0}", what));
  logbook_.IsRepeating = true;
  crafter_.Sleep();
}

void Forager::Repeat(const Worth& worth, std::string_view what) {
  logbook_.Note(Format("needs {0}", what));
  if (explorer_.SearchZones(SafeLevel())) return;
  logbook_.IsRepeating = true;
  Hunt(worth, nullptr, what);
}

// Only the first item that falls short is pursued per call, and nothing happens if all are held.
void Forager::Gather(const ItemCounts& price) {
  for (const auto& [itemID, count] : price)
    if (Offer::Held(itemID) < count)
      return Repeat(YieldOf([&](const ItemInfo& item) { return item.ItemID == itemID; }),
                    Format("{0} ({1} of {2})", ITEM_INFO::GetName(itemID), Offer::Held(itemID), count));
}

void Forager::GatherGear() {
  Repeat(YieldOf([](const ItemInfo& item) { return item.IsDisassemble && GameUtil::IsGear(item.ItemType); }), "gear");
}

void Forager::Train() {
  Repeat(
      [](const MonsterInfo& foe) {
        // Bosses are worth nothing here, so no ground is chosen for their sake.
        return foe.MonsterType == eMonsterType::Boss ? 0.f : static_cast<float>(foe.Exp());
      },
      "experience");
}

}  // namespace Autoplay

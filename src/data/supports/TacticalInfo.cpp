/*
 * Tells which tacticals can be called on a kind of map, what charging one costs, and which unit or
 * weapon a level brings. The lists by map come from three indexes, one for each map flag, while
 * the other methods read a single row. `GetName` and `GetSpawnID` accept null and give an empty
 * text.
 */
#include "data/supports/TacticalInfo.h"

#include "core/text/STRING.h"

TABLE(TacticalInfo);

namespace {

const RowIndex byNormal(&TacticalInfo::ActiveNormal);
const RowIndex byCitadel(&TacticalInfo::ActiveCitadel);
const RowIndex byOlympus(&TacticalInfo::ActiveOlympus);

}  // namespace

const std::vector<const TacticalInfo*>& TACTICAL_INFO::Get(eMapCategory category) {
  // Any category other than `Citadel` and `Olympus` counts as a normal map.
  const auto& offered = category == eMapCategory::Citadel   ? byCitadel
                        : category == eMapCategory::Olympus ? byOlympus
                                                            : byNormal;
  return offered[true];
}

std::string TACTICAL_INFO::GetName(const TacticalInfo* data) { return data ? STRING::Get(data->TacticalName()) : ""; }

std::string TACTICAL_INFO::GetDesc(const TacticalInfo& data, int grade) { return STRING::Get(data.LvDECS(grade)); }

ItemCounts TACTICAL_INFO::GetChargeItems(const TacticalInfo& data) {
  ItemCounts items;
  for (const ItemColumns& item : data.ChargeItem) SetCount(items, item.ID(), item.Count());
  return items;
}

std::string TACTICAL_INFO::GetSpawnID(const TacticalInfo* data, int level) {
  if (!data) return {};
  // The level is the number of the column, from 1 to 8. The id belongs to `MonsterInfo` for a
  // summon and to `WeaponInfo` otherwise, so whoever looks it up has to go by `IsSummon` too.
  return data->IsSummon ? data->SummonLvID(level) : data->WeaponLvID(level);
}

#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"
#include "data/items/ItemCounts.h"

// A tactical is support that the squad calls in: a strike, or a unit that fights for a while. It belongs to a facility,
// whose id it has and whose grade is its level.
struct TacticalInfo : Row {
  KEY(To<"NPCInfo">, TacticalID);
  COLUMNS(To<"text">, TacticalName);
  COLUMNS(To<"sprite">, ButtonIcon, ChargeIcon);
  COLUMNS(bool, ActiveNormal, ActiveCitadel, ActiveOlympus);
  COLUMNS(To<"NPCInfo">, UpgradeNPCID);
  COLUMNS(Int, CoolTime, CoolTimeCitadel, MaxCharge);
  COLUMNS(double, WMissionOpen);
  COLUMNS(Text, ActiveAni, ActiveFx);
  COLUMNS(To<"sound">, Sound);
  COLUMNS(float, SoundDelay, StartDelay);
  NUMBERED(1, 3, ItemColumns, ChargeItem);
  COLUMNS(bool, IsSummon);
  COLUMNS(float, SummonDuration);
  NUMBERED(1, 8, To<"MonsterInfo">, SummonLv, ID);
  NUMBERED(1, 8, To<"WeaponInfo">, WeaponLv, ID);
  NUMBERED(1, 8, To<"text">, Lv, DECS);
};

class TacticalInfoTable final : public DataParser<TacticalInfo> {};

class TACTICAL_INFO : public Accessor<TacticalInfoTable> {
 public:
  using Accessor::Get;
  // The list has what can be called on such a map.
  static const std::vector<const TacticalInfo*>& Get(eMapCategory category);
  static std::string GetName(const TacticalInfo* data);
  static bool UseLockOn(const TacticalInfo* data) { return !data || !data->IsSummon; }
  static std::string GetDesc(const TacticalInfo& data, int grade);
  static ItemCounts GetChargeItems(const TacticalInfo& data);
  // The id names the unit, or the weapon of a strike.
  static std::string GetSpawnID(const TacticalInfo* data, int level);
};

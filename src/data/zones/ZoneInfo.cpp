/*
 * Finds zones by their data id or as the base camp of a map, and works out how a zone looks and
 * sounds at the moment. The map of a zone comes from `MAP_ZONE_POS_INFO`, and the state of the
 * running game comes through `Hooks`.
 */
#include "data/zones/ZoneInfo.h"

#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/Hooks.h"
#include "data/stats/AbilityInfo.h"
#include "data/zones/MapZonePosInfo.h"

TABLE(ZoneInfo);

namespace {

const RowIndex byData(&ZoneInfo::ZoneDateID);

// Base camps are keyed by the map that they lie on, so a camp that lies on no map is left out.
FromTables<Dictionary<std::string, const ZoneInfo*>> basecampDic([] {
  Dictionary<std::string, const ZoneInfo*> zones;
  for (const ZoneInfo& zone : ZONE_INFO::Rows())
    if (zone.IsBaseCamp)
      if (const std::string map = MAP_ZONE_POS_INFO::GetMapID(zone.ZoneID()); !map.empty()) zones.emplace(map, &zone);
  return zones;
});

}  // namespace

const ZoneInfo* ZONE_INFO::GetByDataID(std::string_view dataID) { return byData.First(dataID); }

const ZoneInfo* ZONE_INFO::GetBasecamp(std::string_view mapID) {
  const auto& zones = basecampDic();
  const auto zone = zones.find(mapID.empty() ? "1" : mapID);
  return zone == zones.end() ? nullptr : zone->second;
}

bool ZONE_INFO::EnabledHeliLanding(const ZoneInfo& data) {
  return !data.HeliPortNPCID.Empty() && Hooks::NPCGrade(data.HeliPortNPCID(), true).value_or(0) > 0;
}

std::string ZONE_INFO::GetAmbient(const ZoneInfo& data, bool isDay) {
  return isDay ? data.AmbientDay() : data.AmbientNight();
}

// The order of the checks decides: indoors neither weather nor night counts, and outdoors a
// weather other than `None` hides the time of day.
Color ZONE_INFO::GetVignette(const ZoneInfo* data) {
  if (!data) return Color::Hex(0x9A9A9A);
  if (Hooks::IsInside()) return data->InnerColor;
  if (Hooks::Weather() != eWeather::None) return data->RainColor;
  return Hooks::IsNight() ? data->NightColor : data->DayColor;
}

std::string ZONE_INFO::GetWeatherDesc(const ZoneInfo* data) {
  if (!data || !data->IsSPWeather) return {};
  std::string stats;
  for (const auto& option : data->Option) {
    if (option.Type == eOptionType::None) continue;
    Extension::AppendBefore(stats, ", ");
    stats += Extension::GetColorText(ABILITY_INFO::ToString(option.Type, option.Value, true, true), "#FFF76D");
  }
  // Effects go on a second line in brackets, parted by commas; without them the description stands
  // alone.
  const std::string text = STRING::Get(data->SPWeatherDECS());
  return stats.empty() ? text : text + "\n[" + stats + "]";
}

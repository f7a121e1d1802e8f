#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"
#include "data/enums/Options.h"

// Each row describes what goes on in a zone. `ZoneDateID` names the zone's map.
struct ZoneInfo : Row {
  struct OptionColumns : Row {
    COLUMN(eOptionType, Type, "OptionType#");
    COLUMN(float, Value, "OptionValue#");
  };

  KEY(Text, ZoneID);
  COLUMNS(To<"text">, ZoneName);
  COLUMNS(Int, ZoneLv);
  COLUMNS(eWorldMode, WorldMode);
  COLUMNS(bool, IsWMissionA);
  COLUMNS(To<"WorldMissionAInfo">, WMissionAID);
  COLUMNS(bool, IsBaseCamp, SpendDurability, HunterSpawn);
  COLUMNS(To<"MonsterInfo">, HunterID);
  COLUMNS(bool, ActiveREvent, ActiveREventTime);
  COLUMNS(To<"RandomEventInfo">, RandomEventID);
  COLUMNS(To<"WeatherInfo">, WeatherID);
  COLUMNS(To<"NightSpawnInfo.NightSpawnID">, NightSpawnID);
  COLUMNS(bool, IsNightSpawnMsg);
  COLUMNS(float, NightSpawnFrequency);
  COLUMNS(Int, NightSpawnMax);
  COLUMNS(float, EliteSpawnPercentage);
  COLUMNS(Int, EliteSpawnNum);
  COLUMNS(To<"sound">, BGM, BGMIndoor, AmbientDay, AmbientNight);
  COLUMNS(To<"NPCInfo">, HeliPortNPCID);
  COLUMNS(To<"map">, ZoneDateID);
  COLUMNS(To<"sprite">, InfoIcon);
  COLUMNS(Color, DayColor, NightColor, RainColor, InnerColor, UIMapColor);
  COLUMNS(float, MaxProgress);
  COLUMNS(Vec3, WMEscapeLocation);
  COLUMNS(bool, IsSPWeather);
  COLUMNS(To<"sprite">, SPWeatherIcon);
  COLUMNS(To<"text">, SPWeatherDECS);
  NUMBERED(1, 3, OptionColumns, Option);  // The zone's weather has these effects on the squad.
};

class ZoneInfoTable final : public DataParser<ZoneInfo> {};

class ZONE_INFO : public Accessor<ZoneInfoTable> {
 public:
  static const ZoneInfo* GetByDataID(std::string_view dataID);
  static const ZoneInfo* GetBasecamp(std::string_view mapID = {});  // Without `mapID`, the first map is meant.
  static bool EnabledHeliLanding(const ZoneInfo& data);
  static std::string GetAmbient(const ZoneInfo& data, bool isDay);
  static Color GetVignette(const ZoneInfo* data);           // The vignette is the screen's tint at this moment.
  static std::string GetWeatherDesc(const ZoneInfo* data);  // The text is empty if the zone has no special weather.
  static bool IsNightSpawnMsg(const ZoneInfo* data) { return data && data->IsNightSpawnMsg; }
};

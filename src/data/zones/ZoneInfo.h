#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"
#include "data/enums/Options.h"

// What plays in a zone. `ZoneDateID` names its map.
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
  NUMBERED(1, 3, OptionColumns, Option);  // what its weather does to the squad
};

class ZoneInfoTable final : public DataParser<ZoneInfo> {};

class ZONE_INFO : public Accessor<ZoneInfoTable> {
 public:
  static const ZoneInfo* GetByDataID(std::string_view dataID);
  static const ZoneInfo* GetBasecamp(std::string_view mapID = {});  // of the first map unless another is named
  static bool EnabledHeliLanding(const ZoneInfo& data);
  static std::string GetAmbient(const ZoneInfo& data, bool isDay);
  static Color GetVignette(const ZoneInfo* data);           // the tint of the screen as things stand
  static std::string GetWeatherDesc(const ZoneInfo* data);  // empty if its weather is like any other
  static bool IsNightSpawnMsg(const ZoneInfo* data) { return data && data->IsNightSpawnMsg; }
};

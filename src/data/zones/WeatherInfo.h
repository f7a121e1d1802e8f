/*
 * Describes rows that each hold five numbered pairs of a weather and its rate, from which the
 * accessor draws one weather by chance.
 */
#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// This table says how likely each weather is.
struct WeatherInfo : Row {
  struct WeatherColumns : Row {
    COLUMNS(float, Rate);
    COLUMN(eWeather, Type, "");
  };

  KEY(Text, WeatherID);
  NUMBERED(1, 5, WeatherColumns, Weather);
};

class WeatherInfoTable final : public DataParser<WeatherInfo> {};

class WEATHER_INFO : public Accessor<WeatherInfoTable> {
 public:
  static eWeather Rand(std::string_view weatherID);
};

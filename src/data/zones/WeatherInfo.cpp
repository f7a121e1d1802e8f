/*
 * Draws a random weather by the rates in a row; an unknown id gives `None`.
 */
#include "data/zones/WeatherInfo.h"

#include "data/Pool.h"

TABLE(WeatherInfo);

eWeather WEATHER_INFO::Rand(std::string_view weatherID) {
  const WeatherInfo* const data = Get(weatherID);
  return data ? DrawColumns(data->Weather, &WeatherInfo::WeatherColumns::Rate).Type : eWeather::None;
}

#include "data/zones/WeatherInfo.h"

#include "core/math/Chance.h"

TABLE(WeatherInfo);

eWeather WEATHER_INFO::Rand(std::string_view weatherID) {
  const WeatherInfo* const data = Get(weatherID);
  if (!data) return eWeather::None;
  std::vector<float> rates;
  for (const auto& weather : data->Weather) rates.push_back(weather.Rate);
  return data->Weather[Util::RandRate(rates) + 1].Type;
}

/*
 * Draws one event of a zone at random by its rates and returns its type and ID as a copy.
 */
#include "data/places/RandomEventInfo.h"

#include "core/math/Chance.h"

TABLE(RandomEventInfo);

std::optional<RandomEventData> RANDOM_EVENT_INFO::GetData(std::string_view randomEventID) {
  const RandomEventInfo* const data = Get(randomEventID);
  if (!data) return {};
  std::vector<const RandomEventInfo::EventColumns*> events;
  std::vector<float> rates;
  // Columns without a positive rate stay out, and both lists grow together so that their positions
  // match.
  for (const auto& event : data->REvent)
    if (event.Rate > 0) events.push_back(&event), rates.push_back(event.Rate);
  const auto* const drawn = Util::RandRate(events, rates);
  return drawn ? std::optional(RandomEventData::Create(drawn->Type, drawn->ID())) : std::nullopt;
}

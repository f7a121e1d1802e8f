#pragma once

#include <optional>

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// A random event is something that happens in a zone. For supplies, `Value` names what comes down.
struct RandomEventData {
  eREvent EventType = eREvent::None;
  std::string Value;

  static RandomEventData Create(eREvent eventType, std::string_view value) { return {eventType, std::string(value)}; }
};

// This table says what may happen in a zone every now and then.
struct RandomEventInfo : Row {
  struct EventColumns : Row {
    COLUMNS(float, Rate);
    COLUMNS(eREvent, Type);
    COLUMNS(To<"GatheringObjInfo">, ID);
  };

  KEY(Text, RandomEventID);
  NUMBERED(1, 5, EventColumns, REvent);
};

class RandomEventInfoTable final : public DataParser<RandomEventInfo> {};

class RANDOM_EVENT_INFO : public Accessor<RandomEventInfoTable> {
 public:
  static std::optional<RandomEventData> GetData(std::string_view randomEventID);
};

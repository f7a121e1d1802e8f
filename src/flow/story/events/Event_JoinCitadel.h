#pragma once

#include "flow/story/events/Event_Vista.h"

// The squad sees Stairfoot for the first time.
class Event_JoinCitadel final : public Event_Vista {
 public:
  static constexpr const char* DialogueID = "SP2011-01";

  static void Create(bool isSinglePlay);

 private:
  Routine Play_() override;
};

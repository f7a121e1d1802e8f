#pragma once

#include <functional>

#include "flow/story/events/Event_Vista.h"

// Everybody writes a letter home, and the Swift goes up.
class Event_ReadyOlympus final : public Event_Vista {
 public:
  static constexpr const char* DialogueID = "SP2081-01";

  // The callback runs only after the scene.
  static void Create(bool isSinglePlay, std::function<void()> callback);
  static void Begin(bool isSinglePlay, std::function<void()> callback);  // The scene plays even if it has before.

 private:
  Routine Play_() override;
  void OnEnd() override;

  std::function<void()> Callback;
};

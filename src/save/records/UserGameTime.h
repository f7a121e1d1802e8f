#pragma once

#include <limits>

#include "engine/base/Enumeration.h"

ENUMERATION(eDayType, Day, Night)

// `UserGameTime` is the clock of day and night, in seconds of game time.
struct UserGameTime {
  static constexpr double TIME_D = 900, TIME_N = 600;

  eDayType Type = eDayType::Day;
  double RemainTime = std::numeric_limits<float>::max();  // This much of the present day or night is left.
  double TotalTime = 0;  // This time has passed since the game began, and cool-downs are measured by it.
  FIELDS(Type, RemainTime, TotalTime)

  void Init();
  bool IsDay() const { return Type == eDayType::Day; }
  bool IsNight() const { return Type == eDayType::Night; }
  double TomorrowRemainTime() const { return IsDay() ? RemainTime + TIME_N : RemainTime; }
  bool EnableLight() const { return IsNight() || RemainTime <= 60; }

  bool Update(float delta);  // The result is true when it is time to switch.
  void Switch();
  void OnDay();
};

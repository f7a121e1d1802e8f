#include "save/records/UserGameTime.h"

#include <algorithm>

void UserGameTime::Init() {
  RemainTime = std::clamp(RemainTime, 0., IsDay() ? TIME_D : TIME_N);
  TotalTime = std::max(TotalTime, 0.);
  // No game lasts as long. Cool-downs would lose their seconds, and the clock would at last stand still.
  if (TotalTime > 1e8) TotalTime = 1e7;
}

bool UserGameTime::Update(float delta) {
  RemainTime -= delta;
  TotalTime += delta;
  return RemainTime <= 0;
}

void UserGameTime::Switch() {
  if (IsNight()) return OnDay();
  Type = eDayType::Night;
  RemainTime = TIME_N;
}

void UserGameTime::OnDay() {
  Type = eDayType::Day;
  RemainTime = TIME_D;
}

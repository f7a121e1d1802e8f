#pragma once

#include <string>
#include <string_view>

#include "core/object/Singleton.h"

struct ZoneInfo;

// Counts down to the next thing that happens by chance in the open, which so far is always a drop of supplies. The
// countdown is part of the save and goes along from zone to zone.
class RandomEventManager : public Singleton<RandomEventManager> {
 public:
  void PlayTimer();                       // on entering a map, and after each event
  void PauseTimer() { isPause_ = true; }  // during a zone move
  void Stop() { isUpdate_ = false; }
  void CompleteEvent();  // a crate has been emptied

  // Draws a new countdown between `min` and `max` if no more than `check` is left. All three are minutes.
  bool CalRemainTime(float check, float min, float max);

 private:
  void OnFrame() override;
  void OnEvent();
  void OnEventSupplies(std::string_view gatheringObjID);

  bool isUpdate_ = false;
  const ZoneInfo* zoneData_ = nullptr;
  std::string preZoneDataID_;  // the map on which the countdown was last started
  bool isInside_ = false, isPause_ = false;
};

#pragma once

#include <functional>

#include "core/object/Singleton.h"

// The world's own clock of days and nights. It follows game time, and sleep moves it forward.
class GameTimeManager : public Singleton<GameTimeManager> {
 public:
  bool IsUpdate = false;
  std::function<void(bool force)> Callback;  // day has turned to night or back; `force` if the clock skipped there
  double LastUpdateTime = 0;

  inline static float time = 0;  // seconds since the world was last started, skipped ones included
  static double totalTime();     // seconds since the player's game began; cool-downs end by it

  void Init(std::function<void(bool force)> callback);
  void ForceTomorrow();  // to the next morning
  void ForceSwitch();    // to the end of this day or night
  float DeltaTime() const;

 private:
  void OnFrame() override;
  void Skip(double seconds);
  void AddTime(double seconds);

  double elapsed_ = 0;  // `time` is rounded from this, since a float that sums frames drifts within hours
};

#pragma once

#include "core/object/Singleton.h"
#include "data/enums/Maps.h"

// `WeatherEffects` shows the weather in front of the camera. At most one of its overlays shows.
class WeatherEffects : public Singleton<WeatherEffects> {
 public:
  inline static bool Enabled = true;  // Weak devices switch the weather off.

  Ref<Object> RainObj, SnowObj, CloudObj, CloudSnowObj, DustObj, SandStormObj, MistObj, HeavyRainObj, HeavySnowObj;
  bool Used = false;  // The current overlay is meant to show.
  FIELDS(RainObj, SnowObj, CloudObj, CloudSnowObj, DustObj, SandStormObj, MistObj, HeavyRainObj, HeavySnowObj)

  eWeather Cur() const { return cur_; }
  void Set(eWeather type, bool use, bool force = false);
  void SetActive(bool value);
  void SetUse(bool use) { SetActive(use); }

 protected:
  void OnAwake() override;
  void OnLateFrame() override { Place(); }

 private:
  Object* Overlay(eWeather type) const;
  void Place();

  eWeather cur_ = eWeather::None;
};

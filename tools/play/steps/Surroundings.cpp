/*
 * Adds script steps that place the squad, set the clock and the weather, and picture the map. They
 * share a pattern: first the state is changed, in the save or the world, and then whatever shows
 * it is updated at once or waited for, so that the next step finds it in place.
 */
#include <stdexcept>

#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "engine/draw/Texture.h"
#include "flow/world/GameTimeManager.h"
#include "flow/world/WorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/effects/WeatherEffects.h"
#include "save/facade/USER.h"
#include "tools/play/Script.h"
#include "world/map/BgManager.h"

// Where the squad stands, at what time of day and in what weather.
namespace {

using Step = Script::WorldStep;
using Words = const Script::Words&;

void GoTo(Script&, Words w) {
  // The squad moves first, since the cameras and the map are to be updated for its new place.
  CharManager::Inst().MoveTeams(w.Point(0), true);
  CameraFollow::ForceUpdate();
  MinimapCamera::ForceUpdate();
  BgManager::Inst().UpdateAll();
}

void Move(Script& s, Words w) {
  WorldMain::Inst().MoveMap(w.Text(0), BgManager::Inst().CurMapID, Vec3());
  // The move goes on over several frames, so the step waits until loading is over.
  s.Game.Until("the squad has arrived", [] { return !WorldMain::Inst().IsLoading; });
}

void SetClock(bool isDay, Words w) {
  // `ForceSwitch` turns day into night and back, so it is called only if the other one is wanted.
  // The remaining time is set after it, so that the switch can't replace it.
  if (USER::Data().GameTime.IsDay() != isDay) GameTimeManager::Inst().ForceSwitch();
  if (w.Count()) USER::Data().GameTime.RemainTime = w.Number(0);
  BgManager::Inst().UpdateDayNight();
}

void SetWeather(Script&, Words w) {
  const auto type = ValueOf<eWeather>(w.Text(0));
  if (!type) throw std::runtime_error("there is no such weather");
  BgManager& map = BgManager::Inst();
  // The kind is written into the save under the map's weather id. The calls below bring map,
  // sound, vignette and characters into line with it.
  USER::Data().World.GetWeather(map.WeatherID())->Type = *type;
  WeatherEffects::Enabled = true;  // By itself only the highest setting has weather.
  map.UpdateWeather();
  map.PlayAMB(false, false, USER::Data().GameTime.IsDay());
  ObjectManager::Inst().UpdateVignette();
  CharManager::Inst().UpdateWeatherEffect();
}

void PictureOfMap(Script& s, Words w) {
  BgManager::Inst().MakeScreenShot(w.Count() > 0, [&s](const auto& shot) { s.Pictures.push_back(shot->Read()); });
  // The picture arrives through a callback, and this frame gives it the time to do so.
  s.Game.Frames(1);
}

const Step steps[] = {
    {"at X,Y", "puts the squad there", GoTo},
    {"move MAP", "goes to that map as if through its gate", Move},
    {"day [SECONDS]", "makes it day, with so much left of it", [](Script&, Words w) { SetClock(true, w); }},
    {"night [SECONDS]", "makes it night, with so much left of it", [](Script&, Words w) { SetClock(false, w); }},
    {"weather KIND", "such as Rain, HeavySnow or Mist", SetWeather},
    {"overview [fog]", "takes a picture of the whole map", PictureOfMap},
};

}  // namespace

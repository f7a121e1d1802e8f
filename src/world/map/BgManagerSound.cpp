/*
 * Chooses the music and the background sounds for the current map. Music goes by rank: boss,
 * elite, base camp, indoors and last the open field. Background sounds lie on two layers, one for
 * the zone and one for the weather, so that either can change without the other. `LoadBGM` starts
 * both kinds.
 */
#include "data/zones/ZoneInfo.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"

namespace {

constexpr int ZoneLayer = 0, WeatherLayer = 1;
constexpr float Crossfade = 1;  // seconds
constexpr float ZoneVolumeInside = 0.5f;

struct WeatherSound {
  eWeather Weather;
  std::string_view Outside, Inside;
  float VolumeInside;
};
// The rains have a second clip for indoors at full volume, while sandstorm and heavy snow use one
// clip for both and lower it to 0.4 inside.
constexpr WeatherSound WeatherSounds[] = {
    {eWeather::Rain, "S_Weather_Rain_01", "S_Weather_Rain_02", 1},
    {eWeather::HeavyRain, "S_Weather_HeavyRain_01", "S_Weather_HeavyRain_02", 1},
    {eWeather::SandStorm, "S_Weather_SandStorm_01", "S_Weather_SandStorm_01", 0.4f},
    {eWeather::HeavySnow, "S_Weather_HeavySnow_01", "S_Weather_HeavySnow_01", 0.4f},
};

}  // namespace

void BgManager::LoadBGM() {
  ReloadBGM();
  PlayAMB(ChangedZone, false, USER::Data().GameTime.IsDay());
}

void BgManager::ReloadBGM() {
  // `PlayBGM` counts the starts of the field's music here, and only at zero does it start it.
  PlayBGMCount = 0;
  PlayBGM(true);
}

// A field greets the squad with its music once, and then leaves it to its own sounds.
void BgManager::PlayBGM(bool play) {
  if (!ZoneData) return;
  SoundManager& sound = SoundManager::Inst();
  // With `play` false the boss and elite ranks are passed over, even while one of them is spawned.
  if (play && EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Boss)) return sound.PlayBGM("S_BGM_Boss");
  if (play && EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Elite)) return sound.PlayBGM("S_BGM_Forest_2");
  if (ZoneData->IsBaseCamp) return sound.PlayBGM(ZoneData->BGM());
  if (IsInside()) return sound.PlayBGM(ZoneData->BGMIndoor());
  // The first call outdoors finds 0, plays and counts to 1. The next one finds 1 and stops the
  // music.
  if (PlayBGMCount != 0) return sound.BGM->Stop();
  sound.PlayBGM(ZoneData->BGM(), false);
  ++PlayBGMCount;
}

void BgManager::PlayAMB(bool changedZone, bool changedDay, bool isDay) {
  SoundManager& sound = SoundManager::Inst();
  if (changedZone) sound.AMB->StopAll();
  if (ZoneData)
    sound.PlayAMB(ZoneLayer, ZONE_INFO::GetAmbient(*ZoneData, isDay), IsInside() ? ZoneVolumeInside : 1,
                  changedDay ? Crossfade : 0);

  // Weather without a row in the table silences its own layer only, and the zone's sound plays on.
  const auto weather = std::ranges::find(WeatherSounds, WeatherEffects::Inst().Cur(), &WeatherSound::Weather);
  if (weather == std::end(WeatherSounds))
    sound.AMB->Stop(WeatherLayer, 0);
  else if (IsInside())
    sound.PlayAMB(WeatherLayer, weather->Inside, weather->VolumeInside, Crossfade);
  else
    sound.PlayAMB(WeatherLayer, weather->Outside, 1, Crossfade);
}

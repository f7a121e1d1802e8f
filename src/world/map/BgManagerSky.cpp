#include "combat/character/LightPoint.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Surroundings.h"
#include "data/zones/ZoneInfo.h"
#include "engine/draw/Darkness.h"
#include "flow/world/GameTimeManager.h"
#include "flow/world/WorldMain.h"
#include "presentation/effects/WeatherEffects.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/ground/BgInside.h"
#include "world/ground/RoomShade.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"
#include "world/props/BgItem.h"

namespace {

constexpr double FirstWarning = 120, Twilight = 60;  // Both count the seconds that are left of a day or a night.
constexpr Color Night = Color::Hex(0x000000, 0.6f), NightVision = Color::Hex(0x7FAE72, 0.35f);

constexpr float LampStrength = 0.9f;
// A beam is a row of lights that widen: how far each lies from the gun, and its width as a share of the lamp's size.
// The first is for whoever carries the lamp.
constexpr std::pair<float, float> Beam[] = {{0, 0.5f}, {1.4f, 0.65f}, {3.3f, 1.1f}};
constexpr float BeamStrength = 0.8f;

const UserGameTime& Clock() { return USER::Data().GameTime; }
Wait UntilRemain(double seconds) {
  return Until([seconds] { return Clock().RemainTime <= seconds; });
}

// The first night is explained, and later ones are only announced.
std::string_view NightWarning(std::string_view first, std::string_view later) {
  const std::vector<std::string>& heard = USER::Data().MonologueList;
  return std::ranges::find(heard, first) == heard.end() ? first : later;
}

}  // namespace

bool BgManager::IsDay() const { return IsInside() ? CurMapData->Day : Clock().IsDay(); }

void BgManager::UpdateDayNight() {
  DayNightRoutine.Stop();
  DayNightRoutine = StartRoutine(DayNight_());
}

void BgManager::BeforeDayNight() {
  LightRenderer->Host().Active(!IsInside());
  if (IsInside()) {
    if (Inside) Inside->Shade->Renew(*this, Clock().IsDay());
    return;
  }
  if (IsDay()) {
    LightRenderer->Tint.a = 0;
    return;
  }
  const bool isEvent = WorldMain::IsEvent();
  LightRenderer->Tint = GameUtil::IsActiveNightVision() && !isEvent ? NightVision : Night;
  CharManager::Inst().UpdateTeamLight();
}

Routine BgManager::DayNight_() {
  const bool isDay = Clock().IsDay();
  const float dusk = isDay && Clock().RemainTime <= Twilight ? LightRenderer->Tint.a : 0;
  BeforeDayNight();
  if (isDay && Clock().RemainTime > FirstWarning) {
    co_await UntilRemain(FirstWarning);
    OnNightSpawnMsg(NightWarning("SP0003", "SP0005"));
  }
  if (Clock().RemainTime > Twilight) {
    co_await UntilRemain(Twilight);
    if (isDay) OnNightSpawnMsg(NightWarning("SP0004", "SP0006"));
  }
  if (isDay) CharManager::Inst().UpdateTeamLight();
  if (!IsInside() && Clock().RemainTime > 0) co_await FadeLight_(isDay, dusk);
}

// Each map begins bright, but a dusk that is under way goes on from there when somebody puts on a helmet.
Routine BgManager::FadeLight_(bool isDay, float dusk) {
  const Color night = GameUtil::IsActiveNightVision() ? NightVision : Night;
  const auto duration = static_cast<float>(Clock().RemainTime);
  const float from = isDay ? dusk : night.a * duration / static_cast<float>(Twilight), to = isDay ? night.a : 0;
  const float endTime = GameTimeManager::time + duration;
  while (endTime > GameTimeManager::time) {
    LightRenderer->Tint = night.Alpha(Lerp(from, to, 1 - (endTime - GameTimeManager::time) / duration));
    co_await NextFrame();
  }
  LightRenderer->Tint = night.Alpha(to);
}

// Lamps are items whose picture has the points "Light" and "Reach": the middle of what it lights, and a corner of that.
void BgManager::PlaceLights() {
  LightRenderer->Lights.clear();
  if (Inside) return Inside->Shade->Print(*this, Clock().IsDay());
  for (const BgItem* const item : BgObjs) {
    const Sprite* const picture = item->Sprite->Sprite.Get();
    const Vec2* const middle = picture ? picture->FindPoint("Light") : nullptr;
    const Vec2* const corner = middle ? picture->FindPoint("Reach") : nullptr;
    if (!corner) continue;
    const Rect area = Rect::Around(*middle / PointsPerUnit, (*corner - *middle) * (2 / PointsPerUnit));
    LightRenderer->Lights.push_back({BoundsOf(item->Trans().World(), area), LampStrength});
  }
}

void BgManager::CarryLight() {
  std::vector<Darkness::Light>& lights = LightRenderer->Carried;
  lights.clear();
  for (const auto& member : CharManager::Inst().Teams)
    if (const LightPoint* const beam = member ? member->MyLight.Get() : nullptr; beam && beam->Host().Live())
      for (const auto& [way, wide] : Beam)
        lights.push_back({Rect::Around(beam->Trans().Position() + beam->Ahead() * way, Vec2(wide, wide) * beam->Size),
                          BeamStrength});
}

void BgManager::OnNightSpawnMsg(std::string_view monologueID) const {
  if (ZONE_INFO::IsNightSpawnMsg(ZoneData)) MissionManager::Inst().ShowMonologue(monologueID);
}

void BgManager::UpdateWeather() {
  if (const Saved<UserWeather> weather = USER::Data().World.GetWeather(WeatherID()))
    WeatherEffects::Inst().Set(weather->Type, !IsInside());
}

float BgManager::GetWeatherValue(eOptionType type) const {
  if (type == eOptionType::None || !HasSpecialWeather()) return 0;
  float sum = 0;
  for (const ZoneInfo::OptionColumns& option : ZoneData->Option)
    if (option.Type == type) sum += option.Value;
  return sum;
}

OptionList BgManager::GetWeatherOptions() const {
  OptionList options;
  if (HasSpecialWeather())
    for (const ZoneInfo::OptionColumns& option : ZoneData->Option)
      OptionDataExtension::AddData(options, option.Type, option.Value);
  return options;
}

bool BgManager::HasSpecialWeather() const { return ZoneData && ZoneData->IsSPWeather && !IsInside(); }

/*
 * Carries each change between day and night through the world, and lets the squad sleep until
 * morning. OnChangeDay is the clock's callback: it updates the day count, weather, light, sounds
 * and spawns after the clock has turned. Sleep_ forces the same change behind a dark screen and
 * then restores everybody. A night spent awake starts the hunter's timer, and sleeping sends a
 * hunter that has been let loose away again.
 */
#include "combat/character/BuffManager.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Basecamp.h"
#include "combat/rules/Stats.h"
#include "combat/rules/Story.h"
#include "combat/spawning/SpawnManager.h"
#include "data/squad/CharInfo.h"
#include "data/supports/BedInfo.h"
#include "data/texts/CommonInfo.h"
#include "flow/world/GameTimeManager.h"
#include "flow/world/WorldMain.h"
#include "hud/status/UIItemGameTime.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowNPCBed.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

void OnDaybreak() {
  UserWorld& world = USER::Data().World;
  ++world.Day;
  world.AllClearWeather();
  world.UpdateWeather(BgManager::Inst().WeatherID());
}

void OnNightfall() {
  SoundManager::Inst().PlaySound("S_UI_NIGHTFALL");
  // SP0007 is used until it stands in the MonologueList, and SP0008 on every later night.
  const bool toldBefore = std::ranges::count(USER::Data().MonologueList, "SP0007") > 0;
  BgManager::Inst().OnNightSpawnMsg(toldBefore ? "SP0008" : "SP0007");
  GameUtil::CheckHelp("HELP005");
}

// Those who stay in the basecamp have slept too.
void RestEverybody() {
  for (TeamChar* const member : CharManager::Inst().Teams) {
    member->UpdateHP(true, true);
    member->RecoveryBlockPoint(1);
    member->ResetAim(0.1f);
  }
  for (UserChar& c : USER::Data().CharList)
    if (const CharInfo* const data = CHAR_INFO::Get(c.CharID); data && c.TeamSlot == 0)
      c.HP = data->Health() + GameUtil::GetValue(&c, eOptionType::Health, false);
}

}  // namespace

void WorldMain::OnChangeDay(bool force) {
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->GameTime->UpdateDay();
  const bool isDay = USER::Data().GameTime.IsDay();
  isDay ? OnDaybreak() : OnNightfall();
  // A morning reached by a skip starts no timer, so sleep spares the squad the hunter. A timer
  // that is already running isn't stopped here.
  PlayHunterTimer(isDay && !force);

  BgManager& map = BgManager::Inst();
  map.UpdateDayNight();
  map.UpdateWeather();
  CharManager::Inst().UpdateWeatherEffect();
  map.PlayAMB(false, true, isDay);
  ObjectManager::Inst().UpdateVignette();
  CharManager::Inst().UpdateTeamLight();
  CharManager::Inst().UpdateDayNight_WD(true);
  SpawnManager::Inst().UpdateNightSpawn();
  SpawnManager::Inst().UpdateHunterSpawn();
  TargetManager::Inst().UpdateTargeting();
}

void WorldMain::PlayHunterTimer(bool play) {
  if (!play) return;
  // The old timer goes first, so two never run side by side.
  HunterTimerCoroutine.Stop();
  if (!USER::Data().World.EnableHunter) HunterTimerCoroutine = StartRoutine(HunterTimer_());
}

// The hunter comes for a squad that has been out all night and doesn't go home the next day either.
Routine WorldMain::HunterTimer_() {
  // With `time` at 600 and a HunterSpawnTime of 300, the hunter is due at 900. Skipped time counts
  // too. Reaching the basecamp ends the timer for good instead of pausing it.
  const float due = GameTimeManager::time + COMMON_INFO::GetValue<float>("HunterSpawnTime");
  while (GameTimeManager::time < due) {
    if (GameUtil::IsBaseCamp()) co_return;
    co_await NextFrame();
  }
  USER::Data().World.EnableHunter = true;
  SpawnManager::Inst().UpdateHunterSpawn();
}

void WorldMain::OnPlayNightVision() {
  // The sound stays pending during loading, and EnterMap calls again once the map is ready.
  if (IsLoading) return;
  const eNightVision pending = std::exchange(PlayNightVision, eNightVision::None);
  if (pending == eNightVision::None) return;
  SoundManager::Inst().PlaySound(pending == eNightVision::On ? "S_Nightvison_on" : "S_Nightvision_off");
}

// Only the address goes into the routine, so `bed` has to outlive the wait in Sleep_.
void WorldMain::Sleep(const BedInfo& bed) { StartRoutine(Sleep_(&bed)); }

Routine WorldMain::Sleep_(const BedInfo* bed) {
  Journey sleep;
  if (!sleep.Begin(eJourney::Rest)) co_return;
  UIFade::Set(eFadeType::Out, 1);
  UIFade::SetResource({}, "UI_Sleep", 1);
  co_await RealSeconds(3);

  UIWindowManager::Close<UIWindowNPCBed>();
  // This calls OnChangeDay(true) before it returns, so the new day has begun when the buff is
  // added and everybody is healed.
  GameTimeManager::Inst().ForceTomorrow();
  BuffManager::Inst().AddBuff({}, true, bed->BuffID(), {}, bed->DeBuffDuration, bed->BuffValue[1], bed->BuffValue[2],
                              0);
  RestEverybody();
  MissionManager::Inst().RecordMissionCount(eMissionType::Sleeping);
  USER::Data().IsRevive = true;
  UIFade::Set(eFadeType::In, 1);
  co_await Until([] { return !UIFade::Playing(); });
  // The journey ends here, before its destructor would do it, so the event and the monologue below
  // find the squad free.
  sleep.End();
  OnAfterSleep();
}

void WorldMain::OnAfterSleep() {
  GameUtil::PlayEvent(eEventType::Repair_O_22);
  UserWorld& world = USER::Data().World;
  if (!world.EnableHunter) return;
  MissionManager::Inst().ShowMonologue("H0005");
  world.ResetSpawnedHunter();
}

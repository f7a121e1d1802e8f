/*
 * Runs the saved countdown and starts a supply drop when it reaches zero. PlayTimer copies what it
 * needs from the current map and makes sure there is time left, OnFrame counts it down, and
 * OnEvent either starts the drop and the next countdown or puts the event off. A postponed event
 * leaves the timer stopped until PlayTimer runs again.
 */
#include "world/finds/RandomEventManager.h"

#include "core/math/Chance.h"
#include "data/places/RandomEventInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/scene/Time.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "world/finds/Cargo.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

COMPONENT(RandomEventManager);

namespace {

void OnSuppliesLanded() {
  MissionManager::Inst().ShowMonologue(Util::RandParams("REVENT001", "REVENT002", "REVENT003"));
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->UpdatePin();
}

}  // namespace

void RandomEventManager::PlayTimer() {
  const BgManager& map = BgManager::Inst();
  // This has to be compared before the stored id is overwritten below.
  const bool mapChanged = map.CurMapID != preZoneDataID_;
  zoneData_ = map.ZoneData;
  preZoneDataID_ = map.CurMapID;
  isInside_ = map.IsInside();
  isPause_ = false;

  isUpdate_ = zoneData_ && zoneData_->ActiveREventTime;
  // Returning here leaves Wait set, so a postponed event is still remembered when the squad
  // reaches a zone with a timer.
  if (!isUpdate_) return;
  // What is nearly due, or overdue, comes soon after the squad has arrived.
  if (std::exchange(USER::REvent().Wait, false) || mapChanged)
    CalRemainTime(1, 0.5f, 1);
  else
    CalRemainTime(0, 5, (1 - 0.5f * PlayData::SquadInst().FindSupplies) * 30);
}

void RandomEventManager::CompleteEvent() {
  // At least a minute is left after this, so PlayTimer keeps the value instead of drawing its own.
  CalRemainTime(1, 1.5f, 3);
  PlayTimer();
}

bool RandomEventManager::CalRemainTime(float check, float min, float max) {
  constexpr float minute = 60;
  float& remain = USER::REvent().RemainTime;
  // RemainTime is in seconds. With a check of 1, 50 seconds are replaced by a new draw and 90 are
  // kept.
  if (remain > check * minute) return false;
  remain = Random::Range(min, max) * minute;
  return true;
}

void RandomEventManager::OnFrame() {
  if (!isUpdate_ || isPause_) return;
  float& remain = USER::REvent().RemainTime;
  if (remain <= 0) return;
  remain = std::max(remain - Time::Delta(), 0.f);
  if (remain > 0) return;
  // Cleared before OnEvent, because PlayTimer may switch it on again in there.
  isUpdate_ = false;
  OnEvent();
}

void RandomEventManager::OnEvent() {
  if (!zoneData_->ActiveREvent || isInside_ || BgManager::Inst().IsInProgressREvent()) {
    USER::REvent().Wait = true;
    return;
  }
  // An event that is missing or of another type brings nothing but a new countdown.
  const auto event = RANDOM_EVENT_INFO::GetData(zoneData_->RandomEventID());
  if (event && event->EventType == eREvent::Supplies) OnEventSupplies(event->Value);
  PlayTimer();
}

// The crate is in the save at once, so it lies there even if the squad leaves before the aircraft has come.
void RandomEventManager::OnEventSupplies(std::string_view gatheringObjID) {
  const Vec3 pos = BgManager::Inst().GetRandTilePos();
  const auto record = USER::Data().World.AddSpawnSupplies(BgManager::Inst().CurMapID, pos, gatheringObjID);
  Cargo::Create(pos, [record] {
    BgManager& map = BgManager::Inst();
    // The squad may have changed maps during the flight, so the crate is shown only if its own map
    // is the current one.
    if (map.CurMapID == record->MapID) map.AddSupplies(record, true, OnSuppliesLanded);
  });
}

/*
 * Moves the squad from one map to another. Both MoveMap overloads start Travel_, which secures a
 * journey and awaits MoveMap_; that clears the old map, builds the new one and lets Move_ place
 * the squad. Where it arrives is passed along as a function, because a gate of the new map can't
 * be looked up until that map is built. The squad's updates are off from OnBeforeMoveMap until the
 * end of Move_.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/registry/CharManager.h"
#include "combat/spawning/SpawnManager.h"
#include "core/object/LoadResource.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/start/UIWindowLoadingMain.h"
#include "flow/world/WorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/finds/RandomEventManager.h"
#include "world/fog/FogManager.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"

void WorldMain::MoveMap(std::string_view zoneDataID, std::string_view beforeMapID, Vec3 dir) {
  // The ID is copied into the lambda, which runs long after the caller's view may have gone.
  const auto atGateBack = [from = std::string(beforeMapID), dir] {
    const Gate* const gate = BgManager::Inst().FindGate(from);
    // Half of dir is added to the link: a dir of (2, 0) puts the squad one unit to its right.
    return gate ? gate->LinkPos() + dir / 2 : Vec3();
  };
  StartRoutine(Travel_(std::string(zoneDataID), std::string(beforeMapID), false, atGateBack));
}

void WorldMain::MoveMap(std::string_view zoneDataID, Vec3 pos, bool forceLoading) {
  StartRoutine(Travel_(std::string(zoneDataID), BgManager::Inst().CurMapID, forceLoading, [pos] { return pos; }));
}

Routine WorldMain::Travel_(std::string zoneDataID, std::string beforeMapID, bool forceLoading, Arrival arrival) {
  Journey move;
  // The map is checked first, so an unknown zone doesn't begin a journey.
  if (!MapData::Load(zoneDataID) || !move.Begin(eJourney::Move)) co_return;
  co_await MoveMap_(std::move(zoneDataID), std::move(beforeMapID), forceLoading, std::move(arrival));
}

Routine WorldMain::MoveMap_(std::string zoneDataID, std::string beforeMapID, bool forceLoading, Arrival arrival) {
  const auto data = MapData::Load(zoneDataID);
  if (!data) co_return;
  const bool enterZone = ZONE_INFO::GetByDataID(zoneDataID) && ZONE_INFO::GetByDataID(beforeMapID);
  OnBeforeMoveMap(*data);

  // A room is small enough to be built within one frame.
  if (data->Inside && !forceLoading) {
    Util::ClearMemory();
    BgManager::Inst().LoadMap(data);
  } else {
    UIWindowLoadingMain::Play();
    co_await ClearMemory_();
    co_await BgManager::Inst().LoadMap_(data);
  }
  co_await Move_(std::move(zoneDataID), arrival(), enterZone);
}

void WorldMain::OnBeforeMoveMap(const MapData& data) {
  // Saves while the old map is still whole, before the clearing below.
  USER::SAVE(true);
  IsFIrstEnterOnDay = USER::Data().World.EnterZone(data.ID);
  IsLoading = true;
  RandomEventManager::Inst().PauseTimer();
  ClearObj();
  CharManager::Inst().SetTeamUpdate(false);
  InitChallenge(data.ID);
}

void WorldMain::ClearObj() {
  CharManager::ClearAllEnemys();
  SpawnManager::ResetMobCount();
  BgManager::ClearObj();
  ObjectManager::ClearObj();
}

Routine WorldMain::Move_(std::string zoneDataID, Vec3 pos, bool enterZone) {
  CharManager& chars = CharManager::Inst();
  // The bounds come before the squad, or it would be moved under the limits of the old map.
  SetMapBounds();
  chars.MoveTeams(pos, false);
  chars.CheckDrone();
  USER::Data().World.SetMap(MAP_ZONE_POS_INFO::GetMapID(BgManager::Inst().ZoneID()), zoneDataID, pos);
  MinimapCamera::UpdateMinMax();
  // A scene that the journey has cut short may have left the camera with somebody else.
  CameraFollow::Inst().SetPlayer(&chars.Leader->Trans(), true);
  MinimapCamera::ForceUpdate();
  FogManager::Inst().Load(BgManager::RECT(), zoneDataID);
  co_await EndOfFrame();

  chars.RefreshBuff();
  // This second save holds the map and position that SetMap has just noted.
  USER::SAVE(true);
  chars.SetTeamUpdate(true);
  UIWindowLoadingMain::Stop();
  EnterMap(enterZone);
}

// Call it once the new map is loaded, as all three areas are read from BgManager.
void WorldMain::SetMapBounds() {
  BaseChar::SetMoveRect(BgManager::RECT_MOVE());
  Projectile::SetArea(BgManager::RECT());
  CameraFollow::Inst().UpdateMinMax(BgManager::RECT_CAM());
}

/*
 * Sets up a door from its map entry and save record, and on opening lets out what the table
 * decides. Set and Open both go through the virtual SetOpen, where the subclasses change the
 * pictures. Open shows and records the door, asks for the outcome once, and passes it to the
 * helper for its type.
 */
#include "world/doors/Door.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/spawning/SpawnManager.h"
#include "core/math/Chance.h"
#include "data/monsters/MonsterInfo.h"
#include "data/places/DoorInfo.h"
#include "engine/physics/Trigger.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

constexpr float BetweenMonsters = 0.2f, BeforeItems = 0.5f;  // seconds
constexpr float Cone = 150, Nearest = 0.1f, Farthest = 0.5f;

}  // namespace

// The order matters: SetOpen is virtual and Door_Front reads InsideData in it, so that pointer
// must be stored first. Only the address is kept, so insideData has to outlive its use here.
// Without a user record the door starts closed.
void Door::Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData) {
  Init();
  RawData = entry;
  UserData = std::move(userData);
  InsideData = &insideData;
  Data = DOOR_INFO::Get(entry.ID);
  SetOpen(UserData && UserData->IsOpen());
  SetPos(Place::Read(entry.Pos));
}

// Changes only the state and look, never the save. With its trigger off, an open door can't be set
// off by the leader again.
void Door::SetOpen(bool open) {
  IsOpen = open;
  Col->Enabled(!open);
  Link->Active(!open);
}

// The door is recorded first, because a mission that its survivor completes may save the game.
void Door::Open() {
  SetOpen(true);
  SoundManager::Inst().PlaySound("S_HOUSE_DOOR", Point->Position());
  USER::Data().World.OpenDoor(BgManager::Inst().CurMapID, Key());
  const DoorOpenData outcome = DOOR_INFO::Open(Data).value_or(DoorOpenData());
  if (outcome.Type == eDoorOpenType::Survivor) LetOutSurvivor(outcome.Index);
  if (outcome.Type == eDoorOpenType::Monster) LetOutMonsters(outcome.Index);
  if (outcome.Type == eDoorOpenType::Item)
    ObjectManager::Inst().Drop(Point->Position(), DOOR_INFO::GetRewardItems(Data), BeforeItems);
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->DelIcon(*this);
}

void Door::LetOutSurvivor(int index) const {
  const std::string mobID = DOOR_INFO::GetSurvivor(*Data, index);
  SpawnManager::Inst().SpawnRealtimeMob(mobID, MONSTER_INFO::GetLv(mobID), GetRandPos(), true, eSpawnEffectType::Fade);
  MissionManager::Inst().RecordMissionCount(eMissionType::Survivor);
}

void Door::LetOutMonsters(int index) const {
  float delay = 0;
  for (const auto& [mobID, count] : DOOR_INFO::GetMonsterGroup(*Data, index)) {
    const MonsterInfo* const row = MONSTER_INFO::Get(mobID);
    // The delay runs on from group to group: groups of 2 and 3 come at 0, 0.2, 0.4, 0.6 and 0.8
    // seconds. A group whose monster has no row is skipped and adds no delay.
    for (int i = 0; row && i < count; ++i, delay += BetweenMonsters)
      SpawnManager::Inst().SpawnDelayMob(mobID, MONSTER_INFO::GetLv(row), GetRandPos(), true, delay,
                                         eSpawnEffectType::WARNING);
  }
}

// A door that waits in the pool must not keep the room's pictures loaded.
void Door::Remove() {
  // Sprites below Link keep their pictures, as SetOpen only switches Link on and off.
  for (SpriteRenderer* const sprite : Host().GetAllBelow<SpriteRenderer>())
    if (!sprite->Host().IsBelow(*Link)) SpriteCollectionExtension::Reset(sprite);
  BaseObject::Remove();
}

Vec2 Door::GetOutDir() const {
  switch (Type()) {
    case eMapDoorType::Top:
      return {0, -1};
    case eMapDoorType::Left:
      return {1, 0};
    case eMapDoorType::Right:
      return {-1, 0};
    case eMapDoorType::Bottom:
      return {0, 1};
  }
  return {};
}

// Draws a new point on each call, 0.1 to 0.5 away from the door's front and spread around
// GetOutDir, so a group doesn't come out on one spot.
Vec3 Door::GetRandPos() const {
  const Vec3 front = Util::AdjustPos(Point->Position(), BaseChar::MoveRect, true);
  const float length = Random::Range(Nearest, Farthest);
  return BgManager::Inst().GetValidPoint(front + Util::RandConePos(GetOutDir(), Cone, length));
}

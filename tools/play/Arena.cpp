/*
 * Strips a real zone down to bare ground and places foes and walls on it. `Enter` has to come
 * first, because the other functions act on the map, the spawner and the squad of a running world.
 * Places given to `AddFoe` and `AddWall` are added to `Middle`, where `Enter` puts the squad down.
 */
#include "tools/play/Arena.h"

#include <stdexcept>

#include "combat/character/PlayFireData.h"
#include "combat/registry/CharManager.h"
#include "combat/spawning/SpawnManager.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "save/combat/FireData.h"
#include "tools/play/Script.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

void Arena::Enter(Play& play) {
  // This runs at the title, where a `WorldStep` would throw.
  Script(play).Run("taught");
  play.Enter("Zone_X10Y15", Middle);
  CharManager::ClearAllEnemys();
  Object& map = *BgManager::Node();
  for (const char* const node : {"Node_Object", "Node_Building", "Node_GatheringObj", "Node_Trigger", "Node_Fog"})
    map.Find(node)->Active(false);
  for (Obstacle* const obstacle : map.GetAllBelow<Obstacle>()) obstacle->Enabled(false);
  // The grid is scanned after the obstacles are off; otherwise paths would still bend round them.
  PathGrid::Now()->Scan();
}

// An offset of (3, 0) spawns at (-18, -1.5). An unknown ID and a spawn that yields no `EnemyChar`
// both end in the same exception.
EnemyChar& Arena::AddFoe(std::string_view monsterID, Vec2 at, bool awake) {
  const MonsterInfo* const row = MONSTER_INFO::Get(monsterID);
  auto* const foe = dynamic_cast<EnemyChar*>(
      row ? SpawnManager::Inst().SpawnRealtimeMob(monsterID, row->Lv(), Middle + at, true, eSpawnEffectType::None)
          : nullptr);
  if (!foe) throw std::runtime_error("there is no foe " + std::string(monsterID));
  if (!awake) {
    // It is in a fight, and so doesn't wander; and it waits for ever, and so decides nothing.
    foe->StartBattle(CharManager::LeaderInst());
    foe->PlayDelay(Infinity, true);
  }
  return *foe;
}

Object& Arena::AddWall(const Rect& area) {
  Object& wall = Object::Create("Wall", BgManager::Node());
  wall.Layer(Layers::Find("Background"));
  wall.Position(Middle + area.Center());
  // The object already stands at the centre of the area, so the box has no offset of its own.
  wall.Add<Obstacle>().Box({}, area.Size());
  SpriteRenderer& picture = wall.Add<SpriteRenderer>();
  SpriteRef::FromText("Effects/sheet", picture.Sprite);
  picture.Size = area.Size();
  picture.Pivot = {0.5f, 0.5f};
  picture.Tint = Color::Hex(0x343A47);
  // Walkers learn of the wall only through a scan made once its box is in place.
  PathGrid::Now()->Scan();
  return wall;
}

TeamChar& Arena::Member(std::string_view charID) {
  TeamChar* const member = CharManager::Inst().GetTeamChar(charID);
  if (!member) throw std::runtime_error("the squad has no member " + std::string(charID));
  return *member;
}

/*
 * Puts the monsters of a map record on the ground and ties them to their saved state. Load_Mob
 * finds the saved record of each one, the first SpawnMob decides from it whether the monster is
 * new, alive or broken, and the second creates the character. GetMonsterSpawnPos is asked only for
 * a new one; the others return to the position in their record.
 */
#include <map>

#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "combat/spawning/SpawnManager.h"
#include "core/math/Chance.h"
#include "core/text/Cells.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "presentation/camera/CameraUtil.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"

namespace {

constexpr int MostRefinements = 8;  // Where the view leaves little room, no cell may ever be free.

// Cuts a long area into nearly square cells: 30 by 10 gives 3 cells along the width and 1 along
// the height. A side of 0 yields 1 and is not divided by.
int CellsAlong(float side, float other) { return other > 0 && side > other ? RoundToInt(side / other) : 1; }

std::vector<Rect> NotWhollyIn(const Rect& view, std::vector<Rect> cells) {
  std::erase_if(cells, [&](const Rect& cell) { return Extension::Include(view, cell); });
  return cells;
}

int EnemiesIn(const Rect& cell) { return CharManager::Inst().GetEnemyCount(cell); }

}  // namespace

void BgManager::Load_Mob(const MapData& data) {
  UserWorld& world = USER::Data().World;
  world.CleanUpMob(data.ID, false);
  std::map<std::string_view, bool> inProgress;
  for (const ZoneMobSpawnData& entry : data.SpawnMobs) {
    if (entry.UseWMission()) {
      // Several entries can name the same mission, which is asked about only once. An entry is
      // skipped while its mission is in progress.
      const auto [mission, isNew] = inProgress.try_emplace(entry.WMissionID);
      if (isNew) mission->second = WORLD_MISSION_A_INFO::IsProgress(entry.WMissionID);
      if (mission->second) continue;
    }
    // `kind` and `k` are part of what finds the saved record. Objs with Num 2 and 1 ask for (0,
    // 0), (0, 1) and (1, 0), so reordering them would assign records to other monsters.
    for (int kind = 0; const ZoneMobSpawnData::Obj& obj : entry.Objs) {
      for (int k = 0; k < obj.Num; ++k)
        SpawnMob(world.GetMob(data.ID, entry.Key, kind, k, obj.ID, {}, entry.Respawn), entry.SpawnRect(), true);
      ++kind;
    }
  }
}

void BgManager::SpawnMob(const Saved<UserSpawnMob>& data, const Rect& spawnRect, bool checkNew) {
  if (!data) return;
  if (data->New && checkNew) {
    // Cleared along with storing the position, so the next visit takes the branch for the living
    // and does not roll a new place.
    data->New = false;
    data->Pos = Extension::ToData(GetMonsterSpawnPos(spawnRect), 2, true);
    SpawnMob(data->MobID, data->GetPos(), data);
  } else if (data->IsLive()) {
    const int savedHP = data->HP;  // A monster that is bound to its record writes its own health there.
    if (BaseChar* const mob = SpawnMob(data->MobID, data->GetPos(), data)) mob->ChangeHP(savedHP, true);
  } else if (data->IsBroken()) {
    if (BaseChar* const mob = SpawnMob(data->MobID, data->GetPos(), data)) mob->OnBroken();
  }
}

BaseChar* BgManager::SpawnMob(std::string_view mobID, Vec2 pos, const Saved<UserSpawnMob>& data) {
  BaseChar* const mob =
      SpawnManager::Inst().SpawnMob(mobID, MONSTER_INFO::GetLv(mobID), pos, true, eSpawnEffectType::None);
  // Only an EnemyChar is bound to the record. A failed spawn passes through as null, which the
  // callers check.
  if (auto* const enemy = dynamic_cast<EnemyChar*>(mob)) enemy->SetUserData(data);
  return mob;
}

// It takes the least crowded cell outside the view, and looks for a quarter of it in which nobody stands yet.
Vec3 BgManager::GetMonsterSpawnPos(const Rect& spawnRect) const {
  const Rect view = CameraUtil::MainRect();
  if (Extension::Include(view, spawnRect)) return Util::RandPos(spawnRect.Min(), spawnRect.Max());

  Rect target = spawnRect;
  std::vector<Rect> outside =
      NotWhollyIn(view, GameUtil::DivideRect(spawnRect, CellsAlong(spawnRect.width, spawnRect.height),
                                             CellsAlong(spawnRect.height, spawnRect.width)));
  for (int round = 0; round < MostRefinements; ++round) {
    // With fewer than two cells to choose from, the target stays as it is.
    if (outside.size() >= 2) target = *std::ranges::min_element(outside, {}, EnemiesIn);
    outside = NotWhollyIn(view, GameUtil::DivideRect(target, 2, 2));
    std::vector<Rect> free = outside;
    // The count serves as a condition here: any number but 0 removes the cell.
    std::erase_if(free, EnemiesIn);
    if (!free.empty()) return GetRandPos(Util::Rand(free), view);
  }
  // No empty quarter was found, so a crowded one outside the view has to do.
  return GetRandPos(outside.empty() ? spawnRect : Util::Rand(outside), view);
}

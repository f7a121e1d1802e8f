/*
 * Puts monsters on the map, plays their appearance and takes them away again. SpawnRealtimeMob
 * works from a record in the save and ties the monster to it, while SpawnMob only creates the
 * character, counts it and starts the routine for its entrance. Routines run on over many frames,
 * so after a wait they have to ask again whether the monster or the map is still there before they
 * touch it.
 */
#include "combat/spawning/SpawnManager.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Surroundings.h"
#include "core/math/Chance.h"
#include "engine/scene/ComponentClass.h"
#include "flow/world/WorldMain.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/effects/PlayEffect.h"
#include "save/facade/USER.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"

COMPONENT(SpawnManager);

namespace {

constexpr float SlowFade = 2, QuickFade = 0.5f;
constexpr float WarningTime = 1.5f;

Routine RiseOrFade(LifeRef<EnemyChar> e) {
  // Without a spawn clip there is nothing to play or to wait for, so the monster fades in instead.
  if (!e->HasAnimClip(eAnimClipType::Spawn)) co_return e->Fade(0, 1, SlowFade);
  e->PlayOnce(eAnimClipType::Spawn, e->AnimTrackPlay2(), 0.1f);
  co_await Seconds(e->GetClipLength(eAnimClipType::Spawn));
}

Routine AppearAfterWarning(LifeRef<EnemyChar> e) {
  // This can run long after it was made, when a fade ends, so it tests the reference itself.
  const auto showPlate = [e] {
    if (e) e->SetActiveDialog(true);
  };
  // The monster already exists during the warning, so both it and its plate are hidden until the
  // time is up.
  e->Alpha(0);
  e->SetActiveDialog(false);
  PlayEffect::Create("WARNING1", WarningTime, e->Trans().Position(), 1);
  co_await Seconds(WarningTime);
  if (!e) co_return;
  // The plate is handed to the fade as its callback, while the clip's path below waits and shows
  // it itself.
  if (!e->HasAnimClip(eAnimClipType::Spawn)) co_return e->Fade(0, 1, QuickFade, showPlate);

  e->PlayOnce(eAnimClipType::Spawn, e->AnimTrackPlay2(), 0);
  co_await EndOfFrame();  // It is shown only once it has taken the clip's first pose.
  if (!e) co_return;
  e->Alpha(1);
  co_await Seconds(e->GetClipLength(eAnimClipType::Spawn));
  showPlate();
}

}  // namespace

bool SpawnManager::IsStillOn(std::string_view mapID) {
  // The same map id isn't enough: while WorldMain is loading, a late monster must not be spawned
  // either.
  return BgManager::Inst().CurMapID == mapID && !(WorldMain::IsValid() && WorldMain::Inst().IsLoading);
}

// Behind a thicket or a row of houses a monster could not attack, and nobody could get at it.
Saved<UserSpawnMob> SpawnManager::Record(std::string_view mobID, Vec3 pos) {
  return USER::Data().World.AddRealtimeMob(BgManager::Inst().CurMapID, mobID, GameUtil::WithinReach(pos));
}

BaseChar* SpawnManager::SpawnRealtimeMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate,
                                         eSpawnEffectType effect) {
  return SpawnRealtimeMob(Record(mobID, pos), level, isUpdate, effect);
}

BaseChar* SpawnManager::SpawnRealtimeMob(const Saved<UserSpawnMob>& record, int level, bool isUpdate,
                                         eSpawnEffectType effect) {
  // The position comes from the record and not from the caller, as Record may have moved it.
  // Monster and save thus agree on the place.
  BaseChar* const mob = SpawnMob(record->MobID, level, record->GetPos(), isUpdate, effect);
  auto* const enemy = dynamic_cast<EnemyChar*>(mob);
  // Anything but an EnemyChar, null included, goes back without a record or an icon.
  if (!enemy) return mob;
  enemy->SetUserData(record);
  UIItemMinimap* const minimap = UIItemMinimap::Inst();
  // SpawnMob has already called UpdateMapIcon, so an icon may be there, and the test prevents a
  // second one.
  if (minimap && !GameUtil::HasMapIcon(enemy) && CharManager::Inst().CheckMapIconMonster(enemy))
    minimap->AddIcon(*enemy);
  return enemy;
}

BaseChar* SpawnManager::SpawnMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate, eSpawnEffectType effect) {
  BaseChar* const mob = GameUtil::CreateMob(mobID, level, pos, isUpdate);
  if (auto* const enemy = dynamic_cast<EnemyChar*>(mob)) {
    // The count covers enemies only. Other characters and a failed creation leave it alone.
    ++SpawnedMobCount;
    enemy->UpdateMapIcon();
    StartRoutine(PlaySpawn_(enemy, effect));
  }
  return mob;
}

Routine SpawnManager::PlaySpawn_(LifeRef<EnemyChar> e, eSpawnEffectType effect) {
  // The monster is held back while it appears. For the effects that are awaited this lasts until
  // their routine ends, but the plain Fade isn't awaited, so the flags below are reset at once and
  // the monster acts while it fades in.
  e->IsUpdate = false;
  e->IsSpawning = true;
  if (effect == eSpawnEffectType::Fade) e->Fade(0, 1, SlowFade);
  if (effect == eSpawnEffectType::CharAnim) co_await RiseOrFade(e);
  if (effect == eSpawnEffectType::WARNING) co_await AppearAfterWarning(e);
  if (!e) co_return;  // The map was cleared meanwhile.
  e->IsUpdate = true;
  e->IsSpawning = false;
}

void SpawnManager::SpawnDelayMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate, float delay,
                                 eSpawnEffectType effect) {
  // The id becomes a string here, because the caller's view may be gone when the delay is over.
  StartRoutine(SpawnDelayMob_(std::string(mobID), level, pos, isUpdate, delay, effect));
}

Routine SpawnManager::SpawnDelayMob_(std::string mobID, int level, Vec3 pos, bool isUpdate, float delay,
                                     eSpawnEffectType effect) {
  // The map is noted before the wait and compared after it. A monster ordered for one map
  // therefore doesn't turn up on the next.
  const std::string mapID = BgManager::Inst().CurMapID;
  if (delay > 0) co_await Seconds(delay);
  if (IsStillOn(mapID)) SpawnRealtimeMob(mobID, level, pos, isUpdate, effect);
}

void SpawnManager::DespawnMob(BaseChar* c, float delay) {
  CharManager::DeleteChar(c, delay);
  --SpawnedMobCount;
}

void SpawnManager::ResetMobCount() {
  // It can be called without a manager, and then there is nothing to reset.
  if (!IsValid()) return;
  Inst().SpawnedMobCount = 0;
  Inst().HunterLanding.Stop();
}

Vec3 SpawnManager::GetRandPos(const Rect& area, const Rect& ignore) {
  ClipRectList = GameUtil::StripsBeside(area, ignore);
  // When `ignore` leaves no strip of the area, the whole area is used, so the caller gets a
  // position in any case.
  const Rect chosen = ClipRectList.empty() ? area : Util::Rand(ClipRectList);
  return Util::RandPos(chosen.Min(), chosen.Max());
}

#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "combat/spawning/SpawnManager.h"
#include "core/Hooks.h"
#include "core/math/Chance.h"
#include "core/view/Cameras.h"
#include "data/monsters/MonsterInfo.h"
#include "data/monsters/NightSpawnInfo.h"
#include "data/zones/ZoneInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "units/enemy/EnemyChar.h"
#include "units/support/Droppod.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

constexpr float BeyondView = 1.5f;  // The night's monsters appear on a circle this many views wide.
constexpr float HunterDelay = 10, HunterWarningTime = 3;
constexpr float HunterNearest = 4, HunterFarthest = 6;
constexpr int FirstHunters = 2;  // Until this many zones have had one, the squad still needs to be told what it is.
constexpr float FirstHunterSpeech = 7;

// Answers the zone's row while the squad is out of doors.
const ZoneInfo* OpenZone() { return BgManager::Inst().IsInside() ? nullptr : BgManager::Inst().ZoneData; }

void WarnOfHunter(Vec3 pos) {
  MissionManager::Inst().ShowMonologue("H0001");
  SoundManager::Inst().PlaySound("S_Hunter_Spawn_1", pos);
  PlayEffect::Create("WARNING1", HunterWarningTime, pos, 1);
}

void AnnounceHunter() {
  if (USER::Data().World.GetSpawnedHunterCount() < FirstHunters)
    MissionManager::Inst().ShowMonologue("H0002", FirstHunterSpeech, true);
  else
    MissionManager::Inst().ShowMonologue("H0003");
}

}  // namespace

int SpawnManager::GetNightSpawnCount() {
  return static_cast<int>(USER::Data().World.GetNightSpawnMobs(BgManager::Inst().CurMapID).size());
}

void SpawnManager::UpdateNightSpawn() {
  NightSpawnLoop.Stop();
  const ZoneInfo* const zone = OpenZone();
  if (!USER::Data().GameTime.IsNight() || !zone || !NIGHT_SPAWN_INFO::Valid(zone->NightSpawnID())) return;
  NightSpawnOrder = 1;
  CharManager::Inst().UpdateNightSpawned_WD();
  NightSpawnLoop =
      StartRoutine(StartNightSpawn_(zone->NightSpawnID(), zone->NightSpawnMax(), zone->NightSpawnFrequency));
}

Routine SpawnManager::StartNightSpawn_(std::string spawnID, int max, float frequency) {
  const std::string mapID = BgManager::Inst().CurMapID;
  while (USER::Data().GameTime.IsNight()) {
    if (GetNightSpawnCount() < max && IsStillOn(mapID)) SpawnNightMob(spawnID);
    co_await Seconds(frequency);
  }
}

void SpawnManager::SpawnNightMob(std::string_view spawnID) {
  const Bounds view = Util::GetCameraBounds(Hooks::MainCamera(), BeyondView, BeyondView);
  const Vec3 pos = GameUtil::AdjustPos(view.Center + Util::RandCirclePos(view.Size.x / 2), BaseChar::SpawnRect);
  const MonsterInfo* const data = MONSTER_INFO::Get(NIGHT_SPAWN_INFO::Rand(spawnID, NightSpawnOrder));
  if (!data) return;
  auto* const enemy = dynamic_cast<EnemyChar*>(
      SpawnRealtimeMob(data->MonsterID(), MONSTER_INFO::GetLv(data), pos, true, eSpawnEffectType::CharAnim));
  if (!enemy) return;
  enemy->StartBattle(CharManager::Inst().GetNearTeamChar(enemy->Trans().Position()));
  enemy->UserData->IsNight = true;
}

void SpawnManager::UpdateHunterSpawn() {
  const UserWorld& world = USER::Data().World;
  // Once he has been announced he lands, though night may fall or end meanwhile.
  if (HunterLanding.Running() && world.HasSpawnedHunter(BgManager::Inst().CurMapID)) return;
  HunterLanding.Stop();
  const ZoneInfo* const zone = OpenZone();
  if (!world.EnableHunter || !zone || !zone->HunterSpawn || !MONSTER_INFO::Valid(zone->HunterID())) return;
  if (!world.HasSpawnedHunter(BgManager::Inst().CurMapID))
    HunterLanding = StartRoutine(StartNightHunterSpawn_(zone->HunterID(), HunterDelay));
}

Routine SpawnManager::StartNightHunterSpawn_(std::string hunterID, float delay) {
  co_await Seconds(delay);

  // From here on the hunter is in the save: whoever runs from the warning finds it there when he comes back.
  const Vec3 near = CharManager::LeaderPos() + Util::RandCirclePos(Random::Range(HunterNearest, HunterFarthest));
  const Saved<UserSpawnMob> record = Record(hunterID, GameUtil::AdjustPos(near, BaseChar::SpawnRect));
  const Vec3 pos = record->GetPos();
  record->HP = MONSTER_INFO::Get(hunterID)->Health();
  USER::Data().World.AddSpawnHunter(BgManager::Inst().CurMapID);
  WarnOfHunter(pos);
  co_await Seconds(HunterWarningTime);

  // The pod's routines are its own, so that they end with it when the map is cleared.
  const LifeRef<Droppod> pod = Droppod::Create(pos);
  if (pod) co_await pod->StartRoutine(pod->Drop());
  AnnounceHunter();
  SpawnRealtimeMob(record, MONSTER_INFO::GetLv(hunterID), true, eSpawnEffectType::None);
  if (pod) co_await pod->StartRoutine(pod->Open());
}

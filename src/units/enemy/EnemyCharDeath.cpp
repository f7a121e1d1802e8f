/*
 * Settles what follows a monster's death and clears away what still refers to it. OnDie plays the
 * death effect, runs SettleDeath for missions, a last shot and rewards, then fades the body and
 * has SpawnManager despawn it after the same delay. Credit depends on the DamagedByPC tally and
 * not on who struck last, so a monster that blows itself up after being hurt by the player still
 * pays. Remove gives up the boss music, the leader's aim and the map icon before the base class
 * does its part.
 */
#include <cmath>

#include "combat/objects/ObjMinimapIcon.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Progress.h"
#include "combat/spawning/SpawnManager.h"
#include "core/math/Chance.h"
#include "core/view/Skeletons.h"
#include "core/view/Tweens.h"
#include "data/monsters/MonsterInfo.h"
#include "flow/world/WorldMain.h"
#include "hud/minimap/UIItemMinimap.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "units/MonsterBody.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

// No value means that the kind has no goal of its own; the kill can still count for its camp.
std::optional<eGoalType> GoalOfKind(std::string_view missionCheckID) {
  if (missionCheckID == "M20001") return eGoalType::KIll_WilderPit;
  if (missionCheckID == "M80001") return eGoalType::KIll_OlymposHunter;
  return std::nullopt;
}

std::optional<eGoalType> GoalOfCamp(eMonsterCamp camp) {
  switch (camp) {
    case eMonsterCamp::Wilder:
      return eGoalType::Kill_Wilder;
    case eMonsterCamp::Scavenger:
      return eGoalType::KIll_Scavenger;
    case eMonsterCamp::APEX:
      return eGoalType::KIll_APEX;
    case eMonsterCamp::TL:
      return eGoalType::KIll_TL;
    default:
      return std::nullopt;
  }
}

// An empty goal is passed over here, so callers can hand in a lookup's result unchecked.
void CountGoal(std::optional<eGoalType> goal) {
  if (goal) USER::RecordGoalCount(*goal, 1, true);
}

// At the end of a death the body falls to dust, which takes the shadow along. Whoever leaves no dust fades together
// with his shadow. Only a crash is over sooner, and ends in a blast.
void FadeAway(EnemyChar& dead, float delay) {
  constexpr float time = 0.4f, shortestDeath = 0.8f;
  // The limit also keeps the start of the fade, delay - time, at 0.4 seconds or later.
  if (delay < shortestDeath || !dead.Anim) return;
  // The fade is timed to finish with the delay: for a delay of 2 seconds it starts at 1.6 and
  // takes 0.4.
  if (Extension::GetSlotIndex(dead.Anim->Data().get(), "Dust") < 0)
    Tween::Play(&dead, dead.Alpha(), 0.f, time, [](EnemyChar& c, float alpha) { c.Alpha(alpha); }).Delay(delay - time);
  else if (dead.MyShadow)
    Extension::DOFade(dead.MyShadow->Sprite, dead.MyShadow->Sprite->Tint.a, 0, time).Delay(delay - time);
}

}  // namespace

void EnemyChar::OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) {
  PlayDieEffect();
  if (UserData) UserData->OnDie();
  SettleDeath(attacker, hitType, grenade);
  if (IsBossKind())
    MissionManager::Inst().ShowMonologue(Util::RandParams("BOSS101", "BOSS102", "BOSS103"), BossLineTime, false,
                                         {GetName()});
  FadeAway(*this, delay);
  SpawnManager::Inst().DespawnMob(this, delay);
}

void EnemyChar::SettleDeath(BaseObject* attacker, eHitType hitType, bool grenade) {
  // The base class gets no delay, because OnDie passes the real one to DespawnMob.
  BaseChar::OnDie(attacker, hitType, grenade, 0);
  // Steps still queued are dropped, so that the dead monster doesn't go on with its attack.
  PlayFireDatas.clear();
  DieMission();
  DieFire();
  DieReward();
}

void EnemyChar::SelfDestruct() {
  // The check for life keeps a death from being settled twice. With no delay, FadeAway does
  // nothing.
  if (IsLive()) OnDie(nullptr, eHitType::BodyT, false, 0);
}

void EnemyChar::PlayDieEffect() { PlayMonsterDeath(*this, *MonsterData); }

void EnemyChar::DieMission() {
  MissionManager& missions = MissionManager::Inst();
  const std::string kind = MonsterData->MissionCheckID();
  // One who never comes back counts whoever has killed him, or his mission could never be done.
  const bool isGoneForGood = UserData && UserData->MobSpawnType == eMobSpawnType::Once;
  if (!kind.empty() && (DamagedByPC > 0 || isGoneForGood)) missions.RecordMissionCount(eMissionType::Kill, kind, 1);
  // From here on the player's side must have done some damage, even for a monster that spawns
  // once.
  if (DamagedByPC <= 0) return;
  CountGoal(GoalOfKind(kind));
  missions.RecordMissionCount(eMissionType::TypeKill, NameOf(MonsterData->MonsterCamp), 1);
  // One kill can count for several goals: a RealElite of the Wilder camp with the kind M20001
  // counts for KIll_WilderPit, Kill_Wilder and Kill_Elite.
  CountGoal(GoalOfCamp(MonsterData->MonsterCamp));
  if (MonsterType() == eMonsterType::RealElite) CountGoal(eGoalType::Kill_Elite);
}

void EnemyChar::DieFire() {
  // The shot is optional, so both a null pointer and an invalid weapon are passed over.
  if (DieFireData && DieFireData->Valid())
    ObjectManager::Inst().PlayFireAll(this, eAnimClipType::None, DieFireData, 0, false);
}

void EnemyChar::DieReward() {
  if (!UserData || !UserData->Reward || DamagedByPC <= 0) return;
  GameUtil::AddExp(GetExp());
  GameUtil::AddMasteryExp(MonsterData->MasteryExp());
  // Experience has been given by now, so challenge mode withholds just the drop.
  if (WorldMain::IsValid() && WorldMain::Inst().IsChallengeMode()) return;
  ObjectManager::Inst().Drop(DropPos(), MonsterData, UserData->IsNight, GetRewardNum(), 0);
}

int EnemyChar::GetExp() const {
  if (MonsterType() != eMonsterType::RealElite) return MonsterData->Exp();
  // Fractions are rounded up: 15 points with a bonus of 0.25 make 18.75, which pays 19.
  return static_cast<int>(std::ceil((1 + MonsterData->EliteBonusExpReward) * static_cast<float>(MonsterData->Exp())));
}

int EnemyChar::GetRewardNum() const {
  // The bonus comes on top of the usual one, so a bonus of 2 gives 3.
  return MonsterType() == eMonsterType::RealElite ? MonsterData->EliteBonusItemReward() + 1 : 1;
}

void EnemyChar::Remove() {
  EndBossMusic();
  // Back in the pool it can't be told any more that the leader has stopped aiming at it, and the ring would stay.
  if (TeamChar* const leader = CharManager::LeaderInst(); leader && leader->Target == this) leader->SetTarget(nullptr);
  RemoveMapIcon();
  BaseChar::Remove();
}

void EnemyChar::EndBossMusic() {
  if (!IsBossKind()) return;
  const auto kind = MonsterType() == eMonsterType::Boss ? eSpawnedBossFlag::Boss : eSpawnedBossFlag::Elite;
  // The mask clears this monster's kind and leaves the other bit as it was.
  SpawnedBossFlag = static_cast<eSpawnedBossFlag>(static_cast<int>(SpawnedBossFlag) & ~static_cast<int>(kind));
  // A scene has chosen its own music, and has the map's begin again when it ends.
  if (BgManager::IsValid() && !WorldMain::IsEvent()) BgManager::Inst().PlayBGM(false);
}

void EnemyChar::RemoveMapIcon() {
  ObjMinimapIcon::Remove(this);
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->DelIcon(*this);
}

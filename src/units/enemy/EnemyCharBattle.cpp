/*
 * Carries an enemy through idling, finding a target, fighting and being hit. While it idles, it
 * strolls round its spawn point and looks for a target, and a find switches it to battle; a hit or
 * an ally's call can start the battle sooner through StartBattle. Searches share one timestamp, so
 * FindTarget keeps the same pace whoever asks. Damage from the player's side is tallied in
 * DamagedByPC, which the code for the monster's death reads to settle missions and rewards.
 */
#include "combat/character/Shout.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Progress.h"
#include "combat/rules/Squad.h"
#include "core/math/Chance.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/scene/Time.h"
#include "flow/world/WorldMain.h"
#include "presentation/effects/PlayEffect.h"
#include "save/facade/USER.h"
#include "units/enemy/EnemyChar.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

namespace {

constexpr double SearchInterval = 0.5;
constexpr float WanderRadius = 1, WanderRest = 2;
constexpr float FigureHeight = 1.1f;  // The mark of a striker is drawn for somebody of this height.
constexpr float LastBlowSlowness = 4;

}  // namespace

bool EnemyChar::UseIdleMove() const { return !MonsterData || MonsterData->UseIdleMove; }

void EnemyChar::OnUpdate() {
  BaseChar::OnUpdate();
  if (IsUpdate && !Locked && IsLive()) UpdateState();
}

void EnemyChar::OnCameraIn() {
  // The exchange lets the entrance play once for as long as the flag stays set.
  if (std::exchange(IsCameraIn, true)) return;
  switch (MonsterType()) {
    case eMonsterType::Elite:
      return PlayBossIntro(eSpawnedBossFlag::Elite);
    case eMonsterType::Boss:
      return PlayBossIntro(eSpawnedBossFlag::Boss);
    case eMonsterType::RealElite:
      MissionManager::Inst().ShowMonologue(Util::RandParams("ELITE001", "ELITE002", "ELITE003"));
      return;
    case eMonsterType::Normal:
      return;
  }
}

void EnemyChar::PlayBossIntro(eSpawnedBossFlag kind) {
  // The kinds are combined as bits, so setting one keeps the other; EndBossMusic takes the bit out
  // again.
  SpawnedBossFlag = static_cast<eSpawnedBossFlag>(static_cast<int>(SpawnedBossFlag) | static_cast<int>(kind));
  if (BgManager::IsValid()) BgManager::Inst().PlayBGM(true);
  MissionManager::Inst().ShowMonologue(Util::RandParams("BOSS001", "BOSS002", "BOSS003"), BossLineTime, true);
  USER::Option().Vibrate(eVibrationType::Normal);
}

// Movement stops first, so that a walk ordered in the old state doesn't run on into the new one.
void EnemyChar::SetState(eState state) {
  StopMove();
  BaseChar::SetState(state);
}

void EnemyChar::UpdateIdle() {
  // Goals are drawn around SpawnPos and not around the present position, so repeated strolls don't
  // add up to a drift.
  if (UseIdleMove() && MoveAble()) MoveTo(SpawnPos + Util::RandCirclePos(WanderRadius), WanderRest);
  if (UseBattle() && FindTarget()) SetState(eState::Battle);
}

// False means either that it is too early to search, which leaves the target alone, or that a
// search found nobody, which clears it. After a search at 10.0 a call at 10.5 is still refused.
// The time is noted before the checks for life and loading, so a search they turn down uses up the
// interval too.
bool EnemyChar::FindTarget() {
  if (Time::Now() - FindTargetTime <= SearchInterval) return false;
  FindTargetTime = Time::Now();
  if (!IsLive() || (WorldMain::IsValid() && WorldMain::Inst().IsLoading)) return false;

  BaseChar* const found = Search();
  SetTarget(found);
  return found;
}

BaseChar* EnemyChar::Search() const {
  const CharManager& chars = CharManager::Inst();
  BaseChar* const nearest = chars.Find(Center(), GetSearchRadius(), Camp());
  // The nearest find settles which side to fight; if it is a player character, FindTeam picks the
  // member to go for.
  return nearest && nearest->IsPC() ? chars.FindTeam(this, Center(), GetSearchRadius()) : nearest;
}

// A player character is exchanged for the one that CalAggro chooses, so the battle may open
// against somebody else than the caller named.
void EnemyChar::StartBattle(BaseObject* target) {
  BaseChar::StartBattle(target && target->IsPC() ? CharManager::Inst().CalAggro(this, target) : target);
}

void EnemyChar::EndBattle() {
  if (!FindTarget()) BaseChar::EndBattle();
}

bool EnemyChar::ConfirmHelp(eMonsterCamp camp) const {
  return UseReceiveHelp() && !IsValidTarget() && CurState == eState::Idle && MonsterData &&
         GameUtil::ConfirmAlly(MonsterData->MonsterCamp, camp);
}

// Whoever fights already keeps his own target. The flag makes PlayFirstAction skip this monster's
// own call, so that one alarm doesn't set off a chain of them.
void EnemyChar::ReceiveHelp(BaseObject* target) {
  if (IsValidTarget() || CurState != eState::Idle) return;
  StartBattle(target);
  ReceivedHelp = true;
}

bool EnemyChar::Atk(bool force) {
  UpdateAtkAim(false);
  if (!BaseChar::Atk(force)) return false;
  // Attacks that the base class turns down aren't counted, and the count stops at zero.
  if (TargetAtkCount > 0) --TargetAtkCount;
  return true;
}

void EnemyChar::AtkFail() {
  BaseChar::AtkFail();
  Shout(*this, "RTXT_MOB_FIRE_FAIL");
}

// A runner faces the way it runs. Otherwise the stored TargetDir serves, unless force asks for a
// fresh look: from x = 5 to a target at x = 2 that gives -3.
void EnemyChar::UpdateAtkAim(bool force) {
  if (IsRun)
    UpdateMoveFlip(MoveDir.x);
  else if (!force)
    UpdateMoveFlip(TargetDir.x);
  else
    UpdateMoveFlip(Target ? Target->Trans().Position().x - Trans().Position().x : GetAtkDir().x);
  UpdateAim();
}

// Queued steps fire at times of their own, so the shots that their clips would add are passed over.
void EnemyChar::OnEvent(const TrackEntry& entry, std::string_view event) {
  if (PlayFireDatas.empty() || event.find("snd:") != std::string_view::npos) BaseChar::OnEvent(entry, event);
}

bool EnemyChar::OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade) {
  if (IsSpawning) return false;
  if (attacker && attacker->IsPC() && IsLive()) {
    // The tally comes before the base class applies the hit, so that DieMission and DieReward find
    // the last blow included.
    DamagedByPC += damage;
    // Points are paid by share of health: for a monster worth 50 with 200 MaxHP, a hit of 40 pays
    // 10.
    GameUtil::AddCP(GetCombatPoint() * static_cast<float>(damage) / static_cast<float>(MaxHP));
  }
  if (!BaseChar::OnDamage(attacker, p, damage, hitType, grenade)) return false;
  if (!Target && IsLive() && attacker && attacker->IsTargetable()) StartBattle(attacker);
  return true;
}

float EnemyChar::CalAdjustDamage(const Projectile& p) const {
  const float againstElites = MonsterType() == eMonsterType::Normal ? 0 : p.GetValue(eOptionType::EliteDmgRate);
  return BaseChar::CalAdjustDamage(p) + againstElites;
}

float EnemyChar::GetCombatPoint() const {
  const float bonus = MonsterType() == eMonsterType::RealElite ? MonsterData->EliteBonusCombatPoint : 0;
  return MonsterData->CombatPoint * (1 + bonus);
}

// Whoever hurts the leader stands out for a moment, so that the player sees in a crowd whom to shoot or to run from.
// Nobody overlooks a boss, so he needs no mark. The last blow leaves only the one who dealt it marked.
void EnemyChar::OnHited(BaseObject* hited) {
  if (!hited || hited->ObjectType() != eObjectType::Leader || !IsLive()) return;
  const bool isLast = !hited->IsLive() && !GameUtil::IsRidingGoliath();
  if (isLast)
    for (BaseChar* const c : CharManager::Inst().CharList)
      if (auto* const other = dynamic_cast<EnemyChar*>(c); other && other->strikerMark_) other->strikerMark_->Remove();
  // This check comes after the clearing above, so a boss who deals the last blow still removes the
  // marks of the others.
  if (IsBossKind()) return;
  if (strikerMark_) strikerMark_->Remove();
  strikerMark_ = PlayEffect::Create("STRIKER", ObjectManager::Node(), true);
  if (!strikerMark_) return;
  const float slowness = isLast ? LastBlowSlowness : 1;
  // Time and speed change together, so the clip still ends with the effect: after the last blow it
  // plays four times as long at a quarter of the speed. A striker 2.2 high gets a mark of double
  // size, and a small one never less than the normal size.
  strikerMark_->Play(strikerMark_->PlayTime * slowness)
      ->SetSpeed(1 / slowness)
      ->SetScale(std::max(1.f, Height() / FigureHeight))
      ->SetFollow(this, true, false);
}

#include "units/support/TeamDrone.h"

#include "combat/character/Steps.h"
#include "combat/registry/CharManager.h"
#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Squad.h"
#include "core/math/Geometry.h"
#include "data/squad/FormationInfo.h"
#include "engine/scene/Time.h"
#include "hud/control/UIWindowControl.h"
#include "units/Following.h"

void TeamDrone::SetByData(const MonsterInfo& data, const DroneStatInfo& droneData, int upgrade, Vec3 pos) {
  DroneData = &droneData;
  SetByData(data, upgrade, pos);
  SetUpSpeed(false);  // It may have gone into the pool in a hurry, or as a drone of another grade.
}

void TeamDrone::UpdateState() {
  UpdateMove();
  UpdateAtk();
}

// ---- Following

bool TeamDrone::IsMoveAble() const {
  const FormationInfo* const formation = CharManager::GetFormationData(true);
  return !formation || formation->IsMoveAble;
}

void TeamDrone::UpdateMove() {
  if (IsAIMoving || !IsMoveAble()) return UpdateCheckFollow();
  const Vec2 pos = Trans().Position();
  float checkLen = 0;
  Vec2 to = pos;
  CalTo(checkLen, to);

  const Vec2 way = to - pos;
  const float distance = way.Length(), movePower = way.LengthSquared();
  if (distance > checkLen)
    MoveAI(to);
  else if (distance > 0)
    Move(way / distance * Pace(distance, StepSpeed(movePower) * Time::Delta()), movePower);
  else if (IsMoving)
    StopMove();
  UpdateUpSpeed();
}

void TeamDrone::CalTo(float& checkLen, Vec2& to) const {
  if (IsInFile()) return CalFollowTo(checkLen, to);
  if (!IsFollowAway(0.1f)) return;
  to = FollowPoint();
  checkLen = 1.5f;
}

// It keeps near a point just ahead of the leader's shoulder.
void TeamDrone::CalFollowTo(float& checkLen, Vec2& to) const {
  constexpr float Slack = 0.7f;
  checkLen = Slack;
  if (!FollowOwner) return;
  const Vec2 offset{0.5f, GameUtil::IsRidingGoliath() ? -0.3f : 0.5f};
  const Vec2 leader = FollowOwner->Trans().Position();
  to = Within(Slack, leader + Extension::Rotate(offset, Vec2(FollowOwner->GetCurDir())), Trans().Position());
}

// A drone in its place keeps the leader's speed, whatever its own.
float TeamDrone::StepSpeed(float movePower) const {
  return movePower <= 0.5f && FollowOwner ? FollowOwner->GetMobility() : GetMobility();
}

void TeamDrone::Move(Vec2 dir, float movePower) {
  if (!IsLive() || IsDash || IsRun || IsSturn()) return;
  if (!IsMoveAble()) return Look(dir);
  if (!SetOff(*this, dir)) return;
  Look(MoveDir);
  UpdateMoveFlip(MoveDir.x);

  if (!GameUtil::StepAlongWalls(*this, dir, StepSpeed(movePower) * Time::Delta()))
    return Play(GetClip_Idle(), AnimTrackBase(), true);
  UpdateSorting();
  AdjustPos();
  PlayRunAni();
}

void TeamDrone::Look(Vec3 dir) {
  if (Target) return;
  if (dir.x != 0 && IsFlip() != (dir.x > 0))
    SetFlip(dir.x > 0);
  else
    SetAim(Vec2(dir).Normalized());
}

void TeamDrone::UpdateUpSpeed() {
  float slack = 0.5f;
  if (Vec2 unused; IsInFile()) CalFollowTo(slack, unused);
  if (const bool isBehind = IsMoving && IsFollowAway(slack); isBehind != IsUpSpeed) SetUpSpeed(isBehind);
}

// The ratio counts twice on a path, where there is more ground to make up.
void TeamDrone::SetUpSpeed(bool on) {
  IsUpSpeed = on;
  MobilityRatio = on ? UpSpeed : 1;
  Pathfinder->Speed = GetMobility() * MobilityRatio;
}

// ---- Stats and hits

float TeamDrone::GetEtcValue(eOptionType optionType, IgnoreValues ignoreValues) const {
  if (ignoreValues.Contains(eIgnoreValue::Formation)) return 0;
  return FORMATION_INFO::GetValue(CharManager::GetFormationData(true), optionType, false);
}

OptionList TeamDrone::GetEtcOptions() const {
  return FORMATION_INFO::GetOptions(CharManager::GetFormationData(true), false);
}

bool TeamDrone::OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade) {
  if (!EnemyChar::OnDamage(attacker, p, damage, hitType, grenade)) return false;
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->StopFishing();
  return true;
}

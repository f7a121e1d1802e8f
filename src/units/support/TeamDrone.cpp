/*
 * Moves a squad drone after its leader and lends it the formation's bonuses. `CalTo` picks the
 * goal, which in file comes from `CalFollowTo`, and `Follow` acts on it. Movement comes before
 * `UpdateAtk` in each update, so an attack starts from the new place.
 */
#include "units/support/TeamDrone.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Squad.h"
#include "core/math/Geometry.h"
#include "data/squad/FormationInfo.h"
#include "hud/control/UIWindowControl.h"

void TeamDrone::SetByData(const MonsterInfo& data, const DroneStatInfo& droneData, int upgrade, Vec3 pos) {
  // This is set first, so that anything the shared set-up calls can already read it.
  DroneData = &droneData;
  SetByData(data, upgrade, pos);
}

void TeamDrone::UpdateState() {
  UpdateMove();
  UpdateAtk();
}

// ---- Following

bool TeamDrone::IsMoveAble() const {
  const FormationInfo* const formation = CharManager::GetFormationData(true);
  // Without formation data the drone is free to move.
  return !formation || formation->IsMoveAble;
}

void TeamDrone::UpdateMove() {
  if (IsAIMoving || !IsMoveAble()) return UpdateCheckFollow();
  float checkLen = 0;
  Vec2 to = Trans().Position();
  CalTo(checkLen, to);
  Follow(to, checkLen);

  float slack = 0.5f;
  // Only the slack is wanted here, and the goal is thrown away. In file the 0.5 gives way to the
  // figure of the drone's own `CalFollowTo`, 0.7 unless it is overridden.
  if (Vec2 unused; IsInFile()) CalFollowTo(slack, unused);
  UpdateUpSpeed(slack);
}

void TeamDrone::CalTo(float& checkLen, Vec2& to) const {
  if (IsInFile()) return CalFollowTo(checkLen, to);
  // Within 0.1 of its place the drone keeps `to` at its own position and stays put.
  if (!IsFollowAway(0.1f)) return;
  to = FollowPoint();
  checkLen = 1.5f;
}

// It keeps near a point just ahead of the leader's shoulder.
void TeamDrone::CalFollowTo(float& checkLen, Vec2& to) const {
  constexpr float Slack = 0.7f;
  checkLen = Slack;
  if (!FollowOwner) return;
  // Riding moves the point to the other side of the leader's line of view, 0.3 off it.
  const Vec2 offset{0.5f, GameUtil::IsRidingGoliath() ? -0.3f : 0.5f};
  const Vec2 leader = FollowOwner->Trans().Position();
  to = Util::Within(Slack, leader + Extension::Rotate(offset, Vec2(FollowOwner->GetCurDir())), Trans().Position());
}

void TeamDrone::Look(Vec3 dir) {
  if (Target) return;
  // A call that has to turn the drone round only flips it, and a later one sets the aim. A
  // direction with x = 0 never flips it.
  if (dir.x != 0 && IsFlip() != (dir.x > 0))
    SetFlip(dir.x > 0);
  else
    SetAim(Vec2(dir).Normalized());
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
  // A hit that the base class turns down does not interrupt the fishing.
  if (!EnemyChar::OnDamage(attacker, p, damage, hitType, grenade)) return false;
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->StopFishing();
  return true;
}

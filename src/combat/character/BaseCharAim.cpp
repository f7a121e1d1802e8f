#include "combat/character/BaseChar.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"

namespace {

constexpr std::string_view RotateKey = "RotateAim";
constexpr float RotateTime = 0.1f;
constexpr float NearestAim = 0.1f;  // A target closer to the pivot than this gives no useful direction.
constexpr float AheadShift = 2;     // This keeps a resting aim in front, even if the character turns meanwhile.

// The answer is 1 to 4, or 0 for a bone that is no gun.
int GunOf(eFireBone bone) {
  const int gun = static_cast<int>(bone) - static_cast<int>(eFireBone::BoneGun1) + 1;
  return gun >= 1 && gun <= GunCount ? gun : 0;
}

}  // namespace

void BaseChar::UpdateAim() {
  if (IsSturn() || !Target || !Aim || IsPlayRotateAim) return;
  const Vec2 pivot = AimAxis->Position();
  const Vec2 toTarget = Vec2(Target->Center()) - pivot;
  if (toTarget.Length() < NearestAim) return;
  const Vec2 way = IsRun ? MoveDir : toTarget;
  if (way.x == 0 || (way.x > 0) == IsFlip())
    Aim->Position(pivot + way);
  else
    SetFlip(way.x > 0);
}

void BaseChar::SetAim(Vec3 dir) {
  if (Aim) Aim->Position(AimAxis->Position() + dir);
}

void BaseChar::ResetAim(float delay) { RotateAim(AimAxis, Facing(), true, delay, true); }

void BaseChar::RotateAim(Object* target, Vec3 offset, bool checkFlip, float delay, bool force) {
  if (!Aim) return;
  if (force) Stop_Coroutine(RotateKey);
  Play_Coroutine(RotateKey, RotateAim_(target, offset, checkFlip, delay));
}

Routine BaseChar::RotateAim_(LifeRef<Object> target, Vec3 offset, bool checkFlip, float delay) {
  IsPlayRotateAim = true;
  const AtEnd end([this] { IsPlayRotateAim = false; });
  if (delay > 0) co_await Seconds(delay);
  if (target && Aim) {
    Vec3 to = target->Position() + offset;
    SetFlip(to.x > AimAxis->Position().x);
    // The turn has taken the aim along. Starting from where it was before would swing the gun through the body.
    const Vec3 start = Aim->Position();
    for (float time = 0; time < RotateTime && target && Aim; time += Time::Delta()) {
      to = target->Position() + offset + (checkFlip ? Facing() * AheadShift : Vec3());
      Aim->Position(start + (to - start) * (time / RotateTime));
      co_await NextFrame();
    }
    if (Aim) Aim->Position(to);
  }
}

void BaseChar::FireAimPenalty() {
  if (const WeaponInfo* const weapon = MainWeaponData())
    AimPenaltyValue =
        std::max(weapon->AimPenaltyMin, std::min(AimPenaltyValue + weapon->AimPenaltyFire, weapon->AimPenaltyMax));
}

void BaseChar::UpdateAimPenalty() {
  const WeaponInfo* const weapon = MainWeaponData();
  if (!weapon) return;
  const float least = weapon->AimPenaltyMin + (IsMoving ? weapon->AimPenaltyMove * MoveDir.LengthSquared() : 0);
  const float decay = AimPenaltyValue > least ? weapon->AimPenaltyDecrease / (1 - GetFireRateRatio()) : 0;
  AimPenaltyValue = decay > 0 ? std::max(least, AimPenaltyValue - decay * Time::Delta()) : least;
}

// ---- Where shots leave

PointData BaseChar::GetPoint(eFireBone bone) const {
  if (const int gun = GunOf(bone)) return {GetPoint(OfGun(eCharPointType::Shoot1, gun)), {MuzzleOffset, 0}};
  switch (bone) {
    case eFireBone::Knee:
      return {&Trans(), LocalCenter * 0.5f};
    case eFireBone::Center:
      return {&Trans(), LocalCenter};
    case eFireBone::Top:
      return {&Trans(), LocalTop};
    case eFireBone::Shield:
      return {GetPoint(eCharPointType::Shield)};
    default:
      return {&Trans()};
  }
}

Vec3 BaseChar::GetShootPoint(eFireBone bone) const {
  if (const int gun = GunOf(bone)) return GetPointPos(OfGun(eCharPointType::Shoot1, gun));
  switch (bone) {
    case eFireBone::Center:
      return Center();
    case eFireBone::Target:
      // What has been called down on a target still comes when that dies, and must not hit whoever called it.
      if (IsValidTarget()) return Target->Trans().Position();
      return lastTargetPos_.value_or(Trans().Position() + Vec3(0, 1));
    case eFireBone::World:
      return {};
    default:
      return Trans().Position();
  }
}

Object* BaseChar::GetShellPoint(eFireBone bone) const {
  const int gun = GunOf(bone);
  return gun ? GetPoint(OfGun(eCharPointType::Shell1, gun)) : &Trans();
}

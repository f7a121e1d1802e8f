/*
 * Carries a projectile from launch to the end of its course. `Play` sets the drawing order and the
 * first sweep, then picks one of three courses: an instant heal, a timed wait for melee and ground
 * shots, or a flight that `OnStep` advances through `Move_`. Each course runs out in `EndMove`.
 * `InitMove` has to come before the first `Move_`, since it records where the path begins and
 * ends. Follow-up shots run beside all this in their own routine, `UpdateFire_`.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "combat/projectiles/BulletTracer.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Placing.h"
#include "core/math/Geometry.h"
#include "data/SortingLayerUtil.h"
#include "engine/base/Random.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Time.h"

namespace {

constexpr float OrderPerHeight = 1000;  // A shot is drawn in front of what its shooter would look over.
constexpr float SpinPerSecond = 50;     // A row's `Rotate` of 1 means this many degrees.
constexpr float AtMuzzle = 0.01f;

bool IsGun(eFireBone bone) { return bone >= eFireBone::BoneGun1 && bone <= eFireBone::BoneGun4; }

}  // namespace

void Projectile::Play(bool sorting) {
  if (sorting) AddOrder = RoundToInt(Params.Shooter->Height * OrderPerHeight);
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
  UpdateSorting();
  StartSweep();

  if (ProjectileType() == eProjectileType::Heal) {
    Heal();
  } else if (IsMelee() || IsGround()) {
    StartRoutine(Melee_());
  } else {
    flying_ = true;
    elapsed_ = 0;
    // `Distance` may draw a new random length at each call, so the flight time is fixed once here.
    // A length of 6 at a `Speed` of 3 flies for 2 seconds.
    duration_ = Distance() / Speed;
    InitMove();
    Move_();
  }
  if (IsFireProjectile()) StartRoutine(UpdateFire_());
}

void Projectile::UpdateSorting() { SetSortingOrder(GameUtil::CalSortingOrder(GroundPos())); }

// A shot from a gun also meets what stands beside the barrel, or a foe at arm's length could never be hit.
void Projectile::StartSweep() {
  if (!ResourceCol || !ResourceCol->On()) return;
  const Vec3 pos = Trans().Position();
  // The null checks stand first because the later conditions read through `Owner` and `FireData`.
  // Only a straight shot that still sits at its gun's shoot point qualifies.
  const bool leavesGun = Owner && Owner->AimAxis && FireData && IsGun(FireData->FireBone) &&
                         MoveType() == eProjectileMoveType::Straight && !IsMelee() && !IsGround() &&
                         (pos - Owner->GetShootPoint(FireData->FireBone)).Length() < AtMuzzle;
  // This is the way from the aim axis to the shot, measured along `Dir`. With the axis at x = 1,
  // the shot at x = 1.8 and `Dir` pointing right, it is 0.8, and the sweep starts back at x = 1. A
  // negative length becomes 0, so the sweep never starts ahead of the shot.
  const float barrel = leavesGun ? std::max(0.f, Dot(pos - Owner->AimAxis->Position(), Dir)) : 0;
  ResourceCol->SweepFrom(pos - Dir * barrel);
}

void Projectile::Heal() {
  // The rate is a share of the owner's `MaxHP`: 0.25 of 200 heals 50. Without an owner nothing is
  // healed, but the projectile still ends.
  const int amount = Owner ? RoundToInt(ProjectileData->ProjectileDmgRate * static_cast<float>(Owner->MaxHP)) : 0;
  if (amount > 0) Owner->OnHeal(amount);
  EndMove();
}

Routine Projectile::Melee_() {
  if (ProjectileData->Duration > 0) co_await Seconds(ProjectileData->Duration);
  EndMove();
}

void Projectile::InitMove() {
  From = Trans().Position();
  GroundFrom = GroundPos();
  GroundTo = GroundFrom + Dir * Distance();
  GroundDir = Vec2(GroundTo - GroundFrom).Normalized();
}

// It moves just before the triggers are looked at, so that it is never drawn beyond what it has hit.
void Projectile::OnStep() {
  if (!flying_) return;
  elapsed_ += Time::Step;
  Move_();
}

void Projectile::Move_() {
  // The end is tested before the step is made, so a shot whose time or distance is used up is not
  // moved once more.
  if (elapsed_ > duration_ || !CheckDistance()) return EndMove();
  UpdateAccel(elapsed_);
  UpdateMove(elapsed_, duration_);
  UpdateSorting();
  if (Tracer) Tracer->Follow();
}

bool Projectile::CheckDistance() const {
  // `CurDistance` limits only guided shots and those whose row gives a distance. The others end by
  // time alone.
  return !(ProjectileData->IsDistanceType || MoveType() == eProjectileMoveType::Guided) || CurDistance < Distance();
}

float Projectile::Distance() const {
  const ProjectileInfo& data = *ProjectileData;
  // Dividing by `SpeedRatio` keeps the ratio from lengthening the path. A `Duration` of 2 at
  // `Speed` 10 and ratio 2 gives 10 units, which `Play` then turns into 1 second of flight.
  const float own =
      data.IsDistanceType ? Util::ConvertWP(static_cast<float>(data.Distance())) : data.Duration * Speed / SpeedRatio;
  const float least = own + Util::ConvertWP(AddRange);
  const float penalty = WeaponData ? WEAPON_INFO::GetDurationPenalty(*WeaponData, AimPenalty) : 0;
  // A penalty only ever lengthens the path: with `least` 10 and a penalty of 0.2 the result lies
  // between 10 and 12.
  return Random::Range(least, least * (1 + penalty));
}

void Projectile::UpdateAccel(float elapsed) {
  if (Util::Compare(elapsed, ProjectileData->AccelStartTime, ProjectileData->AccelEndTime))
    Accel += Time::Step * ProjectileData->Accel;
}

void Projectile::Face() {
  if (ProjectileData->IsFireFixRotate || HasOffset()) return;
  // An angle of 0 points right and 90 points up. The zero vector has no angle of its own, so it is
  // given 180.
  SetRot(Dir == Vec3() ? 180 : Degrees(std::atan2(Dir.y, Dir.x)));
}

bool Projectile::UpdatRotate() {
  if (ProjectileData->Rotate == 0) return false;
  Object& spinning = HasOffset() ? *Resource : Trans();
  const float clockwise = Time::Step * ProjectileData->Rotate * SpinPerSecond;
  // A positive `Rotate` turns shots that fly right clockwise and all others counterclockwise, so
  // both seem to roll forward.
  spinning.LocalAngle(spinning.LocalAngle() + (Dir.x > 0 ? -clockwise : clockwise));
  return true;
}

void Projectile::UpdateMoveShadow() {
  if (!MyShadow) return;
  const Vec3 pos = MyShadow->Host().LocalPosition() + GroundDir * (Time::Step * MovePower());
  MyShadow->SetPos(pos.x, pos.y);
}

Vec3 Projectile::Lerp(Vec3 a, Vec3 b, float t, float heightRate) {
  const Vec2 way = b - a, along = way.Normalized();
  // The lift stands at a right angle to the way, and the factor `along.x` keeps it pointing up in
  // both directions and fades it out for vertical shots. For a way of (6, 0) and a `heightRate` of
  // 1 it is (0, 2), which puts the inner control points at (2, 2) and (4, 2) from `a`. A way of
  // (-6, 0) gives (0, 2) as well.
  const Vec2 lift = Vec2(-along.y, along.x) * (way.Length() * heightRate / 3 * along.x);
  return Util::BezierCurve(t, a, a + (way / 3 + lift), a + (way * 2 / 3 + lift), b);
}

Routine Projectile::UpdateFire_() {
  const bool loops = ProjectileData->IsLoopFIre;
  const float time = ProjectileData->FireTime;
  do {
    co_await Fire_(time);
    if (loops && time <= 0) co_await NextFrame();  // Without any wait the loop would hold the game up for ever.
  } while (loops && IsValid());
}

Routine Projectile::Fire_(float time) {
  if (time > 0) co_await Seconds(time);
  ObjectManager::Inst().FireProjectile(*this, AddFireData);
}

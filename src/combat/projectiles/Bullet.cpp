/*
 * Moves a projectile in one of four ways: straight, guided, thrown in an arc or dropped from
 * above. InitData and InitMove add what a throw or a drop needs to the setup of Projectile, and
 * UpdateMove then picks the way by MoveType. All but the throw share Advance, which adds up the
 * distance flown; a throw works out its place from the share of its duration that has passed.
 */
#include "combat/projectiles/Bullet.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "combat/registry/CharManager.h"
#include "core/math/Geometry.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "save/combat/GameData.h"

COMPONENT(Bullet);

namespace {

constexpr float FindInterval = 0.1f;

// A shadow loses its whole size over `fullHeight`, but never more than `mostLost` of it.
Vec3 ShadowSize(const ProjectileInfo& data, float height, float fullHeight, float mostLost) {
  // For a throw, with a full height of 3 and a limit of 0.4, a height of 1.5 would take half the
  // size, but the shadow keeps 0.6 of it.
  return Vec3(1, 1, 1) * (data.ShadowScale * (1 - std::min(mostLost, height / fullHeight)));
}

}  // namespace

Bullet* Bullet::Create(const FireParams& p) {
  Bullet* const bullet = ObjectPool::Spawn<Bullet>(p.Pos, &ObjectManager::Inst().Host());
  if (bullet) bullet->Init(p);
  // Init may have removed the bullet already, and the caller then gets null instead.
  return bullet && !bullet->Removed ? bullet : nullptr;
}

void Bullet::ResetData() {
  Curve = nullptr;
  FindTime = 0;
  Projectile::ResetData();
}

void Bullet::InitData() {
  Projectile::InitData();
  if (MoveType() == eProjectileMoveType::Drop) InitDataDrop();
  if (MoveType() == eProjectileMoveType::Throw) InitDataThrow();
}

void Bullet::InitMove() {
  Projectile::InitMove();
  if (MoveType() == eProjectileMoveType::Drop) InitMoveDrop();
}

void Bullet::UpdateMove(float elapsed, float duration) {
  switch (MoveType()) {
    case eProjectileMoveType::Straight:
      return MoveStraight();
    case eProjectileMoveType::Guided:
      return MoveGuided(elapsed);
    case eProjectileMoveType::Throw:
      return MoveThrow(elapsed / duration);
    case eProjectileMoveType::Drop:
      return MoveDrop();
  }
}

void Bullet::Advance() {
  // The reach that is drawn now may be shorter than what has been flown already, but nothing flies backwards.
  const float way = std::min(Time::Step * MovePower(), std::max(0.f, Distance() - CurDistance));
  // With 0.5 left to fly and a step of 0.8 it moves 0.5, so it doesn't overshoot its reach.
  CurDistance += way;
  Translate(Dir * way);
}

void Bullet::MoveStraight() {
  Advance();
  UpdatRotate();
  UpdateMoveShadow();
}

void Bullet::MoveGuided(float elapsed) {
  Advance();
  // Outside this span of time it flies straight on. Within it, a target that is gone or dead is
  // replaced by a search.
  if (Util::Compare(elapsed, ProjectileData->GuidedStartTime, ProjectileData->GuidedEndTime))
    Target && Target->IsValid() && Target->IsLive() ? Steer(*Target) : FindTarget();
  UpdateMoveShadow();
}

void Bullet::Steer(const BaseObject& target) {
  const float most = ProjectileData->GuidedAngle;
  const float off = Util::GetAngle(Dir, target.Center() - Trans().Position());
  // The limit counts for each call. With a limit of 5 degrees, a target 40 degrees off turns it by
  // 5, and one 3 degrees off by 3.
  GroundDir = Dir = Rotate(Dir, std::clamp(off, -most, most));
  if (!UpdatRotate()) Face();
}

void Bullet::FindTarget() {
  if (Time::Now() < FindTime) return;
  // The search runs at most once per interval, also when it finds nothing. ResetData sets the time
  // to 0, so that a bullet used again needn't wait.
  FindTime = Time::Now() + FindInterval;
  if (BaseChar* const nearest = CharManager::Inst().Find(Trans().Position(), FindRange, Camp())) Target = nearest;
}

void Bullet::InitDataThrow() {
  Curve = &GameData::Inst().CurveThrowMove;
  SimulationTo = GroundPos() + Vec3(Distance(), 0);
}

void Bullet::MoveThrow(float share) {
  const float progress = Curve->At(share), heightRate = ProjectileData->ThrowHeight;
  // The old place has to be read before SetPos, because the direction comes from the step between
  // the two.
  const Vec3 before = Trans().Position(), pos = Lerp(From, GroundTo, progress, heightRate);
  SetPos(pos);
  CurDistance = progress * Distance();
  Dir = Vec2(pos - before).Normalized();
  if (!UpdatRotate()) Face();

  // A throw up or down the map changes y without being any higher. The height is therefore read
  // from a throw of the same length and progress that goes sideways.
  SimulationHeight = std::abs(Lerp(From, SimulationTo, progress, heightRate).y - SimulationTo.y);
  if (!MyShadow) return;
  MyShadow->SetPos(pos.x, ::Lerp(GroundFrom.y, GroundTo.y, share));
  MyShadow->SetSize(ShadowSize(*ProjectileData, SimulationHeight, 3, 0.4f));
}

// It starts as far back along its way as it will fall, so that it lands where it was fired at.
void Bullet::InitDataDrop() {
  Dir = FixDir ? Vec2(Params.DropDir) : Rotate({0, -1}, FIRE_INFO::GetAngle(FireData, Control, AimPenalty));
  Face();
  // Straight down with a distance of 10, it starts 10 higher and has a height of 10.
  const Vec3 back = -Dir * Distance();
  Translate(back);
  SetHeight(back.y);
}

void Bullet::InitMoveDrop() {
  // From is the raised start, so the whole distance along the fall leads back to the point it was
  // fired at.
  GroundTo = From + Dir * Distance();
  GroundDir = Vec2(GroundTo - GroundFrom).Normalized();
}

void Bullet::MoveDrop() {
  Advance();
  UpdatRotate();
  GroundHeight = Trans().Position().y - GroundTo.y;
  if (!MyShadow) return;
  MyShadow->SetPos(GroundPos().x, GroundPos().y);
  // From a height of 6.5 upwards the shadow has 0.35 of its size, and it grows to the whole as the
  // bullet lands.
  MyShadow->SetSize(ShadowSize(*ProjectileData, GroundHeight, 10, 0.65f));
}

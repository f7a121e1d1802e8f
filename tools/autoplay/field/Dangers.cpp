/*
 * Turns foes, enemy shots and hazardous ground into circles with a velocity, a reach and a weight,
 * and rates a walking velocity against them. The constructor gathers them once, so the object is a
 * snapshot and must be built anew as the fight moves on. `Of` changes nothing and can be asked for
 * many velocities in turn.
 */
#include "tools/autoplay/field/Dangers.h"

#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "data/monsters/MonsterInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "tools/autoplay/body/See.h"
#include "units/enemy/EnemyChar.h"
#include "world/props/BgItemGroundDot.h"

namespace Autoplay {

namespace {

constexpr float ArmsLength = 2.6f, BossLength = 3.8f, ShotWidth = 0.9f, BlastMargin = 0.9f, Notices = 10;

Vec2 LandingOf(const Projectile& shot) {
  // A thrown shot threatens the place where it will land, not the one it flies over. `Distance` is
  // in hundredths, so 450 means 4.5 from the starting point. `GroundHeight` is taken off to get
  // from the height of the throw down to the ground.
  if (shot.MoveType() != eProjectileMoveType::Throw) return shot.GroundPos();
  const ProjectileInfo& row = *shot.ProjectileData;
  const float distance = row.IsDistanceType ? static_cast<float>(row.Distance()) / 100 : row.Duration * shot.Speed;
  return Vec2(shot.Params.Pos) + Vec2(shot.Params.Dir) * distance - Vec2(0, shot.GroundHeight);
}

}  // namespace

Dangers::Dangers(const std::vector<EnemyChar*>& foes) {
  for (const EnemyChar* const foe : foes) {
    const Vec2 velocity = foe->IsMoving ? foe->MoveDir.Normalized() * foe->GetMobility() : Vec2();
    const float reach = foe->Radius() + (foe->IsBossKind() ? BossLength : ArmsLength);
    all_.push_back({See::PlaceOf(*foe), velocity, reach, foe->IsBossKind() ? 2.5f : 1.5f});
  }
  AddShots();
  std::array<Collider*, 16> room;
  for (const Collider* const ground : Trigger::All().Find(Shape::Circle(See::Here(), 3), Layers::Only("Hazard"), room))
    if (ground->Host().GetAbove<BgItemGroundDot>())
      all_.push_back({ground->Bounds().Center(), {}, ground->Bounds().width / 2 + 0.6f, 2});
}

void Dangers::AddShots() {
  for (const Object* const child : ObjectManager::Inst().Host().Children()) {
    const Projectile* const shot = child->Active() ? child->Get<Projectile>() : nullptr;
    if (!shot || !shot->ProjectileData || !GameUtil::IsEnemy(shot->Camp()) || See::DistanceTo(*shot) > 2 * Notices)
      continue;
    const bool falls = shot->MoveType() == eProjectileMoveType::Throw || shot->MoveType() == eProjectileMoveType::Drop;
    const float blast = shot->IsExplosion() ? shot->ExploRange() : 0;
    // What bursts or strikes in place gets no velocity and reaches at least 1 + 0.9 = 1.9, even
    // without a blast.
    if (falls || shot->IsGround() || shot->IsMelee())
      all_.push_back({LandingOf(*shot), {}, std::max(blast, 1.f) + BlastMargin, 3});
    else
      all_.push_back({shot->GroundPos(), Vec2(shot->Dir) * shot->MovePower(), ShotWidth + blast / 2, 1.5f});
  }
}

float Dangers::Of(Vec2 velocity) const {
  const Vec2 here = See::Here();
  float sum = 0;
  for (const Danger& danger : all_) {
    const Vec2 gap = danger.At - here, closing = danger.Velocity - velocity;
    // What is slow counts by where the step ends, and what is fast by how near it passes.
    const bool isFast = danger.Velocity.Length() > 4;
    // For a fast danger this is the moment of the closest pass. With a gap of (6, 0) and a closing
    // speed of (-10, 0) it is 60 / 100 = 0.6 seconds. A shot that flies away would give a negative
    // time, so it counts from where it is now.
    const float time =
        isFast ? std::clamp(-Dot(gap, closing) / closing.LengthSquared(), 0.f, 2 * LookAhead) : LookAhead;
    // The weight fades evenly from the centre to the reach: weight 1.5 at half the reach adds
    // 0.75. Beyond the reach the term is cut at 0, or distant dangers would cancel near ones.
    sum += danger.Weight * std::max(0.f, 1 - (gap + closing * time).Length() / danger.Reach);
  }
  return sum;
}

}  // namespace Autoplay

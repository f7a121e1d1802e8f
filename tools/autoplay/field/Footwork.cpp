/*
 * Picks the direction in which the leader moves during a fight. `Choose` sets a goal, derives the
 * wished step from it, and replaces that step with a dodge if it is too dangerous. `Tilt` hands
 * out the result: with a goal the heading is worked out afresh at each call, and without one
 * `last_` holds the dodge, the circling step, or zero for standing still.
 */
#include "tools/autoplay/field/Footwork.h"

#include "combat/character/InjuryObj.h"
#include "combat/projectiles/ObjectCollider.h"
#include "combat/registry/CharManager.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Dangers.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr int Directions = 12;
constexpr float SureRange = 0.85f;  // A shot is worth firing within this share of the gun's range.
constexpr float RoomToTreat = 3, PointBlank = 1.5f, CirclesAt = 4.3f;
// What speaks against a step, where 1 is a likely hit.
constexpr float AgainstWish = 0.3f, OutOfRange = 0.25f, IntoCorner = 0.3f, Turning = 0.05f;

bool IsCovered(Vec2 from, Vec2 to) {
  std::array<Collider*, 32> room;
  const auto found = Trigger::All().Find(Shape::Capsule(from, to, 0.1f), Layers::Only("HitBox"), room);
  return std::ranges::any_of(found, [](const Collider* box) { return box->Get<ObjectCollider>(); });
}

// Stopping on a gate or at a door would leave the map or open the door in the middle of the fight.
bool IsThreshold(Vec2 place) {
  std::array<Collider*, 8> room;
  const auto found = Trigger::All().Find(Shape::Circle(place, 0.2f), Layers::Only("Area"), room);
  return std::ranges::any_of(found, [](const Collider* area) { return !area->Host().GetAbove<InjuryObj>(); });
}

// A member with a foe closer than `RoomToTreat` is passed over, and the next one who is down is
// tried.
const InjuryObj* SomebodyToTreat(const std::vector<EnemyChar*>& foes) {
  for (const TeamChar* const member : See::Squad()) {
    const auto isNear = [&](const EnemyChar* foe) {
      return (See::PlaceOf(*foe) - See::PlaceOf(*member)).Length() < RoomToTreat;
    };
    if (member->Injury && std::ranges::none_of(foes, isNear)) return member->Injury;
  }
  return nullptr;
}

}  // namespace

bool Footwork::IsInRange(const BaseObject& target, Vec2 from) {
  const TeamChar& leader = See::Leader();
  // With a `GetRange` of 800 and a search radius of 10, this is 8 * 0.85 = 6.8. A target with a
  // radius of 0.5 is then in range up to 7.3.
  const float range = std::min(leader.GetRange() / 100, CharManager::Inst().SearchRadius) * SureRange;
  return (See::PlaceOf(target) - from).Length() <= range + target.Radius();
}

bool Footwork::CanHit(const BaseObject& target, Vec2 from) {
  if ((See::PlaceOf(target) - from).Length() < PointBlank) return true;
  // `from` is a place for the leader's feet. His centre is shifted by the same offset that it has
  // now, so the line of fire is tested as if he stood there.
  return IsInRange(target, from) && !IsCovered(from + Vec2(See::Leader().Center()) - See::Here(), target.Center());
}

// Treating comes before fighting. An empty answer means that he can stay where he is.
std::optional<Vec2> Footwork::Goal(const EnemyChar& target, const std::vector<EnemyChar*>& foes) {
  if (const InjuryObj* const injured = SomebodyToTreat(foes))
    return injured->Col->Contains(See::Here()) ? std::nullopt : std::optional(injured->Col->Bounds().Center());
  const bool isNear = ClosesIn ? See::DistanceTo(target) < PointBlank + target.Radius() : CanHit(target, See::Here());
  // `last_` still holds the previous step here, so `Choose` must not replace it before this call.
  // A leader who was moving doesn't stop on a threshold, but one who already stands there isn't
  // driven off.
  const bool standsWell = isNear && !(last_ != Vec2() && IsThreshold(See::Here()));
  return standsWell ? std::nullopt : std::optional(See::PlaceOf(target));
}

// Whatever a boss aims at the leader misses more often if he keeps going round him.
Vec2 Footwork::Circle(const EnemyChar& boss) {
  const Vec2 here = See::Here(), out = (here - See::PlaceOf(boss)).Normalized();
  // The drift leads back to the ring around the boss. With a radius of 0.7 and a distance of 4.5,
  // it is 4.3 + 0.7 - 4.5 = 0.5 outwards, and it turns inwards when he is too far away.
  const Vec2 drift = out * std::clamp(CirclesAt + boss.Radius() - See::DistanceTo(boss), -0.6f, 0.6f);
  // Each way round is tried once. `sense_` keeps the way that was free, and has its old value
  // again if neither was.
  for (int turns = 0; turns < 2; ++turns, sense_ = -sense_) {
    const Vec2 tilt = (Rotate(out, sense_) + drift).Normalized();
    if (Way::IsFree(here + tilt * 0.15f, here + tilt * 1.5f)) return tilt;
  }
  return {};
}

Vec2 Footwork::Tilt() { return goal_ ? way_.Heading(*goal_) : last_; }

void Footwork::Choose(const EnemyChar& target, const std::vector<EnemyChar*>& foes) {
  goal_ = Goal(target, foes);
  const auto boss = std::ranges::find_if(foes, &EnemyChar::IsBossKind);
  const bool dodges = !ClosesIn && (boss == foes.end() ? habits_.Dodges : habits_.DodgesBosses);
  const bool circles = dodges && boss != foes.end() && std::ranges::none_of(See::Squad(), &TeamChar::IsInjury);
  const Vec2 here = See::Here(), wish = goal_ ? way_.Heading(*goal_) : circles ? Circle(**boss) : Vec2();
  const Vec2 before = std::exchange(last_, wish);
  if (!dodges) return;

  const Dangers dangers(foes);
  const float speed = See::Leader().GetMobility();
  float least = dangers.Of(wish * speed);
  // Other directions are weighed only while the best so far costs more than `AgainstWish`, so a
  // small risk doesn't turn him from his wish.
  for (int i = 0; i < Directions && least > AgainstWish; ++i) {
    const Vec2 tilt = Rotate({1, 0}, 360.f * static_cast<float>(i) / Directions);
    const Vec2 step = tilt * (speed * Dangers::LookAhead);
    if (!Way::IsFree(here + tilt * 0.15f, here + step)) continue;
    // Take a wish with a danger of 0.8. A step without danger, straight against the previous
    // direction, costs 0.3 + 0.05 * 2 = 0.4 if the target can be hit from there and the way goes
    // on, so it wins.
    const float cost = dangers.Of(tilt * speed) + AgainstWish + Turning * (tilt - before).Length() +
                       (CanHit(target, here + step) ? 0 : OutOfRange) +
                       (Way::IsFree(here + step, here + step * 2.5f) && !IsThreshold(here + step) ? 0 : IntoCorner);
    // Without dropping the goal, `Tilt` would go on steering towards it and ignore the dodge.
    if (cost < least) least = cost, last_ = tilt, goal_.reset();
  }
}

}  // namespace Autoplay

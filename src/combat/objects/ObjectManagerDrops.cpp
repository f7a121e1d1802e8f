/*
 * Turns drops into boxes and throws them one after another from a point that can be reached. A
 * monster is rolled into rewards, rewards become boxes, and Scatter, a routine, gives each box a
 * landing point of its own; a ready box goes straight to Scatter.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "world/pickups/DropItemBox.h"

namespace {

constexpr float NearestThrow = 0.2f, FarthestThrow = 1.2f;
constexpr float ShareBeforeWall = 0.7f;
constexpr float BoxInterval = 0.2f;

Vec3 InReach(Vec3 pos) { return Util::AdjustPos(Vec2(pos), BaseChar::MoveRect, true); }

Vec3 LandingPoint(Vec3 origin) {
  // The target is corrected first, so that the direction and length below belong to the throw that
  // is really made.
  const Vec3 target = InReach(origin + Util::RandCirclePos(Random::Range(NearestThrow, FarthestThrow)));
  const Vec2 way = target - origin, dir = way.Normalized();
  ColliderTree::Hit wall;
  if (Obstacle::All().Cast(origin, dir, way.Length(), Layers::Only("Background"), {&wall, 1}).empty()) return target;
  // A wall ends the throw early, on the near side: one at a distance of 1 lets the box land 0.7
  // from the origin.
  return origin + dir * (wall.Distance * ShareBeforeWall);
}

}  // namespace

void ObjectManager::Drop(Vec3 pos, float delay, BaseDropItem* box) { StartRoutine(Scatter(pos, {box}, delay)); }

void ObjectManager::Drop(Vec3 pos, const MonsterInfo* monster, bool isNight, int count, float delay) {
  RewardList rewards;
  // Each roll adds its own finds, so the same reward can occur more than once. A count of 0 drops
  // nothing.
  for (int roll = 0; roll < count; ++roll)
    std::ranges::move(MONSTER_INFO::GetDropItems(monster, isNight), std::back_inserter(rewards));
  Drop(pos, rewards, delay);
}

void ObjectManager::Drop(Vec3 pos, const RewardList& rewards, float delay) {
  Boxes boxes;
  for (const RewardItemData& reward : rewards)
    boxes.emplace_back(DropItemBox::Create(pos.x, pos.y, reward.ID, reward.Count, reward.Quality));
  StartRoutine(Scatter(pos, std::move(boxes), delay));
}

Routine ObjectManager::Scatter(Vec3 pos, Boxes boxes, float delay) {
  // What flies may die over a thicket, or beyond it.
  const Vec3 origin = GameUtil::WithinReach(InReach(pos));
  for (const LifeRef<BaseDropItem>& box : boxes) {
    // A box may be gone by the time its turn comes. It is passed over without costing an interval.
    if (!box) continue;
    box->PlayDrop(origin, LandingPoint(origin), delay);
    co_await Seconds(BoxInterval);
  }
}

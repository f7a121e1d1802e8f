#include "tools/autoplay/field/Way.h"

#include "engine/physics/PathGrid.h"
#include "tools/autoplay/body/See.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr double PlanLasts = 1.5, ClosePlanLasts = 6, BetweenChecks = 0.7;
constexpr float GoldenAngle = 137.5f;  // Its multiples never repeat a direction.
constexpr int CloseNodes = 120;
constexpr float CloseNodeSize = 0.2f, WideBerth = 0.24f, NarrowBerth = 0.06f, CloseStretch = 3, LeastHeadway = 0.3f;
constexpr float AtCorner = 0.12f, GoalMoved = 0.7f, SlowestTilt = 0.3f, BrakingWay = 0.15f;

}  // namespace

// The path grid ends at the last place that it knows to be free, so the last steps lead straight to the goal.
void Way::Plan(Vec2 goal) {
  PathGrid::Now()->Find(See::Here(), goal, corners_);
  if (corners_.empty() || corners_.back() != goal) corners_.push_back(goal);
  renewed_ = See::Clock() + PlanLasts;
}

// The map's grid misses some gaps that the leader fits through, and knows some in which he gets wedged. So these plans
// are finer, and take turns in keeping off obstacles and in squeezing past them.
void Way::PlanClosely(Vec2 goal) {
  const Rect near = Rect::Around(See::Here(), Vec2(CloseNodes, CloseNodes) * CloseNodeSize), map = BaseChar::MoveRect;
  const Rect area = Rect::Between({std::max(near.x, map.x), std::max(near.y, map.y)},
                                  {std::min(near.Max().x, map.Max().x), std::min(near.Max().y, map.Max().y)});
  PathGrid grid;
  grid.Clearance = ++closePlans_ % 2 ? WideBerth : NarrowBerth;
  grid.Resize(static_cast<int>(area.width / CloseNodeSize), static_cast<int>(area.height / CloseNodeSize),
              CloseNodeSize, area.Center());
  grid.Scan();

  // Only the first stretch is planned like this, since the rest of the way may lead round something far larger.
  Plan(goal);
  const auto isFar = [](Vec2 corner) { return (corner - See::Here()).Length() > CloseStretch; };
  const auto joint = std::find_if(corners_.begin(), corners_.end() - 1, isFar);
  std::vector<Vec2> stretch;
  grid.Find(See::Here(), *joint, stretch);
  corners_.insert(corners_.erase(corners_.begin(), joint), stretch.begin(), stretch.end());
  renewed_ = See::Clock() + ClosePlanLasts;
}

bool Way::IsHeldUp() {
  if (See::Clock() < checked_ + BetweenChecks) return false;
  const bool hasRested = See::Clock() > std::exchange(checked_, See::Clock()) + 2 * BetweenChecks;
  const bool hasMoved = (std::exchange(checkedAt_, See::Here()) - See::Here()).Length() > LeastHeadway || hasRested;
  heldUp_ = hasMoved ? 0 : heldUp_ + 1;
  return !hasMoved;
}

Vec2 Way::Heading(Vec2 goal) {
  const bool isOld = See::Clock() > renewed_ && (corners_.size() > 1 || Left() > 2);
  if (IsHeldUp())
    PlanClosely(goal);
  else if (corners_.empty() || isOld || (corners_.back() - goal).Length() > GoalMoved)
    Plan(goal);
  // Where even that plan ends in a crack, he tries one direction after another.
  if (heldUp_ > 1 && (goal - See::Here()).Length() > 1)
    return Rotate({1, 0}, GoldenAngle * static_cast<float>(closePlans_));
  corners_.back() = goal;
  const Vec2 here = See::Here();
  while (corners_.size() > 1 && (corners_.front() - here).Length() < AtCorner) corners_.erase(corners_.begin());
  const Vec2 step = corners_.front() - here;
  return step.Normalized() * std::clamp(step.Length() / BrakingWay, SlowestTilt, 1.f);
}

float Way::Left() const {
  float length = 0;
  for (Vec2 from = See::Here(); const Vec2 corner : corners_) length += (corner - std::exchange(from, corner)).Length();
  return length;
}

float Way::LengthTo(Vec2 goal) {
  Way way;
  way.Plan(goal);
  return way.Left();
}

bool Way::IsFree(Vec2 from, Vec2 to) { return BaseChar::MoveRect.Contains(to) && PathGrid::Now()->IsFree(from, to); }

}  // namespace Autoplay

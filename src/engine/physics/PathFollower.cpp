/*
 * Walks an object along a list of corners, spending the distance of each frame on them. `Move`
 * stores the order, and `Plan` asks the present grid for corners, or takes the destination itself
 * for a flier or without a grid. `OnFrame` plans again when the grid has another version, and
 * reports the arrival once per plan.
 */
#include "engine/physics/PathFollower.h"

#include <array>

#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(PathFollower);

void PathFollower::Move(Vec3 to) {
  // `Nowhere` is infinite, so moving there amounts to stopping.
  if (!std::isfinite(to.x) || !std::isfinite(to.y)) return Stop();
  destination_ = Vec2(to);
  Plan();
}

void PathFollower::Stop() {
  destination_ = Nowhere;
  corners_.clear();
  next_ = 0;
  direction_ = {};
  reached_ = false;
}

void PathFollower::Plan() {
  PathGrid* const grid = PathGrid::Now();
  if (grid && !Flies)
    grid->Find(Host().Position(), destination_, corners_);
  else
    corners_ = {destination_};
  planned_ = grid ? grid->Version() : 0;
  next_ = 0;
  reached_ = false;
  direction_ = {};
  const Vec2 way = corners_.empty() ? Vec2() : corners_[0] - Host().Position();
  if (way != Vec2()) direction_ = way / way.Length();
}

void PathFollower::SetPos(Vec3 at, bool clearPath) {
  Host().Position(Vec2(at));
  if (clearPath && destination_ != Nowhere) Plan();
}

bool PathFollower::Adjust() {
  constexpr float Touch = 0.01f, Away = 0.1f;
  if (Flies) return false;
  const Vec2 at = Host().Position();
  std::array<Collider*, 1> wall;
  if (Obstacle::All().Find(Shape::Circle(at, Touch), PathGrid::Solid, wall).empty()) return false;
  const Shape::Spot surface = wall[0]->InWorld().ClosestOnOutline(at);
  // The gap of 0.1 is wider than the touch circle of 0.01, so the same stretch of wall isn't found
  // again at once.
  SetPos(surface.At + surface.Out * Away);
  return true;
}

void PathFollower::SetLock(bool locked, bool canMove) {
  Locked = locked;
  CanMove = canMove;
  // Dropping the kept order here means that a later `MoveSaved` can't bring it back.
  if (!canMove) Cached.End();
}

void PathFollower::SetCanMove(bool canMove) {
  if (!Locked) CanMove = canMove;
}

void PathFollower::StopSave() {
  // The order must be kept before `Stop`, which wipes the destination.
  Cached.Set(destination_, Speed);
  SetCanMove(false);
  Stop();
}

void PathFollower::MoveSaved(bool goOn) {
  SetCanMove(true);
  if (!Cached.Valid) return;
  Speed = Cached.Speed;
  if (goOn)
    Move(Cached.Destination);
  else
    Stop();
  Cached.End();
}

void PathFollower::Cache::Set(Vec3 destination, float speed) {
  if (Valid || destination.x == Infinity) return;
  *this = {destination, speed, true};
}

void PathFollower::OnFrame() {
  float left = Speed * Time::Delta();
  if (!CanMove || destination_ == Nowhere || reached_ || left <= 0) return;
  if (PathGrid* const grid = PathGrid::Now(); grid && grid->Version() != planned_) Plan();

  Vec2 at = Host().Position();
  // What is left after a corner is spent on the next stretch, so corners cost no speed: with 5 to
  // go and corners 3 and then 4 away, the object passes the first and goes 2 towards the second.
  for (; next_ < corners_.size(); ++next_) {
    const Vec2 way = corners_[next_] - at;
    const float length = way.Length();
    if (length > 0) direction_ = way / length;
    if (length > left) {
      Host().Position(at + direction_ * left);
      return;
    }
    at = corners_[next_];
    left -= length;
  }
  Host().Position(at);
  // This is set before the call, so that a new order given in `OnTargetReached` can clear it
  // again. An empty list of corners also ends here, on the spot.
  reached_ = true;
  OnTargetReached();
}

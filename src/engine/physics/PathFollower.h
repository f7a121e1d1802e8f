#pragma once

#include <algorithm>
#include <span>
#include <vector>

#include "engine/scene/Component.h"

// A `PathFollower` walks its object to where it is ordered, around what stands in the way. An order that can't be
// carried out ends at the nearest place that can be reached.
class PathFollower : public Component {
 public:
  static constexpr Vec3 Nowhere{Infinity, Infinity, Infinity};

  float Speed = 1;  // The speed is in map units a second, and may change on the way.
  bool CanMove = true;
  bool Flies = false;  // A flier goes straight over everything, even off the grid.
  FIELDS(Speed, CanMove, Flies)

  void Move(Vec3 to);
  void Stop();
  Vec3 Destination() const { return destination_; }  // Without an order, the destination is `Nowhere`.
  bool Reached() const { return reached_; }
  std::span<const Vec2> Ahead() const { return std::span(corners_).subspan(std::min(next_, corners_.size())); }
  Vec2 GetCurDir() const { return direction_; }  // The direction is that of the current step, or zero without a step.

  // `SetPos` puts the object somewhere and keeps its order. With `clearPath`, the way is planned anew from there.
  void SetPos(Vec3 at, bool clearPath = true);
  // `Adjust` moves the object a little clear of a wall that it stands in or touches, and returns whether it had to.
  bool Adjust();

  // While the follower is locked, `SetCanMove` is ignored and only `SetLock` says whether it may move.
  bool Locked = false;
  void SetLock(bool locked, bool canMove);
  void SetCanMove(bool canMove);

  // `StopSave` stops and keeps the order for later; `MoveSaved` goes on with that order or drops it.
  void StopSave();
  void MoveSaved(bool goOn);

  struct Cache {
    Vec3 Destination;
    float Speed = 0;
    bool Valid = false;

    void Set(Vec3 destination, float speed);  // An order that is already kept is not replaced.
    void End() { Valid = false; }
  };
  Cache Cached;

 protected:
  virtual void OnTargetReached() {}
  void OnFrame() override;

 private:
  void Plan();

  Vec3 destination_ = Nowhere;
  std::vector<Vec2> corners_;
  size_t next_ = 0;  // This is the index of the next corner.
  Vec2 direction_;
  bool reached_ = false;
  int planned_ = 0;  // The way was planned with this version of the grid.
};

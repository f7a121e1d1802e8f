#pragma once

#include <vector>

#include "engine/scene/Component.h"

// Walks its object to where it is ordered, around what stands in the way. An order that can't be carried out ends at
// the nearest place that can be reached.
class PathFollower : public Component {
 public:
  static constexpr Vec3 Nowhere{Infinity, Infinity, Infinity};

  float Speed = 1;  // a second; may change on the way
  bool CanMove = true;
  bool Flies = false;  // straight over everything, off the grid too
  FIELDS(Speed, CanMove, Flies)

  void Move(Vec3 to);
  void Stop();
  Vec3 Destination() const { return destination_; }  // `Nowhere` without an order
  bool Reached() const { return reached_; }
  Vec2 GetCurDir() const { return direction_; }  // of the step under way, zero without one

  // Puts the object somewhere. Its order stands; the way is planned anew from there unless it is to be kept.
  void SetPos(Vec3 at, bool clearPath = true);
  // Out of a wall it stands in or touches, a little away from it. Whether it had to move.
  bool Adjust();

  // While it is locked, only `SetLock` says whether it may move.
  bool Locked = false;
  void SetLock(bool locked, bool canMove);
  void SetCanMove(bool canMove);

  // Keeps the order for later and stops; `MoveSaved` goes on with it or drops it.
  void StopSave();
  void MoveSaved(bool goOn);

  struct Cache {
    Vec3 Destination;
    float Speed = 0;
    bool Valid = false;

    void Set(Vec3 destination, float speed);  // the first order that is kept holds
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
  size_t next_ = 0;  // of the corners
  Vec2 direction_;
  bool reached_ = false;
  int planned_ = 0;  // with this version of the grid
};

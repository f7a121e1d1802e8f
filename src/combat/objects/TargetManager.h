#pragma once

#include <vector>

#include "core/object/BaseObject.h"
#include "core/object/Singleton.h"

class TargetGround;
class TargetLockOn;
class TargetRange;

// Shows what the squad aims at: its range around the leader, a ring under each target, and a mark on whoever a strike
// is coming for.
class TargetManager : public Singleton<TargetManager> {
 public:
  struct TargetData {
    LifeRef<BaseObject> Target;
    Ref<TargetGround> Ground;
  };
  struct LockOnData {
    LifeRef<BaseObject> Target;
    Ref<TargetLockOn> LockOn;
  };

  // These are the colours of the range circle.
  Color ColorDay, ColorNight, ColorTargetDay, ColorTargetNight;
  FIELDS(ColorDay, ColorNight, ColorTargetDay, ColorTargetNight)

  Ref<TargetRange> Range;
  bool IsTargeting = false;
  std::vector<TargetData> Datas;
  std::vector<LockOnData> LockOnDatas;

  void Add(BaseObject* target);
  void Del(BaseObject* target);
  void SetTargeting(bool isTargeting);
  void UpdateTargeting();

  void UpdateRange(Object* follow, Vec3 offset, float radius);
  void SetFollow(Object* follow);
  void SetColor(Color color);
  void SetWidth(float width);
  void SetActive(bool active);

  void AddLockOn(BaseObject* target);
  void DelLockOn(BaseObject* target);
  void RemoveAllLockOn();
  void AutoLockOn(BaseObject* target, float duration) { StartRoutine(AutoLockOn_(target, duration)); }

 protected:
  void OnAwake() override;

 private:
  void OnFrame() override;
  Routine AutoLockOn_(LifeRef<BaseObject> target, float duration);
};

#pragma once

#include "world/finds/GatheringObject.h"

class PlayEffect;

// A crate that comes down under a parachute. Red smoke marks it until it is opened.
class Supplies : public GatheringObject {
 public:
  Ref<Object> Translator;  // carries the picture while it falls
  FIELDS_AFTER(GatheringObject, Translator)

  ::Bounds MyBounds;  // the ground that it blocks
  LifeRef<PlayEffect> Smoke;
  Ref<Skeleton> Parachute;

  // Without `isDrop` the crate has landed already.
  static Supplies* Create(const Saved<UserSpawnSupplies>& record, bool isDrop, std::function<void()> dropCallback = {});
  void Drop(std::function<void()> dropCallback);
  void EndDrop();

  void Open(std::function<void()> endCallback) override;
  void OnRecordGoal() override;
  void SetClear(bool clear) override;
  void Remove() override;

 private:
  void FoldParachute();
  void RemoveSmoke();
};

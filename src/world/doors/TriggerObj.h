#pragma once

#include "core/object/SimpleObj.h"
#include "save/map/MapData.h"

// An invisible area of a map. Each time the leader walks in, it has a line spoken or counts for a mission.
class TriggerObj : public SimplePoolObj {
 public:
  Ref<Trigger> Col;  // It lies on the same object, or this would hear nothing of it.
  MapTriggerData Data;

  void Set(const MapTriggerData& entry);
  void UpdateArea();

 protected:
  void OnAwake() override;
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
};

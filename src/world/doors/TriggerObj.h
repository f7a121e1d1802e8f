#pragma once

#include "core/object/SimpleObj.h"
#include "save/map/MapData.h"

// An invisible area of a map. Each time the leader walks in, it has a line spoken or counts for a mission.
class TriggerObj : public SimplePoolObj {
 public:
  Ref<Trigger> Col;
  FIELDS(Col)
  MapTriggerData Data;

  void Set(const MapTriggerData& entry);
  void UpdateArea();

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
};

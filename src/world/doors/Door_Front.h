#pragma once

#include "world/doors/Door.h"

// A door in the upper or lower wall.
class Door_Front : public Door {
 public:
  Ref<SpriteRenderer> Frame;
  FIELDS_AFTER(Door, Frame)

  void Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData) override;
  void SetOpen(bool open) override;
};

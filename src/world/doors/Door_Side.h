#pragma once

#include "world/doors/Door.h"

// A door in the left or right wall. Its leaf can be seen only once it is open.
class Door_Side : public Door {
 public:
  Ref<SpriteRenderer> Ground, SideT, SideB;
  FIELDS_AFTER(Door, Ground, SideT, SideB)

  void Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData) override;
  void SetOpen(bool open) override;
};

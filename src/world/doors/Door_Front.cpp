/*
 * Gives a front door its frame once in Set, and swaps the picture of its leaf each time SetOpen
 * runs.
 */
#include "world/doors/Door_Front.h"

#include "data/zones/MapInsideInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"
#include "world/ground/BgInside.h"

COMPONENT(Door_Front);

void Door_Front::Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData) {
  BgInside::SetWallSprite(Frame, insideData.Door_Frame());
  Door::Set(entry, std::move(userData), insideData);
}

void Door_Front::SetOpen(bool open) {
  Door::SetOpen(open);
  // InsideData is already valid here, because Door::Set stores it before its first SetOpen.
  BgInside::SetWallSprite(Img, open ? InsideData->Door_Open() : InsideData->Door_Close());
}

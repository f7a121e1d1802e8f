/*
 * Loads all pictures of a side door in Set, before Door::Set calls SetOpen, which then only shows
 * or hides them.
 */
#include "world/doors/Door_Side.h"

#include "data/zones/MapInsideInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"
#include "world/ground/BgInside.h"

COMPONENT(Door_Side);

void Door_Side::Set(const MapDoorData& entry, Saved<UserDoor> userData, const MapInsideInfo& insideData) {
  BgInside::SetWallSprite(Img, insideData.Door_Open());
  BgInside::SetWallSprite(Ground, insideData.Door_SideGround());
  BgInside::SetWallSprite(SideT, insideData.Door_SideT());
  BgInside::SetWallSprite(SideB, insideData.Door_SideB());
  Door::Set(entry, std::move(userData), insideData);
}

void Door_Side::SetOpen(bool open) {
  Door::SetOpen(open);
  Img->Host().Active(open);
  // The lower side piece and the open leaf take turns; Ground and SideT stay as they are.
  SideB->Host().Active(!open);
}

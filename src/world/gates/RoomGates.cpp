/*
 * Dresses the gates of a room in the pictures of its style. A call to SetInsideData through Gate
 * reaches the override, which picks the pictures for its own renderers from MapInsideInfo. Nothing
 * is released here, since Gate::Remove resets the renderers below the gate.
 */
#include "world/gates/RoomGates.h"

#include "data/zones/MapInsideInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "world/ground/BgInside.h"

COMPONENT(GateExit);
COMPONENT(GateStairsUp);
COMPONENT(GateStairsDown);
COMPONENT(GateExit_T);
COMPONENT(GateExit_R);
COMPONENT(GateInside_T);
COMPONENT(GateInside_B);
COMPONENT(GateInside_L);
COMPONENT(GateInside_R);

void GateExit::SetInsideData(const MapInsideInfo& data) { BgInside::SetWallSprite(ExitImg, data.Exit()); }

void GateStairsUp::SetInsideData(const MapInsideInfo& data) { BgInside::SetWallSprite(StairsUpImg, data.StairsUp()); }

void GateStairsDown::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(StairsDownImg, data.StairsDown());
}

void GateExit_T::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(ExitImg, data.Door_Frame());
  // Set after SetWallSprite, so that 2 holds whatever that call does to the order.
  ExitImg->SortingOrder = 2;
}

void GateExit_R::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(Ground, data.Door_SideGround());
  BgInside::SetWallSprite(SideT, data.Door_SideT());
  BgInside::SetWallSprite(SideB, data.Door_SideB());
}

void GateInside_T::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(GroundImg, data.Gate_Ground_T());
  // Both posts of the frame share one picture.
  BgInside::SetWallSprite(FrameLImg, data.Gate_Frame_T());
  BgInside::SetWallSprite(FrameRImg, data.Gate_Frame_T());
}

void GateInside_B::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(GroundImg, data.Gate_Ground_B());
}

// GateInside_R inherits this, so a change here shows on gates in the left and the right wall.
void GateInside_L::SetInsideData(const MapInsideInfo& data) {
  BgInside::SetWallSprite(Ground, data.Gate_Ground_Side());
  BgInside::SetWallSprite(SideT, data.Gate_Frame_Side_T());
  BgInside::SetWallSprite(SideB, data.Gate_Frame_Side_B());
}

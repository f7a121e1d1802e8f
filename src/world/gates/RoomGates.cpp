#include "world/gates/RoomGates.h"

#include "data/zones/MapInsideInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(GateExit);
COMPONENT(GateStairsUp);
COMPONENT(GateStairsDown);
COMPONENT(GateExit_T);
COMPONENT(GateExit_R);
COMPONENT(GateInside_T);
COMPONENT(GateInside_B);
COMPONENT(GateInside_L);
COMPONENT(GateInside_R);

namespace {

// A style may lack the picture, and then the one of the gate's last room must not stay.
void Dress(SpriteRenderer* sprite, std::string_view picture) {
  if (picture.empty() || !SpriteCollectionExtension::SetSprite(sprite, "InsideWall", picture))
    SpriteCollectionExtension::Reset(sprite);
}

}  // namespace

void GateExit::SetInsideData(const MapInsideInfo& data) { Dress(ExitImg, data.Exit()); }

void GateStairsUp::SetInsideData(const MapInsideInfo& data) { Dress(StairsUpImg, data.StairsUp()); }

void GateStairsDown::SetInsideData(const MapInsideInfo& data) { Dress(StairsDownImg, data.StairsDown()); }

void GateExit_T::SetInsideData(const MapInsideInfo& data) {
  Dress(ExitImg, data.Door_Frame());
  ExitImg->SortingOrder = 2;
}

void GateExit_R::SetInsideData(const MapInsideInfo& data) {
  Dress(Ground, data.Door_SideGround());
  Dress(SideT, data.Door_SideT());
  Dress(SideB, data.Door_SideB());
}

void GateInside_T::SetInsideData(const MapInsideInfo& data) {
  Dress(GroundImg, data.Gate_Ground_T());
  Dress(FrameLImg, data.Gate_Frame_T());
  Dress(FrameRImg, data.Gate_Frame_T());
}

void GateInside_B::SetInsideData(const MapInsideInfo& data) { Dress(GroundImg, data.Gate_Ground_B()); }

void GateInside_L::SetInsideData(const MapInsideInfo& data) {
  Dress(Ground, data.Gate_Ground_Side());
  Dress(SideT, data.Gate_Frame_Side_T());
  Dress(SideB, data.Gate_Frame_Side_B());
}

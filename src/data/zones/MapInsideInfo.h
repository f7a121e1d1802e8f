#pragma once

#include "data/Accessor.h"

// Each row says how the inside of a building looks: it is drawn from these pieces, or from a template that replaces
// them all.
struct MapInsideInfo : Row {
  KEY(Text, ID);
  COLUMNS(To<"template">, Prefab);
  COLUMNS(To<"sprite">, Ground_T, Ground_B);
  COLUMNS(bool, UsePosOffset, UseFrame);
  COLUMNS(Int, FrameNum);
  COLUMNS(To<"sprite">, Wall_T);
  COLUMNS(float, Wall_T_Height, Wall_T_Offset, Wall_B_Offset);
  COLUMNS(To<"sprite">, Wall_TL_Side, Wall_TR_Side, Wall_B, Wall_B_Side, Frame);
  COLUMNS(float, Frame_Offset);
  COLUMNS(To<"sprite">, Exit, StairsUp, StairsDown, Door_Close, Door_Open, Door_Frame, Door_Ground, Door_SideGround,
          Door_SideT, Door_SideB);
  COLUMNS(bool, UseGate);
  COLUMNS(To<"sprite">, Gate_Frame_T, Gate_Ground_T, Gate_Ground_B, Gate_Ground_Side, Gate_Frame_Side_T,
          Gate_Frame_Side_B);
  COLUMNS(To<"atlas">, NPC_SCName);
  COLUMNS(To<"sprite">, NPC_WallT, NPC_DoorT, NPC_DoorB, NPC_DoorFrame);
};

class MapInsideInfoTable final : public DataParser<MapInsideInfo> {};
class MAP_INSIDE_INFO : public Accessor<MapInsideInfoTable> {};

#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Component.h"

class BgInsidePrefab;
class RoomShade;
class SpriteRenderer;
struct MapInsideInfo;

// The room of an inside map. Its row either names the strips from which floor and walls are drawn at any size, or a
// template that is the whole room. Sizes are given in hundredths of a map unit.
class BgInside : public Component {
 public:
  Ref<Object> NodeGround, NodePrefab;
  Ref<SpriteRenderer> Ground_T, Ground_B;
  Ref<SpriteRenderer> Ground_T_Frame, Ground_B_Frame, Ground_L_Frame, Ground_R_Frame;  // Strips around the floor.
  Ref<SpriteRenderer> Wall_T, Wall_TL, Wall_TR, Wall_B, Wall_BL, Wall_BR, Frame_L, Frame_R;
  Ref<RoomShade> Shade;
  FIELDS(NodeGround, NodePrefab, Shade, Ground_T, Ground_B, Ground_T_Frame, Ground_B_Frame, Ground_L_Frame,
         Ground_R_Frame, Wall_T, Wall_TL, Wall_TR, Wall_B, Wall_BL, Wall_BR, Frame_L, Frame_R)
  Ref<BgInsidePrefab> Prefab;
  Rect Pos;                                   // The room, in map units.
  const MapInsideInfo* InsideData = nullptr;  // Doors, gates and NPCs take their pictures from this row too.
  bool UsePrefab = false;

  // This shows a piece of wall or door, or nothing where the style has no such piece.
  static void SetWallSprite(SpriteRenderer* sprite, std::string_view spriteName);

  void Set(std::string_view insideID, int w, int h, std::string_view stateText);
  void Init();
  void Remove();
  std::string GetData() const;  // The state text of the room's template; empty without one.

 private:
  void ResetResource();
  void SetPrefab(int w, int h, std::string_view stateText);
  void SetGround(int w, int h);
  void UpdateSprite();
  void SetSize(int w, int h);
  void SizeFloor(Vec2 room);
  void SizeWalls(Vec2 room);
  void SizeFloorFrame(Vec2 room);
};

/*
 * Builds the room of an inside map from its data row, in one of two ways. `Set` clears what the
 * last room left, looks up the row, and then either spawns the row's template below `NodePrefab`
 * or dresses the strips below `NodeGround` and stretches them to the given size. At most one of
 * the two nodes is on. The later steps read `InsideData` unchecked, so they may run only once
 * `Set` has found a row.
 */
#include "world/ground/BgInside.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/view/Sprites.h"
#include "data/SortingLayerUtil.h"
#include "data/zones/MapInsideInfo.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "world/ground/BgInsidePrefab.h"
#include "world/ground/RoomShade.h"

COMPONENT(BgInside);

namespace {

constexpr std::string_view Floors = "InsideBG";
constexpr float LowerFloor = 5;  // The band of the floor along the lower wall is this high.
constexpr int WallEndOrderOverhead = 1, WallEndOrderOnFloor = -9;

Vec2 InUnits(int w, int h) { return Vec2(static_cast<float>(w), static_cast<float>(h)) / SpritePixelsPerUnit; }

// The floor with as much of the walls as can be walked on.
Rect RoomRect(const MapInsideInfo& row, Vec2 room, float belowFloor) {
  // Without offsets the area is just the floor, centred on the origin. With them, a 12 by 8 room
  // with Frame_Offset 1, belowFloor 0.5 and Wall_T_Offset 2 reaches from (-7, -4.5) to (7, 6).
  if (!row.UsePosOffset) return Rect::Around({}, room);
  return Rect::Between(-room / 2 - Vec2(row.Frame_Offset, belowFloor),
                       room / 2 + Vec2(row.Frame_Offset, row.Wall_T_Offset));
}

// A side of 0 leaves the sprite its own.
void Lay(SpriteRenderer& sprite, Vec2 at, Vec2 size = {}) {
  sprite.Host().LocalPosition(at);
  sprite.Size = size;
}

}  // namespace

void BgInside::SetWallSprite(SpriteRenderer* sprite, std::string_view spriteName) {
  // The reset comes first, so that a style without this piece doesn't keep the picture of the room
  // before.
  SpriteCollectionExtension::Reset(sprite);
  SpriteCollectionExtension::SetSprite(sprite, "InsideWall", spriteName);
}

void BgInside::Set(std::string_view insideID, int w, int h, std::string_view stateText) {
  Init();
  InsideData = MAP_INSIDE_INFO::Get(insideID);
  UsePrefab = InsideData && !InsideData->Prefab.Empty();
  // This plain area stands if no row was found. Both ways of building replace it with one that
  // heeds the row's offsets.
  Pos = Rect::Around({}, InUnits(w, h));
  if (UsePrefab)
    SetPrefab(w, h, stateText);
  else if (InsideData)
    SetGround(w, h);
}

void BgInside::Init() {
  ResetResource();
  NodeGround->Active(false);
  NodePrefab->Active(false);
}

void BgInside::Remove() {
  // The pictures and the template have to go before the object returns to the pool.
  ResetResource();
  ObjectPool::Despawn(&Host());
}

std::string BgInside::GetData() const { return Prefab ? Prefab->GetData() : std::string(); }

void BgInside::ResetResource() {
  Shade->Clear();
  for (SpriteRenderer* const sprite : NodeGround->GetAllBelow<SpriteRenderer>())
    SpriteCollectionExtension::Reset(sprite);
  // The member is emptied before the template is destroyed, so `GetData` can't reach a dead room.
  if (const BgInsidePrefab* const room = std::exchange(Prefab, nullptr)) room->Host().DestroyNow();
}

void BgInside::SetPrefab(int w, int h, std::string_view stateText) {
  NodePrefab->Active(true);
  Prefab = ObjectPool::SpawnInstantiate<BgInsidePrefab>(InsideData->Prefab());
  if (Prefab) {
    Prefab->Host().Parent(NodePrefab, false);
    Prefab->Set(stateText);
  }
  // A template gets no extra space below the floor, whereas a drawn room adds its Wall_B_Offset.
  // The area is set even if the spawn gave nothing.
  Pos = RoomRect(*InsideData, InUnits(w, h), 0);
}

void BgInside::SetGround(int w, int h) {
  NodeGround->Active(true);
  UpdateSprite();
  SetSize(w, h);
}

void BgInside::UpdateSprite() {
  const MapInsideInfo& row = *InsideData;
  SpriteCollectionExtension::SetSprite(Ground_T, Floors, row.Ground_T());
  SpriteCollectionExtension::SetSprite(Ground_B, Floors, row.Ground_B());

  // If both ends name the same picture, the right one is its mirror image. Two different pictures
  // are shown as they are.
  Wall_TR->FlipX = row.Wall_TL_Side() == row.Wall_TR_Side();
  SetWallSprite(Wall_T, row.Wall_T());
  SetWallSprite(Wall_TL, row.Wall_TL_Side());
  SetWallSprite(Wall_TR, row.Wall_TR_Side());
  SetWallSprite(Wall_B, row.Wall_B());
  for (SpriteRenderer* const end : {Wall_BL, Wall_BR}) SetWallSprite(end, row.Wall_B_Side());
  for (SpriteRenderer* const side : {Frame_L, Frame_R}) SetWallSprite(side, row.Frame());

  // The strips are switched either way, because the row before may have had the other setting.
  Util::SetActive(std::array{Ground_T_Frame, Ground_B_Frame, Ground_L_Frame, Ground_R_Frame}, row.UseFrame);
  if (!row.UseFrame) return;
  // The upper and lower strips share one picture, while left and right have their own. A FrameNum
  // of 3 gives "sideway_t_03".
  for (SpriteRenderer* const strip : {Ground_T_Frame, Ground_B_Frame})
    SetWallSprite(strip, Format("sideway_t_{0:00}", row.FrameNum()));
  SetWallSprite(Ground_L_Frame, Format("sideway_l_{0:00}", row.FrameNum()));
  SetWallSprite(Ground_R_Frame, Format("sideway_r_{0:00}", row.FrameNum()));
}

void BgInside::SetSize(int w, int h) {
  const Vec2 room = InUnits(w, h);
  Pos = RoomRect(*InsideData, room, InsideData->Wall_B_Offset);
  SizeFloor(room);
  SizeWalls(room);
  if (InsideData->UseFrame) SizeFloorFrame(room);
}

// The lower band hangs on the main part of the floor.
void BgInside::SizeFloor(Vec2 room) {
  // `Lay` takes 0 as "keep the sprite's own size", so a room no higher than the lower band needs a
  // tiny height instead of 0 or less.
  constexpr float Nothing = 0.001f;
  // In a room 20 high this lies at -5 and is 15 high, which leaves the lowest 5 to the band.
  Lay(*Ground_T, {0, LowerFloor - room.y / 2}, {room.x, std::max(room.y - LowerFloor, Nothing)});
  Ground_B->Size = {room.x, LowerFloor};
}

// The ends of a wall hang on that wall.
void BgInside::SizeWalls(Vec2 room) {
  const MapInsideInfo& row = *InsideData;
  const Vec2 half = room / 2;
  Lay(*Wall_T, {0, half.y + row.Wall_T_Offset}, {room.x, row.Wall_T_Height / SpritePixelsPerUnit});
  // The ends are placed relative to Wall_T. Without a floor frame the offset is taken back: in a
  // room 8 high with an offset of 2 the wall lies at 6 and its ends at 4, the floor's upper edge.
  const float endY = row.UseFrame ? 0 : -row.Wall_T_Offset;
  Lay(*Wall_TL, {-half.x, endY});
  Lay(*Wall_TR, {half.x, endY});
  for (SpriteRenderer* const end : {Wall_TL, Wall_TR})
    if (row.UseFrame)
      Extension::SetSorting(end, SortingLayerUtil::BG_ID(), WallEndOrderOnFloor);
    else
      Extension::SetSorting(end, SortingLayerUtil::Frame_ID(), WallEndOrderOverhead);

  Lay(*Wall_B, {0, -half.y - row.Wall_B_Offset}, {room.x, 0});
  Lay(*Wall_BL, {-half.x, 0});
  Lay(*Wall_BR, {half.x, 0});

  // With a room of 12 by 8 and a Frame_Offset of 1, the sides stand at x -7 and 7, at y 1.5, and
  // are 9 high. Their width stays the sprite's own.
  const Vec2 side{half.x + row.Frame_Offset, row.Frame_Offset / 2 + 1}, sideSize{0, room.y + row.Frame_Offset};
  Lay(*Frame_L, {-side.x, side.y}, sideSize);
  Lay(*Frame_R, side, sideSize);
}

void BgInside::SizeFloorFrame(Vec2 room) {
  const Vec2 half = room / 2;
  // Each strip is stretched only along its edge, and the 0 keeps its own thickness.
  Lay(*Ground_T_Frame, {0, half.y}, {room.x, 0});
  Lay(*Ground_B_Frame, {0, -half.y}, {room.x, 0});
  Lay(*Ground_L_Frame, {-half.x, 0}, {0, room.y});
  Lay(*Ground_R_Frame, {half.x, 0}, {0, room.y});
}

/*
 * Builds the border of a field from the map's frame rows and encloses it with box obstacles. Load
 * clears the old border, scales the host and places the edges, then sorts the rows by type into
 * corners and pieces. The walls come last, because they are measured from the placed corners and
 * from the opening of a bridge piece. Edges and pieces are placed in local units below the scaled
 * host, while the ends of the walls are world coordinates.
 */
#include "world/ground/BgFrame.h"

#include "core/object/ObjectPool.h"
#include "core/text/Format.h"
#include "core/util/Collections.h"
#include "data/GameType.h"
#include "data/zones/MapFrameInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/combat/GameData.h"
#include "save/map/MapData.h"
#include "world/ground/BgFrameObj.h"
#include "world/ground/BgTile.h"

COMPONENT(BgFrame);

namespace {

// The frame's object carries the scale of the tiles, so below it a block is always this large.
constexpr Vec2 Block = GameType::TILE_SIZE * BgTile::SpritesPerSide;
constexpr float BottomDrop = 0.85f;
constexpr float WallThickness = 6, WallBeyondCorner = 3;

Vec2 SizeInWorld(const SpriteRenderer& sprite) { return sprite.Area().Size() * sprite.Host().Scale(); }

}  // namespace

void BgFrame::Load(const MapData& data) {
  Clear();
  // The scale must be set before UpdateFrameCols reads positions in the world.
  Host().LocalScale(GameData::Inst().TileSizeRate);
  const Vec2 half = Block * Vec2(static_cast<float>(data.W), static_cast<float>(data.H)) / 2;
  PlaceEdges(half);

  DataDic.clear();
  for (const std::string& frameID : data.Frames)
    if (const MapFrameInfo* const row = MAP_FRAME_INFO::Get(frameID)) DataDic[row->MapFrameType].push_back(row);
  // The index starts again at 0 for each type, so the pieces of an edge are counted on their own.
  // Corner rows use no index, and a later one replaces the pictures of an earlier one.
  for (const auto& [type, rows] : DataDic)
    for (int index = 0; const MapFrameInfo* const row : rows)
      type == eMapFrameType::Conner ? LoadCorners(*row) : AddPiece(index++, *row, half);
  UpdateFrameCols();
}

// The corners hang on the upper and lower edge, which give them their height.
void BgFrame::PlaceEdges(Vec2 half) {
  Top->LocalPosition({0, half.y});
  Bottom->LocalPosition({0, -half.y - BottomDrop});
  for (Object* const left : {Left.Get(), &TL->Host(), &BL->Host()}) left->LocalPosition({-half.x, 0});
  for (Object* const right : {Right.Get(), &TR->Host(), &BR->Host()}) right->LocalPosition({half.x, 0});
}

// The row names its pictures in the order TL, TR, BL, BR, and a corner with an empty name is
// switched off.
void BgFrame::LoadCorners(const MapFrameInfo& row) {
  for (int i = 0; SpriteRenderer* const corner : {TL, TR, BL, BR})
    SetConner(*corner, row.SCName(), Extension::GetAt(row.Values, i++));
}

void BgFrame::SetConner(SpriteRenderer& sprite, std::string_view scName, std::string_view spriteName) {
  sprite.Host().Active(!spriteName.empty());
  if (!spriteName.empty()) SpriteCollectionExtension::SetSprite(&sprite, scName, spriteName);
}

// Pieces follow each other from left to right, and from the top down.
void BgFrame::AddPiece(int index, const MapFrameInfo& row, Vec2 half) {
  const eMapFrameType type = row.MapFrameType;
  // The table is indexed by the value of eMapFrameType, so its order has to follow that enum.
  Object* const edges[] = {nullptr, Top, Bottom, Left, Right};
  BgFrameObj* const piece = BgFrameObj::Create(index, row, edges[static_cast<int>(type)]);
  if (!piece) return;
  // On an edge four blocks long, lying pieces start at -2, -1, 0 and 1 blocks. Upright ones have
  // the sign turned and start at 2, 1, 0 and -1.
  const Vec2 along = Block * static_cast<float>(index) - half;
  const bool lying = type == eMapFrameType::Top || type == eMapFrameType::Bottom;
  piece->Host().LocalPosition(lying ? Vec2(along.x, 0) : Vec2(0, -along.y));
  Objs.emplace_back(piece);
}

void BgFrame::UpdateFrameCols() {
  // A corner at -20 that is 4 wide puts the end of the wall at -20 - 4 - 3 = -27.
  const float xMin = TL->Host().Position().x - SizeInWorld(*TL).x - WallBeyondCorner;
  const float xMax = TR->Host().Position().x + SizeInWorld(*TR).x + WallBeyondCorner;
  const float yMax = TL->Host().Position().y + SizeInWorld(*TL).y + WallBeyondCorner;
  const float yMin = BL->Host().Position().y - WallBeyondCorner;
  // The last number is the middle of a wall 6 thick: 4 makes the upper wall reach from 1 to 7
  // beyond its edge, and -3 the lower one from 0 to 6 below.
  AddWalls({eMapFrameType::Top, 2, Top->Position(), xMin, xMax, false, 4});
  AddWalls({eMapFrameType::Bottom, 2, Bottom->Position(), xMin, xMax, false, -3});
  AddWalls({eMapFrameType::Left, 1, Left->Position(), yMin, yMax, true, -4.4f});
  AddWalls({eMapFrameType::Right, 1, Right->Position(), yMin, yMax, true, 4.4f});
}

// Only the first bridge found on an edge makes an opening.
void BgFrame::AddWalls(const FrameColData& edge) {
  const auto bridge = std::ranges::find_if(Objs, [&](const BgFrameObj* piece) {
    return piece->Type() == edge.Type && piece->ID().find("BRIDGE") != std::string::npos;
  });
  if (bridge == Objs.end()) return AddWall(edge, edge.Min, edge.Max);

  const Rect opening = (*bridge)->GetRect(edge.SpriteIndex);
  const Vec2 at = (*bridge)->Sprites.at(static_cast<size_t>(edge.SpriteIndex))->Host().Position();
  const int axis = edge.IsVertical;
  // The opening is relative to its sprite, so the sprite's position is added. A sprite at 5 with
  // an opening from -2 to 2 splits a wall from -27 to 27 into 7 to 27 and -27 to 3.
  AddWall(edge, (at + opening.Max())[axis], edge.Max);
  AddWall(edge, edge.Min, (at + opening.Min())[axis]);
}

void BgFrame::AddWall(const FrameColData& edge, float from, float to) {
  Object& wall = Object::Create(Format("Col_{0}", NameOf(edge.Type)));
  wall.Layer(Layers::Find("Background"));
  wall.Position(edge.StartPos);
  // Both axes start with the values across the edge, and the one along it is then replaced: from 7
  // to 27 gives a middle of 17 and a length of 20. That middle is a world coordinate used as an
  // offset, which fits while the frame stands at 0 on this axis.
  Vec2 offset{edge.Offset, edge.Offset}, size{WallThickness, WallThickness};
  offset[edge.IsVertical] = (from + to) / 2;
  size[edge.IsVertical] = to - from;
  Obstacle& col = wall.Add<Obstacle>();
  col.Box(offset, size);
  wall.Parent(&Host());
  Cols.emplace_back(&col);
}

std::vector<Obstacle*> BgFrame::GetCols() const {
  std::vector<Obstacle*> cols;
  for (const BgFrameObj* const piece : Objs)
    for (Obstacle* const col : piece->Host().GetAllBelow<Obstacle>()) cols.push_back(col);
  cols.insert(cols.end(), Cols.begin(), Cols.end());
  return cols;
}

void BgFrame::Clear() {
  for (SpriteRenderer* const corner : {TL, TR, BL, BR}) SpriteCollectionExtension::Reset(corner);
  for (BgFrameObj* const piece : std::exchange(Objs, {})) piece->Remove();
  // The walls go at once, so that none of the old ones is left when Load builds the new border.
  for (const Obstacle* const wall : std::exchange(Cols, {})) wall->Host().DestroyNow();
}

void BgFrame::Remove() {
  Clear();
  ObjectPool::Despawn(&Host());
}

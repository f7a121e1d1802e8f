/*
 * Places a map item from its saved entry or its row, as a still sprite or as an animated skeleton.
 * The Init calls run from the entry to the row and then to LoadData, which keeps the row and has
 * UpdateArea do the rest. A still item can be mirrored, and its obstacles follow the sprite; an
 * animated one gets obstacles of its own in SetAnim, which ClearAttach takes away again.
 */
#include "world/props/BgItem.h"

#include "combat/rules/Looks.h"
#include "combat/rules/Placing.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/SortingGroup.h"
#include "engine/physics/Obstacle.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "presentation/sprites/SpriteCollectionManager.h"
#include "save/map/MapData.h"

namespace {

constexpr float RigScale = 4;

// An item without a row counts as still, so it can be mirrored too.
bool IsStill(const MapItemInfo* row) { return !row || (!MAP_ITEM_INFO::IsAnim(*row) && !MAP_ITEM_INFO::IsEff(*row)); }

}  // namespace

void BgItem::Init() {
  BaseObject::Init();
  if (!Sprite) Sprite = Get<SpriteRenderer>();
  if (!SG) SG = Get<SortingGroup>();
  if (Sprite->Sprite) SpriteCollectionExtension::Reset(Sprite);
  Data = nullptr;
}

// The sprite is mirrored before it gets its picture, so that what this blocks is laid only once.
void BgItem::Init(const MapItemData& entry) {
  using enum eMapItemFlipType;
  RawData = &entry;
  const MapItemInfo* const row = MAP_ITEM_INFO::Get(entry.ID);
  Sprite->FlipX = IsStill(row) && (entry.Flip == H || entry.Flip == HV);
  Sprite->FlipY = IsStill(row) && (entry.Flip == V || entry.Flip == HV);
  Init(row, Place::Read(entry.Pos), entry.Scale);
  IsFiexed = entry.Fixed;
}

void BgItem::Init(const MapItemInfo* data, Vec2 pos, float scale) {
  Init();
  SetPos(pos);
  SetScale(scale);
  LoadData(data);
}

void BgItem::LoadData(const MapItemInfo* data) {
  Data = data;
  UpdateArea();
}

void BgItem::SetSprite(const MapItemInfo& data) {
  SpriteCollectionExtension::SetSprite(Sprite, data.SCName(), data.ItemId());
}

// A moving item stands and blocks as the still sprite of its name would.
void BgItem::SetAnim(const MapItemInfo& data) {
  Anim = GameUtil::LoadAnim(data.Skeleton(), data.SCName(), Host(), {}, RigScale, {});
  // With no skeleton loaded, the item gets no obstacles here either.
  if (!Anim) return;
  Anim->Host().Layer(Layers::Find("Background"));
  Extension::SetSkin(Anim, data.ItemId());
  if (const auto still = FindStillSprite(data)) {
    Anim->Host().LocalPosition(AreaOf(*still).Center());
    // Each shape is copied on purpose: the corners are scaled from points to units in place, and
    // the sprite belongs to a shared collection.
    for (std::vector<Vec2> shape : still->Shapes) {
      for (Vec2& corner : shape) corner = corner / PointsPerUnit;
      Polygons.emplace_back(&Host().Add<Obstacle>())->Polygon({}, std::move(shape));
    }
  }
  PlayRand();
}

std::shared_ptr<const Sprite> BgItem::FindStillSprite(const MapItemInfo& data) {
  const auto collection = SpriteCollectionManager::Inst().Find(data.SCName(), true);
  return collection ? collection->Find(data.ItemId()) : nullptr;
}

Rect BgItem::AreaOf(const ::Sprite& sprite) {
  const Vec2 size = sprite.Size / PointsPerUnit;
  // The pivot is the origin. A sprite of 2 by 1 units with its pivot at (0.5, 0) reaches from (-1,
  // 0) to (1, 1), so its center is (0, 0.5).
  return ::Rect::Between(-size * sprite.Pivot, size - size * sprite.Pivot);
}

void BgItem::ClearAttach() {
  // The fields are emptied as they are read, so a second call finds nothing left to destroy.
  if (const Skeleton* const anim = std::exchange(Anim, nullptr)) anim->Host().DestroyNow();
  for (Obstacle* const polygon : std::exchange(Polygons, {}))
    if (polygon) Host().Remove(*polygon);
}

void BgItem::Remove() {
  ClearAttach();
  Sprite->Sprite = {};
  Removed = true;
  // Comes last, because the steps before it still use the host and its sprite.
  Host().DestroyNow();
}

void BgItem::PlayRand() {
  if (Anim) Extension::PlayRand(Anim, "idle");
}

void BgItem::SetSortingLayer(int layer) { SG->SortingLayer = layer; }
// The row's extra order is added on every call. With an extra of 5, setting 100 stores 105, and
// SortingOrder returns 105; passing that back in would give 110.
void BgItem::SetSortingOrder(int order) { SG->SortingOrder = order + (Data ? Data->AddOrder() : 0); }
int BgItem::SortingOrder() const { return SG->SortingOrder; }

void BgItem::UpdateSorting() {
  SetSorting(SortingLayerUtil::OBJECT_ID(), GameUtil::CalSortingOrder(Trans().Position()));
}

bool BgItem::IsFlipH() const { return IsStill(Data) && Sprite->FlipX; }
bool BgItem::IsFlipV() const { return IsStill(Data) && Sprite->FlipY; }
void BgItem::SetFlipH(bool flip) { Mirror(flip, Sprite->FlipY); }
void BgItem::SetFlipV(bool flip) { Mirror(Sprite->FlipX, flip); }

void BgItem::Mirror(bool horizontal, bool vertical) {
  // Animated items and effects ignore mirroring, and IsFlipH and IsFlipV report false for them.
  if (!IsStill(Data)) return;
  Sprite->FlipX = horizontal;
  Sprite->FlipY = vertical;
  // The obstacles were laid for the old orientation and have to be turned with the picture.
  SpriteCollectionExtension::UpdateObstacles(*Sprite);
}

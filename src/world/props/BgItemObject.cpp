/*
 * Shows a standing item as a still sprite or as a skeleton, gives it boxes that stop shots, and
 * sorts it by where it stands. Loading first clears what the last row attached and then chooses
 * one of the two pictures. The part that lets the item be seen through is made on demand, and goes
 * with the rest when the item is cleared.
 */
#include "world/props/BgItemObject.h"

#include "core/math/Chance.h"
#include "core/view/Skeletons.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/ComponentClass.h"
#include "engine/skeleton/Skeleton.h"
#include "presentation/camera/CameraAlphaObj.h"
#include "save/facade/USER.h"
#include "save/map/MapObjData.h"
#include "world/props/BgActionCollider.h"
#include "world/props/Blockers.h"

COMPONENT(BgItemObject);

namespace {

constexpr int MovingPercent = 50;
constexpr int ActionTrack = 1;
constexpr float ActionMix = 0.1f;
constexpr float HidesFrom = 1.2f;  // Whoever stands behind something lower is seen above it.
// Faded as far as a house, a single thing would seem gone, and still be in the way.
constexpr float LeastAlpha = 0.35f;

// Half of a wood that sways looks as alive as all of it, at half the price.
bool GetsToMove(const MapItemInfo& row) {
  return MAP_ITEM_INFO::IsAnim(row) && USER::Option().Spec == eSpec::VERYHIGH && Util::Rand(MovingPercent, 100);
}

}  // namespace

void BgItemObject::Init(const MapItemInfo* data, Vec2 pos, float scale) {
  BgItem::Init(data, pos, scale);
  // This reads `Data`, so it has to follow the base's Init.
  UpdateBlock();
  UpdateSorting();
  LocalTop = {0, Height()};
  LocalCenter = {0, Height() / 2};
}

void BgItemObject::LoadData(const MapItemInfo* data) {
  ClearAttach();
  if (data) {
    // The answer is partly chance, so it is asked once and kept. A second call could show both
    // pictures or neither.
    const bool moves = GetsToMove(*data);
    Sprite->Enabled(!moves);
    moves ? SetAnim(*data) : SetSprite(*data);
  }
  BgItem::LoadData(data);
}

void BgItemObject::SetAnim(const MapItemInfo& data) {
  BgItem::SetAnim(data);
  if (Anim && Extension::IsValidClip(Anim, "action")) ActionCollider = BgActionCollider::Create(*this);
}

// Each reference is emptied before its object is destroyed, so a second call finds nothing left to
// do.
void BgItemObject::ClearAttach() {
  BgItem::ClearAttach();
  if (const CameraAlphaObj* const seeThrough = std::exchange(AlphaObj, nullptr)) seeThrough->Host().DestroyNow();
  Blockers::Remove(Cols);
  if (BgActionCollider* const touch = std::exchange(ActionCollider, nullptr)) touch->Remove();
}

void BgItemObject::UpdateBlock() {
  if (const auto objData = Data ? MapObjData::Load(Data->ItemId(), false) : nullptr)
    Cols = Blockers::Create(Host(), objData->ColDatas);
}

void BgItemObject::LetSeeThrough() {
  if (AlphaObj) return;
  Drawable* const picture = Anim ? static_cast<Drawable*>(Anim.Get()) : Sprite.Get();
  // With its foot at 5, an item needs a top of at least 6.2 to go on. Nothing is noted for a lower
  // one, so the next call measures again.
  if (picture->Bounds().Max().y < Host().Position().y + HidesFrom) return;
  Object& child = Object::Create("AlphaObj");
  child.Parent(&Host());
  child.LocalPosition({});
  child.Layer(Layers::Find("CameraAlphaObj"));
  child.Add<Obstacle>();
  AlphaObj = &child.Add<CameraAlphaObj>();
  // The callback writes to this item, and ClearAttach ends it by destroying the child. An alpha of
  // 0.1 arrives at the picture as 0.35.
  AlphaObj->Init({picture}, [this](float alpha) {
    Sprite->Tint.a = std::max(alpha, LeastAlpha);
    if (Anim) Anim->Tint.a = Sprite->Tint.a;
  });
}

void BgItemObject::Action() {
  if (ActionCollider && Anim) Extension::PlayOnce(Anim, "action", ActionTrack, ActionMix);
}

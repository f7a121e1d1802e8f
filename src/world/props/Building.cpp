/*
 * Puts a house together from its description: four sprites, a gate, a footprint, boxes that stop
 * shots and pieces on the roof. Loading a map entry fetches the description, builds the house from
 * it and adds the roof pieces last. The build starts from Init, so a house that is used again
 * carries nothing over. One sorting group places the whole house among the things of the map,
 * while its sprites are ordered within it.
 */
#include "world/props/Building.h"

#include "combat/rules/Placing.h"
#include "core/view/Sprites.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/SortingGroup.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/camera/CameraAlphaObj.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/map/MapData.h"
#include "save/map/MapObjData.h"
#include "world/gates/Gate.h"
#include "world/props/BgRoofObject.h"
#include "world/props/Blockers.h"

COMPONENT(Building);

namespace {

// Black at about 31 percent, since 78 / 255 is 0.306.
constexpr Color ShadowColor = Color::Hex(0x000000, 78 / 255.f);

}  // namespace

void Building::Init() {
  BaseObject::Init();
  ResetSprites();
  IsOpen = false;
  Data = nullptr;
  Area = Get<Obstacle>();
}

void Building::Load(const MapBuildingData& entry) {
  Load(BuildingData::Load(entry.ID), entry.LinkMapID, entry.GetPos());
  // The pieces take their order from the roof, which the line above has put at 1, so they lie at
  // 2.
  LoadRoofObj(entry);
}

// A building without a description shows nothing and blocks nothing, but its door still leads inside.
void Building::Load(std::shared_ptr<const BuildingData> data, std::string_view linkMapID, Vec2 pos) {
  Init();
  // From here on `Data` is not null, and the steps below read it unchecked.
  Data = data ? std::move(data) : std::make_shared<BuildingData>();
  MyGate->Init(linkMapID, eMapGateDirType::Link, {}, false, false, false, {}, 0, 0);
  MyGate->SetBuildingGate(true);
  SetPos(pos);

  SetSprite(Body, Data->Body_SC, Data->Body);
  SetSprite(Roof, Data->Roof_SC, Data->Roof);
  SetSprite(Door, Data->Door_SC, Data->Door);
  // The shadow is the body's picture once more, tinted dark and drawn beneath it. The body already
  // brings the obstacles of that picture, so the copy loses its own.
  SetSprite(Shadow, Data->Body_SC, Data->Body);
  SpriteCollectionExtension::RemoveObstacles(*Shadow);
  Shadow->Tint = ShadowColor;
  const int layer = SortingLayerUtil::DEFAULT_ID();
  Extension::SetSorting(Shadow, layer, -1);
  Extension::SetSorting(Body, layer, 0);
  Extension::SetSorting(Roof, layer, 1);
  Extension::SetSorting(Door, layer, 1);

  UpdatePos();
  UpdateArea();
  UpdateBlock();
  UpdateAlphaObj();
  UpdateSorting();
}

void Building::LoadRoofObj(const MapBuildingData& entry) {
  ClearRoofObj();
  for (const MapRoofData& roofData : entry.RoofDatas)
    if (BgRoofObject* const piece = BgRoofObject::Create(roofData, *Roof)) RoofObjs.emplace_back(piece);
}

void Building::ClearRoofObj() {
  for (BgRoofObject* const piece : std::exchange(RoofObjs, {})) piece->Remove();
}

// A building that waits in the pool must not keep the map's pictures loaded.
void Building::Remove() {
  // The fade ends before the pieces and sprites that it colours are taken away.
  AlphaObj->ResetObj();
  ClearRoofObj();
  ResetSprites();
  BaseObject::Remove();
}

void Building::SetSortingLayer(int layer) { SG->SortingLayer = layer; }
void Building::SetSortingOrder(int order) { SG->SortingOrder = order; }

void Building::SetSprite(SpriteRenderer* sprite, std::string_view scName, std::string_view spriteName) {
  if (!sprite) return;
  const bool named = !scName.empty() && !spriteName.empty();
  if (named) SpriteCollectionExtension::SetSprite(sprite, scName, spriteName);
  // A part that lacks either name is switched off, so no older picture can show. UpdateAlphaObj
  // relies on this to pass over it.
  sprite->Host().Active(named);
}

void Building::ResetSprites() {
  for (SpriteRenderer* const sprite : {Body, Door, Roof, Shadow}) SpriteCollectionExtension::Reset(sprite);
}

void Building::UpdatePos() {
  // Both points are looked up on the body, so its sprite has to be set before.
  Roof->Host().LocalPosition(SpriteCollectionExtension::FindAttachPoint(Body, "Roof"));
  Door->Host().LocalPosition(SpriteCollectionExtension::FindAttachPoint(Body, "Door"));
}

void Building::UpdateArea() {
  const Vec2 size = Place::Read(Data->Area_Size);
  Area->Box(Place::Read(Data->Area_Offset), size);
  // A size of zero stands for no footprint at all.
  Area->Enabled(size != Vec2());
}

void Building::UpdateBlock() {
  // The old boxes go first, or a second load would leave them standing with nobody to remove them.
  Blockers::Remove(Cols);
  Cols = Blockers::Create(Host(), Data->ColDatas);
}

void Building::UpdateAlphaObj() {
  std::vector<Drawable*> hiding;
  for (SpriteRenderer* const sprite : {Body, Roof})
    if (sprite->Host().Active()) hiding.push_back(sprite);
  // Only the body and the roof count as hiding someone, but the door and the roof pieces fade with
  // them. The pieces are read at each call, so those added later fade too.
  AlphaObj->Init(hiding, [this](float alpha) { SetAlpha(alpha); });
}

void Building::UpdateSorting() {
  // It reads the position, so Load places the house before it comes here.
  SetSorting(SortingLayerUtil::OBJECT_ID(), GameUtil::CalSortingOrder(Trans().Position()));
}

void Building::SetAlpha(float alpha) {
  for (SpriteRenderer* const sprite : {Body, Roof, Door}) sprite->Tint.a = alpha;
  for (const BgRoofObject* const piece : RoofObjs) piece->Sprite->Tint.a = alpha;
}

#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "core/object/BaseObject.h"

class BgRoofObject;
class CameraAlphaObj;
class Gate;
class ObjectCollider;
class Obstacle;
class SortingGroup;
class SpriteRenderer;
struct BuildingData;
struct MapBuildingData;

// A house on a field. Its door is a gate to the map of its inside, and it fades while the leader is behind it.
class Building : public BaseObject {
 public:
  Ref<SpriteRenderer> Body, Door, Roof, Shadow;
  Ref<SortingGroup> SG;
  Ref<Gate> MyGate;  // It is inactive if the door leads nowhere.
  Ref<CameraAlphaObj> AlphaObj;
  FIELDS_AFTER(BaseObject, Body, Door, Roof, Shadow, SG, MyGate, AlphaObj)
  std::vector<Ref<BgRoofObject>> RoofObjs;
  Ref<Obstacle> Area;  // Its footprint.
  std::shared_ptr<const BuildingData> Data;
  std::vector<Ref<ObjectCollider>> Cols;  // These stop shots.
  bool IsOpen = false;

  void Init() override;
  void Load(const MapBuildingData& entry);
  void Load(std::shared_ptr<const BuildingData> data, std::string_view linkMapID, Vec2 pos);
  void LoadRoofObj(const MapBuildingData& entry);
  void ClearRoofObj();
  void Remove() override;

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 private:
  static void SetSprite(SpriteRenderer* sprite, std::string_view scName, std::string_view spriteName);
  void ResetSprites();
  void UpdatePos();
  void UpdateArea();
  void UpdateBlock();
  void UpdateAlphaObj();
  void UpdateSorting();
  void SetAlpha(float alpha);
};

#pragma once

#include <vector>

#include "core/object/BaseObject.h"

class Obstacle;
class Skeleton;
class SortingGroup;
class SpriteRenderer;
struct MapItemData;
struct MapItemInfo;
struct Sprite;

// Something that a map places by the thousand: a tree, a patch of ground, a beam overhead, a fire. It shows the sprite
// that is named like its row, or a skeleton in the skin of that name. To keep it cheap, the item, its sprite and its
// sorting group lie on one object.
class BgItem : public BaseObject {
 public:
  Ref<SpriteRenderer> Sprite;
  Ref<SortingGroup> SG;
  const MapItemInfo* Data = nullptr;
  const MapItemData* RawData = nullptr;  // It belongs to the map's record, which outlives the item.
  Ref<Skeleton> Anim;
  std::vector<Ref<Obstacle>> Polygons;  // What a moving picture blocks.
  bool IsFiexed = false;

  void Init() override;
  virtual void Init(const MapItemData& entry);
  virtual void Init(const MapItemInfo* data, Vec2 pos, float scale);
  virtual void LoadData(const MapItemInfo* data);
  virtual void SetSprite(const MapItemInfo& data);
  virtual void SetAnim(const MapItemInfo& data);
  virtual void UpdateArea() {}
  virtual void ClearAttach();
  void Remove() override;

  // Whoever may come to stand behind the item will be seen through it from now on.
  virtual void LetSeeThrough() {}

  void PlayRand();

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;  // The row's `AddOrder` comes on top.
  int SortingOrder() const;

  // Only still pictures can be mirrored.
  bool IsFlipH() const;
  bool IsFlipV() const;
  void SetFlipH(bool flip);
  void SetFlipV(bool flip);

 protected:
  void UpdateSorting();  // It sorts the item among the characters, by where it stands.
  static std::shared_ptr<const ::Sprite> FindStillSprite(const MapItemInfo& data);
  static ::Rect AreaOf(const ::Sprite& sprite);  // It is measured from the pivot, in map units.

 private:
  void Mirror(bool horizontal, bool vertical);
};

#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "save/Records.h"
#include "save/records/UserSpawn.h"
#include "world/pickups/BaseDropItem.h"

class DropItemDialog;
class GunSprite;
class PlayEffect;
class SortingGroup;
class SpriteRenderer;

// One stack of items that lies on a map. It shows a record of the save, so it is still there after a zone move or a
// restart. The squad takes it when the leader walks over it.
class DropItemBox : public BaseDropItem {
 public:
  Ref<GunSprite> Gun, GunShadow;  // shown for a weapon
  Ref<SpriteRenderer> UIIcon;     // shown for everything else
  Ref<SortingGroup> SG;
  FIELDS_AFTER(BaseObject, Gun, GunShadow, UIIcon, SG)

  Saved<UserSpawnItem> UserData;
  LifeRef<DropItemDialog> Dialog;  // the name above the box
  bool UseDropSound = false;

  DropItemBoxData& Data() const { return UserData->Item; }
  eItemType ItemType() const { return Data().ItemType(); }

  // Records a new box on the current map and returns it hidden, for the caller to throw. An unknown item gives null.
  // A durability of -1 means as good as new.
  static DropItemBox* Create(float x, float y, std::string_view itemID, int count, int quality = 0, int upgrade = 0,
                             bool isLost = false, float durability = -1, int magazine = 0,
                             std::string_view bulletID = {}, std::vector<std::string> tuningParts = {});
  static DropItemBox* Create(const Saved<UserSpawnItem>& record);  // hidden
  static DropItemBox* Make(const Saved<UserSpawnItem>& record);    // lying where the record says

  using BaseDropItem::Init;
  void Init(const Saved<UserSpawnItem>& record);
  void InitMake(Vec3 pos);
  void InitDialog();
  void UpdateSprite();
  void AdjustPos(const ::Rect& area);  // out of obstacles and into the area

  DropItemBox* SetCount(int count);
  DropItemBox* SetDurability(float durability);
  DropItemBox* SetMagazine(int magazine);
  DropItemBox* SetKey(int64_t key);
  DropItemBox* SetUseDropSound(bool use);

  void OnDrop() override;
  void Remove() override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;
  void SetAlpha(float alpha) override;

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;

 private:
  void ShowLanded();
  void PickUp();
  void GiveItems(int count);
};

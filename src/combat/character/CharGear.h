#pragma once

#include "combat/character/CharFigure.h"
#include "data/ItemData.h"

class LaserPoint;
class LightPoint;
struct FireData;
struct WeaponInfo;

using SharedItem = std::shared_ptr<ItemData>;

// `CharGear` is what a character carries and wears, and how that shows on the figure.
class CharGear : public CharFigure {
 public:
  using SharedFire = std::shared_ptr<FireData>;

  CharGear();

  // ---- Items, their parts and the weapon in hand: CharGear.cpp

  const SharedFire MainFireData;  // This is the weapon in hand; the record stays the same when the weapon changes.
  ItemDataList EquipedItems;      // Weapons and shields know their weapon slot; all others have slot 0.
  std::map<int, ItemDataList> EquipedParts;  // The parts are listed by the slot of their weapon.

  virtual int CurWeaponSlot() const { return curWeaponSlot_; }
  virtual void CurWeaponSlot(int slot) { curWeaponSlot_ = slot; }
  int GetCurWeaponSlot() const { return CurWeaponSlot(); }
  virtual void SwapWeapon(float /*coolTime*/) {}

  const WeaponInfo* MainWeaponData() const;
  virtual int MaxAmmo() const;
  virtual int CurAmmo() const;
  virtual void CurAmmo(int ammo);
  bool IsNeedReload() const { return CurAmmo() == 0; }
  bool IsFullMag() const { return CurAmmo() >= MaxAmmo(); }

  virtual void InitItemData();
  virtual void LoadItemData() {}
  virtual void UpdateItemData();
  virtual void UpdateItem(const SharedItem& item);

  // Equipping also changes looks and stats, whereas adding and deleting only change the lists.
  virtual void EquipItem(SharedItem item, int slot);
  virtual void UnequipItem(SharedItem item, bool update);
  virtual void EquipPart(SharedItem item, int weaponSlot);
  virtual void UnequipPart(SharedItem item, int weaponSlot, bool update);
  void ResetItemAnim(const SharedItem& item, bool update);
  void AddItem(const SharedItem& item);
  void DelItem(const SharedItem& item);
  void AddPart(const SharedItem& item, int weaponSlot);
  void DelPart(const SharedItem& item, int weaponSlot);
  void AddParts(const ItemDataList& items, int weaponSlot);
  void DelParts(int weaponSlot) { EquipedParts.erase(weaponSlot); }

  SharedItem GetItem(eItemType type, int slot = 0) const;
  SharedItem GetItem(int64_t key) const;
  bool TryGetItem(eItemType type, int slot, SharedItem& item) const { return (item = GetItem(type, slot)) != nullptr; }
  bool TryGetItemResource(eItemType type, int slot, std::string& resource) const;
  bool IsEquiped(eItemType type, int slot = 0) const { return GetItem(type, slot) != nullptr; }
  bool IsEquiped(int64_t key) const { return GetItem(key) != nullptr; }
  const ItemDataList& GetParts(int weaponSlot) const;
  SharedItem GetPart(eTuningPartSlot partSlot, int weaponSlot) const;
  SharedItem GetPart(eItemSubType partType, int weaponSlot) const;
  bool IsEquipedPart(eItemSubType partType, int weaponSlot) const { return GetPart(partType, weaponSlot) != nullptr; }
  bool IsEquipedPart(int64_t key, int weaponSlot) const;
  bool IsDurabilityPenalty(eItemType type) const;

  // Of weapons, parts and shields, these three count only what is in hand.
  ItemDataList GetEquipedItems() const;
  float GetEquipedValue(eOptionType optionType) const;
  OptionList GetEquipedOptionDatas() const;

  // What the gear changes, and what depends on it, is known only to the layers that follow.
  virtual void UpdateStat(bool init = false, bool equip = true) = 0;
  virtual int GetMagazine() const = 0;

  // ---- How clothes and armour show: CharGearClothes.cpp

  std::string LastSkinHeadResource;

  void UpdateSkin();
  virtual void ResetSkinSlot() {}
  virtual void ResetSkinHead(std::string_view /*skinName*/) {}
  virtual void UpdateSkinSlot() {}
  virtual std::string GetHeadResource() const;
  virtual void UpdateHead();
  virtual void UpdateHeadScope();
  virtual void SetHeadScope(bool on);
  virtual void SetHeadStyle(bool isHelmet);
  virtual void UpdateArmor();
  virtual void UpdateBackpack();
  virtual void UpdateGloves();
  virtual void UpdateShoes();

  // ---- How the weapon, its parts and the shield show: CharGearWeapon.cpp

  float MuzzleOffset = 0;  // The effects of a shot appear this far in front of the muzzle.
  LifeRef<LaserPoint> MyLaser;
  LifeRef<LightPoint> MyLight;

  using CharFigure::ResetAnimSprite, CharFigure::SetAnimSprite;
  void SetAnimSprite(const ItemData& item, bool isMain);
  void SetAnimSprite(const ItemData& part, const ItemData& weapon);
  void ResetAnimSprite(const ItemData& item, bool isMain, eWeaponHandType handType = eWeaponHandType::None);
  bool IsShowMainWeapon() const;

  // A character moves as befits what it holds.
  bool UpdateAnimCategory() override;
  virtual void CheckAnimClip(const SharedItem& preItem, const SharedItem& newItem);

  virtual void SetWeapon(const SharedItem& item);
  virtual void SetShield(const SharedItem& item);
  virtual void SetPart(const SharedItem& item);
  virtual void UpdateWeaponParts(const SharedItem& weapon);
  void SetBaseWeaponPart(const ItemData& weapon, eItemSubType subType);
  void ResetBodyWeapon();
  void UpdateHand();
  bool UseMuzzle() const;
  void UpdateMuzzlePos();
  void UpdateWeaponAccPos();
  static void SetAccPos(Object* point, Vec3 pos);

  Object* GetLaserPoint() const;
  Object* GetLightPoint() const;
  void UpdateLaserPoint();
  void ResetLaserPoint();
  virtual void UpdateLightPoint();
  void ResetLightPoint();
  void UpdateShowPoint();

 protected:
  int RoundsToLoad() const;

 private:
  int curWeaponSlot_ = 0;
};

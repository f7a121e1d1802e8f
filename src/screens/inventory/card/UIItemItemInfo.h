#pragma once

#include <string_view>

#include "data/OptionData.h"
#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Label;
class UIItemCompareBar;
class UIItemIcon;
class UIItemWeapon;
class UiRect;
class UserItemData;
struct ItemInfo;
struct ShopItemInfo;
struct UserChar;
struct WeaponInfo;

// The card of one item. A weapon's has its parts and bars for its values, any other a picture and a description.
class UIItemItemInfo : public Component {
 public:
  Ref<UiRect> Body, InfoItem, InfoWeapon;  // The body is the card's own rectangle unless the template names another.
  Ref<Label> Title, SubTitle;
  Ref<UIItemIcon> ItemIcon;
  Ref<Label> ItemDesc;
  Ref<UiRect> ItemOption, ItemStorage;
  Ref<Label> ItemStorageDesc;
  Ref<UIItemWeapon> Weapon;
  Ref<Label> BulletCount;
  Ref<UIItemCompareBar> CompareDamage, CompareFireRate, CompareControl, CompareRange, CompareWeaponLv;
  Ref<UiRect> UpgradeOptionRect;
  Ref<Label> UpgradeOption;
  FIELDS(Body, InfoItem, InfoWeapon, Title, SubTitle, ItemIcon, ItemDesc, ItemOption, ItemStorage, ItemStorageDesc,
         Weapon, BulletCount, CompareDamage, CompareFireRate, CompareControl, CompareRange, CompareWeaponLv,
         UpgradeOptionRect, UpgradeOption)

  int StackCount = 0, Quality = 0, Upgrade = 0;
  Saved<UserChar> UserCharData;  // The card shows how practised this character is with the weapon.

  const ItemInfo* ItemData() const { return itemData_; }
  const WeaponInfo* WeaponData() const { return weaponData_; }
  const Saved<UserItemData>& UserData() const { return userData_; }  // It is null for what the player doesn't own.

  // These three answer false for what is no item.
  bool SetData(Saved<UserChar> c, Saved<UserItemData> item);
  bool SetData(Saved<UserChar> c, std::string_view itemID, int count, int quality, int upgrade);
  bool Set(Saved<UserChar> c, std::string_view itemID, int count, int quality, int upgrade);
  void SetShop(const ShopItemInfo& service);
  void SetCompare(Saved<UserChar> c, const ItemInfo& other, int otherQuality);
  void ResetUI();

  void UpdateTitle();
  void UpdateItem();
  void UpdateWeapon();

 protected:
  void OnPlace() override;

 private:
  void ShowStock();
  int ShowParts();  // The answer is how many rounds the weapon holds with them.
  void ShowOtherBonuses(const OptionList& bonuses);

  const ItemInfo* itemData_ = nullptr;
  const WeaponInfo* weaponData_ = nullptr;
  Saved<UserItemData> userData_;
};

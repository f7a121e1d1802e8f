/*
 * Presents one owned item, whose values are spread over several rows of the save, as a single
 * object. Read gives a default where a row is missing, and Write then does nothing, so a row has
 * to be attached before its value is set. Item is the exception: it is used without a check and
 * must not be null.
 */
#pragma once

#include "core/text/DateTime.h"
#include "data/ItemData.h"
#include "save/Records.h"
#include "save/items/UserItemRows.h"

// `UserItemData` is an item that the player owns. It reads and writes the item's rows in the save, so a property
// without a row can't be changed.
class UserItemData : public ItemData {
 public:
  explicit UserItemData(Saved<UserItem> item);

  Saved<UserItem> Item;
  // From here down to ItemUpgrade, null means that the item has no such row. UserInventory sets
  // and clears the two owner rows as gear changes hands.
  Saved<UserItemOwnerChar> ItemOwnerChar;
  Saved<UserItemOwnerItem> ItemOwnerItem;
  Saved<UserItemDurability> ItemDurability;
  Saved<UserItemWeapon> ItemWeapon;
  Saved<UserItemCount> ItemCount;
  Saved<UserItemQuality> ItemQuality;
  // Attach this row with SetUpgrade, because a plain assignment would skip the lookup of the
  // upgrade's data.
  Saved<UserItemUpgrade> ItemUpgrade;
  // This is worked out once in the constructor, so later changes to the date in the row don't show
  // here.
  DateTime Date;
  float DurabilityUpdateTime = -1;
  bool Overflow = false;  // The item came when the bag was already full.

  void SetUpgrade(Saved<UserItemUpgrade> row);

  int64_t Key() const override { return Item->Key; }
  void Key(int64_t value) override { Item->Key = value; }
  std::string OwnerChar() const override { return Read(ItemOwnerChar, &UserItemOwnerChar::Value, {}); }
  void OwnerChar(std::string_view value) override { Write(ItemOwnerChar, &UserItemOwnerChar::Value, value); }
  int64_t OwnerItem() const override { return Read(ItemOwnerItem, &UserItemOwnerItem::Value, -1); }
  void OwnerItem(int64_t value) override { Write(ItemOwnerItem, &UserItemOwnerItem::Value, value); }
  float Durability() const override { return Read(ItemDurability, &UserItemDurability::Value, 0); }
  void Durability(float value) override { Write(ItemDurability, &UserItemDurability::Value, value); }
  int Slot() const override { return Read(ItemWeapon, &UserItemWeapon::Slot, 0); }
  void Slot(int value) override { Write(ItemWeapon, &UserItemWeapon::Slot, value); }
  int Level() const override { return Read(ItemWeapon, &UserItemWeapon::Level, 0); }
  void Level(int value) override { Write(ItemWeapon, &UserItemWeapon::Level, value); }
  int Exp() const override { return Read(ItemWeapon, &UserItemWeapon::Exp, 0); }
  void Exp(int value) override { Write(ItemWeapon, &UserItemWeapon::Exp, value); }
  int Ammo() const override { return Read(ItemWeapon, &UserItemWeapon::Ammo, 0); }
  void Ammo(int value) override { Write(ItemWeapon, &UserItemWeapon::Ammo, value); }
  std::string BulletID() const override;
  void BulletID(std::string_view value) override { Write(ItemWeapon, &UserItemWeapon::BulletID, value); }
  // An item without a count row is a single piece, so totals can simply add up Count() over all
  // items.
  int Count() const override { return Read(ItemCount, &UserItemCount::Value, 1); }
  void Count(int value) override { Write(ItemCount, &UserItemCount::Value, value); }
  int Quality() const override { return Read(ItemQuality, &UserItemQuality::Value, 0); }
  void Quality(int value) override { Write(ItemQuality, &UserItemQuality::Value, value); }
  int Upgrade() const override { return Read(ItemUpgrade, &UserItemUpgrade::Value, 0); }
  void Upgrade(int value) override;
  eStorageType StorageType() const override { return Item->StorageType; }
  void StorageType(eStorageType value) override { Item->StorageType = value; }
  bool IsStorage() const override { return Item->IsStorage; }
  void IsStorage(bool value) override { Item->IsStorage = value; }

  bool IsEquiped() const override;
  // Durability() gives 0 for an item without the row too, so the row has to be checked to tell a
  // broken item from one that has no durability.
  bool IsBroken() const override { return ItemDurability && ItemDurability->Value == 0; }
  void Equip(std::string_view owner, int slot) override;
  void Equip(int64_t owner) override { OwnerItem(owner); }
  void Unequip() override;

 protected:
  float Sum(eOptionType optionType) const override;

 private:
  // type_identity_t keeps the default out of the deduction of T, so that {} can stand for an empty
  // string and 0 for a float.
  template <class Row, class T>
  static T Read(const Saved<Row>& row, T Row::* field, std::type_identity_t<T> without) {
    return row ? row.get()->*field : without;
  }
  template <class Row, class T>
  static void Write(const Saved<Row>& row, T Row::* field, const auto& value) {
    if (row) row.get()->*field = value;
  }
};

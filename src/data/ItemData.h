/*
 * Holds the state of one item next to a pointer to its table row, and offers both through one
 * interface. The accessors are virtual, so a derived view can keep the state elsewhere. The shared
 * rules, such as ownership, stack room and where an item is shown, ask these accessors and not the
 * fields, and so work unchanged on a derived view. Option values take the same path: GetValue asks
 * the virtual Sum and rounds what it returns.
 */
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "data/OptionData.h"
#include "data/enums/Items.h"

struct ItemInfo;

// `ItemData` is how the game looks at a single item. This base class stands for an item that nobody owns, such as a
// monster's weapon; the save derives the view of an owned item from it.
class ItemData {
 public:
  explicit ItemData(std::string_view itemID);
  virtual ~ItemData() = default;

  // The row is looked up in the constructor only, so a later change of this id doesn't change what
  // Data returns.
  std::string ID;

  // This is null if the id has no row, so test it before use.
  const ItemInfo* Data() const { return data_; }
  eItemType Type() const;
  eItemSubType SubType() const;

  // A derived class that overrides a getter must override its setter too, or writes would land in
  // a field that nobody reads.
  virtual int64_t Key() const { return key_; }
  virtual void Key(int64_t value) { key_ = value; }
  virtual std::string OwnerChar() const { return ownerChar_; }
  virtual void OwnerChar(std::string_view value) { ownerChar_ = value; }
  virtual int64_t OwnerItem() const { return ownerItem_; }  // A part's owner item is the weapon that it is fitted into.
  virtual void OwnerItem(int64_t value) { ownerItem_ = value; }
  virtual float Durability() const { return durability_; }
  virtual void Durability(float value) { durability_ = value; }
  virtual int Slot() const { return slot_; }
  virtual void Slot(int value) { slot_ = value; }
  virtual int Level() const { return level_; }
  virtual void Level(int value) { level_ = value; }
  virtual int Exp() const { return exp_; }
  virtual void Exp(int value) { exp_ = value; }
  virtual int Ammo() const { return ammo_; }
  virtual void Ammo(int value) { ammo_ = value; }
  virtual std::string BulletID() const { return bulletID_; }
  virtual void BulletID(std::string_view value) { bulletID_ = value; }
  virtual int Count() const { return count_; }
  virtual void Count(int value) { count_ = value; }
  virtual int Quality() const { return quality_; }
  virtual void Quality(int value) { quality_ = value; }
  virtual int Upgrade() const { return upgrade_; }
  virtual void Upgrade(int value) { upgrade_ = value; }
  virtual eStorageType StorageType() const { return storageType_; }
  virtual void StorageType(eStorageType value) { storageType_ = value; }
  virtual bool IsStorage() const { return isStorage_; }
  virtual void IsStorage(bool value) { isStorage_ = value; }

  // An unowned item counts as equipped, which keeps it out of the inventory and storage lists.
  virtual bool IsEquiped() const { return true; }
  virtual bool IsBroken() const { return false; }
  bool IsShowInventory() const;
  bool IsShowStorage() const { return IsShownIn(eStorageType::Storage); }
  bool IsShowStorageSkin() const { return IsShownIn(eStorageType::StorageSkin); }
  bool IsShowStorageFood() const { return IsShownIn(eStorageType::StorageFood); }
  // Either owner is enough: a character, or an item that this one is fitted into. Only -1 means no
  // item, so a key of 0 counts as an owner.
  bool HasOwner() const { return !OwnerChar().empty() || OwnerItem() != -1; }

  // Nobody owns this item, so equipping and unequipping change nothing until a derived class
  // overrides them.
  virtual void Equip(std::string_view /*owner*/, int /*slot*/) {}
  virtual void Equip(int64_t /*owner*/) {}
  virtual void Unequip() {}

  template <class T = float>
  T GetValue(eOptionType optionType) const {
    // A template can't be virtual, so the part that varies lies in Sum. As int, a sum of 2.5 gives
    // 2 and 3.5 gives 4; as float it stays as it is.
    return Rounded<T>(Sum(optionType));
  }

  bool IsMain(int curSlot) const { return Slot() == curSlot; }
  float DurabilityRate() const;
  int Remain() const;  // This many more fit on the stack.
  bool IsInInventory() const { return StorageType() == eStorageType::Inventory; }

 protected:
  virtual float Sum(eOptionType optionType) const;

 private:
  bool IsShownIn(eStorageType storage) const;

  // The row is only pointed to and is never freed here.
  const ItemInfo* data_;
  // The value -1 stands for no key and no owner item; HasOwner relies on it.
  int64_t key_ = -1, ownerItem_ = -1;
  std::string ownerChar_, bulletID_;
  float durability_ = 0;
  // An item starts as a stack of one.
  int slot_ = 0, level_ = 0, exp_ = 0, ammo_ = 0, count_ = 1, quality_ = 0, upgrade_ = 0;
  eStorageType storageType_ = eStorageType::Inventory;
  bool isStorage_ = false;
};

using ItemDataList = std::vector<std::shared_ptr<ItemData>>;

/*
 * Holds the parts of an owned item that take more than a plain read or write of one row, such as
 * its upgrade.
 */
#include "save/items/UserItemData.h"

#include <stdexcept>

#include "core/text/Times.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"

namespace {

// Only good for sorting: an item with a damaged date is as good as any other.
DateTime DateOf(const UserItem& item) try {
  return Extension::GetDateTime(item.Date);
} catch (const std::logic_error&) {
  return {};
}

}  // namespace

// The order matters: the base reads the id before the row is moved from, and Date uses the member
// Item, which is declared before it.
UserItemData::UserItemData(Saved<UserItem> item) : ItemData(item->ID), Item(std::move(item)), Date(DateOf(*Item)) {}

void UserItemData::SetUpgrade(Saved<UserItemUpgrade> row) {
  ItemUpgrade = std::move(row);
  // The row's ID and Data aren't saved, so they have to be filled in when a row is attached.
  if (ItemUpgrade) ItemUpgrade->Init(Data()->ItemUpgradeID());
}

std::string UserItemData::BulletID() const {
  return ItemWeapon && !ItemWeapon->BulletID.empty() ? ItemWeapon->BulletID : std::string(GameType::DefaultBulletID);
}

void UserItemData::Upgrade(int value) {
  if (ItemUpgrade) ItemUpgrade->Set(value);
}

bool UserItemData::IsEquiped() const {
  return (ItemOwnerChar && ItemOwnerChar->Valid()) || (ItemOwnerItem && ItemOwnerItem->Valid());
}

void UserItemData::Equip(std::string_view owner, int slot) {
  OwnerChar(owner);
  Slot(slot);
}

void UserItemData::Unequip() {
  ItemOwnerChar = nullptr;
  ItemOwnerItem = nullptr;
  Slot(0);
}

float UserItemData::Sum(eOptionType optionType) const {
  // A level above 0 proves that ItemUpgrade isn't null, since Upgrade() gives 0 without a row.
  const bool isUpgraded = Data()->CanItemUpgrade && Upgrade() > 0;
  return ItemData::Sum(optionType) + (isUpgraded ? ItemUpgrade->GetValue(optionType, Quality()) : 0);
}

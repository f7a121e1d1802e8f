/*
 * Keeps the player's items, each spread over several saved lists that are joined by one key. Init
 * repairs the loaded lists, indexes their rows in `entries_` and builds a view for each known
 * item; `Datas` holds these views, and `Bullets` those of ammunition and grenades. New items take
 * the same way through AddNew: first the rows, then the view that points to them. Adding, using
 * and moving work on the views, and DelItem takes an item out of the lists, the index and the
 * views together.
 */
#include "save/items/UserInventory.h"

#include <algorithm>
#include <unordered_set>

#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/weapons/WeaponInfo.h"
#include "save/Hooks.h"
#include "save/combat/PlayData.h"

namespace {

// Far more than will ever be handed out. A damaged save may hold anything.
constexpr int64_t EndOfKeys = int64_t{1} << 53;

constexpr int BestQuality = 2;

// The cap fits into an int, so a sum made in 64 bits can be narrowed: 999,999,990 + 20 gives
// 1,000,000,000, and -5 gives 0.
int Units(int64_t count) { return static_cast<int>(std::clamp<int64_t>(count, 0, 1'000'000'000)); }

bool IsKey(int64_t key) { return key >= 0 && key < EndOfKeys; }

bool IsBullet(const ItemInfo& data) { return ITEM_INFO::IsBullet(data) || ITEM_INFO::IsGrenade(data); }

bool IsAdmitted(const ItemData& item, eStorageType to) {
  if (to == eStorageType::StorageFood) return GameUtil::IsFood(item.SubType());
  if (to == eStorageType::StorageSkin) return GameUtil::IsSkin(item.Type());
  return true;
}

}  // namespace

void UserInventory::Init() {
  entries_.clear();
  Datas.clear();
  Bullets.clear();
  // A counter out of range starts again at 0; the loop below lifts it past the keys in use.
  if (!IsKey(LastItemKey)) LastItemKey = 0;
  ForEachList([&]<class T>(Records<T>& rows) {
    // `seen` is new for each list, because a key may stand once in each of them, but not twice in
    // the same one.
    std::unordered_set<int64_t> seen;
    rows.Remove([&](const T& row) { return !IsKey(row.Key) || !seen.insert(row.Key).second; });
    for (const Saved<T>& row : rows.All()) {
      std::get<Saved<T>>(entries_[row->Key].Rows) = row;
      // Keys 3 and 7 raise a counter of 0 to 8. Rows whose item is missing count as well, so that
      // a new item doesn't inherit them.
      LastItemKey = std::max(LastItemKey, row->Key + 1);
    }
  });
  for (UserItemCount& count : Counts) count.Value = Units(count.Value);
  for (UserItemDurability& wear : Durabilitys) wear.Value = std::max(wear.Value, 0.f);
  for (UserItemWeapon& weapon : Weapons) {
    if (weapon.Slot != 1) weapon.Slot = 0;
    weapon.Ammo = std::max(weapon.Ammo, 0);
  }
  for (UserItemUpgrade& upgrade : Upgrades) upgrade.Value = std::max(upgrade.Value, 0);
  for (UserItemQuality& quality : Qualitys) quality.Value = std::clamp(quality.Value, 0, BestQuality);
  // The items come last, because their views take handles to rows of the other lists, which have
  // been put right by now. A stackable item without a count gets a count of 1.
  for (const Saved<UserItem>& item : Items.All()) {
    // An update may have given a kind of item something that it didn't have when this one was saved.
    if (const ItemInfo* const data = ITEM_INFO::Get(item->ID)) AddRows(item->Key, *data, 1, 0, 0);
    // Loading skips the overflow check, which needs the slot limit that PlayData::UpdateSquadValue
    // works out.
    AddDic(item, false);
    // The old flag is cleared as it is read, so it applies once and can't send the item back to
    // the storage at a later load.
    if (std::exchange(item->IsStorage, false)) item->StorageType = eStorageType::Storage;
    if (item->StorageType == eStorageType::All) item->StorageType = eStorageType::Inventory;  // nobody would find it
  }
}

// Makes the rows that such an item needs and doesn't have yet.
void UserInventory::AddRows(int64_t key, const ItemInfo& data, int num, int quality, int upgrade) {
  // The checks for existing rows let Init call this for items that are already complete, without
  // giving them new wear or ammunition.
  if (ITEM_INFO::UseDurability(data) && !GetDurability(key))
    AddRow(Durabilitys, {key, static_cast<float>(data.Durability())});
  if (ITEM_INFO::IsWeapon(data) && !GetWeapon(key)) {
    const WeaponInfo* const weapon = WEAPON_INFO::Get(data.ItemID());
    // A new weapon comes with a full magazine, or with 0 rounds if it has no row in the weapon
    // table.
    AddRow(Weapons, {.Key = key, .Ammo = weapon ? weapon->Magazine() : 0});
  }
  if (data.IsStack && !GetCount(key)) AddRow(Counts, {key, num});
  // A quality or upgrade of 0 is not stored as a row.
  if (quality > 0 && ITEM_INFO::UseQuality(data)) AddRow(Qualitys, {key, quality});
  if (upgrade > 0 && data.CanItemUpgrade) AddRow(Upgrades, {key, upgrade});
}

UserInventory::Item UserInventory::AddDic(const Saved<UserItem>& item, bool checkOverflow) {
  const ItemInfo* const data = ITEM_INFO::Get(item->ID);
  Entry& entry = entries_[item->Key];
  // An item with an unknown id gets no view, but its rows stay in the save. A key that already has
  // a view doesn't get a second one.
  if (!data || entry.View) return nullptr;
  const auto view = entry.View = std::make_shared<UserItemData>(item);
  if (ITEM_INFO::IsTuningParts(*data)) {
    view->ItemOwnerItem = GetOwnerItem(item->Key);
  } else if (GameUtil::IsGear(data->ItemType)) {
    view->ItemOwnerChar = GetOwnerChar(item->Key);
    view->ItemDurability = GetDurability(item->Key);
    view->ItemWeapon = GetWeapon(item->Key);
  }
  if (data->IsStack) view->ItemCount = GetCount(item->Key);
  if (ITEM_INFO::UseQuality(*data)) view->ItemQuality = GetQuality(item->Key);
  if (data->CanItemUpgrade) view->SetUpgrade(GetUpgrade(item->Key));
  Datas.push_back(view);
  if (IsBullet(*data)) Bullets.push_back(view);
  // This comes after the item has joined `Datas`. With 20 slots, a count of 21 marks it as
  // overflow.
  if (checkOverflow) view->Overflow = PlayData::SquadInst().InvenSlotMax < ShowCount();
  return view;
}

UserInventory::Item UserInventory::AddItem(std::string_view id, int quality, int upgrade) {
  const ItemList added = AddItem(id, 1, quality, upgrade);
  return added.empty() ? nullptr : added.front();
}

UserInventory::ItemList UserInventory::AddItem(std::string_view id, int num, int quality, int upgrade) {
  const ItemInfo* const data = ITEM_INFO::Get(id);
  if (!data) return {};
  // Ammunition and grenades grow in one stack without regard to StackMax, other stackable items
  // are split by it, and the rest become single items: 3 of them take 3 keys. Only these single
  // items receive `upgrade`.
  const ItemList added = IsBullet(*data) ? ItemList{AddItem_Bullet(*data, num, false)}
                         : data->IsStack ? AddItem_Stack(*data, num, quality)
                                         : AddItem_Defalt(*data, num, quality, upgrade);
  UpdateEvent(id);
  return added;
}

UserInventory::Item UserInventory::AddNew(const ItemInfo& data, int num, int quality, int upgrade) {
  // Only in a damaged save can the keys run out. Then those that are free are handed out from the first on.
  while (!IsKey(LastItemKey) || entries_.contains(LastItemKey)) LastItemKey = IsKey(LastItemKey) ? LastItemKey + 1 : 0;
  const Saved<UserItem> item =
      AddRow(Items, {.Key = LastItemKey++, .ID = data.ItemID(), .Date = std::to_string(Hooks::ServerMs())});
  // The rows must exist before AddDic, which looks them up for the view.
  AddRows(item->Key, data, num, quality, upgrade);
  return AddDic(item, true);
}

UserInventory::Item UserInventory::AddItem_Bullet(const ItemInfo& data, int num, bool create) {
  const Item stack = create ? nullptr : GetBullet(data.ItemID(), eStorageType::Inventory);
  if (!stack) return AddNew(data, num, 0, 0);
  // The sum is made in 64 bits, so that a large `num` can't overflow before Units limits it.
  stack->Count(Units(int64_t{stack->Count()} + num));
  return stack;
}

// Of the stacks that have room only the first is filled up.
UserInventory::ItemList UserInventory::AddItem_Stack(const ItemInfo& data, int num, int quality) {
  ItemList added;
  const ItemList stacks = FindAll(data.ItemID(), quality, eStorageType::Inventory);
  const auto open = std::ranges::find_if(stacks, [](const Item& stack) { return stack->Remain() > 0; });
  // With a StackMax of 10, a stack of 7 and 25 to add, 3 fill the stack and the other 22 become
  // new stacks of 10, 10 and 2.
  if (open != stacks.end()) {
    const int fits = std::min(num, (*open)->Remain());
    (*open)->Count((*open)->Count() + fits);
    num -= fits;
    added.push_back(*open);
  }
  // Without a maximum everything goes into one stack. A step of 0 would keep the loop below from
  // ending.
  const int most = data.StackMax() > 0 ? data.StackMax() : num;
  for (; num > 0; num -= most) added.push_back(AddNew(data, std::min(num, most), quality, 0));
  return added;
}

UserInventory::ItemList UserInventory::AddItem_Defalt(const ItemInfo& data, int num, int quality, int upgrade) {
  ItemList added;
  for (; num > 0; --num) added.push_back(AddNew(data, 1, quality, upgrade));
  return added;
}

void UserInventory::DelItem(int64_t key) {
  // The view is fetched before the index forgets it, and this handle keeps it alive for the last
  // lines. Rows without a view are deleted too.
  const Item item = GetItem(key);
  ForEachList([&](auto& rows) { DelRow(rows, key); });
  entries_.erase(key);
  if (!item) return;
  std::erase(Datas, item);
  std::erase(Bullets, item);
  UpdateEvent(item->ID);
}

void UserInventory::DelItem(int64_t key, int count) {
  const Item item = GetItem(key);
  // Asking for more than there is changes nothing.
  if (!item || count > item->Count()) return;
  if (count == item->Count())
    DelItem(key);
  else
    item->Count(item->Count() - count);
}

bool UserInventory::UseStack(std::string_view itemID, int num, int quality, eStorageType storageType) {
  // The total is checked first, so a failed call takes nothing: 5 wanted and 4 there gives false.
  if (GetTotalCount(itemID, quality, storageType) < num) return false;
  // The bag before the storages, and what is nearly used up before the rest.
  ItemList stacks = FindAll(itemID, quality, storageType);
  std::ranges::stable_sort(stacks, {},
                           [](const Item& stack) { return std::pair(stack->StorageType(), stack->Count()); });
  // Emptied stacks are deleted after the loop, so that all counts are final when DelItem first
  // calls UpdateEvent.
  Keys empty;
  for (const Item& stack : stacks) {
    if (num <= 0) break;
    // To use 5 from stacks of 2 and 9 in the bag, this takes 2 and then 3. The first stack is
    // deleted and the second keeps 6.
    const int used = std::min(num, stack->Count());
    num -= used;
    if (used == stack->Count()) empty.push_back(stack->Key());
    stack->Count(stack->Count() - used);
  }
  for (const int64_t key : empty) DelItem(key);
  UpdateEvent(itemID);
  return true;
}

bool UserInventory::UseBullet(std::string_view itemID, int num) {
  const Item stack = GetBullet(itemID, eStorageType::Inventory);
  if (!stack || stack->Count() <= 0) return false;
  // Unlike UseStack, this accepts a shortage: 5 from a stack of 3 leaves 0, and the result is
  // still true.
  stack->Count(std::max(0, stack->Count() - num));
  if (stack->Count() == 0) DelItem(stack->Key());
  UpdateEvent(itemID);
  return true;
}

bool UserInventory::MoveItem(Item item, eStorageType to, int remainSlot) {
  // StorageFood and StorageSkin admit only their own kinds of items.
  if (!item || item->StorageType() == to || !IsAdmitted(*item, to)) return false;
  bool moved = false;
  if (IsBullet(*item->Data())) {
    moved = MoveBullet(item, to, remainSlot);
  } else if (item->Data()->IsStack && MoveStack(item, to)) {
    moved = true;
  } else if (remainSlot > 0) {
    // The item keeps its key and its rows; only its place changes.
    item->StorageType(to);
    moved = true;
  }
  UpdateEvent(item->ID);
  return moved;
}

// One at a time.
bool UserInventory::MoveBullet(const Item& item, eStorageType to, int remainSlot) {
  Item stack = GetBullet(item->ID, to);
  if (!stack) {
    // Only a new stack in Storage needs a free slot; one that is already there takes the round in
    // any case.
    if (to == eStorageType::Storage && remainSlot <= 0) return false;
    // `create` must be true here. Otherwise the stack in the bag would be found, and the next line
    // would move all of it instead of one round.
    stack = AddItem_Bullet(*item->Data(), 0, true);
    stack->StorageType(to);
  }
  stack->Count(stack->Count() + 1);
  item->Count(item->Count() - 1);
  if (item->Count() <= 0) DelItem(item->Key());
  return true;
}

// Onto the stacks that are there. True if nothing is left.
bool UserInventory::MoveStack(const Item& item, eStorageType to) {
  // The target must differ from the item's own storage, which MoveItem makes sure of; otherwise
  // the item would be among these stacks.
  for (const Item& stack : FindAll(item->ID, item->Quality(), to)) {
    // A stack above its maximum has a negative rest and takes nothing.
    const int fits = std::clamp(stack->Remain(), 0, item->Count());
    stack->Count(stack->Count() + fits);
    item->Count(item->Count() - fits);
  }
  if (item->Count() > 0) return false;
  DelItem(item->Key());
  return true;
}

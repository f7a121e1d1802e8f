/*
 * Takes the records that the tables don't know out of a loaded save, and puts them back into a
 * copy when the save is written. `TakeFrom` walks all fields with `Search` and files each unknown
 * record under the address of its list. `Write` looks those addresses up again, so it must be
 * given the same object that `TakeFrom` was given, not a copy of it.
 */
#include "save/Unknown.h"

#include "data/items/ItemInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/places/GatheringObjInfo.h"
#include "data/production/BAUpgradeInfo.h"
#include "data/squad/FormationInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/stats/BuffInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "data/trade/ShopTypeInfo.h"
#include "engine/base/Json.h"
#include "save/UserData.h"

namespace {

// These are the records that are good for nothing without a row of a table. Items aren't among them, since the
// inventory keeps those that it doesn't know by itself.
bool IsKnown(const UserChar& record) { return record.Data(); }
bool IsKnown(const UserSkill& record) { return SKILL_INFO::Valid(record.ID); }
bool IsKnown(const UserBuff& record) { return BUFF_INFO::Valid(record.ID); }
bool IsKnown(const UserNPC& record) { return NPC_INFO::Valid(record.ID); }
bool IsKnown(const UserDroneNPC& record) { return NPC_INFO::Valid(record.ID); }
// This record needs two rows: its own and that of the monster whose stats it uses.
bool IsKnown(const UserGoliathNPC& record) {
  const NPCInfo* const data = NPC_INFO::Get(record.ID);
  return data && MONSTER_INFO::Valid(data->StatID());
}
bool IsKnown(const UserGoliathNPCUpgrade& record) { return BA_UPGRADE_INFO::GetMax(record.ID) > 0; }
bool IsKnown(const UserCombatPoint& record) { return FORMATION_INFO::Valid(record.ID); }
bool IsKnown(const UserShopType& record) { return SHOP_TYPE_INFO::Valid(record.ShopTypeID); }
bool IsKnown(const UserShopItem& record) { return SHOP_ITEM_INFO::Valid(record.ID); }
bool IsKnown(const UserSpawnMob& record) { return MONSTER_INFO::Valid(record.MobID); }
bool IsKnown(const UserSpawnSupplies& record) { return GATHERING_OBJ_INFO::Valid(record.ID); }
// Of a box that has been taken, the place is enough.
bool IsKnown(const UserSpawnItem& record) { return record.IsClear || ITEM_INFO::Valid(record.Item.ItemID); }

}  // namespace

// A new overload of `IsKnown` has to stand above this struct. Declared below, it wouldn't be
// found, and its records would silently stay in the save.
struct Unknown::Search {
  template <class T>
  void operator()(std::string_view, Records<T>& list) const {
    if constexpr (requires(const T& record) { IsKnown(record); }) {
      const auto isUnknown = [](const T& record) { return !IsKnown(record); };
      // The handles are filed before the removal, so the records live on with everything nested in
      // them.
      for (const Saved<T>& record : list.FindAll(isUnknown)) Found.records_[&list].push_back(record);
      // Keeping the owner alive keeps the list's address from being reused. Otherwise a later
      // record might get that address and be written with strangers in its list.
      if (list.Remove(isUnknown) > 0 && Owner) Found.owners_.push_back(Owner);
    }
    // Only the records that stayed are searched further, each as the owner of its own lists.
    for (const Saved<T>& record : list.All()) T::VisitFields(*record, Search{Found, record});
  }
  // What is still in a find has no record of its own.
  void operator()(std::string_view, RewardList& items) const {
    const auto isKnown = [](const RewardItemData& item) { return ITEM_INFO::Valid(item.ID); };
    // The unknown items gather at the end, with the order kept on both sides. They are plain
    // values, so they are copied before the erasure.
    const auto unknown = std::ranges::stable_partition(items, isKnown);
    for (const RewardItemData& item : unknown) Found.records_[&items].push_back(std::make_shared<RewardItemData>(item));
    if (!unknown.empty() && Owner) Found.owners_.push_back(Owner);
    items.erase(unknown.begin(), unknown.end());
  }
  template <class T>
  void operator()(std::string_view, T& value) const {
    if constexpr (detail::Listed<T>) T::VisitFields(value, *this);
  }

  Unknown& Found;
  std::shared_ptr<const void> Owner;
};

// Addresses from an earlier load mean nothing for this one, so they go first.
void Unknown::TakeFrom(UserData& data) {
  records_.clear();
  owners_.clear();
  UserData::VisitFields(data, Search{*this, nullptr});
}

std::string Unknown::Write(const UserData& data) const {
  if (records_.empty()) return Json::Write(data);
  // The copy has records of its own, so the running game never sees the unknown ones.
  UserData whole = data;
  Return(TypeOf<UserData>(), &data, &whole);
  return Json::Write(whole);
}

// The copy has all that the original has, in the same order.
void Unknown::Return(const ValueType& type, const void* value, void* copy) const {
  // Original and copy are walked in step, because the addresses belong to the original while the
  // changes go to the copy.
  for (const Field& field : type.Fields) Return(field.Type(), field.In(value), field.In(copy));
  if (type.Kind != ValueKind::List) return;
  const size_t count = type.Count(value);
  const ValueType& item = type.Item();
  for (size_t i = 0; i < count; ++i) Return(item, type.At(const_cast<void*>(value), i), type.At(copy, i));
  const auto kept = records_.find(value);
  if (kept == records_.end()) return;
  // The kept records go behind the others: with 3 in the list and 2 kept, it grows to 5 and they
  // take places 3 and 4.
  type.Resize(copy, count + kept->second.size());
  for (size_t i = 0; i < kept->second.size(); ++i) item.Copy(type.At(copy, count + i), kept->second[i].get());
}

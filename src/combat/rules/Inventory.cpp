/*
 * Measures the free room in the squad's bag, adds, destroys and uses items, and keeps the windows
 * in step with that. Additions go through the save first and then through UpdateInventory, which
 * rebuilds an open inventory window and just marks a closed one. Healing takes the item out of the
 * bag before it touches a character, so a failed payment heals nobody. The windows are looked up
 * anew on each call and may be missing.
 */
#include "combat/rules/Inventory.h"

#include "combat/rules/Fighting.h"
#include "combat/rules/Notices.h"
#include "data/items/ItemInfo.h"
#include "data/zones/ZoneInfo.h"
#include "hud/control/UIWindowControl.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace {

const ItemInfo* RecoveryItem(std::string_view itemID) {
  const ItemInfo* const data = ITEM_INFO::Get(itemID);
  return data && data->ItemType == eItemType::Recovery ? data : nullptr;
}

}  // namespace

// An unknown item has room for 0. Bullets take no slots, so the whole count fits, and grenades are
// held to a limit of their own.
int GameUtil::ConfirmInventorySlot(std::string_view itemID, int count, int quality) {
  const ItemInfo* const data = ITEM_INFO::Get(itemID);
  if (!data) return 0;
  if (data->ItemSubType == eItemSubType::Bullet) return count;
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  if (data->ItemSubType == eItemSubType::Grenade) return std::min(count, squad.GrenadeRemain());
  const int slots = squad.InvenSlotRemain();
  // A stacking item first fills up begun stacks and then free slots. With 3 places left in stacks,
  // 2 free slots and 10 to a stack, 23 of 30 fit. An item that doesn't stack needs a slot apiece,
  // so there it would be 2.
  return std::min(count,
                  data->IsStack ? USER::Inventory().GetRemainStack(itemID, quality) + slots * data->StackMax() : slots);
}

bool GameUtil::ConfirmInventory(const RewardList& rewards) {
  // No room is set aside from one reward to the next: with one free slot, two different single
  // items that don't stack both pass. An empty list passes too.
  return std::ranges::all_of(rewards, [](const RewardItemData& reward) {
    return ConfirmInventorySlot(reward.ID, reward.Count, reward.Quality) >= reward.Count;
  });
}

void GameUtil::NoticeNotEnought(eItemType type) {
  Notice(type == eItemType::Grenade ? "TXT_LACK_GRENADE_SLOT" : "TXT_LACK_INVENTORY");
}

Saved<UserItemData> GameUtil::AddItem(std::string_view itemID, int quality, int upgrade) {
  const auto added = USER::AddItem(itemID, quality, upgrade);
  if (added) UpdateInventory();
  return added;
}

std::vector<Saved<UserItemData>> GameUtil::AddItem(std::string_view itemID, int count, int quality, int upgrade) {
  auto added = USER::AddItem(itemID, count, quality, upgrade);
  if (!added.empty()) UpdateInventory();
  return added;
}

void GameUtil::DestroyItem(const Saved<UserItemData>& item) {
  if (!item) return;
  // Parts are found through the weapon's key, which is gone once the weapon is deleted.
  if (item->Type() == eItemType::Weapon && !USER::Inventory().GetParts(item->Key()).empty())
    return Notice("TXT_E_DESTROYITEM_01");
  USER::Inventory().DelItem(item->Key());
}

bool GameUtil::UseCharItem(TeamChar* c, std::string_view itemID, int quality, bool inventoryUpdate) {
  const ItemInfo* const data = RecoveryItem(itemID);
  if (!c || !data) return false;
  if (ConfirmSturn(c)) return Refuse("TXT_E_USEITEM_01");
  if (c->IsInjury() || !c->IsLive()) return Refuse("TXT_E_USEITEM_02");
  // While a skill heals him the item would be used up for nothing.
  if (c->IsHealing()) return Refuse("TXT_E_USEITEM_03");
  // This comes after the refusals, so a refused use costs nothing. If the item can't be taken, the
  // answer is false without a notice.
  if (!USER::UseStack(itemID, 1, quality, eStorageType::Inventory)) return false;
  c->OnHeal(*data, quality);
  UIWindowInventory::ForceUpdate = inventoryUpdate;
  return true;
}

bool GameUtil::UseCharItem(const std::vector<TeamChar*>& chars, std::string_view itemID, int quality,
                           bool inventoryUpdate) {
  const ItemInfo* const data = RecoveryItem(itemID);
  if (chars.empty() || !data) return false;
  // The items are taken in one go, four for four members, and if that fails nobody is healed.
  // Unlike the version for one member, this doesn't ask about stun, injury or a running heal, so
  // the caller chooses who is on the list. It must not contain null.
  if (!USER::UseStack(itemID, static_cast<int>(chars.size()), quality, eStorageType::Inventory))
    return Refuse("TXT_E_SQUAD_USEITEM_04");
  for (TeamChar* const c : chars) c->OnHeal(*data, quality);
  UIWindowInventory::ForceUpdate = inventoryUpdate;
  return true;
}

bool GameUtil::IsSpendDurability() {
  const ZoneInfo* const zone = BgManager::IsValid() ? BgManager::Inst().ZoneData : nullptr;
  // Without a map or its zone data, durability is spent as usual.
  return !zone || zone->SpendDurability;
}

void GameUtil::UpdateInventory() {
  auto* const window = UIWindowManager::Find<UIWindowInventory>();
  if (!window) return;
  if (window->IsShow())
    window->UpdateItemList(true);
  else
    UIWindowInventory::ForceUpdate = true;
}

void GameUtil::UpdateTeam(std::string_view charID, bool force) {
  auto* const inventory = UIWindowManager::Find<UIWindowInventory>();
  // `force` also reaches an inventory window that is closed. The control window is updated in
  // either case.
  if (inventory && (force || inventory->IsShow())) inventory->UpdateTeam(charID);
  if (auto* const control = UIWindowControl::This()) control->UpdateTeam(charID);
}

void GameUtil::ShowItemInfo(const Saved<UserItemData>& item, bool checkPrev) {
  if (auto* const window = item ? UIWindowManager::Find<UIWindowItemInfo>() : nullptr) window->Show(item, checkPrev);
}

void GameUtil::ShowItemInfo(const ShopItemInfo* data) {
  if (auto* const window = data ? UIWindowManager::Find<UIWindowItemInfo>() : nullptr) window->Show(*data);
}

UIWindowItemInfo* GameUtil::ShowItemInfo(std::string_view itemID, int count, int quality, int upgrade, bool showBtn,
                                         bool showCompare, bool checkPrev) {
  auto* const window = UIWindowManager::Find<UIWindowItemInfo>();
  if (window) window->Show(itemID, count, quality, upgrade, showBtn, showCompare, checkPrev);
  return window;
}

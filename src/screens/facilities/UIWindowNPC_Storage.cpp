/*
 * Moves items between the inventory and three stores: the general one, skins and food. The open
 * tab sets CurStorageType, which decides the slots, the items shown and what may be put in. A
 * click on either side tries a move and ends in AfterMove, which redraws both. OpenNPC is the
 * facility the player came to and the one that gets upgraded, while the other records supply the
 * slots.
 */
#include "screens/facilities/UIWindowNPC_Storage.h"

#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "core/text/STRING.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/npcs/NPCInfo.h"
#include "engine/base/Log.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/inventory/UIWindowInventory_Overlay.h"

COMPONENT(UIWindowNPC_Storage);

namespace {

constexpr int SkinSlots = 30, FirstGradeWithSkins = 2;

// A facility the player doesn't have adds no slots.
int SlotsOf(const Saved<UserNPC>& npc) { return npc ? static_cast<int>(npc->GetEffect()) : 0; }

}  // namespace

int UIWindowNPC_Storage::StorageSlotMax() const {
  if (CurStorageType == eStorageType::StorageSkin) return SkinSlots;
  if (CurStorageType == eStorageType::StorageFood) return SlotsOf(UserFoodNPCData);
  // The general store adds up two facilities, so 40 and 20 slots make 60. Skins have their fixed
  // number, and food counts its own facility alone.
  return SlotsOf(UserNPCData) + SlotsOf(UserAddNPCData);
}

ItemGrid::Place UIWindowNPC_Storage::Place() const {
  if (CurStorageType == eStorageType::StorageSkin) return &ItemData::IsShowStorageSkin;
  if (CurStorageType == eStorageType::StorageFood) return &ItemData::IsShowStorageFood;
  return &ItemData::IsShowStorage;
}

eInventorySorting& UIWindowNPC_Storage::SortOption() const { return USER::Option().StorageSorting; }

void UIWindowNPC_Storage::Show(const Saved<UserNPC>& npc) {
  OpenNPC = npc;
  // The stores are fetched by their ids and not taken from npc, because the window may have been
  // opened at any of them.
  UserNPCData = USER::GetNPC(GameType::NPCID_Storage, true);
  UserFoodNPCData = USER::GetNPC(GameType::NPCID_StorageFood, true);
  UserAddNPCData = USER::GetNPC(GameType::NPCID_StorageAdd, true);
  Show();
  WindowTitle->Text = Facility::Name(*npc);
  UpdateItemList();
  UpdateSorting();
  RebuildLayoutGroups();
  // The inventory window has to be found before a tab opens, as ShowCells uses it without a check.
  InventoryWin = UIWindowManager::Find<UIWindowInventory_Overlay>();
  UpdateMenus();
  HomeMenu().Open();
}

void UIWindowNPC_Storage::Close() {
  if (InventoryWin) InventoryWin->Close();
  UIWindow::Close();
}

void UIWindowNPC_Storage::UpdateMenus() {
  using Self = UIWindowNPC_Storage;
  ItemNPC->Set(UserNPCData->Data()->NPCIcon(), STRING::Get("TXT_STORAGE_TITLE"), false, Bind(this, &Self::OnMenuNPC));
  ItemSkin->Set("Icon_Function_Storage_Skin", STRING::Get("TXT_NEW_0003"), false, Bind(this, &Self::OnMenuSkin));
  ItemFood->Set("Icon_Function_FoodStorage", STRING::Get("TXT_NPC_2007"), false, Bind(this, &Self::OnMenuFood));
  Util::SetActive(ItemSkin, UserNPCData->Grade >= FirstGradeWithSkins);
  // Food needs a facility that exists and isn't broken, whereas the skins hang on the grade of the
  // general store.
  Util::SetActive(ItemFood, UserFoodNPCData && !UserFoodNPCData->IsBroken());
  UpgradeData = Facility::NextStep(*OpenNPC);
  Facility::SetUpgradeTab(*ItemUpgrade, UpgradeData, Facility::CanPay(UpgradeData), Bind(this, &Self::OnMenuUpgrade));
}

// Whoever came to the food store starts there; from any other facility the general store opens.
UIItemNpcMenu& UIWindowNPC_Storage::HomeMenu() const { return OpenNPC == UserFoodNPCData ? *ItemFood : *ItemNPC; }

void UIWindowNPC_Storage::ShowCells(bool show) {
  Util::SetActive(Storage, show);
  Util::SetActive(Yard, !show);
  Util::SetActive(InfoNPC, !show);
  if (!show) return InventoryWin->Close();
  // An inventory that is already up is left as it is when the player goes from one store to
  // another.
  if (!InventoryWin->IsShow()) InventoryWin->Show(Bind(this, &UIWindowNPC_Storage::OnInventoryItemClick));
}

void UIWindowNPC_Storage::ShowStorage(eStorageType type, const UIItemNpcMenu& tab) {
  ShowCells(true);
  Heading->Text = tab.ItemName;
  // The exchange sets the new type and gives back the old one. The list is rebuilt only on a
  // change, and by then Place and StorageSlotMax already answer for the new store.
  if (std::exchange(CurStorageType, type) != type) UpdateItemList();
  // Looks and food are each of one kind, so there is nothing to filter.
  const bool filtered = type == eStorageType::Storage;
  Util::SetActive(Tabs | std::views::drop(1), filtered);
  // The first tab is switched on so that a filter chosen in the general store can't hide anything
  // here.
  if (!filtered) Tabs.front()->On(true);
}

void UIWindowNPC_Storage::OnMenuUpgrade() {
  ShowCells(false);
  Yard->Show(*OpenNPC);
  Facility::ShowUpgrade(*InfoNPC, *UpgradeData, Facility::Name(*OpenNPC), Bind(this, &UIWindowNPC_Storage::OnUpgrade));
}

void UIWindowNPC_Storage::OnUpgrade() {
  if (!Facility::Upgrade(OpenNPC, UpgradeData, Facility::Name(*OpenNPC))) return;
  UpdateList();
  // This also fetches the next step. After the last one UpgradeData is null, and the window goes
  // back to its home tab instead of the upgrade view.
  UpdateMenus();
  UpgradeData ? OnMenuUpgrade() : HomeMenu().Open();
}

void UIWindowNPC_Storage::OnItemAction(int index) {
  const Saved<UserItemData> item = GetData(index);
  if (!item) return;
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  // Grenades have a limit of their own, which is checked apart from the free slots.
  if (item->ID == GameType::GrenadeID && squad.GrenadeRemain() <= 0) return GameUtil::Notice("TXT_E_STORAGE_01");
  AfterMove(USER::Inventory().StorageToInventory(item, squad.InvenSlotRemain()), "TXT_E_STORAGE_01");
}

void UIWindowNPC_Storage::OnInventoryItemClick(const Saved<UserItemData>& item) {
  if (!item) return;
  // The two special stores turn away other kinds before the move is tried, each with its own
  // notice.
  if (CurStorageType == eStorageType::StorageFood && !GameUtil::IsFood(item->SubType()))
    return GameUtil::Notice("TXT_SYSMSG_FOODSTORAGE_FAIL_01");
  if (CurStorageType == eStorageType::StorageSkin && !GameUtil::IsSkin(item->Type()))
    return GameUtil::Notice("TXT_NEW_0005");
  AfterMove(USER::Inventory().InventoryToStorage(CurStorageType, item, StorageSlotRemain()), "TXT_E_STORAGE_02");
}

// Even a refused move may have filled up the stacks on the other side.
void UIWindowNPC_Storage::AfterMove(bool moved, std::string_view refusalKey) {
  if (moved)
    SoundManager::Inst().PlaySound("S_UI_MOVEITEM");
  else
    GameUtil::Notice(refusalKey);
  UpdateList();
}

void UIWindowNPC_Storage::UpdateList() {
  GameUtil::UpdateInventory();
  SortInPlace(true);
  UpdateCount();
  InventoryWin->UpdateList();
}

void UIWindowNPC_Storage::UpdateItemList(bool reload) {
  Sort(reload);
  UpdateCount();
}

// Brings one stack up to date without sorting the list again. Items that don't stack are left
// alone.
void UIWindowNPC_Storage::UpdateItemOnly(int64_t key) {
  const auto place = std::ranges::find_if(LayoutItemList, [key](const auto& cell) { return cell->IsEquals(key); });
  if (place == LayoutItemList.end() || !ITEM_INFO::UseStack(*(*place)->Data->Data())) return;
  // The reference is to the cell itself and not to its place in the list, so it still holds after
  // the rotation below.
  LayoutItemInventory& cell = **place;
  Log::Info(Format("UpdateItemOnly key={0}, id={1}, count={2}", key, cell.Data->ID, cell.Data->Count()));
  if (cell.Data->Count() > 0) return cell.UpdateInfo();

  // The emptied item goes and a blank takes its place at the end, so the list keeps its length.
  // This needs cell.Data and has to come before SetData clears it.
  std::erase(DataList, cell.Data);
  DataList.emplace_back();
  // The cell moves to the end and those behind it move up: A B C D with B emptied becomes A C D B.
  // The next line does the same for the order on screen.
  std::rotate(place, place + 1, LayoutItemList.end());
  cell.Host().Index(static_cast<int>(LayoutItemList.size()) - 1);
  cell.SetData(nullptr);
  // The cells behind the gap have moved up by one, and OnItemAction finds its item by index, so
  // they are numbered anew.
  UpdateAllItemIndex();
}

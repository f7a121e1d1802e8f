/*
 * Keeps a list of healing items in step with the squad's inventory. A refresh recounts the rows,
 * drops the empty ones, adds the missing ones and sorts what is left. It runs when a member is
 * set, when the panel is enabled and when a recovery item changes, while the title is checked each
 * frame.
 */
#include "hud/control/UIItemControlTeamInventory.h"

#include "combat/rules/Inventory.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "hud/control/UIItemUseSlot.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemControlTeamInventory);

void UIItemControlTeamInventory::Set(TeamChar* member) {
  if (!member) return;
  MyChar = member;
  // This forgets the last title. Otherwise a new member with the same 80/100 as the one before
  // would leave the old name standing.
  shownHP_ = {-1, -1};
  UpdateTitle();
  for (UIItemUseSlot* const row : std::exchange(Items, {})) row->Remove();
  UpdateRows();
  View->HorizontalPosition(0);  // In a fight nobody looks before he taps the first one.
}

void UIItemControlTeamInventory::UpdateTitle() {
  if (!MyChar) return;
  const std::pair hp(MyChar->HP, MyChar->MaxHP);
  // The new pair is stored and compared with the old one in one step, so the text is formatted
  // only when a number has changed.
  if (std::exchange(shownHP_, hp) == hp) return;
  Title->Text = STRING::GetFormat("TXT_USEITEM_TITLE", MyChar->GetName(), hp.first, hp.second);
}

void UIItemControlTeamInventory::UpdateSlot(std::string_view itemID) {
  if (ITEM_INFO::GetItemType(itemID) == eItemType::Recovery) UpdateRows();
}

// An item has a row for each quality, and any of them may have run out or be new.
void UIItemControlTeamInventory::UpdateRows() {
  if (!MyChar) return;
  std::erase_if(Items, [](UIItemUseSlot* row) {
    // The count comes first, because `IsEmpty` only looks at the number that was stored last.
    row->UpdateCount();
    if (row->IsEmpty()) row->Remove();
    return row->IsEmpty();
  });
  AddItems();
  std::ranges::stable_sort(Items, std::greater(), [](const auto& row) { return row->ItemValue; });
  // New rows are spawned without regard to their value, so the order on screen is set again from
  // the sorted list.
  for (int i = 0; i < std::ssize(Items); ++i) Items[i]->Host().Index(i);
  Nothing->Active(Items.empty());
}

void UIItemControlTeamInventory::AddItems() {
  for (const auto& item : USER::Inventory().Datas) {
    if (item->Type() != eItemType::Recovery || !item->IsInInventory() || item->Count() <= 0) continue;
    const auto showsIt = [&](const auto& row) { return row->ItemID == item->ID && row->Quality == item->Quality(); };
    // Two entries of the same id and quality share one row, whose count is the total of both.
    if (std::ranges::any_of(Items, showsIt)) continue;
    UIItemUseSlot* const row = ObjectPool::Spawn<UIItemUseSlot>(&Contents->Host());
    if (!row) return;
    row->Set(item->ID, item->Quality(), Bind(this, &UIItemControlTeamInventory::UseItem));
    Items.emplace_back(row);
  }
}

void UIItemControlTeamInventory::UseItem(UIItemUseSlot& row) {
  const std::string itemID = row.ItemID;  // The row goes with its last item.
  if (MyChar) GameUtil::UseCharItem(MyChar.Get(), itemID, row.Quality, true);
}

/*
 * Makes the list of cells from the whole inventory: items are picked by place and tab, sorted, and
 * followed by the free cells. Only the returned list is arranged; the saved items keep their
 * order.
 */
#include "screens/inventory/ItemGrid.h"

#include <algorithm>

#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "save/facade/USER.h"

namespace {

bool IsOnTab(const UserItemData& item, eInventoryTab tab) {
  switch (tab) {
    case eInventoryTab::All:
      return true;
    case eInventoryTab::Gear:
      return GameUtil::IsGear(item.Type());
    case eInventoryTab::Etc:
      return GameUtil::IsEtc(item.Type());
  }
  return false;
}

bool IsLower(const UserItemData& a, const UserItemData& b, eInventorySorting sorting) {
  return sorting == eInventorySorting::Type ? a.Data()->Order() < b.Data()->Order() : a.Date < b.Date;
}

}  // namespace

std::vector<Saved<UserItemData>> ItemGrid::Cells() const {
  std::vector<Saved<UserItemData>> cells;
  for (const auto& item : USER::Inventory().Datas)
    if (std::invoke(IsHere, *item) && IsOnTab(*item, Tab)) cells.push_back(item);
  std::ranges::stable_sort(cells, [this](const auto& a, const auto& b) {
    // For the reverse order the two items change places. Negating the result instead would call
    // equal items lower than each other, which a sort doesn't allow. This way equal items keep
    // their inventory order in both directions.
    return LowestFirst ? IsLower(*a, *b, Sorting) : IsLower(*b, *a, Sorting);
  });
  // The null cells must come after the sort, which reads through the items. With 12 items, 3 free
  // cells give 15 cells, and a negative number adds none.
  cells.resize(cells.size() + static_cast<size_t>(std::max(0, FreeCells)));
  return cells;
}

eInventorySorting ItemGrid::Other(eInventorySorting sorting) {
  return sorting == eInventorySorting::Type ? eInventorySorting::Date : eInventorySorting::Type;
}

std::string ItemGrid::NameOfSorting(eInventorySorting sorting) {
  return STRING::Get(sorting == eInventorySorting::Type ? "TXT_SORT_TYPE" : "TXT_SORT_DATE");
}

/*
 * Shows a workbench recipe as a batch of one making, reports taps to the window and counts the
 * player's copies in the inventory.
 */
#include "screens/facilities/lists/LayoutItemProduction.h"

#include "data/squad/CharInfo.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowProduction.h"

COMPONENT(LayoutItemProduction);

void LayoutItemProduction::Init(UIWindow* parentWin, Object* parent, int index, const ProductionInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  ProductionWin = static_cast<UIWindowProduction*>(parentWin);
  Data = data;
  Show(Batch::Of(*data));
}

void LayoutItemProduction::OnItemClick() {
  if (!Selected()) ProductionWin->SelectItem(Index);
}

int LayoutItemProduction::GetTotalCount(std::string_view itemID) const {
  const auto strangers = CHAR_INFO::GetLocked();
  int total = 0;
  for (const auto& item : USER::Inventory().Datas) {
    const auto wears = [&](const CharInfo* stranger) { return stranger->CharID == item->OwnerChar(); };
    // An item worn by a locked character is left out: stacks of 3 and 2 plus one such item give 5.
    if (item->ID == itemID && std::ranges::none_of(strangers, wears)) total += item->Count();
  }
  return total;
}

/*
 * Shows a dish at the quality that the kitchen gives it; CookingWin is set before Show because the
 * window's Condition goes into the Batch.
 */
#include "screens/facilities/lists/LayoutItemCooking.h"

#include "screens/facilities/UIWindowNPC_Cooking.h"

COMPONENT(LayoutItemCooking);

void LayoutItemCooking::Init(UIWindow* parentWin, Object* parent, int index, const CookingInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  CookingWin = static_cast<UIWindowNPC_Cooking*>(parentWin);
  Data = data;
  Show(Batch::Of(*data, CookingWin->Condition()));
}

void LayoutItemCooking::OnItemClick() {
  if (!Selected()) CookingWin->SelectItem(Index);
}

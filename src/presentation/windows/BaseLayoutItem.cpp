/*
 * Passes a click to the row's own handler first and then to the action set from outside.
 */
#include "presentation/windows/BaseLayoutItem.h"

#include "presentation/windows/UIWindow.h"

COMPONENT(BaseLayoutItem);

void BaseLayoutItem::Click() {
  OnItemClick();
  // The copy keeps the function alive during the call, even if Action is replaced meanwhile.
  if (const auto action = Action) action(Index);  // which may build the list anew
}

void BaseLayoutItem::UpdateParentWin() {
  if (UIWindow* const window = ParentWin()) window->UpdateWin();
}

/*
 * A list row that shows a dish through LayoutItemRecipe and passes taps on to the kitchen's
 * window.
 */
#pragma once

#include "screens/facilities/lists/LayoutItemRecipe.h"

class UIWindowNPC_Cooking;

// One dish in the kitchen's list.
class LayoutItemCooking : public LayoutItemRecipe {
 public:
  Ref<UIWindowNPC_Cooking> CookingWin;
  const CookingInfo* Data = nullptr;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const CookingInfo* data);
  void OnItemClick() override;
};

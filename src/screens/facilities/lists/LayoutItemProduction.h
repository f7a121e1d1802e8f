#pragma once

#include "screens/facilities/lists/LayoutItemRecipe.h"

class UIWindowProduction;

// One recipe in the workbench's list.
class LayoutItemProduction : public LayoutItemRecipe {
 public:
  Ref<UIWindowProduction> ProductionWin;
  const ProductionInfo* Data = nullptr;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const ProductionInfo* data);
  void OnItemClick() override;
  int GetTotalCount(std::string_view itemID) const override;  // What strangers still wear isn't counted.
};

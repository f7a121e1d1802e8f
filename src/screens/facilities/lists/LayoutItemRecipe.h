#pragma once

#include "screens/facilities/lists/Batch.h"
#include "screens/facilities/lists/LayoutItemOffer.h"
#include "screens/widgets/UIItemIcon.h"

// The row of a recipe: what it makes, how often the materials suffice, and how many the player has already.
class LayoutItemRecipe : public LayoutItemOffer {
 public:
  Ref<UIItemIcon> ItemIcon;
  Ref<Label> CurCount;
  FIELDS_AFTER(LayoutItemOffer, ItemIcon, CurCount)

  void UpdateInfo();
  void UpdateCount();
  void UpdateItem() override { UpdateCount(); }
  virtual int GetTotalCount(std::string_view itemID) const;

  void OnItemInfo();
  OPERATIONS_AFTER(BaseLayoutItem, OnItemInfo)

 protected:
  void Show(Batch once);

 private:
  Batch once_;
};

/*
 * Shows one making of a recipe and keeps it in once_, which the other methods read, so Show must
 * run first. Name and icon are set then, while the counts can be refreshed alone.
 */
#include "screens/facilities/lists/LayoutItemRecipe.h"

#include "combat/rules/Inventory.h"
#include "core/text/STRING.h"
#include "data/production/MakeCount.h"
#include "screens/facilities/parts/Offer.h"

namespace {
constexpr float SmallestIcon = 50, LargestIcon = 64;
}

void LayoutItemRecipe::Show(Batch once) {
  once_ = std::move(once);
  SetSelect(false);
  UpdateInfo();
  UpdateCount();
}

void LayoutItemRecipe::UpdateInfo() {
  ItemIcon->Set(once_.ItemID, once_.Count, 0, true, SmallestIcon, LargestIcon);
  Name->Text = once_.Title();
}

void LayoutItemRecipe::UpdateCount() {
  // At 0 the row says that materials are lacking instead of giving a number.
  const int times = MakeCountOf(once_.Materials);
  Desc->Text = Offer::Colored(
      times > 0 ? STRING::GetFormat("TXT_PRODUCT_COUNT", times) : STRING::Get("TXT_PRODUCT_LACK_MAT"), times > 0);
  CurCount->Text = STRING::GetFormat("TXT_PRODUCT_OWN", GetTotalCount(once_.ItemID));
}

int LayoutItemRecipe::GetTotalCount(std::string_view itemID) const { return Offer::Held(itemID); }

void LayoutItemRecipe::OnItemInfo() { GameUtil::ShowItemInfo(once_.ItemID, once_.Count, 0, 0); }

/*
 * Turns a recipe and a number of makings into one lot of items with its price, then shows it or
 * trades for it. Both forms of Of scale the yield and the materials by the same number, so they
 * stay in step; the quality can still be replaced before Make.
 */
#include "screens/facilities/lists/Batch.h"

#include "combat/rules/Inventory.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "presentation/windows/NOTICE.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"

Batch Batch::Of(const ProductionInfo& recipe, int times) {
  // A recipe that yields 5, made 3 times, gives a Count of 15 and the materials of 3 makings.
  return {recipe.ProductItemID(), times * recipe.ProductItemCount(), recipe.DisplayQuality(),
          PRODUCTION_INFO::GetMaterials(recipe, false, times)};
}

Batch Batch::Of(const CookingInfo& recipe, int kitchenGrade, int times) {
  return {recipe.CookingItemID(), times * recipe.CookingItemCount(), COOKING_INFO::GetQuality(recipe, kitchenGrade),
          COOKING_INFO::GetMaterials(recipe, times)};
}

std::string Batch::Name() const { return ITEM_INFO::GetName(ItemID, Quality, 0, true); }

std::string Batch::CountedName() const { return Format("{0} x{1}", Name(), Count); }

std::string Batch::Title() const {
  const ItemInfo* const item = ITEM_INFO::Get(ItemID);
  return item && ITEM_INFO::UseStack(*item) ? CountedName() : Name();
}

void Batch::Show(UIItemNpcInfo& panel) const {
  panel.Set(Title(), GameUtil::GetItemSubTypeText(ITEM_INFO::GetItemSubType(ItemID)), ITEM_INFO::GetIcon(ItemID),
            Count);
  panel.SetMaterial(Materials);
}

void Batch::ShowItemInfo() const {
  if (ITEM_INFO::Valid(ItemID)) GameUtil::ShowItemInfo(ItemID, Count, Quality, 0);
}

bool Batch::Make() const {
  if (Count <= 0) return false;
  // Room is checked before payment, so nothing is taken for items that don't fit. It is all or
  // nothing: with 10 to make and room for 6, the batch is refused.
  if (GameUtil::ConfirmInventorySlot(ItemID, Count, Quality) < Count) {
    const bool isGrenade = ITEM_INFO::GetItemType(ItemID) == eItemType::Grenade;
    NOTICE::Fail(STRING::Get(isGrenade ? "TXT_LACK_GRENADE_SLOT" : "TXT_E_PRODUCT_01"));
    return false;
  }
  if (!Offer::Pay(Materials)) return false;
  GameUtil::AddItem(ItemID, Count, Quality, 0);
  return true;
}

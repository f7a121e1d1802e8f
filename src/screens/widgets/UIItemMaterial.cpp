/*
 * Fills one entry of a recipe from an item id and two amounts, and keeps the id and the need so
 * that a tap can open the item's card later.
 */
#include "screens/widgets/UIItemMaterial.h"

#include "combat/rules/Inventory.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemMaterial);

namespace {

constexpr float SmallestIcon = 42, LargestIcon = 60;

}  // namespace

void UIItemMaterial::Set(std::string_view itemID, int have, int need) {
  ItemID = itemID;
  Num = need;
  complete_ = have >= need;
  // The fields above are already stored here, so an unknown id changes them but leaves the picture
  // and text as they were.
  const ItemInfo* const data = ITEM_INFO::Get(ItemID);
  if (!data) return;
  Host().Active(true);
  UIItemIcon::Set(*data, 0, 0, true, SmallestIcon, LargestIcon);
  if (!Count) return;
  // Holding 3 of 5 reads "3/5" in the shortage colour.
  Count->Text = need == 0 ? "0" : Format("{0}/{1}", have, need);
  Count->Tint = complete_ ? Color::Hex(0xFFFFFF) : GameColor::NotEnough;
}

void UIItemMaterial::OnItemInfo() { GameUtil::ShowItemInfo(ItemID, Num, 0, 0, false); }
